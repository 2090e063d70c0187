import type { Cache } from './loader';
import type { Clock } from './clock';
import type { Files } from './files';
import { Signal } from './signal';

/** Turns files into clips. The page has one for all its games. */
export interface SoundDriver {
  /** Rejects when there is no such file. */
  load(address: string, files: Files): Promise<Clip>;
  /** Browsers keep a page silent until somebody touches it. Called at each touch. */
  unlock(): void;
}

export interface Clip {
  /** What can't be played ends at once, but not before this has returned. */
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
    play: (_from, volume, _loop, ended) => {
      const turn = this.#clock.timeout(ended, 0);
      return { volume, currentTime: 0, stop: () => this.#clock.clearTimeout(turn) };
    },
  };
}

const within = (volume: number): number => Math.min(1, Math.max(0, volume));

/** Plays through Web Audio. */
export class WebAudio implements SoundDriver {
  #context: Promise<AudioContext> | null = null;

  async load(address: string, files: Files): Promise<Clip> {
    return new WebClip(await files.bytes(address), () => this.#open());
  }

  unlock(): void {
    this.#open()
      .then((context) => (context.state === 'running' ? undefined : context.resume()))
      .catch(() => undefined); // the next touch tries again
  }

  /** The page stands still while the device's sound is opened. So the first picture comes before it. */
  #open(): Promise<AudioContext> {
    return (this.#context ??= pictureShown().then(() => new AudioContext()));
  }
}

const pictureShown = () => new Promise((resolve) => requestAnimationFrame(() => setTimeout(resolve)));

/** A file is decoded when it is played for the first time: a lesson has many, and they grow ten times larger. */
class WebClip implements Clip {
  readonly #bytes: ArrayBuffer;
  readonly #open: () => Promise<AudioContext>;
  #decoded?: Promise<AudioBuffer>;

  constructor(bytes: ArrayBuffer, open: () => Promise<AudioContext>) {
    this.#bytes = bytes;
    this.#open = open;
  }

  play(fromMs: number, volume: number, loop: boolean, ended: () => void): Voice {
    const voice = new WebVoice(fromMs, volume, loop, ended);
    this.#begin(voice).catch(() => voice.end());
    return voice;
  }

  async #begin(voice: WebVoice): Promise<void> {
    const context = await this.#open();
    voice.start(context, await (this.#decoded ??= context.decodeAudioData(this.#bytes)));
  }
}

class WebVoice implements Voice {
  readonly #fromMs: number;
  readonly #loop: boolean;
  readonly #ended: () => void;
  #volume: number;
  #source?: AudioBufferSourceNode;
  #gain?: GainNode;
  #begin = 0;
  #isStopped = false;

  constructor(fromMs: number, volume: number, loop: boolean, ended: () => void) {
    this.#fromMs = fromMs;
    this.#volume = volume;
    this.#loop = loop;
    this.#ended = ended;
  }

  get volume(): number {
    return this.#volume;
  }
  set volume(value: number) {
    this.#volume = value;
    if (this.#gain) this.#gain.gain.value = value;
  }

  get currentTime(): number {
    const { context, buffer } = this.#source ?? {};
    if (!context || !buffer) return this.#fromMs;
    const played = (context.currentTime - this.#begin) * 1000;
    const length = buffer.duration * 1000;
    return this.#loop ? played % length : Math.min(played, length);
  }

  start(context: AudioContext, buffer: AudioBuffer): void {
    if (this.#isStopped) return;
    this.#source = new AudioBufferSourceNode(context, { buffer, loop: this.#loop });
    this.#gain = new GainNode(context, { gain: this.#volume });
    this.#source.connect(this.#gain).connect(context.destination);
    this.#source.onended = () => this.end();
    this.#source.start(0, this.#fromMs / 1000);
    this.#begin = context.currentTime - this.#fromMs / 1000;
  }

  end(): void {
    if (!this.#isStopped) this.#ended();
  }

  stop(): void {
    this.#isStopped = true;
    this.#source?.stop();
    this.#gain?.disconnect();
  }
}
