import { functionGuard } from '../error/NotFunctionError';

/** Work that is done once a frame, in the order in which its keys came. */
export class LoopManager {
  /** While on, `update` does nothing. */
  pause = false;

  readonly #callbacks = new Map<unknown, () => void>();

  /** A callback under a key that is taken replaces the one there and keeps its place. */
  add(callback: () => void, key: unknown): void {
    functionGuard(callback);
    if (!key) throw new Error('You must give a key');
    this.#callbacks.set(key, callback);
  }

  /** Takes out the entry with this key, or every entry with this callback. */
  remove(keyOrCallback: unknown): void {
    if (typeof keyOrCallback !== 'function') {
      this.#callbacks.delete(keyOrCallback);
      return;
    }
    for (const [key, callback] of this.#callbacks) {
      if (callback === keyOrCallback) this.#callbacks.delete(key);
    }
  }

  /** Walks the live list: what a callback adds or removes counts from then on. */
  update(): void {
    if (this.pause) return;
    for (const callback of this.#callbacks.values()) callback();
  }
}
