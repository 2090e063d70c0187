import type { Sprite, Text } from '#stage';
import { MultiTextCreate, type WordStyle } from '../framework/plugins/MultiTextCreate';
import type { Light } from './lights';
import { ask, type Prompt } from './prompt';
import type { Sounds, Step } from './step';

export interface BookPage {
  pic: string;
  subtitle: string;
  position: { x: number; y: number };
  style?: WordStyle;
  needSingle?: boolean;
}

/** Waits for a press on the corner or on a word. */
type Press = (asking: Step) => Promise<Sprite>;

export interface Book<P extends BookPage> {
  pages: readonly P[];
  /** Shows the picture of each page. */
  ground: Sprite;
  /** The page turns when the child lets go of it. */
  corner: Sprite;
  /** Shines while the corner takes presses. */
  open?: Light;
  turn: Prompt;
  /** How the last page waits, when not like the others. */
  last?(step: Step, press: Press): Promise<unknown>;
  /** What a word says. */
  soundsOf(word: string, page: P): Sounds;
  /** The colour of a word that is heard, and afterwards when it is not the page's own. */
  lit: string;
  rest?: string;
  /**
   * Comes before the corner and the words take presses. The words wait for the promise that it gives in a list.
   * `showing` lasts as long as the page.
   */
  read?(step: Step, page: P, pieces: Text[], showing: Step): Promise<void | [words: Promise<unknown>]>;
}

const STYLE = { fontSize: '20pt', fill: '#000', font: 'Century Gothic' };

/** Shows one page after another. Words say themselves, also on the last page when the book is over. */
export async function book<P extends BookPage>(step: Step, b: Book<P>): Promise<void> {
  const { pages, ground, corner, open, turn, last, soundsOf, lit, rest, read } = b;
  const { game } = step;
  const speak = (word: Sprite, turned: Step, page: P) => {
    const piece = word as Text;
    const usual = rest ?? piece.fill;
    const light: Light = { start: () => (piece.fill = lit), stop: () => (piece.fill = usual) };
    return turned.say(soundsOf(piece.text.trim(), page), { lit: [light] });
  };

  let before: Step | undefined;
  const counter = pages.length && game.util.CreatePageSizeOnBottom(game.add.group(), pages.length);
  for (const [i, page] of pages.entries()) {
    before?.end();
    const showing = step.inner();
    before = showing;
    ground.loadTexture(page.pic);
    if (counter) {
      const { width } = counter;
      counter.setText(String(i + 1));
      counter.x -= (counter.width - width) / 2;
    }
    const { subtitle, position, style = STYLE, needSingle } = page;
    const text = new MultiTextCreate(game, undefined, subtitle, position, style, i > 0 && needSingle);
    for (const piece of text.wordTextArr) showing.own(piece);
    const words = text.wordTextArr.filter((piece) => [soundsOf(piece.text.trim(), page) ?? []].flat().length);

    const [heard] = (await step.run((reading) => read?.(reading, page, text.wordTextArr, showing))) ?? [];
    const press: Press = (asking) =>
      asking.first<Sprite>(
        (turning) => {
          if (open) turning.light(open);
          return turning.pressed([corner], { on: 'release' });
        },
        async (speaking) => {
          if (heard) await speaking.until(heard);
          return speaking.pressed(words);
        },
      );
    const isLast = i === pages.length - 1;
    for (;;) {
      const pressed = await (isLast && last ? last(step, press) : ask(step, turn, press));
      const word = words.find((piece) => piece === pressed);
      if (!word) break;
      await step.run((turned) => speak(word, turned, page));
    }
    if (isLast) step.whenPressed(words, (word, turned) => speak(word, turned, page));
  }
}
