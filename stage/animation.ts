import { Signal } from './signal';
import type { Sprite } from './sprite';

/** Shows frames of a sprite's picture one after another. */
export class Animation {
  /** Comes when the last frame has been shown for its time; not when it is stopped. */
  readonly onComplete = new Signal<[Sprite, Animation]>();
  #cancel: (() => void) | null = null;

  constructor(
    readonly sprite: Sprite,
    readonly frames: readonly (number | string)[],
    private rate: number,
    private loop: boolean,
  ) {}

  get isPlaying(): boolean {
    return this.#cancel !== null;
  }

  play(rate = this.rate, loop = this.loop): this {
    this.stop();
    this.rate = rate;
    this.loop = loop;
    if (this.sprite.game) this.#show(0, this.sprite.game.time.now);
    return this;
  }

  stop(resetFrame = false): void {
    this.#cancel?.();
    this.#cancel = null;
    if (resetFrame && this.frames.length) this.sprite.frame = this.frames[0];
  }

  #show(count: number, begin: number): void {
    const { sprite, frames } = this;
    this.#cancel = null;
    if (!sprite.game) return;
    if (!frames.length || (count === frames.length && !this.loop)) {
      this.onComplete.dispatch(sprite, this);
      return;
    }
    sprite.frame = frames[count % frames.length];
    const { time } = sprite.game;
    const due = begin + ((count + 1) * 1000) / this.rate; // from the beginning, so that steps don't add up delays
    this.#cancel = time.after(due - time.now, () => this.#show(count + 1, begin));
  }
}
