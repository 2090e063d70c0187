/*
 * Draws a line for each letter, asks for the word and writes the letters as they are typed or
 * given away. `typeWord` drives the typing and calls back to light a line, write a letter and
 * answer right or wrong input. `asked` holds the current prompt between those calls.
 */
import { pauseOnly, type Prompt, prompt, type Step, typeWord } from '#flow';
import { TextureFlasher } from '#framework/plugins/TextureFlasher';
import table from '../static-resource';

const GAP = 10;

/** The child spells a word on lines, a letter on each. */
export async function spell(step: Step, word: string, sound: string): Promise<void> {
  const { game } = step;
  const letters = [...word];
  const lines = letters.map((letter) => {
    const line = step.sprite(0, 295, table.blackLine, { anchor: 0.5 });
    line.scale.x = 1.05;
    // A space keeps its slot in the row but shows no line.
    line.visible = letter !== ' ';
    return line;
  });
  // Needs at least one letter, since the spacing is taken from the first line.
  const pitch = lines[0].width + GAP;
  // Middle of the first line: five letters at a pitch of 58.3 start at 400 - 145.75 + 20 = 274.25.
  const start = 400 - (pitch * letters.length) / 2 + 20;
  for (const [n, line] of lines.entries()) line.x = start + pitch * n;

  // Indexes already written, so a letter given away by `wrong` is not drawn again on the same
  // line.
  const written = new Set<number>();
  const write = (index: number) => {
    if (written.has(index)) return;
    written.add(index);
    const style = { fontSize: '36pt', fontWeight: '600', fill: '#000000' };
    step.own(game.add.text(lines[index].x, 268, letters[index], style)).anchor.set(0.5);
  };

  let asked: Prompt = { say: [table.spellTheWord, sound], remind: {} };
  await prompt(step, asked);
  const again = () => void prompt(step, { ...asked, told: 'onRequest' });
  const isLast = (index: number) => index + 1 === letters.length;
  await typeWord(step, {
    word,
    keyboard: { x: 25, y: 350, background: table.keyBordBg.image, space: false, rowGap: 20 },
    light: (index) =>
      new TextureFlasher(game, lines[index], [table.blackLine.image, table.lightLine.image], {
        duration: 300,
      }),
    write,
    // The last bell is handed back to be waited for; earlier ones ring without holding up the next
    // letter.
    right(index, judged) {
      if (isLast(index)) return judged.say(table.rightBell);
      again();
      game.playOneSound(table.rightBell.sound);
      return undefined;
    },
    async wrong(index, _typed, judged) {
      pauseOnly(judged);
      await judged.say(table.wrongBell);
      write(index);
      await judged.say(table.hereisRight);
      asked = { say: table.nextLetter, remind: {} };
      if (!isLast(index)) again();
    },
  });
}
