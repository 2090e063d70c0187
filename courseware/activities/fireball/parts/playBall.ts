/*
 * Plays the scored round. The first question is the example or is dropped; the others go through
 * twoPasses(), first with tryFirst() and then, for those missed, with tryAgain(). Both show cards
 * through the Field, wait for a press and add to one shared score, while picked carries the wrong
 * choice from the first pass to the second. The clock starts once the task has been explained and
 * stops after the passes, before the closing film.
 */
import { ask, draw, film, pauseOnly, prompt, question, type Step, twoPasses } from '#flow';
import table from '../static-resource';
import type { Card, Entry, Field } from './Field';

export interface Option extends Entry {
  sound: string;
  isRight: boolean;
}

export interface Score {
  bases: number;
  /** When the game began and ended, in milliseconds. */
  begun: number;
  ended: number;
}

interface Game {
  /** The first one is the example. */
  questions: Option[][];
  questionPos: { x: number; y: number }[];
  hasExample: boolean;
}

const { colors } = table;
const rightOf = (cards: Card<Option>[]) => cards.find(({ entry }) => entry.isRight)!;
const praised = () => [table.right.sound, draw(table.rightSound.sounds)];

/** The child hears a word and finds it among three. What it misses comes back once. */
export async function playBall(step: Step, field: Field, game: Game): Promise<Score> {
  const [example, ...questions] = game.questions;
  const { clock } = step.game;
  const score: Score = { bases: 0, begun: 0, ended: 0 };
  pauseOnly(step);
  if (game.hasExample) await showExample(step, field, example);

  /** What was picked wrongly in the first pass. */
  const picked = new Map<Option[], string>();
  let isRetried = false;

  const tryFirst = async (options: Option[], index: number) => {
    const cards = await field.show(step, options);
    const right = rightOf(cards);
    if (index === 0) {
      await step.say([table.nowBaseball, table.loadBases, table.isYourTurn]);
      // Set after the explanation, so that listening to it costs the child no time.
      score.begun = clock.now();
      field.layBases(game.questionPos);
    } else {
      // Not awaited, so the child may press while the word is still heard. As the word is said
      // here, the prompt below speaks on request alone; for the first question it is the prompt
      // that says the word.
      void step.say(right.entry);
    }
    const card = await ask(
      step,
      {
        say: [table.selectWordYouHear, right.entry],
        told: index ? 'onRequest' : 'meanwhile',
        remind: { after: 5 },
      },
      (asking) => asking.pressed(cards),
    );
    const isRight = card === right;
    card.label.fill = isRight ? colors.yellow : colors.gray;
    if (isRight) {
      await step.say(praised());
      score.bases++;
      field.passBase(true);
      await step.wait(100);
    } else {
      // Keyed by the array itself, so the second pass must get the same arrays and not copies.
      picked.set(options, card.entry.word);
      await step.say([table.wrong, table.tryAgainLater]);
    }
    card.label.fill = colors.white;
    return isRight;
  };

  const tryAgain = async (options: Option[], isLast: boolean) => {
    const cards = await field.show(step, options);
    const right = rightOf(cards);
    const grey = (card: Card<Option>) => {
      card.label.fill = colors.white; // can be read on grey
      card.sprite.miravoFilters = [step.game.FiltersObject.grayFilter];
    };
    // The wrong pick of the first pass stays out: after pork for park, the cards park and pack are
    // left.
    const left = cards.filter(({ entry }) => entry.word !== picked.get(options));
    for (const card of cards) if (!left.includes(card)) grey(card);
    void step.say(right.entry);
    const { misses } = await question<Card<Option>>(step, {
      ask: (misses) =>
        misses
          ? { say: table.selectThis, told: 'onRequest', remind: { after: 5 } }
          : { say: [table.tryThisWordAgain, right.entry], told: 'onRequest', remind: { after: 5 } },
      // After a miss the right card alone can be pressed, so a word is missed at most once here.
      answer: (asking, misses) => {
        if (misses) for (const light of field.flashersOf(right)) asking.light(light);
        return asking.pressed(misses ? [right] : left);
      },
      isRight: (card) => card === right,
      wrong: [
        async (card, judged) => {
          card.label.fill = colors.gray;
          await judged.say([table.wrong, table.thatsNotRight, table.youSelected, card.entry]);
          grey(card);
          await judged.say([table.thisIs, right.entry], {
            lit: [{ with: right.entry }, ...field.lightsOf(right)],
          });
        },
      ],
    });
    await step.say([...praised(), table.youSelected]);
    await step.say(right.entry, { lit: field.lightsOf(right) });
    // In this pass a base comes from the last word alone, and just when it was missed once more.
    // Found at the first press, it adds none.
    if (misses && isLast) {
      score.bases++;
      await step.say(table.youEarnExtraBase, { lit: field.baseFlasher });
    }
    return !misses;
  };

  let missed = 0;
  // The comparison takes index as the place among the words that came back: with one missed word,
  // index 0 is the last. missed has to be set before that pass begins.
  await twoPasses(
    questions,
    (options, isSecond, index) =>
      isSecond ? tryAgain(options, index + 1 === missed) : tryFirst(options, index),
    (again) => {
      isRetried = true;
      missed = again.length;
    },
  );
  // With nothing but an example the clock is never started, and both times stay 0.
  score.ended = questions.length ? clock.now() : score.begun;
  // Leaves out the second film, which belongs to the practice.
  const [first, , ...others] = table.rewardVideo.video;
  await film(step, isRetried ? draw([first, ...others]) : first);
  return score;
}

/** Only the right card can be pressed. */
async function showExample(step: Step, field: Field, options: Option[]) {
  const right = rightOf(await field.show(step, options));
  const word = right.entry;
  const again = () => step.say(table.hearAgain, { lit: ['voice'] });
  await field.sayPart(step, table.readingWordWithPart);
  // Not awaited, so the word can be asked for while the explanation goes on.
  void prompt(step, { say: word, told: 'onRequest' });
  await step.say(table.quicklySelect);
  await again();
  await step.say([table.listen, word]);
  const say = [table.quicklySelect, table.hearAgain, table.listen, word];
  await ask(
    step,
    {
      say: word,
      told: 'onRequest',
      lit: [{ with: table.hearAgain }, 'voice', { with: table.listen }],
      remind: { say, lit: true },
    },
    (asking) => {
      for (const light of field.flashersOf(right)) asking.light(light);
      return asking.pressed([right]);
    },
  );
  right.label.fill = colors.yellow;
  await step.say(praised());
  await step.wait(100);
}
