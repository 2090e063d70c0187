/*
 * Has the child complete a sentence about mirrors by dragging the true phrases into its blanks.
 * fillMirrors keeps two pieces of state: placed, with a slot for each blank, and open, the phrases
 * that can still be dragged. Each turn draws the sentence afresh from placed, waits for a right
 * drop and stores it; then the filled sentence is drawn and read out, until no slot is empty.
 * wordList must hold at least as many right phrases as there are blanks, or the loop cannot end.
 */
import type { Text } from '#stage';
import { dropped, otherLook, pauseOnly, question, type Step, write } from '#flow';
import table from '../static-resource';
import { BLUE, bold, type SimileLesson } from './lesson';

const GREY = '#666666';
const BLANK = '________';
const PLACE = { x: 100, y: 380 };
/** Letters of a line. */
const LONGEST = 36;

interface Phrase {
  sprite: Text;
  sound?: { sound: string };
  isRight: boolean;
}

/** Three phrases are dragged into the blanks of a sentence. */
export async function fillMirrors(step: Step, lesson: SimileLesson): Promise<void> {
  const { game } = step;
  const { wordList, wordSoundList, rightWordList, MirrorsText } = lesson;
  const parts = MirrorsText.split(BLANK);
  // Splitting at three blanks gives four parts, so there is one slot fewer than parts; slot i lies
  // between parts i and i + 1.
  const placed: (Phrase | undefined)[] = parts.slice(1).map(() => undefined);
  pauseOnly(step);
  await step.wait(1000);
  game.createSprite(0, 0, table.topScroll);
  game.createSprite(0, 280, table.banner);
  game.createSprite(90, 50, table.mirror).scale.set(0.5);
  const phrases: Phrase[] = wordList.map((text, i) => ({
    sprite: step.own(game.add.text(400, 24 + 46 * i, text, bold(30))),
    sound: wordSoundList[i],
    isRight: rightWordList.includes(text),
  }));
  const open = new Set(phrases);
  await step.say(table.letsFirstThinkMirrors);

  let isFirst = true;
  while (placed.includes(undefined)) {
    const phrase = await step.run(async (turn) => {
      const blanks = writeSentence(turn, parts, placed);
      const say = [table.dragThreePhrasesMirrors, table.toTheSentence];
      const blue = (things: Iterable<{ sprite: Text }>) =>
        otherLook(
          [...things].map(({ sprite }) => sprite),
          { fill: BLUE },
        );
      const told = isFirst ? 'first' : 'onRequest';
      isFirst = false;
      const { answer } = await question(turn, {
        ask: (misses) => ({
          say,
          lit: [blue(open), { with: table.toTheSentence }, blue(blanks)],
          told: misses ? 'onRequest' : told,
          remind: { times: 2, lit: true },
        }),
        answer: (asking) =>
          dropped(asking, {
            items: [...open],
            targets: blanks,
            hits: 'bounds',
            hold: 'grasped',
            home: 500,
            taken: ({ sound }) => void asking.say(sound),
          }),
        isRight: ({ item }) => item.isRight,
        wrong: [
          async ({ item, back }, judged) => {
            game.playOneSound(table.incorrectSFX2.sound);
            await back(judged, 300);
            // A wrong phrase turns grey only once it is back in its place, and leaves the set so
            // that the next try neither lights nor offers it.
            item.sprite.fill = GREY;
            open.delete(item);
          },
        ],
      });
      const { item, target } = answer;
      placed[target.index] = item;
      open.delete(item);
      item.sprite.visible = false;
      return item;
    });
    await step.run(async (shown) => {
      writeSentence(shown, parts, placed);
      if (placed.includes(undefined)) await shown.say([table.correctSFX, table.mirrors, phrase.sound]);
      else await readOut(shown, placed);
    });
  }
}

/** "Mirrors …, … and …" */
function readOut(step: Step, placed: readonly (Phrase | undefined)[]) {
  const sounds = placed.map((phrase) => phrase?.sound);
  return step.say([table.correctSFX, table.mirrors, ...sounds.slice(0, -1), table.and, ...sounds.slice(-1)]);
}

/** Gives the blanks that are left. */
function writeSentence(step: Step, parts: readonly string[], placed: readonly (Phrase | undefined)[]) {
  // Without a start value reduce begins with parts[0] and i = 1, so placed[i - 1] is the slot just
  // before each part.
  const text = parts.reduce((before, part, i) => before + (placed[i - 1]?.sprite.text ?? BLANK) + part);
  // The blanks come out in reading order, as do these numbers. With only the middle slot filled,
  // left is [0, 2], so the second blank on screen maps to slot 2.
  const left = [...placed.keys()].filter((i) => !placed[i]);
  return write(step, wrap(text), PLACE, bold(30))
    .words.filter((word) => word.text.includes(BLANK))
    .map((sprite, i) => ({ sprite, index: left[i] }));
}

/** A line that is too long gives its last word to the next one. */
function wrap(text: string): string {
  const lines = text.split('\n');
  for (let i = 0; i < lines.length; i++) {
    // With 36 letters allowed, "Mirrors are smooth, show your reflection" has 40 and passes
    // "reflection" down to the start of the next line. When there is no next line one is added,
    // which the outer loop then checks too.
    while (lines[i].length > LONGEST && lines[i].includes(' ')) {
      const cut = lines[i].lastIndexOf(' ');
      lines[i + 1] = [lines[i].slice(cut + 1), lines[i + 1]].filter(Boolean).join(' ');
      lines[i] = lines[i].slice(0, cut);
    }
  }
  return lines.join('\n');
}
