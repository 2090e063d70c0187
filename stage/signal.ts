/** Declared as a method, so that a handler may name the kind of object that it knows to come. */
type Handler<A extends unknown[]> = { run(...args: A): void }['run'];

interface Entry<A extends unknown[]> {
  run: Handler<A>;
  self: unknown;
  once: boolean;
}

/** Tells all its handlers, in the order in which they were added, that something has happened. */
export class Signal<A extends unknown[] = []> {
  #entries: Entry<A>[] = [];

  /** Whether anybody listens. */
  get isHeard(): boolean {
    return this.#entries.length > 0;
  }

  /** The same handler with the same `self` counts once. */
  add(run: Handler<A>, self?: unknown): void {
    this.#enter({ run, self, once: false });
  }

  addOnce(run: Handler<A>, self?: unknown): void {
    this.#enter({ run, self, once: true });
  }

  remove(run: Handler<A>, self?: unknown): void {
    this.#entries = this.#entries.filter((entry) => entry.run !== run || entry.self !== self);
  }

  removeAll(): void {
    this.#entries = [];
  }

  dispatch(...args: A): void {
    for (const entry of this.#entries) {
      if (!this.#entries.includes(entry)) continue; // an earlier handler has taken it off
      if (entry.once) this.remove(entry.run, entry.self);
      entry.run.apply(entry.self, args);
    }
  }

  #enter(entry: Entry<A>): void {
    if (this.#entries.some(({ run, self }) => run === entry.run && self === entry.self)) return;
    this.#entries = [...this.#entries, entry];
  }
}
