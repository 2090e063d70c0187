import type { Courseware } from '../core/Courseware';
import { Timer } from '../core/Timer';

export interface FlasherOptions {
  /** Milliseconds from one value to the next (1000). */
  duration?: number;
  /** Changes until it stops by itself (no limit). */
  times?: number;
  autoStart?: boolean;
}

/**
 * Makes something blink: sets a property of an object, or of each of a list, to the next of its values
 * again and again. The first value is the one at rest, shown before the start and after the end.
 */
export class ObjectPropertyFlasher<T extends object, P extends keyof T> {
  readonly #targets: { object: T; values: readonly T[P][] }[];
  readonly #propertyName: P;
  readonly #interval: Timer;
  #tickIndex = 0;

  constructor(
    game: Courseware,
    target: T,
    propertyName: P,
    values: readonly T[P][],
    options?: FlasherOptions,
  );
  /** All objects share the values. */
  constructor(
    game: Courseware,
    target: readonly T[],
    propertyName: P,
    values: readonly T[P][],
    options: FlasherOptions | undefined,
    isSingleton: true,
  );
  /** Each object has values of its own. */
  constructor(
    game: Courseware,
    target: readonly T[],
    propertyName: P,
    values: readonly (readonly T[P][])[],
    options?: FlasherOptions,
    isSingleton?: false,
  );
  constructor(
    game: Courseware,
    target: T | readonly T[],
    propertyName: P,
    values: readonly T[P][] & readonly (readonly T[P][])[],
    { duration, times, autoStart }: FlasherOptions = {},
    isSingleton = false,
  ) {
    this.#propertyName = propertyName;
    this.#targets = Array.isArray(target)
      ? target.map((object, i) => ({ object, values: isSingleton ? values : values[i] }))
      : [{ object: target, values }];
    this.#interval = new Timer(
      game,
      { duration: duration || 1000, times: times || Infinity, stop: () => this.stop() },
      () => this.#show(++this.#tickIndex),
    );
    if (autoStart) this.start();
  }

  start(): void {
    this.#interval.start();
  }

  /** Stops and shows the value at rest. */
  stop(): void {
    this.#interval.stop();
    this.#show(0);
  }

  #show(index: number): void {
    for (const { object, values } of this.#targets) {
      if (values?.length) object[this.#propertyName] = values[index % values.length];
    }
  }
}
