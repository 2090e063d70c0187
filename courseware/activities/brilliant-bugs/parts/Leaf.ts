/*
 * Shows a leaf with a slot for each character of a word and lets the child fill the slots by
 * typing. Slots and letters are children of the leaf's sprite, so they move with it. The calls
 * have an order: rise, spell, clear, hide; after clear the texts are destroyed and spell can't be
 * used again.
 */
import type { Text } from '#stage';
import { type Step, typeWord } from '#flow';
import { Constant } from '#framework/core/Constant';
import { Device } from '#framework/device/Device';
import { ObjectPropertyFlasher } from '#framework/plugins/ObjectPropertyFlasher';
import table from '../static-resource';
import { YELLOW } from './Bug';

const RISE = 1000;
const SIZE = 0.86;
/**
 * Its place is counted from the leaf, on which the keyboard is put, not from the stage.
 */
const KEYBOARD = { x: -362, y: -266, space: false, rowGap: 20, background: table.keyBordBg.image };
/** Wrong keys after which a letter is given. */
const TRIES = 2;

/** A leaf that rises from below. A word is spelt on it. */
export class Leaf {
  readonly #step: Step;
  readonly #sprite;
  readonly #slots: Text[] = [];
  /**
   * Runs in step with the slots: the same index means the same character of the word.
   */
  readonly #letters: Text[] = [];

  constructor(step: Step, word: string) {
    this.#step = step;
    const { game } = step;
    const { x, y } = table.leaf;
    this.#sprite = step.sprite(x, y, table.leaf, { anchor: [0.5, 1] });
    this.#sprite.scale.set(SIZE);
    const style = { font: Constant.DEFAULT_FONT, fontSize: 100, fill: '#000' };
    const letterStyle = { font: Constant.DEFAULT_FONT, fontSize: 60, fontWeight: 'bold', fill: '#000' };
    // The origin of the leaf is the middle of its lower edge, so places on it have a negative y.
    const top = 75 - this.#sprite.height;
    // Reckons 60 for a character, to set the row about the middle: "hive" starts at -120.
    let left = -30 * word.length;
    for (const letter of word) {
      // Other characters, such as an apostrophe, are shown from the start. They still get a hidden
      // slot, or the indexes would no longer fit the word.
      const isTyped = /[a-z]/i.test(letter);
      const slot = game.add.text(left, top, '_', style, this.#sprite);
      const text = game.add.text(
        left + slot.width / 2,
        top + slot.height / 2 + 25,
        letter,
        letterStyle,
        this.#sprite,
      );
      text.anchor.set(0.5);
      text.visible = !isTyped;
      slot.visible = isTyped;
      left += slot.width + 8;
      this.#slots.push(slot);
      this.#letters.push(text);
    }
  }

  async rise(): Promise<void> {
    const { y } = this.#sprite;
    // The sprite was made at its final place, so it is first put down by its own height and then
    // moved back.
    this.#sprite.y += this.#sprite.height;
    await this.#step.move(this.#sprite, { y }, RISE);
  }

  /** Gives the wrong keys. */
  spell(asking: Step, word: string, wrong: (index: number, judged: Step) => unknown): Promise<number> {
    const { game } = asking;
    // On win the child types on real keys, so none are drawn.
    const isShown = Device.checkPlatform() !== Device.deviceType.win;
    return typeWord(asking, {
      word,
      keyboard: { ...KEYBOARD, on: this.#sprite, isShown },
      tries: TRIES,
      light: (index) =>
        new ObjectPropertyFlasher(game, this.#slots[index], 'fill', ['#000', YELLOW], { duration: 300 }),
      write: (index) => (this.#letters[index].visible = true),
      right: () => {},
      wrong: async (index, _key, judged) => {
        this.#slots[index].fill = '#ff0000';
        await wrong(index, judged);
        this.#slots[index].fill = '#000';
      },
    });
  }

  /** Makes room for a sentence. */
  async clear(): Promise<void> {
    for (const text of [...this.#slots, ...this.#letters]) text.destroy();
    await this.#step.move(this.#sprite, { x: 405, y: 580, scale: { x: 1, y: 1 } }, RISE);
  }

  hide(): Promise<void> {
    return this.#step.move(this.#sprite, { alpha: 0 }, RISE);
  }
}
