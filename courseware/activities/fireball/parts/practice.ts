/*
 * Teaches the word part before the game. The glove slides in, the first group is read aloud card
 * by card, and then the child picks a card in each further group. Every group moves on by one base
 * whether the pick was right or not, and the number of right picks decides the film at the end.
 */
import { ask, draw, film, pauseOnly, type Step } from '#flow';
import table from '../static-resource';
import type { Entry, Field, WordPart } from './Field';

interface Practice {
  /** The first group is read aloud; in the others one word has the word part, and a sound. */
  words: Entry[][];
  keys: WordPart;
  egPlates: { x: number; y: number }[];
}

/** Words with the word part are read aloud; then the child finds one in each group. */
export async function practise(step: Step, field: Field, { words, keys, egPlates }: Practice) {
  const [read, ...groups] = words;
  pauseOnly(step);
  await field.slideIn(step);
  const cards = await field.show(step, read);
  field.layBases(egPlates);
  await field.sayPart(step, table.readingNewWords);
  await field.sayPart(step, table.whenYouLearn);
  await step.say(table.youCanReadTheseWords);
  for (const card of cards) {
    // Each card gets a step of its own, so that its lights go out before the next one is read.
    await step.run(async (reading) => {
      for (const light of field.lightsOf(card)) reading.light(light);
      await reading.say(card.entry.sound);
      await reading.wait(1000);
    });
  }
  await step.say(table.baseTips.sounds, { lit: field.baseFlasher });
  await field.sayPart(step, table.eachTime);

  let rightCount = 0;
  for (const [i, group] of groups.entries()) {
    const options = await field.show(step, group);
    // The sound marks the right word; canPlay() has checked that each group has one.
    const right = options.find(({ entry }) => entry.sound)!;
    const tip = { say: [table.selectWord, keys], told: 'onRequest' as const, remind: { after: 5 } };
    const picked = await ask(step, tip, (asking) => asking.pressed(options));
    const isRight = picked === right;
    if (isRight) {
      rightCount++;
      await step.say(table.right);
      await step.say(draw(table.rightSound.sounds), { lit: field.lightsOf(right) });
    } else {
      picked.label.fill = table.colors.gray;
      await step.say([table.wrong, table.thatsNotRight]);
    }
    await step.say(right.entry.sound, { lit: field.lightsOf(right) });
    await field.sayPart(step, table.hasWordPart, field.wordPartLights(right));
    field.passBase(isRight);
    if (i + 1 < groups.length) await field.sayPart(step, table.tryAnotherOne);
  }
  // Clears the practice bases before the film; playBall() lays its own row later.
  field.layBases([]);
  // Exactly three right picks give the first film, any other count the second.
  await film(step, table.rewardVideo.video[rightCount === 3 ? 0 : 1]);
}
