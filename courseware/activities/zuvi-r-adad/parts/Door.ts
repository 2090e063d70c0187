/*
 * Draws the two covers of the machine in one group and slides them apart or together. Opening
 * plays a sound, shakes the whole group and then moves both halves; closing moves them back and
 * waits a moment. A flag set at the start of each slide remembers the state, so closing a shut
 * door returns at once.
 */
import { type DisplayObject, Easing } from '#stage';
import type { Step } from '#flow';
import table from '../static-resource';

const { imgSource: images, soundSource: sounds } = table;
/**
 * Heights around the group's resting y of 234. The swing shrinks from 4 to 2 and ends at 234, so
 * the door is left in place.
 */
const SHAKES = [230, 238, 232, 236, 234];

/** Two halves that close over the panels of the machine. */
export class Door {
  readonly #group;
  readonly #halves;
  #isOpen = false;

  constructor(step: Step) {
    const { game } = step;
    this.#group = game.add.group();
    this.#group.y = 234;
    const half = (y: number, look: { image: string }) =>
      this.#group.add(game.createSprite(20, y, look)) as DisplayObject;
    this.#halves = [
      { part: half(160, images.bottomCover), open: { y: 330 }, closed: { y: 160 } },
      { part: half(-5, images.topCover), open: { y: -190 }, closed: { y: -5 } },
    ];
  }

  async open(step: Step): Promise<void> {
    step.game.playOneSound(sounds.openSound.sound);
    await step.move(this.#group, { y: SHAKES }, 300);
    await this.#slide(step, true);
  }

  async close(step: Step): Promise<void> {
    if (!this.#isOpen) return;
    step.game.playOneSound(sounds.closeSound.sound);
    await this.#slide(step, false);
    await step.wait(300);
  }

  async #slide(step: Step, isOpen: boolean): Promise<void> {
    this.#isOpen = isOpen;
    const moves = this.#halves.map(({ part, open, closed }) =>
      step.move(part, isOpen ? open : closed, 500, Easing.Cubic.In),
    );
    await Promise.all(moves);
  }
}
