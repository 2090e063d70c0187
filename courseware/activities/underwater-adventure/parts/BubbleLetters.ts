import { draw, shuffled } from '#flow';

/** Chooses the letters of the bubbles, so that each cycle has the one that is asked for. */
export class BubbleLetters {
  #cycle: string[] = [];

  constructor(
    readonly all: string[],
    /** Bubbles in a cycle. */
    readonly count: number,
  ) {}

  next(asked: string): string {
    const isAny = draw([true, true, true, false, false]);
    const letter = isAny ? shuffled(this.all)[0] : asked;
    const isLate = this.#cycle.length >= this.count - 2;
    const shown = isLate && ![...this.#cycle, letter].includes(asked) ? asked : letter;
    this.#cycle.push(shown);
    if (this.#cycle.length === this.count) this.#cycle = [];
    return shown;
  }
}
