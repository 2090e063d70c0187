import type { Courseware } from './Courseware';
import type { LoopManager } from './LoopManager';

export interface TimerOptions {
  /** Milliseconds from one firing to the next (1000). */
  duration?: number | null;
  /** Firings until the timer stops by itself (no limit). */
  times?: number | null;
  /** Fires as soon as it is started. */
  runAtFirst?: boolean;
  autoStart?: boolean;
  /** Called after the last firing. */
  stop?: () => void;
}

/**
 * Fires every so many milliseconds of real time, at most once a frame: after a long gap it fires once and
 * makes up for nothing. Stopped and started again, it goes on where it was.
 */
export class Timer {
  readonly duration: number;
  /** Firings still to come. */
  times: number;
  /** Milliseconds since the last firing. */
  life: number;
  readonly updateId = Symbol('timer');

  #courseware: Courseware | null;
  readonly #options: TimerOptions;
  readonly #onRepeat: (() => void) | undefined;
  readonly #loop: LoopManager;
  #currentTime: number;
  #isFiring = false;

  constructor(courseware: Courseware, options: TimerOptions = {}, onRepeat?: () => void, loop?: LoopManager) {
    this.#courseware = courseware;
    this.#options = options;
    this.#onRepeat = onRepeat;
    this.#loop = loop ?? courseware.logicLoop;
    this.#currentTime = courseware.clock.now();
    this.duration = options.duration ?? 1000;
    this.times = options.times ?? Infinity;
    this.life = options.runAtFirst ? this.duration : 0;
    if (options.autoStart) this.start();
  }

  start = (): void => {
    if (!this.#courseware) return;
    this.#currentTime = this.#courseware.clock.now();
    this.#loop.add(this.update, this.updateId);
    this.update();
  };

  stop = (): void => {
    this.#loop.remove(this.updateId);
  };

  /** Stops for good. */
  destroy = (): void => {
    this.stop();
    this.#courseware = null;
  };

  update = (): void => {
    if (!this.#courseware) return;
    const now = this.#courseware.clock.now();
    this.life += now - this.#currentTime;
    this.#currentTime = now;
    if (this.life < this.duration || this.#isFiring) return; // started again by its own callback: no firing inside a firing

    this.#isFiring = true;
    try {
      this.#repeat();
      this.life = 0;
    } finally {
      this.#isFiring = false;
    }
  };

  #repeat(): void {
    this.#onRepeat?.();
    this.times -= 1;
    if (this.times > 0 || !this.#courseware) return;
    this.stop();
    this.#options.stop?.();
  }
}
