/*
 * Opens and closes a lid by stepping through its frames, one every 67 ms or so. The lid's current
 * frame is the sole record of how far it is open, so turns on the same cap should not overlap.
 */
import type { Group, Point, Sprite } from '#stage';
import type { Step } from '#flow';
import type { Courseware } from '#framework/core/Courseware';
import table from '../static-resource';

const FRAME = 1000 / 15;
const SHUT = 0;
const OPEN = 3;

/** The lid of a window of the spaceship. */
export class Cap {
  /** The middle of its window. */
  readonly point: Point;
  readonly #lid: Sprite;

  constructor(game: Courseware, layer: Group, { x, y }: Point) {
    // `x` and `y` come as fractions of the stage and are kept as pixels.
    this.point = { x: game.width * x, y: game.height * y + table.windowBelow };
    this.#lid = layer.add(game.createSprite(this.point.x, this.point.y, table.cap, { anchor: 0.5 }));
  }

  open(step: Step): Promise<void> {
    return this.#turn(step, OPEN);
  }

  close(step: Step): Promise<void> {
    return this.#turn(step, SHUT);
  }

  async #turn(step: Step, last: number) {
    const from = Number(this.#lid.frame);
    const way = Math.sign(last - from);
    // Going one past `last` lets the last frame be drawn too: opening shows 0, 1, 2, 3. A
    // half-open lid goes on from where it is, and one already there has `way` 0 and ends at once.
    for (let frame = from; frame !== last + way; frame += way) {
      this.#lid.frame = frame;
      await step.wait(FRAME);
    }
  }
}
