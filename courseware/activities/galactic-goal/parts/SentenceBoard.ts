/*
 * Writes a sentence in the middle of a panel and swaps the panel's picture while it is
 * highlighted. Each text belongs to an inner step of its own, and ending that step clears it
 * before the next is written. `light` wraps both changes into a start and a stop, so that speech
 * can highlight the board as long as it lasts.
 */
import type { Group, Sprite } from '#stage';
import { type Light, type Step, write } from '#flow';
import { Constant } from '#framework/core/Constant';
import table from '../static-resource';

const WIDTH = 540;

/** Shows a sentence with its blank, or with the word that belongs there. */
export class SentenceBoard {
  readonly panel: Sprite;
  #written?: Step;
  readonly #text: Group;
  readonly #step: Step;

  constructor(step: Step) {
    this.#step = step;
    const { game } = step;
    const { x, y } = table.questionWordBg;
    this.panel = game.createSprite(x, y, table.questionWordBg, { anchor: 0.5 });
    this.#text = game.add.group(this.panel);
  }

  show(sentence: string, word?: string, isBold = false): void {
    this.clear();
    // Stars go around each word singly: "ice cream" becomes "*ice* *cream*".
    const bold = word?.replace(/\S+/g, '*$&*');
    // The replacement is a function so that a "$" in the word is taken literally. Without a word
    // the blank is drawn.
    const text = sentence.replace('{{word}}', () => (isBold ? bold : word) ?? '_____');
    this.#written = this.#step.inner();
    const style = { font: Constant.DEFAULT_FONT, fontSize: 25, fill: '#000000' };
    const { words } = write(this.#written, text, { x: 0, y: 0 }, style, this.#text);
    const last = words.at(-1);
    // An empty sentence has nothing to measure.
    if (!last) return;
    const width = last.x + last.width;
    // Long sentences shrink, short ones are never enlarged: a width of 720 gives 0.75.
    const scale = Math.min(1, WIDTH / width);
    this.#text.scale.set(scale);
    // The words start at 0,0 and run to the right, so half of the scaled size is taken off to
    // centre them.
    this.#text.position.set((-width * scale) / 2, (-last.height * scale) / 2);
  }

  clear(): void {
    this.#written?.end();
  }

  /** Its highlighted look, with the word in bold when there is one. */
  light(sentence: string, word?: string): Light {
    return {
      start: () => {
        this.panel.loadTexture(table.questionWordHoverBg.image);
        this.show(sentence, word, true);
      },
      stop: () => {
        // The light may go out after the panel has left the stage.
        if (!this.panel.game) return;
        this.panel.loadTexture(table.questionWordBg.image);
        if (!this.#step.over) this.show(sentence, word);
      },
    };
  }
}
