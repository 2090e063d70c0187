import type { DisplayObject, Group, Point, Text, TextStyle } from '#stage';
import { ObjectPropertyFlasher } from '../framework/plugins/ObjectPropertyFlasher';
import type { Light } from './lights';
import type { Step } from './step';

/** A word whose letters are coloured, lit and moved apart. It goes with its step. */
export class LetterRow {
  readonly letters: Text[];
  readonly group: Group;
  readonly #step: Step;

  /** Its middle comes to stand in that of the stage, or at a place of its own. */
  constructor(
    step: Step,
    letters: readonly string[],
    style: TextStyle,
    middle: Point = { x: step.game.width / 2, y: step.game.height / 2 },
    into?: DisplayObject,
  ) {
    const { add } = step.game;
    this.#step = step;
    this.group = step.own(add.group(into));
    let x = 0;
    this.letters = letters.map((letter) => {
      const text = add.text(x, 0, letter, style, this.group);
      x += text.width;
      return text;
    });
    this.group.position.set(middle.x - x / 2, middle.y - (this.letters[0]?.height ?? 0) / 2);
  }

  /** How many pixels the left edge of a letter is from that of what the row stands in. */
  edge(place: number): number {
    return this.group.x + this.letters[place].x;
  }

  paint(colour: string, ...places: number[]): void {
    for (const place of places) this.letters[place].fill = colour;
  }

  /** Between the colours that the letters have when it starts, and another one. */
  flash(colour: string, ...places: number[]): Light {
    let flashers: ObjectPropertyFlasher<Text, 'fill'>[] = [];
    return {
      start: () => {
        flashers = places.map((place) => {
          const letter = this.letters[place];
          return new ObjectPropertyFlasher(this.#step.game, letter, 'fill', [letter.fill, colour], {
            duration: 400,
          });
        });
        for (const flasher of flashers) flasher.start();
      },
      stop: () => {
        for (const flasher of flashers) flasher.stop();
      },
    };
  }

  /** Moves some letters to the right, or below 0 to the left. */
  shift(x: number, from: number, to = this.letters.length): void {
    for (const letter of this.letters.slice(from, to)) letter.x += x;
  }

  /** A bracket or a mark, which moves with the row. */
  add(sign: string, x: number, y: number, style: TextStyle): Text {
    return this.#step.own(this.#step.game.add.text(x, y, sign, style, this.group));
  }
}
