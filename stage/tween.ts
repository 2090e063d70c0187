import { Easing, Tween as Engine } from '@tweenjs/tween.js';
import { DisplayObject } from './display';
import { Pair } from './geometry';
import { Signal } from './signal';
import { SLACK, type Time } from './time';

export { Easing };

/** Leads numbers of an object from what they are to what they shall be, in the time of its game. */
export class Tween<T extends object = object> {
  /** Comes at the end of the last round; not when it is stopped, nor when the target is destroyed. */
  readonly onComplete = new Signal<[T]>();
  #tweens: Tweens;
  #target: T;
  #make: () => Engine;
  #engine: Engine | null = null;
  #next: Tween | null = null;

  constructor(tweens: Tweens, target: T) {
    this.#tweens = tweens;
    this.#target = target;
    this.#make = () => new Engine(target);
  }

  get isRunning(): boolean {
    return this.#engine !== null;
  }

  /**
   * `values` holds numbers, "+10" for a distance, lists of points on the way, or the like for a part of the
   * object: `{ scale: { x: 2 } }`. `repeat` counts further rounds, −1 for ever; with `yoyo` each round goes
   * there and back.
   */
  to(values: object, ms = 1000, easing = Easing.Linear.None, delay = 0, repeat = 0, yoyo = false): this {
    const rounds = repeat < 0 ? Infinity : repeat + 1;
    this.#make = () =>
      new Engine(this.#target)
        .to({ ...values }, ms)
        .easing(easing)
        .delay(delay)
        .repeatDelay(0)
        .repeat((yoyo ? 2 * rounds : rounds) - 1)
        .yoyo(yoyo);
    return this;
  }

  /** Begins at what the numbers are now. */
  start(): this {
    this.#engine = this.#make().startFromCurrentValues(this.#tweens.now);
    this.#tweens.add(this);
    return this;
  }

  /** Leaves the numbers as they are; with `complete` it counts as ended. */
  stop(complete = false): this {
    if (!this.#engine) return this;
    this.#engine = null;
    if (complete) this.#end();
    return this;
  }

  /** Started when this one ends. */
  chain(next: Tween): this {
    this.#next = next;
    return this;
  }

  step(now: number): void {
    if (isGone(this.#target)) this.stop();
    else if (this.#engine?.update(now) === false) this.stop(true);
  }

  #end(): void {
    this.onComplete.dispatch(this.#target);
    this.#next?.start();
  }
}

/** The running tweens of a game. */
export class Tweens {
  #time: Time;
  #running = new Set<Tween>();

  constructor(time: Time) {
    this.#time = time;
  }

  get now(): number {
    return this.#time.now;
  }

  add(tween: Tween): void {
    this.#running.add(tween);
  }

  step(): void {
    for (const tween of [...this.#running]) {
      try {
        tween.step(this.now + SLACK);
      } catch (error) {
        reportError(error); // the others still have to move
      }
      if (!tween.isRunning) this.#running.delete(tween);
    }
  }

  stopAll(): void {
    for (const tween of this.#running) tween.stop();
    this.#running.clear();
  }
}

function isGone(target: object): boolean {
  const owner = target instanceof Pair ? target.owner : target;
  return owner instanceof DisplayObject && owner.game === null;
}
