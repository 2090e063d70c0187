/*
 * Shows the time and the gold as rows of digit pictures. TimeCounter holds the current seconds,
 * and its show method stores and draws them together, so add and runDown go through it to keep
 * number and picture the same. The gold has no state here: its caller passes the sum each time.
 */
import type { Group } from '#stage';
import type { Step } from '#flow';
import { TextureFlasher } from '#framework/plugins/TextureFlasher';
import type { Courseware } from '#framework/core/Courseware';
import table from '../static-resource';

/** The seconds that were earned, and those that are left. */
export class TimeCounter {
  readonly panel: Group;
  #seconds = 0;
  readonly #digits: Group;
  readonly #game: Courseware;

  constructor(game: Courseware, seconds: number) {
    this.#game = game;
    this.panel = game.add.group();
    this.panel.position.set(20, 532);
    this.panel.add(game.createSprite(0, 0, table.imgSource.score_meun));
    this.panel.add(game.createSprite(8, 6, table.imgSource.clock));
    this.#digits = game.add.group(this.panel);
    this.show(seconds);
  }

  get seconds(): number {
    return this.#seconds;
  }

  show(seconds: number): void {
    this.#seconds = seconds;
    this.#digits.clean();
    // Pads to two digits: 5 becomes "05", at x 55 and 75. From 100 on a third follows at 95.
    for (const [i, digit] of [...String(seconds).padStart(2, '0')].entries()) {
      const sprite = this.#game.createSprite(55 + 20 * i, 10, table.score_array.images[Number(digit)]);
      sprite.scale.set(0.5);
      this.#digits.add(sprite);
    }
  }

  async add(step: Step, seconds: number): Promise<void> {
    for (let k = 0; k < seconds; k++) {
      this.show(this.#seconds + 1);
      await step.wait(300);
    }
  }

  /** Over one second after the 0. */
  async runDown(step: Step): Promise<void> {
    // The 0 is shown for a full second too, so 30 takes 31 seconds and 0 takes one.
    for (let left = this.#seconds; left >= 0; left--) {
      this.show(left);
      await step.wait(1000);
    }
  }

  flasher(): TextureFlasher {
    // The constructor adds the background first, and this relies on that order.
    const [panel] = this.panel.children;
    const { score_meun, score_meun_light } = table.imgSource;
    return new TextureFlasher(this.#game, panel as never, [score_meun, score_meun_light], { duration: 300 });
  }
}

/** Writes the gold: at least three digits as long as there is none or little. */
export function showGold(game: Courseware, digits: Group, gold: number): void {
  // The old digits must go first, or the new ones would lie on top of them.
  digits.clean();
  const text = gold < 10 ? `00${gold}` : String(gold);
  for (const [i, digit] of [...text].entries())
    digits.add(game.createSprite(40 * i, 8, table.gold_array.images[Number(digit)]));
  digits.bringToTop();
}
