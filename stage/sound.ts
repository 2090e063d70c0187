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
  /** Reads files. Unlike the device's sound it is there at once. */
  #reader: OfflineAudioContext | null = null;
  #output: Promise<AudioContext> | null = null;

  async load(address: string, files: Files): Promise<Clip> {
    const bytes = await files.bytes(address);
    this.#reader ??= new OfflineAudioContext(1, 1, 48_000);
    return new WebClip(await this.#reader.decodeAudioData(bytes), () => this.#open());
  }

  unlock(): void {
    this.#open()
      .then((context) => (context.state === 'running' ? undefined : context.resume()))
      .catch(() => undefined); // the next touch tries again
  }

  /** The page stands still while the device's sound is opened. So the first picture comes before it. */
  #open(): Promise<AudioContext> {
    return (this.#output ??= pictureShown().then(() => new AudioContext()));
  }
}

const pictureShown = () => new Promise((resolve) => requestAnimationFrame(() => setTimeout(resolve)));

class WebClip implements Clip {
  readonly durationMS: number;
  readonly #buffer: AudioBuffer;
  readonly #open: () => Promise<AudioContext>;

  constructor(buffer: AudioBuffer, open: () => Promise<AudioContext>) {
    this.durationMS = buffer.duration * 1000;
    this.#buffer = buffer;
    this.#open = open;
  }

  play(fromMs: number, volume: number, loop: boolean, ended: () => void): Voice {
    const voice = new WebVoice(this.#buffer, fromMs, volume, loop, ended);
    this.#open().then((context) => voice.start(context), ended);
    return voice;
  }
}

class WebVoice implements Voice {
  #source?: AudioBufferSourceNode;
  #gain?: GainNode;
  #begin = 0;
  #isStopped = false;

  constructor(
    readonly buffer: AudioBuffer,
    readonly fromMs: number,
    private loudness: number,
    readonly loop: boolean,
    readonly ended: () => void,
  ) {}

  get volume(): number {
    return this.loudness;
  }
  set volume(value: number) {
    this.loudness = value;
    if (this.#gain) this.#gain.gain.value = value;
  }

  get currentTime(): number {
    if (!this.#source) return this.fromMs;
    const played = (this.#source.context.currentTime - this.#begin) * 1000;
    const length = this.buffer.duration * 1000;
    return this.loop ? played % length : Math.min(played, length);
  }

  start(context: AudioContext): void {
    if (this.#isStopped) return;
    const { buffer, loop } = this;
    this.#source = new AudioBufferSourceNode(context, { buffer, loop });
    this.#gain = new GainNode(context, { gain: this.loudness });
    this.#source.connect(this.#gain).connect(context.destination);
    this.#source.onended = this.ended;
    this.#source.start(0, this.fromMs / 1000);
    this.#begin = context.currentTime - this.fromMs / 1000;
  }

  stop(): void {
    this.#isStopped = true;
    if (!this.#source) return;
    this.#source.onended = null;
    this.#source.stop();
    this.#gain?.disconnect();
  }
}
