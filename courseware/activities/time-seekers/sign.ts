/*
 * Plays a sign-raising animation once and then puts a tilted text on it. The player is made at
 * construction, raise waits for its end before adding the text, and both belong to the step passed
 * in.
 */
import type { Point, Text, TextStyle } from '#stage';
import { playOnce, type Step } from '#flow';
import type { Filters } from '#framework/core/bitmapFilter';
import { SilPlayer } from '#framework/plugins/SilPlayer';

export interface SignLook {
  /** A cut-out animation. */
  image: string;
  speed: number;
  filters?: Filters;
  text: string;
  at: Point;
  angle: number;
  style: TextStyle;
}

/** Somebody holds up a sign; at the end of the animation a text stands on it. */
export class Sign {
  readonly #step: Step;
  readonly #look: SignLook;
  readonly #player: SilPlayer;
  #text?: Text;

  constructor(step: Step, look: SignLook) {
    this.#step = step;
    this.#look = look;
    const { image, speed, filters } = look;
    this.#player = step.own(new SilPlayer(step.game, image, { playSpeed: speed, isLoop: false, filters }));
    this.#player.ignoreChildInput = true;
  }

  async raise(): Promise<void> {
    await playOnce(this.#step, this.#player);
    const { text, at, angle, style } = this.#look;
    this.#text = this.#step.own(this.#step.game.add.text(at.x, at.y, text, { align: 'center', ...style }));
    // With the anchor in the middle, at is the centre of the text and the tilt turns around it.
    this.#text.anchor.set(0.5);
    this.#text.angle = angle;
  }

  fade(ms: number): Promise<unknown> {
    // Until raise has finished there is no text, and the player fades alone.
    const parts = [this.#player, ...(this.#text ? [this.#text] : [])];
    return Promise.all(parts.map((part) => this.#step.move(part, { alpha: 0 }, ms)));
  }
}
