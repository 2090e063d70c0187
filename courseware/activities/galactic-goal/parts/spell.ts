/*
 * Runs one spelling round on the board. The word is laid out letter by letter over underscores
 * with some letters hidden, and typeWord then calls back into write, right and wrong as the child
 * types. The number of misses that comes back decides the colour in the points row, and also
 * whether the round ends in extra time or in a move to another word.
 */
import type { Text } from '#stage';
import { pauseOnly, prompt, type Step, typeWord } from '#flow';
import { Constant } from '#framework/core/Constant';
import { TextColorFlasher } from '#framework/plugins/TextColorFlasher';
import type { Page } from '../galactic-goal';
import table from '../static-resource';
import { BONUS, type Field } from './shoot';

const BLACK = '#000000';
const HINT = '#D6D3D6';
const WRONG = '#FFA500';

/** How letters and their lines stand on the board. */
const rows = {
  wide: { first: -23.5, line: 30, lineScale: 1, letter: 48, letterScale: 1, gap: 8 },
  narrow: { first: -13.75, line: 65, lineScale: 0.6, letter: 60, letterScale: 0.8, gap: 4 },
};

/** The child spells the word; some of its letters can be seen. */
export async function spell(step: Step, page: Page, index: number, field: Field): Promise<void> {
  const { game } = step;
  const { board, time, red, points } = field;
  const word = page.spellWords || page.answers[0];
  board.clear();
  red.group.visible = false;
  // The red group is hidden for this round alone, so showing it again is tied to the end of the
  // step.
  step.atEnd(() => (red.group.visible = true));

  const { panel } = board;
  const letters = [...word];
  // Ten letters or more take the narrow row, so "astronaut" with nine still stands wide.
  const row = letters.length > 9 ? rows.narrow : rows.wide;
  // The start moves left with each letter, which keeps the row about centred: "sun" begins at 3 *
  // -23.5 = -70.5.
  let x = row.first * letters.length;
  const add = (x: number, y: number, text: string, fontSize: number, scale: number): Text => {
    const style = { font: Constant.DEFAULT_FONT, fontWeight: 'bold', fontSize, fill: BLACK };
    const added = step.own(game.add.text(x, y - panel.height, text, style, panel));
    added.scale.set(scale);
    return added;
  };
  const places = letters.map((letter, i) => {
    const line = add(x, row.line, '_', 70, row.lineScale);
    const text = add(x + line.width / 2, row.letter, letter, 45, row.letterScale);
    text.anchor.set(0.5, 0);
    text.fill = HINT;
    // Places in hidePos count from 0: [1] hides the "u" of "sun".
    text.visible = !page.hidePos.includes(i);
    x += line.width + row.gap;
    return { line, text };
  });
  const write = (i: number, letter = letters[i], fill = BLACK) => {
    const { text } = places[i];
    text.setText(letter);
    text.fill = fill;
    text.visible = true;
  };

  void prompt(step, { say: [table.spealThelWord, page.wordSound], told: 'meanwhile', remind: { times: 3 } });
  const misses = await typeWord(step, {
    word,
    keyboard: { x: 25, y: 204 },
    light: (i) => new TextColorFlasher(game, places[i].line, [BLACK, '#ffff00'], { duration: 250 }),
    write,
    right: () => game.playOneSound(table.whoosh.sound),
    async wrong(i, typed, judged) {
      // The typed letter shows in orange for half a second; write(i) then falls back on its
      // defaults and puts the right letter there in black.
      write(i, typed, WRONG);
      game.playOneSound(table.mu.sound);
      await judged.wait(500);
      write(i);
      await judged.wait(300);
    },
  });
  pauseOnly(step);
  points.row.set(index, misses ? 'red' : 'green');
  if (misses) {
    await step.say(table.letsTryAnotherWord);
    return;
  }
  await step.say([table.applause, page.wordSound, table.niceJob]);
  // Reached only without a miss, as the branch above returns.
  await time.add(step, BONUS);
}
