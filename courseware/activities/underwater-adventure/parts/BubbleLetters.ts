import { draw, shuffled } from '#flow';

/** Chooses the letters of the bubbles, so that each cycle has the one that is asked for. */
export class BubbleLetters {
  #cycle: string[] = [];
  /** The cycle's last bubbles have to show what is asked for. */
  #isForced = false;

  constructor(
    readonly all: string[],
    /** Bubbles in a cycle. */
    readonly count: number,
  ) {}

  next(asked: string): string {
    const isAny = draw([true, true, true, false, false]);
    const letter = isAny ? shuffled(this.all)[0] : asked;
    const drawn = this.#cycle.push(letter);
    if (drawn === this.count - 1) this.#isForced = !this.#cycle.includes(asked);
    const shown = this.#isForced ? asked : letter;
    if (drawn === this.count) {
      this.#cycle = [];
      this.#isForced = false;
    }
    return shown;
  }
}
