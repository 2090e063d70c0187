import { CurrentWorld } from '../data/CurrentWorld';

export interface FlashNotice {
  type: 'onUpdate' | 'isStop' | 'isComplete';
  /** Changes asked for; 0: no limit. */
  totalTime: number;
  /** Changes still to come, and those done. */
  countDown: number;
  countTime: number;
  /** What was given to `play`. */
  arguments: unknown;
}

interface Listener {
  callback?: (notice: FlashNotice) => unknown;
  context?: unknown;
  extra?: unknown;
}

/** Switches a property between what it is at the start and another value, and tells how far it has come. */
export class PropertyFlasher<T extends object, P extends keyof T> {
  /** What is told: each change, the stop, and that all changes are done. The start is never told. */
  onUpdate = false;
  isStart = false;
  isStop = false;
  isComplete = false;

  #listener: Listener = {};
  #countTime = 0;
  #cancel?: () => void;

  constructor(
    readonly target: T,
    readonly property: P,
    readonly value: T[P],
    /** Milliseconds from one change to the next. */
    readonly time: number,
    /** Changes until it ends by itself; 0: no limit. */
    readonly count = 0,
  ) {}

  play(callback?: Listener['callback'], context?: unknown, extra?: unknown): void {
    this.stop();
    this.#listener = { callback, context, extra };
    this.#countTime = 0;
    this.#waitAndSwitch(this.target[this.property]);
  }

  /** The property stays as it is. */
  stop(complete = false): void {
    if (!this.#cancel) return; // never played
    this.#tell('isStop');
    if (complete) this.#tell('isComplete');
    this.#cancel();
  }

  /** Stops and tells nobody. */
  destroy(): void {
    this.#cancel?.();
  }

  #waitAndSwitch(oldValue: T[P]): void {
    this.#cancel = CurrentWorld.game.time.after(this.time, () => {
      const { target, property, value } = this;
      if (!(property in target)) {
        this.stop();
        return;
      }
      this.#waitAndSwitch(oldValue);
      target[property] = target[property] === oldValue ? value : oldValue;
      this.#tell('onUpdate');
      this.#countTime++;
      if (this.#countTime === this.count) this.stop(true);
    });
  }

  #tell(type: FlashNotice['type']): void {
    if (!this[type]) return;
    const { callback, context, extra } = this.#listener;
    const [totalTime, countTime] = [this.count, this.#countTime];
    callback?.call(context, {
      type,
      totalTime,
      countTime,
      countDown: totalTime - countTime,
      arguments: extra,
    });
  }
}
