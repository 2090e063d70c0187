/*
 * Takes one word from its question to its place on the list, and gives back the number of the move
 * won, if there is one. The parts are chosen and judged first, with a guided answer after the
 * second miss; then the word is spelled, listed and, if there was no miss, rewarded. Choices live
 * in the rows of the WordScreen, so every stage sees the same ones. Beside them a set of options
 * that can still be taken is handed along, and judging makes it smaller.
 */
import type { Text } from '#stage';
import {
  ask,
  draw,
  type Light,
  otherLook,
  pauseOnly,
  type Prompt,
  prompt,
  question,
  type Sounds,
  type Step,
} from '#flow';
import { tell } from '#flow/awaited';
import { TextColorFlasher } from '#framework/plugins/TextColorFlasher';
import table, { looks } from './static-resource';
import { COLOURS, type Parts, type Row, type WordScreen } from './word-screen';

export interface Page extends Parts {
  question: { sound: string };
  wordSound: string | { sound: string };
  /** Letters that change where the parts meet: the first one, how many, and the word as it is spelled. */
  changeText?: { position: number; length: number; lastWord: string };
}

/**
 * In the order of screen.rows: beginning, base, ending.
 */
const HINTS = [table.tryADifferentPrefix, table.tryADifferentBaseWord, table.tryAnDifferentSuffix];
/**
 * Columns fill from the top. Icon 0 stands at (28, 20), icon 7 starts the second column at (78,
 * 20), and icon 13 is at (78, 398), which still fits the bar's height of 463.
 */
const MOVES = { x: 28, y: 20, gap: 63, inColumn: 7, secondColumn: 50 };
const RISE = 300;

/** One word: it is built from its parts, spelled and listed. Gives the move that the child gets for it. */
export async function wordPage(
  step: Step,
  screen: WordScreen,
  page: Page,
  index: number,
  moves: number,
): Promise<number | undefined> {
  const { game } = step;
  pauseOnly(step);
  if (index > 0) await step.say(draw(Object.values(table.transitions)));
  screen.dim(false);
  // The new options must exist before the page is asked, since build collects the Text objects
  // that are in the rows at that moment.
  screen.createWordToSprite(page);
  screen.raise(true, ...screen.rows);
  screen.clearLine();
  const errors = await build(step, screen, page, index);

  for (;;) {
    await finish(step, screen, page, index, errors);
    // One miss is enough to lose the move, though the word still goes on the list.
    if (errors) {
      screen.mark(index, table.pageErrBtn, table.errorTip);
      return undefined;
    }
    const move = await chooseMove(step, screen, index, moves);
    if (move !== undefined) {
      // Moves count from 0 and the names of the looks from 1, so move 0 is marked with action1.
      screen.mark(index, looks[`action${move + 1}`], looks[`actionSelect${move + 1}`]);
      return move;
    }
    game.answerQuestion(index, true); // the same choices were checked again
  }
}

/** The child chooses a part of each row. After two misses the right ones are shown. Gives the misses, two at most. */
async function build(step: Step, screen: WordScreen, page: Page, index: number): Promise<number> {
  const { game } = step;
  // Rows with an empty answer take no part in choosing or judging. For ['', 'dance', 'er'] two
  // rows remain.
  const rows = screen.rows.filter(({ isNeeded }) => isNeeded);
  const left = new Set(rows.flatMap(({ options }) => options));
  const word = page.answer.join('');
  let hint: Sounds;
  const { misses } = await question<string>(step, {
    // The wrong handler sets the hint before the question is asked again. It has also just said
    // hint and question aloud, so the second asking uses another way of telling.
    ask: (before) => ({
      say: before ? [hint, page.question].flat() : page.question,
      told: before ? 'onRequest' : 'first',
      remind: {},
    }),
    answer: (asking) => choose(asking, screen, rows, left, index > 0),
    isRight: (built) => built === word,
    wrong: [
      async (_, judged) => {
        const wrong = judge(screen, rows, left);
        const isClose = wrong.length < rows.length;
        // If at least one row was right, the hint names the first wrong one. The position is
        // looked up in screen.rows, because rows may lack the beginning: a wrong 'ing' beside
        // 'dance' is row 1 here but row 2 on the screen, which gives the hint for endings.
        hint = isClose ? HINTS[screen.rows.indexOf(wrong[0])] : table.youdBetterStartOver;
        await judged.say([table.du, isClose ? table.youAlmostGotIt : table.youdBetterStartOver]);
        await judged.say(isClose ? [hint, page.question].flat() : page.question);
      },
      (_, judged) => guide(judged, screen, judge(screen, rows, left), index),
    ],
    tries: 2,
    mark: (_, isRight) => game.answerQuestion(index, isRight),
  });
  return misses;
}

