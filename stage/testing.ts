/** What tests of games need. Nothing of it is part of the app. */
import type { Clock } from './clock';
import type { DisplayObject } from './display';
import type { Files } from './files';
import type { Game } from './game';
import type { Point } from './geometry';
import { page } from './page';
import type { Clip, SoundDriver } from './sound';

interface Job {
  id: number;
  due: number;
  run: () => void;
}

/** Time that moves only when the test says so. */
export class TestClock implements Clock {
  #now = 0;
  #count = 0;
  #frames = 0;
  #jobs = new Map<number, Job>();

  /** `hz`: how many frames a second the screen shows. */
  constructor(private hz = 60) {}

  now(): number {
    return this.#now;
  }

  timeout(run: () => void, ms: number): number {
    return this.#add(run, this.#now + Math.max(0, ms));
  }

  clearTimeout(id: number): void {
    this.#jobs.delete(id);
  }

  frame(run: () => void): number {
    while ((this.#frames * 1000) / this.hz <= this.#now) this.#frames++;
    return this.#add(run, (this.#frames * 1000) / this.hz);
  }

  cancelFrame(id: number): void {
    this.#jobs.delete(id);
  }

  /** Runs frames, waits and sound ends in their order. What waits for them goes on in between. */
  async advance(ms: number): Promise<void> {
    const end = this.#now + ms;
    await turn();
    for (let job = this.#first(end); job; job = this.#first(end)) {
      this.#now = job.due;
      this.#jobs.delete(job.id);
      job.run();
      await turn();
    }
    this.#now = end;
  }

  #add(run: () => void, due: number): number {
    const id = ++this.#count;
    this.#jobs.set(id, { id, due, run });
    return id;
  }

  #first(end: number): Job | undefined {
    let first: Job | undefined;
    for (const job of this.#jobs.values()) if (job.due <= end && (!first || job.due < first.due)) first = job;
    return first;
  }
}

const channel = new MessageChannel();
const turns: (() => void)[] = [];
channel.port1.onmessage = () => turns.shift()?.();
let count = 0;

/**
 * One turn of the event loop: chains of promises of any length run to their next wait. Most turns go before all
 * that the page has to do besides, which takes half the time.
 */
export const turn = (): Promise<void> =>
  count++ % 3 && 'scheduler' in window
    ? window.scheduler.yield()
    : new Promise((resolve) => {
        turns.push(resolve);
        channel.port2.postMessage(null);
      });

/** Plays nothing. A clip ends when it would have ended. */
export class SilentDriver implements SoundDriver {
  /** Addresses of the clips that were begun. */
  readonly heard: string[] = [];
  /** Those that sound now. */
  readonly sounding: string[] = [];

  /** `lengthOf` gives milliseconds; a clip without a length is missing. */
  constructor(
    private clock: Clock,
    private lengthOf: (address: string) => number | undefined = () => 1000,
  ) {}

  async load(address: string): Promise<Clip> {
    const durationMS = this.lengthOf(address);
    if (durationMS === undefined) throw new Error(`No sound ${address}`);
    const { clock, heard, sounding } = this;
    const silence = () => void sounding.splice(sounding.indexOf(address), 1);
    return {
      play(fromMs, volume, loop, ended) {
        heard.push(address);
        sounding.push(address);
        const begin = clock.now() - fromMs;
        const over = () => {
          silence();
          ended();
        };
        const end = loop ? 0 : clock.timeout(over, durationMS - fromMs);
        return {
          volume,
          get currentTime() {
            const played = clock.now() - begin;
            return loop ? played % durationMS : Math.min(played, durationMS);
          },
          stop() {
            clock.clearTimeout(end);
            silence();
          },
        };
      },
    };
  }

  unlock(): void {}
}

/** Files that need no server: black pictures, and the texts that the test gives. */
export const testFiles = (
  text: (address: string) => string | undefined = () => undefined,
  sizeOf: (address: string) => { width: number; height: number } = () => ({ width: 100, height: 100 }),
): Files => ({
  async picture(address) {
    const { width, height } = sizeOf(address);
    const canvas = new OffscreenCanvas(width, height);
    canvas.getContext('2d')?.fillRect(0, 0, width, height); // can be pressed anywhere
    return canvas.transferToImageBitmap();
  },
  async bytes(address) {
    const found = text(address);
    if (found === undefined) throw new Error(`No file ${address}`);
    return new TextEncoder().encode(found).buffer;
  },
});

/** Chance that falls the same way for the same seed. */
export function chance(seed: number): () => number {
  let state = seed;
  return () => {
    state = (state + 0x6d2b79f5) | 0;
    let mixed = Math.imul(state ^ (state >>> 15), 1 | state);
    mixed = (mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed)) ^ mixed;
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 2 ** 32;
  };
}

/** From now on games of this page have no picture, no sound, no files and a clock that the test moves. */
export function quietPage(hz = 60): { clock: TestClock; audio: SilentDriver } {
  const clock = new TestClock(hz);
  const audio = new SilentDriver(clock);
  Object.assign(page, {
    clock,
    audio,
    renderer: 'none',
    resolution: 1,
    random: chance(1),
    files: testFiles(),
  });
  return { clock, audio };
}

export function tap(game: Game, x: number, y: number): void {
  game.input.press(x, y);
  game.input.release(x, y, true);
}

export function drag(game: Game, from: Point, to: Point, moves = 4): void {
  game.input.press(from.x, from.y);
  for (let i = 1; i <= moves; i++) {
    game.input.move(from.x + ((to.x - from.x) * i) / moves, from.y + ((to.y - from.y) * i) / moves);
  }
  game.input.release(to.x, to.y, true);
}

/** The object that would take a press at this point. */
export const objectAt = (game: Game, x: number, y: number): DisplayObject | null =>
  game.stage.pressedAt(x, y);

/** All that stands on the stage, from back to front. */
export function* objectsOf(game: Game): Generator<DisplayObject> {
  const open: DisplayObject[] = [game.stage];
  for (let object = open.pop(); object; object = open.pop()) {
    yield object;
    open.push(...object.children.toReversed());
  }
}

/** A point of the canvas where a press reaches this object: its middle, if that is free. */
export function pointOn(object: DisplayObject): Point | null {
  const { game } = object;
  if (!game) return null;
  const { x, y, width, height } = object.getBounds();
  for (const across of PLACES) {
    for (const down of PLACES) {
      const point = { x: x + width * across, y: y + height * down };
      const isOnCanvas = point.x >= 0 && point.y >= 0 && point.x < game.width && point.y < game.height;
      if (isOnCanvas && objectAt(game, point.x, point.y) === object) return point;
    }
  }
  return null;
}

/** As fractions of a size, from the middle outwards. */
const PLACES = [0.5, 0.35, 0.65, 0.2, 0.8, 0.05, 0.95];
