/*
 * Shows the words in random order and asks for one after another until enough have been found that
 * take the affix. A right word is rewritten in its full form and spoken; a wrong one turns grey
 * and counts as a mistake. Either way the word leaves the set that can be pressed, and the next
 * prompt depends on how the last pick went. The texts stay in the group passed in when the
 * function is done.
 */
import type { Group, Text } from '#stage';
import { ask, draw, type Prompt, shuffled, type Step } from '#flow';
import { BLACK, type Lesson, type PracticeWord, textStyle } from './lesson';
import table from './static-resource';

/**
 * The sixth word of a list stands at 220 + 5 * 60 = 520.
 */
const LINES = { y: 220, gap: 60 };
const CHANGED = '#FF8400';

interface Line {
  sprite: Text;
  word: PracticeWord;
}

/** The child picks words that can take the affix, until it has found enough. */
export async function practise(
  step: Step,
  room: Group,
  ffix: Lesson['ffix'],
  { arr, amount }: Lesson['practice'],
): Promise<void> {
  const { game } = step;
  const lines: Line[] = shuffled(arr).map((word, k) => ({
    word,
    sprite: game.add.text(0, LINES.y + LINES.gap * k, word.question, textStyle(32), room),
  }));
  // Centres a block as wide as the widest word and puts each line at its left or right edge. With
  // a stage of 800 and a widest word of 200, the edges are 300 and 500, so a right-hand word of
  // 150 starts at 350.
  const align = (isLeft: (line: Line) => boolean) => {
    const width = Math.max(...lines.map(({ sprite }) => sprite.width));
    for (const line of lines) {
      const { sprite } = line;
      sprite.x = isLeft(line) ? (game.width - width) / 2 : (game.width + width) / 2 - sprite.width;
    }
  };
  align(({ word }) => word.question.startsWith('__')); // the blanks stand in one column
  await step.wait(500);
  await step.say(ffix.sound);

  const isSuffix = ffix.type === 'Suffix';
  const task = (isSuffix ? table.clickTheWordToAddSuffix : table.clickTheWordToAddPreffix).sound;
  let prompt: Prompt = { say: task, remind: {} };
  const left = new Set(lines);
  // Capped by the words that fit, or a larger `amount` would leave the loop waiting for words that
  // don't exist.
  let missing = Math.min(amount, arr.filter(({ no }) => !no).length);
  while (missing) {
    const line = await ask(step, prompt, (asking) => asking.pressed([...left]));
    const { sprite, word } = line;
    left.delete(line);
    if (word.no) {
      // The pick is marked as a mistake, but `missing` stays as it is.
      game.answerQuestion(0, false);
      sprite.fill = '#808080';
      const { niceTryButThatsNotTheWord, opsYouCannotAddEveryWhere, sorryThatsTheWordYouCannotAddTo } = table;
      const no = draw([
        niceTryButThatsNotTheWord,
        opsYouCannotAddEveryWhere,
        sorryThatsTheWordYouCannotAddTo,
      ]);
      await step.say([table.wrongSound.sound, no.sound, table.tryANewOne.sound]);
      prompt = { say: table.tryANewOne.sound, told: 'onRequest', remind: {} };
      continue;
    }
    if (word.splitb) {
      // For `beauty___` the text becomes `beautyful`; the colour starts at 5, the length of
      // `beaut`, and black returns at 6, so just the `y` stands out before the right spelling
      // replaces it.
      const start = word.splita?.length ?? 0;
      sprite.setText(word.question.replace(/_+/, ffix.text));
      sprite.addColor(CHANGED, start).addColor(BLACK, start + word.splitb.length);
      await step.say(draw([table.iWillFixSpelling, table.spellingCheck]).sound);
    }
    sprite.clearColors().setText(word.word);
    // The new text has another width, so all lines are placed again. The side now comes from the
    // type, as the blanks are gone.
    align(() => !isSuffix);
    missing--;
    const heard = step.say(word.sound);
    // The last word is not heard out: after 500 ms the practice is over while its sound may go on.
    await (missing ? heard : step.wait(500));
    prompt = { say: task, told: 'onRequest', remind: {} };
  }
}