/** Until the check button is pressed. It opens when the word is complete, on later pages at once. */
function choose(
  asking: Step,
  screen: WordScreen,
  rows: Row[],
  left: Set<Text>,
  isOpen: boolean,
): Promise<string> {
  // A row without a choice adds nothing, so checking an unfinished word on a later page gives a
  // shorter one, which counts as a miss.
  const built = () => rows.map(({ choice }) => choice?.text ?? '').join('');
  return asking.run(
    (choosing) =>
      new Promise<string>((resolve) => {
        const open = () => rows.filter(({ choice, right }) => choice !== right);
        tell(choosing, {
          isRight: (option?: Text) =>
            option ? open().some(({ right }) => right === option) : !open().length,
        });
        const check = () => {
          screen.showCheck(false);
          resolve(built());
        };
        // Makes sure that the check button gets one listener. Without it, each change of a
        // complete word on the first page would add another.
        let isArmed = isOpen;
        if (isOpen) choosing.whenPressed([screen.check], check);
        choosing.whenPressed(
          [...left],
          (option) => {
            // Found by the Text object and not by its letters, so the same letters in two rows are
            // no problem.
            const row = rows.find(({ options }) => options.includes(option));
            if (!row) return;
            if (row.choice) row.choice.fill = COLOURS.normal;
            row.choice = option;
            option.fill = COLOURS.chosen;
            screen.raise(false, row);
            screen.showAnswerWordText();
            if (rows.some(({ choice }) => !choice)) return;
            screen.showCheck(true);
            if (!isArmed) choosing.whenPressed([screen.check], check);
            isArmed = true;
            // Not awaited, so the child can still change a part while the button flashes.
            void prompt(choosing, {
              say: table.clickHereToCheckYourAnwere,
              told: 'meanwhile',
              lit: [screen.checkLight],
              remind: { times: 2, lit: true },
            });
          },
          { on: 'over', held: (option, press) => press.light(otherLook(option, { fill: COLOURS.pressed })) },
        );
      }),
  );
}

/** Locks the rows that are right. Of the others, which it returns, the wrong choice can't be taken again. */
function judge(screen: WordScreen, rows: Row[], left: Set<Text>): Row[] {
  // Compares the letters, so of two options spelled alike either one is right.
  const wrong = rows.filter(({ choice, right }) => !choice || choice.text !== right?.text);
  for (const row of rows) {
    if (wrong.includes(row)) {
      if (row.choice) {
        row.choice.fill = COLOURS.locked;
        // Only the chosen option leaves the set; the others in the row stay open for the second
        // try. With 'un', 'help', 'ly' for unfriendly, 'friend', 'teach' and 'play' are left, and
        // the line shows 'un' and 'ly'.
        left.delete(row.choice);
      }
      row.choice = undefined;
      screen.raise(true, row);
    } else {
      // The whole row is closed but its choice is kept, so the next built word still contains it.
      for (const option of row.options) {
        option.fill = COLOURS.locked;
        left.delete(option);
      }
    }
  }
  screen.showAnswerWordText();
  return wrong;
}

/** The right parts are pressed one after another. */
async function guide(step: Step, screen: WordScreen, wrong: Row[], index: number): Promise<void> {
  const flashing = (text: Text): Light =>
    new TextColorFlasher(step.game, text, [COLOURS.normal, COLOURS.pressed], { duration: 300 });
  for (const { options, right } of wrong)
    for (const option of options) if (option !== right) option.fill = COLOURS.locked;

  const left = wrong.filter(({ right }) => right);
  let isFirst = true;
  while (left.length) {
    // The row leaves the list only after its right part is pressed, so an early check brings the
    // same row round again.
    const [row] = left;
    const right = row.right!;
    if (isFirst) await step.say([table.du, table.hersTheWordYoureLookingFor]);
    const told: Prompt = isFirst
      ? { say: table.clickHere, told: 'first', remind: { times: 2 } }
      : { say: table.andHere, told: 'meanwhile', remind: {} };
    const pressed = await ask(step, told, (asking) => {
      asking.light(flashing(right));
      return asking.pressed([right, screen.check], { on: 'over' });
    });
    // Also true after an early check, which makes the next round give the full explanation again
    // instead of the short one.
    isFirst = pressed !== right;
    if (isFirst) {
      step.game.answerQuestion(index, false); // checked too early: it is told once more
      continue;
    }
    left.shift();
    row.choice = right;
    right.fill = COLOURS.locked;
    screen.raise(false, row);
    screen.showAnswerWordText();
  }
}

