/*
 * Drives a media element and translates its DOM events into those of a sound. `play` sets
 * `running`, and the first of finish, failure or stop clears it through `end`, so later ones go
 * unreported. Position, volume and pause state are read straight from the element.
 */
import type { Off, Sound, SoundEvents } from '../types.ts';

type Handlers = { [E in keyof SoundEvents]: Set<(...values: SoundEvents[E]) => void> };

/** The events of a sound. What runs has one end, whatever way it comes. */
export class SoundSignals {
  readonly #handlers: Handlers = { ready: new Set(), time: new Set(), ended: new Set(), stopped: new Set() };
  protected running = false;

  on<E extends keyof SoundEvents>(event: E, run: (...values: SoundEvents[E]) => void): Off {
    this.#handlers[event].add(run);
    return () => this.#handlers[event].delete(run);
  }

  protected emit<E extends keyof SoundEvents>(event: E, ...values: SoundEvents[E]) {
    // Goes over a copy, so handlers may add or remove handlers without changing the current round.
    for (const run of [...this.#handlers[event]]) run(...values);
  }

  protected end<E extends 'ended' | 'stopped'>(event: E, ...values: SoundEvents[E]) {
    if (!this.running) return;
    // Cleared before the handlers run: one of them may call `play` again, and that new run must
    // keep its flag.
    this.running = false;
    this.emit(event, ...values);
  }
}

/** Plays an audio or video element. */
export class ElementPlayer extends SoundSignals implements Sound {
  readonly #element: HTMLMediaElement;
  readonly #length: number;

  /** @param length in seconds, for a file that does not tell it */
  constructor(element: HTMLMediaElement, length = 0) {
    super();
    this.#element = element;
    this.#length = length;
    element.addEventListener('loadedmetadata', () => this.emit('ready'));
    element.addEventListener('timeupdate', () => this.running && this.emit('time'));
    // The value tells whether playing failed: false at the natural end, true after an error.
    element.addEventListener('ended', () => this.end('ended', false));
    element.addEventListener('error', () => this.end('ended', true));
  }

  play() {
    this.running = true;
    this.#element.play().catch((error: DOMException) => {
      // "AbortError": paused, stopped or closed before it could start.
      if (error.name !== 'AbortError') this.end('ended', true);
    });
  }

  /**
   * Leaves `running` set, so a `stop` after a pause still reports "stopped".
   */
  pause() {
    this.#element.pause();
  }

  stop() {
    this.#element.pause();
    if (this.#element.readyState) this.#element.currentTime = 0;
    this.end('stopped');
  }

  seek(position: number) {
    this.#element.currentTime = position;
  }

  close() {
    // Comes first, so that whatever events the emptied element still sends aren't reported as an
    // end. Removing the source and loading again makes the element drop its media.
    this.running = false;
    this.#element.pause();
    this.#element.removeAttribute('src');
    this.#element.load();
  }

  get position() {
    return this.#element.currentTime;
  }

  get duration() {
    const { duration } = this.#element;
    // The duration is NaN before the metadata is there and can be Infinity for recordings; both
    // give way to the length passed in.
    return Number.isFinite(duration) ? duration : this.#length;
  }

  get paused() {
    return this.#element.paused;
  }

  get volume() {
    return this.#element.volume;
  }

  set volume(volume) {
    // The element throws on values outside 0 to 1, so 1.5 is set as 1.
    this.#element.volume = Math.min(Math.max(volume, 0), 1);
  }
}
