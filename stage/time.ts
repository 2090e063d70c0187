/** The length of one step of every game, in milliseconds. */
export const STEP = 1000 / 60;

/** What ends less than this after a step ends with it: sums of steps are not exact. */
export const SLACK = STEP / 100;

interface Wait {
  due: number;
  run: () => void;
}

/** The game's own time. It goes on with the steps of the game and stands still while the game is paused. */
export class Time {
  #steps = 0;
  #waits: Wait[] = [];

  /** Milliseconds played since the game began. */
  get now(): number {
    return this.#steps * STEP;
  }

  /** Calls `run` once when so much has been played from now on. The function that it returns cancels this. */
  after(ms: number, run: () => void): () => void {
    const wait = { due: this.now + ms, run };
    this.#waits.push(wait);
    return () => this.#drop(wait);
  }

  step(): void {
    this.#steps++;
    const due = this.#waits.filter((wait) => wait.due <= this.now + SLACK).sort((a, b) => a.due - b.due);
    for (const wait of due) {
      if (!this.#waits.includes(wait)) continue; // cancelled by one before it
      this.#drop(wait);
      wait.run();
    }
  }

  #drop(wait: Wait): void {
    this.#waits = this.#waits.filter((other) => other !== wait);
  }
}
