/*
 * Draws the options beside the article and runs the two kinds of question that are answered by
 * ticking. addRows lays out the rows and gives the height below them, where the submit button may
 * stand. chooseOne and chooseTwo then hand question() the prompts, the way to answer, the test and
 * the help after a miss. Which rows are open or already checked is kept in local variables that
 * the help changes and the next answer reads. The submit helpers and firstTip also serve the
 * question that is sorted.
 */
import type { Graphics, Sprite } from '#stage';
import { chosen, type Prompt, prompt, question, type Step, whileHeld, write } from '#flow';
import type { WordPiece } from '#framework/plugins/MultiTextCreate';
import { TextureFlasher } from '#framework/plugins/TextureFlasher';
import type { Lesson, Option, Question } from './lesson';
import table from './static-resource';

/** What a question needs of the page that it stands on. */
export interface QuestionPage {
  lesson: Lesson;
  question: Question;
  /** Where the options begin. */
  y: number;
  /**
   * Asked while there is no miss yet; after a miss other prompts take its place.
   */
  opening: Prompt;
  /** Records an answer and colours the question's point. */
  mark(misses: number, right: boolean): void;
  /** Reads the article aloud. */
  read(step: Step): Promise<void>;
}

export const COLUMN = 455;
const ROOM = 335;
/**
 * Used both for the style of the options and for the height of their rows, so the two change
 * together.
 */
const LINE = 15;
const FADED = 0.6;
const SHOWN = '#EC8C29';
const BLINK = { duration: 300 };
export const OPTION_STYLE = { fontSize: '12px', fill: '#000000', lineHeight: LINE };

export const readAndAnswer: Prompt = { say: table.readAndAnswer, told: 'onRequest' };
/**
 * The looks are taken by place, so the order of the images in the table matters.
 */
const [submitPlain, submitDown, submitLit] = table.submitBnt.images;
const [radioPlain, radioSelected, radioClosed] = table.radio.images;
const [boxEmpty, boxTicked, tick, cross] = table.radiocheck.images;

/**
 * Counts written line breaks: an empty text gives 0, and 'a\nb' gives 2. A line that is wrapped on
 * the screen is not counted.
 */
export const linesOf = (text: string): number => (text ? text.split('\n').length : 0);

/** An option with its radio button or box. All of its row can be pressed. */
interface Row {
  sprite: Graphics;
  button: Sprite;
  words: WordPiece[];
  isRight: boolean;
}

function addRows(step: Step, options: Option[], from: number, image: string, gap: (lines: number) => number) {
  let y = from;
  const rows = options.map(({ text, isRight = false }): Row => {
    const lines = linesOf(text);
    const button = step.sprite(COLUMN, y, image);
    // A text of one line is set 5 lower, towards the middle of the button; a longer one begins
    // level with it.
    const place = { x: COLUMN + button.width + 5, y: y + (lines === 1 ? 5 : 0) };
    const { words } = write(step, text, place, OPTION_STYLE);
    // The taller of button and text decides. Three lines give 45 beside a lower button, and with a
    // gap of 10 the next row begins 55 further down.
    const height = Math.max(button.height, lines * LINE);
    const sprite = step.own(step.game.add.graphics(COLUMN - 5, y - 3));
    // Drawn with alpha 0, this rectangle gives the row its area to press without being seen. It
    // reaches 3 above and 3 below the row, so with the gap of 6 in chooseTwo neighbouring areas
    // touch but don't overlap.
    sprite.beginFill(0xffffff, 0).drawRect(0, 0, ROOM, height + 6);
    sprite.name = text;
    y += height + gap(lines);
    return { sprite, button, words, isRight };
  });
  return { rows, y };
}

const fade = ({ words }: Row, alpha: number) => {
  for (const word of words) word.alpha = alpha;
};
const colour = ({ words }: Row) => {
  for (const word of words) word.fill = SHOWN;
};

/**
 * With an intro the button follows the options; without one its place is fixed and y is not used.
 */
export const addSubmit = (step: Step, { needIntro }: Lesson, y: number): Sprite =>
  needIntro ? step.sprite(495, y, submitPlain) : step.sprite(460, 520, submitPlain);

/** The button can be pressed and shows it: said when the voice button is pressed. */
export const submitPrompt = (step: Step, submit: Sprite): Prompt => ({
  say: table.clickHere,
  told: 'onRequest',
  lit: [new TextureFlasher(step.game, submit, [submitLit, submitPlain], BLINK)],
});

export const showSubmit = (submit: Sprite, isLit: boolean) =>
  submit.loadTexture(isLit ? submitLit : submitPlain);

export const submitted = (step: Step, submit: Sprite) =>
  step.pressed([submit], whileHeld(submit, submitDown));

/** A picture that helps, while its sound is heard. */
export const firstTip = (step: Step, { firstTip: tip }: Question): Promise<unknown> =>
  step.run((showing) => {
    if (tip) showing.sprite(400, 440, tip.image, { anchor: [0.5, 0] });
    return showing.say(tip?.sound);
  });

