/*
 * Holds an x and a y whose setters both go through `set`, so one assignment calls back once, after
 * both values are stored.
 */
import type { Pair } from '#stage';

/** An anchor whose owner hears of each change. */
export class WatchedPair implements Pair {
  #x = 0;
  #y = 0;
  readonly owner: object;
  readonly #changed: () => void;

  constructor(owner: object, changed: () => void) {
    this.owner = owner;
    this.#changed = changed;
  }

  get x(): number {
    return this.#x;
  }
  set x(x: number) {
    this.set(x, this.#y);
  }
  get y(): number {
    return this.#y;
  }
  set y(y: number) {
    this.set(this.#x, y);
  }
  /**
   * Equal values are reported too.
   */
  set(x: number, y = x): void {
    this.#x = x;
    this.#y = y;
    this.#changed();
  }
}
