import type { Cache } from './loader';
import type { Clock } from './clock';
import type { Files } from './files';
import { Signal } from './signal';

/** Turns files into clips. The page has one for all its games. */
export interface SoundDriver {
  /** Rejects when there is no such file, or when it can't be played. */
  load(address: string, files: Files): Promise<Clip>;
  /** Browsers keep a page silent until somebody touches it. Called at each touch. */
  unlock(): void;
}

export interface Clip {
  readonly durationMS: number;
  play(fromMs: number, volume: number, loop: boolean, ended: () => void): Voice;
}

/** A clip that sounds. */
export interface Voice {
  volume: number;
  readonly currentTime: number;
  stop(): void;
}

/** A sound of a game. It can be played again and again, once at a time. */
export class Sound {
  /** Comes when it has played to its end, and when it is stopped. */
  readonly onStop = new Signal<[Sound, ended: boolean]>();
  loop: boolean;
  #clip: Clip;
  #volume: number;
  #voice: Voice | null = null;
  /** Where a paused sound goes on, in milliseconds. */
  #rest: number | null = null;

  constructor(
    readonly key: string,
    clip: Clip,
    volume: number,
    loop: boolean,
  ) {
    this.#clip = clip;
    this.#volume = within(volume);
    this.loop = loop;
  }

  get isPlaying(): boolean {
    return this.#voice !== null;
  }

  /** Milliseconds from the beginning of the clip. */
  get currentTime(): number {
    return this.#voice?.currentTime ?? this.#rest ?? 0;
  }

  get durationMS(): number {
    return this.#clip.durationMS;
  }

  get volume(): number {
    return this.#volume;
  }
  set volume(value: number) {
    this.#volume = within(value);
    if (this.#voice) this.#voice.volume = this.#volume;
  }

  /** A sound that plays already begins anew. */
  play(fromMs = 0): this {
    this.#voice?.stop();
    this.#rest = null;
    this.#voice = this.#clip.play(fromMs, this.#volume, this.loop, () => this.#end(true));
    return this;
  }

  pause(): void {
    if (!this.#voice) return;
    this.#rest = this.#voice.currentTime;
    this.#voice.stop();
    this.#voice = null;
  }

  resume(): void {
    if (this.#rest !== null) this.play(this.#rest);
  }

  stop(): void {
    if (!this.#voice && this.#rest === null) return;
    this.#voice?.stop();
    this.#end(false);
  }

  /** Ends it without a word to anybody. */
  destroy(): void {
    this.onStop.removeAll();
    this.stop();
  }

  #end(ended: boolean): void {
    this.#voice = null;
    this.#rest = null;
    this.onStop.dispatch(this, ended);
  }
}

/** The sounds of a game. */
export class SoundManager {
  #cache: Cache;
  #clock: Clock;
  #sounds = new Set<Sound>();
  #held: Sound[] = [];

  constructor(cache: Cache, clock: Clock) {
    this.#cache = cache;
    this.#clock = clock;
  }

  /** Makes a sound of a loaded clip. A clip that is missing ends at the next turn of the clock. */
  add(key: string, volume = 1, loop = false): Sound {
    const sound = new Sound(key, this.#cache.clip(key) ?? this.#silence, volume, loop);
    this.#sounds.add(sound);
    return sound;
  }

  /** Holds all that sounds now, until `resumeAll`. */
  pauseAll(): void {
    this.#held = [...this.#sounds].filter((sound) => sound.isPlaying);
    for (const sound of this.#held) sound.pause();
  }

  resumeAll(): void {
    for (const sound of this.#held) sound.resume();
    this.#held = [];
  }

  stopAll(): void {
    for (const sound of this.#sounds) sound.stop();
  }

  destroy(): void {
    for (const sound of this.#sounds) sound.destroy();
    this.#sounds.clear();
  }

  #silence: Clip = {
    durationMS: 0,
    play: (_from, volume, _loop, ended) => {
      const turn = this.#clock.timeout(ended, 0);
      return { volume, currentTime: 0, stop: () => this.#clock.clearTimeout(turn) };
    },
  };
}

const within = (volume: number): number => Math.min(1, Math.max(0, volume));

/** Plays through Web Audio. */
export class WebAudio implements SoundDriver {
  #context: AudioContext | null = null;

  async load(address: string, files: Files): Promise<Clip> {
    const bytes = await files.bytes(address);
    const context = this.#open();
    return clipOf(context, await context.decodeAudioData(bytes));
  }

  unlock(): void {
    const context = this.#open();
    if (context.state !== 'running') context.resume().catch(() => undefined); // the next touch tries again
  }

  #open(): AudioContext {
    return (this.#context ??= new AudioContext());
  }
}

function clipOf(context: AudioContext, buffer: AudioBuffer): Clip {
  const durationMS = buffer.duration * 1000;
  return {
    durationMS,
    play(fromMs, volume, loop, ended) {
      const source = new AudioBufferSourceNode(context, { buffer, loop });
      const gain = new GainNode(context, { gain: volume });
      source.connect(gain).connect(context.destination);
      source.onended = ended;
      source.start(0, fromMs / 1000);
      const begin = context.currentTime - fromMs / 1000;
      return {
        get volume() {
          return gain.gain.value;
        },
        set volume(value) {
          gain.gain.value = value;
        },
        get currentTime() {
          const played = (context.currentTime - begin) * 1000;
          return loop ? played % durationMS : Math.min(played, durationMS);
        },
        stop() {
          source.onended = null;
          source.stop();
          gain.disconnect();
        },
      };
    },
  };
}