export async function chooseOne(step: Step, page: QuestionPage) {
  const { question: q, lesson, mark } = page;
  const { rows, y } = addRows(step, q.options, page.y + 5, radioPlain, (lines) => (lines === 1 ? 15 : 10));
  const submit = addSubmit(step, lesson, y);
  // The assertion relies on isAnswerable, which asks for at least one right option. If there were
  // several, the first would be the one that flashes and stays open.
  const right = rows.find(({ isRight }) => isRight)!;
  const flash = new TextureFlasher(step.game, right.button, [radioPlain, radioSelected], BLINK);
  // Read anew at each answer, so the handlers below narrow the choice by replacing it.
  let open = rows;
  // Sets the look of all rows, not just the closed ones, so a second call with fewer rows opens
  // the others again.
  const close = (closed: Row[]) => {
    for (const row of rows) {
      const isClosed = closed.includes(row);
      row.button.loadTexture(isClosed ? radioClosed : radioPlain);
      fade(row, isClosed ? FADED : 1);
    }
  };
  const last: Prompt = lesson.needIntro
    ? { say: table.chooseThisOne, told: 'onRequest', lit: [flash] }
    : { say: table.selectHighAnswer, told: 'onRequest' };

  const { misses } = await question(step, {
    ask: (misses) => [page.opening, readAndAnswer][misses] ?? last,
    answer: (asking) =>
      chosen(asking, {
        options: open,
        look: ({ button }, state) => button.loadTexture(state === 'chosen' ? radioSelected : radioPlain),
        confirm: submit,
        looks: [submitPlain, submitLit],
        held: submitDown,
        check: submitPrompt(asking, submit),
      }),
    isRight: ({ isRight }) => isRight,
    mark: (misses, isRight) => {
      // A right answer after one miss is left out here and marked below, once table.correct has
      // been said.
      if (misses !== 1 || !isRight) mark(misses, isRight);
    },
    wrong: [
      async (row, judged) => {
        await judged.say(table.incorrect);
        // All rows look closed while the help is heard; close([row]) then reopens all but the
        // wrong one.
        close(rows);
        if (lesson.needIntro) {
          await judged.say(table.wrongTip.sounds);
          await page.read(judged);
        } else {
          await firstTip(judged, q);
        }
        await judged.say(table.tryAgain);
        open = rows.filter((other) => other !== row);
        close([row]);
      },
      async (_, judged) => {
        await judged.say(table.incorrect);
        // From now on just the right row can be chosen, so a further miss is not possible.
        open = [right];
        close(rows.filter((row) => row !== right));
        colour(right);
        if (lesson.needIntro) await judged.say([table.wrongTip.sounds[0], q.secondTip, q.rightSound]);
        else await judged.say(q.secondTip);
        await judged.say(table.chooseThisOne, { lit: [flash] });
      },
    ],
  });
  await step.say(table.correct);
  if (misses === 1) mark(misses, true);
  await step.say([table.thatisRight, lesson.needIntro ? q.tipRightSound : undefined]);
}

/** Two options are ticked. What was checked stays. */
export async function chooseTwo(step: Step, page: QuestionPage) {
  const { question: q, lesson, mark } = page;
  const { rows, y } = addRows(step, q.options, page.y, boxEmpty, () => 6);
  const submit = addSubmit(step, lesson, y);
  const checked = new Set<Row>();
  const ticked = new Set<Row>();
  // The size is tested too, because every() is true for an empty set.
  const isRight = () => ticked.size === 2 && [...ticked].every((row) => row.isRight);
  const showMarks = () => {
    for (const row of ticked) {
      // A right row stays in ticked after a check. Without this test it would get a second mark at
      // the next one.
      if (!checked.has(row)) {
        const { x, y } = row.button;
        step.sprite(x + 2, y + 2, row.isRight ? tick : cross).scale.set(0.8);
      }
      checked.add(row);
      if (row.isRight) continue;
      // Frees the place of a wrong row. If a right and a wrong row were ticked, one tick is left
      // and one more completes the answer.
      ticked.delete(row);
      row.button.loadTexture(boxEmpty);
      fade(row, FADED);
    }
  };

  await question(step, {
    ask: (misses) =>
      [page.opening, readAndAnswer][misses] ?? { say: table.selectHighAnswer, told: 'onRequest' },
    async answer(asking, misses) {
      // Checked rows can't be pressed again, so a right tick can't be taken away. After two misses
      // the wrong rows are left out as well.
      const open = rows.filter((row) => !checked.has(row) && (misses < 2 || row.isRight));
      asking.whenPressed(open, (row) => {
        // delete() tells whether the row was ticked, so a single call both unticks it and shows
        // that it need not be added.
        const isTicked = !ticked.delete(row);
        if (isTicked) ticked.add(row);
        const isFull = ticked.size === 2;
        void prompt(asking, isFull ? submitPrompt(asking, submit) : readAndAnswer);
        row.button.loadTexture(isTicked ? boxTicked : boxEmpty);
        showSubmit(submit, isFull);
      });
      // Returns with exactly two ticks. With none, one or more than two, a hint is said and the
      // loop waits for the next press without waiting for the hint to end.
      for (;;) {
        await submitted(asking, submit);
        showSubmit(submit, false);
        if (ticked.size === 2) return;
        void asking.say(ticked.size > 2 ? table.choosemanyTwo : table.choosemanyOne);
      }
    },
    isRight,
    mark,
    wrong: [
      async (_, judged) => {
        showMarks();
        await judged.say(table.incorrect);
        await firstTip(judged, q);
        await judged.say(table.tryAgain);
      },
      async (_, judged) => {
        showMarks();
        await judged.say([table.incorrect, q.secondTip]);
        const right = rows.filter((row) => row.isRight);
        right.forEach(colour);
        // A right row found earlier is ticked already, so just the missing ones flash.
        const left = right.filter((row) => !checked.has(row)).map(({ button }) => button);
        await judged.say(table.chooseThisOne, {
          lit: left.map((button) => new TextureFlasher(step.game, button, [boxEmpty, boxTicked], BLINK)),
        });
        for (const row of rows) if (!row.isRight) fade(row, FADED);
      },
    ],
  });
  // Puts the tick on rows found with the last answer; the earlier ones have theirs.
  showMarks();
  await step.say([table.correct, table.thatisRight]);
}
