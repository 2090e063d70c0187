import type { Sprite } from '#stage';
import type { Step } from '#flow';
import table from './static-resource';

/** Two doors that slide in from the sides. */
export class Doors {
  readonly #left: Sprite;
  readonly #right: Sprite;

  constructor(step: Step) {
    this.#left = step.sprite(0, 0, table.doorLeft, { anchor: [1, 0] });
    this.#right = step.sprite(step.game.width, 0, table.doorRight);
  }

  /** How far each one stands on the stage. */
  move(step: Step, x: number, ms: number): Promise<unknown> {
    return Promise.all([
      step.move(this.#left, { x }, ms),
      step.move(this.#right, { x: step.game.width - x }, ms),
    ]);
  }
}
