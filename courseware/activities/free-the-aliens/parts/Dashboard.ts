/*
 * Draws the panel below the ship and keeps the score that the child sees. The clock runs by itself
 * in `countDown`, while right and wrong answers move a pointer through levels and right ones add
 * stars. Level and streak change together in one private method, so a streak starts from 0 after
 * each move. `reset` has to run before another game, as stars, level and the shortened time bar
 * stay until then.
 */
import type { Sprite } from '#stage';
import type { Light, Step } from '#flow';
import type { Courseware } from '#framework/core/Courseware';
import { ObjectPropertyFlasher } from '#framework/plugins/ObjectPropertyFlasher';
import { SilPlayer } from '#framework/plugins/SilPlayer';
import table from '../static-resource';

const STEPS = 25;
/** Right answers in a row that lift the pointer from each level to the next. */
const STREAKS = [2, 2, 2, 2, 3];
/**
 * `first` is the number of the row's first star, so the rows hold 12, 11 and 10 stars, which makes
 * the 33 of `FULL`. Keep them in step, and in rising order for the search in `addStar`.
 */
const ROWS = [
  { first: 0, x: 0.311, y: 0.854 },
  { first: 12, x: 0.327, y: 0.889 },
  { first: 23, x: 0.343, y: 0.924 },
];
const FULL = 33;

/** Time, stars and the pointer for right answers in a row, below the spaceship. */
export class Dashboard {
  readonly timeLight: Light;
  readonly #game: Courseware;
  readonly #timeLeft: Sprite;
  readonly #fullWidth: number;
  readonly #pointer: SilPlayer;
  #stars: Sprite[] = [];
  #level = 0;
  #streak = 0;

  constructor(game: Courseware) {
    const { image } = table;
    this.#game = game;
    game.createSprite(400, 546, image.black, { anchor: 0.5 });
    game.createSprite(92, 514.8, image.timebg);
    game.createSprite(100, 530, image.clock);
    this.#timeLeft = game.createSprite(138, 536, image.timeLeft);
    // Measured before the bar first shrinks; later widths are fractions of it.
    this.#fullWidth = this.#timeLeft.width;
    const flash = game.createSprite(91.2, 514.8, image.flashTime);
    this.timeLight = new ObjectPropertyFlasher(game, flash, 'visible', [false, true], { duration: 310 });
    // Still until the introduction lights it while speaking of the timer.
    this.timeLight.stop();
    this.#pointer = new SilPlayer(game, table.pointer, { x: 576, y: 513 });
    this.#pointer.ignoreChildInput = true;
  }

  /** Over when the time is. */
  async countDown(step: Step, gameTime: number) {
    const { clock, timeOver } = table.sound;
    // Waits first and then shortens the bar, so it reaches 0 exactly at the end. With 25 000 ms
    // there is a tick each second, the first leaving 24/25 of the width.
    for (let left = STEPS - 1; left >= 0; left--) {
      await step.wait(gameTime / STEPS);
      this.#timeLeft.width = (this.#fullWidth * left) / STEPS;
      this.#game.playOneSound(clock);
    }
    this.#game.playOneSound(timeOver);
  }

  /** True with the last star. */
  addStar(): boolean {
    const n = this.#stars.length;
    // Star 11 is still in the first row and star 12 opens the second. The row from 0 fits every n,
    // so one is always found. On a stage of 800, star 13 stands at (0.327 + 0.0315) * 800 = 286.8.
    const row = ROWS.findLast(({ first }) => first <= n)!;
    const { width, height } = this.#game;
    const x = (row.x + 0.0315 * (n - row.first)) * width;
    this.#stars.push(this.#game.createSprite(x, row.y * height, table.image.star));
    return this.#stars.length >= FULL;
  }

  right() {
    this.#streak++;
    // From level 0 it takes 2 + 2 + 2 + 2 + 3 = 11 right answers in a row to reach level 5. There
    // `STREAKS` has no entry, the comparison is false and the pointer stays.
    if (this.#streak >= STREAKS[this.#level]) {
      this.#game.playOneSound(table.sound.dropDownOne);
      this.#point(this.#level + 1);
    }
    this.#game.playOneSound(table.sound.dropDownTwo);
  }

  wrong() {
    // Falls one level but not below 0; even at 0 the streak is lost.
    this.#point(Math.max(0, this.#level - 1));
  }

  reset() {
    this.#timeLeft.width = this.#fullWidth;
    for (const star of this.#stars) star.destroy();
    this.#stars = [];
    this.#point(0);
  }

  #point(level: number) {
    this.#level = level;
    this.#streak = 0;
    // The level is also the frame number, so the pointer needs frames 0 to 5.
    this.#pointer.drawFrameById(level);
  }
}