/** The parts become one word, which is spelled right and flies to the list. */
async function finish(step: Step, screen: WordScreen, page: Page, index: number, errors: number) {
  const { changeText, wordSound } = page;
  let word = page.answer.join('');
  screen.dim(true);
  screen.showCheck(false);
  screen.showAnswerWordText(word);
  if (changeText) {
    // For 'danceer' with position 4 and length 1 the pieces are 'danc', 'e' and 'er'. The child
    // presses the 'e', and lastWord then replaces the line with 'dancer'.
    const { position, length, lastWord } = changeText;
    const pieces = [
      word.slice(0, position),
      word.slice(position, position + length),
      word.slice(position + length),
    ];
    const [, letters] = screen.showPieces(pieces);
    letters.fill = COLOURS.changed;
    letters.fontWeight = 'bold';
    const say = length === 1 ? table.clickTheHightLetter : table.clickTheHight;
    await ask(step, { say, remind: {} }, (asking) => {
      // The check button only repeats the request here and counts as no answer.
      asking.whenPressed([screen.check], (_, press) => press.say(say));
      return asking.pressed([letters], { on: 'release' });
    });
    word = lastWord;
    screen.showAnswerWordText(word);
  }
  screen.sparkle('yun');
  await step.say(table.pong);
  // Listing by index replaces the earlier entry, so a second pass after another check leaves no
  // double word.
  const listed = screen.list(index, word);
  screen.clearLine();
  screen.sparkle('shou');
  await step.say(table.ae);
  listed.fontWeight = 'bold';
  // A word that was right at the second try is still cheered; one that had to be shown is not.
  if (errors < 2) await step.say(draw(Object.values(table.cheers)));
  await step.say(typeof wordSound === 'string' ? wordSound : wordSound.sound);
}

/** Moves rise from the belt. Nothing comes back when the word was checked once more. */
async function chooseMove(
  step: Step,
  screen: WordScreen,
  index: number,
  count: number,
): Promise<number | undefined> {
  const { game } = step;
  const { y } = table.topBang;
  const bar = step.sprite(screen.markerOf(index), y, count > MOVES.inColumn ? table.topBang2 : table.topBang);
  // Starts a full height below its resting place: 53 + 463 = 516, the top edge of the bottom band,
  // so the bar is hidden behind the band at first.
  bar.y = y + bar.height;
  const icons = Array.from({ length: count }, (_, k) => {
    const column = Math.floor(k / MOVES.inColumn);
    const place = { x: MOVES.x + MOVES.secondColumn * column, y: MOVES.y + MOVES.gap * (k % MOVES.inColumn) };
    return bar.addChild(game.createSprite(place.x, place.y, looks[`action${k + 1}`]));
  });
  // Must come after the bar is made, because the bar would otherwise be drawn over the band and
  // the belt.
  screen.coverFoot();
  // Not awaited, so a move can be chosen while the bar is still rising.
  void step.move(bar, { y }, RISE);
  const say = table.chooseTheMoveYouWantToSeeMeDo;
  const pressed = await ask(step, { say, told: 'meanwhile', remind: {} }, (asking) =>
    asking.pressed([...icons, screen.check], {
      on: 'release',
      held: (icon, press) => {
        const k = icons.indexOf(icon);
        // The check button is not among the icons and gives -1, so it gets no hover look.
        if (k >= 0) press.light(otherLook(icon, looks[`actionHover${k + 1}`]));
      },
    }),
  );
  if (pressed === screen.check) {
    bar.destroy();
    return undefined;
  }
  await step.say(table.hehe);
  await step.move(bar, { y: y + bar.height }, RISE);
  return icons.indexOf(pressed);
}
