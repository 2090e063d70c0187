import { readAtlas } from './atlas';
import type { Files } from './files';
import { Picture } from './picture';
import { Signal } from './signal';
import type { Clip, SoundDriver } from './sound';

/** What a game has loaded, by key. */
export class Cache {
  #pictures = new Map<string, Picture>();
  #clips = new Map<string, Clip>();
  #texts = new Map<string, string>();
  #bytes = new Map<string, ArrayBuffer>();
  /** Pictures that others took the key of; sprites may still show them. */
  #replaced: Picture[] = [];
  #isClosed = false;

  picture(key: string): Picture | undefined {
    return this.#pictures.get(key);
  }

  clip(key: string): Clip | undefined {
    return this.#clips.get(key);
  }

  /** Each call gives a copy of its own. */
  json<T>(key: string): T | undefined {
    const text = this.#texts.get(key);
    return text === undefined ? undefined : JSON.parse(text);
  }

  bytes(key: string): ArrayBuffer | undefined {
    return this.#bytes.get(key);
  }

  addPicture(picture: Picture): void {
    if (this.#isClosed) {
      picture.destroy(); // it came after the game had ended
      return;
    }
    const before = this.#pictures.get(picture.key);
    if (before) this.#replaced.push(before);
    this.#pictures.set(picture.key, picture);
  }

  addClip(key: string, clip: Clip): void {
    this.#clips.set(key, clip);
  }

  addJson(key: string, text: string): void {
    JSON.parse(text); // a broken file counts as missing
    this.#texts.set(key, text);
  }

  addBytes(key: string, bytes: ArrayBuffer): void {
    this.#bytes.set(key, bytes);
  }

  destroy(): void {
    this.#isClosed = true;
    for (const picture of [...this.#pictures.values(), ...this.#replaced]) picture.destroy();
    this.#pictures.clear();
    this.#clips.clear();
    this.#bytes.clear();
  }
}

/** Fetches files into the cache of a game, beginning at once. */
export class Loader {
  /** Comes for each file, also for one that is missing or broken. `progress` is in percent of all files. */
  readonly onFileComplete = new Signal<[progress: number, key: string, isLoaded: boolean]>();
  /** Gives what is shown in place of a picture that can't be had. */
  standIn: (key: string, address: string) => Picture | undefined = () => undefined;
  #cache: Cache;
  #files: Files;
  #audio: SoundDriver;
  #asked = 0;
  #ended = 0;
  #open = new Set<Promise<void>>();
  #clips = new Map<string, Promise<Clip>>();

  constructor(cache: Cache, files: Files, audio: SoundDriver) {
    this.#cache = cache;
    this.#files = files;
    this.#audio = audio;
  }

  image(key: string, address: string): this {
    return this.#picture(key, address, async () => new Picture(key, await this.#files.picture(address)));
  }

  /** A picture with a list of its frames, as a JSON hash or as XML. */
  atlas(key: string, picture: string, frames: string): this {
    return this.#picture(key, picture, async () => {
      const [image, text] = await Promise.all([this.#files.picture(picture), this.#text(frames)]);
      return new Picture(key, image, readAtlas(text));
    });
  }

  audio(key: string, address: string): this {
    return this.#load(key, async () => this.#cache.addClip(key, await this.#clip(address)));
  }

  json(key: string, address: string): this {
    return this.#load(key, async () => this.#cache.addJson(key, await this.#text(address)));
  }

  binary(key: string, address: string): this {
    return this.#load(key, async () => this.#cache.addBytes(key, await this.#files.bytes(address)));
  }

  /** Resolves when all files have come or failed, also those asked for meanwhile. */
  async finished(): Promise<void> {
    while (this.#open.size) await Promise.all(this.#open);
  }

  /** A lesson names the same sound many times. */
  #clip(address: string): Promise<Clip> {
    let clip = this.#clips.get(address);
    if (!clip) {
      clip = this.#audio.load(address, this.#files);
      this.#clips.set(address, clip);
      clip.catch(() => this.#clips.delete(address)); // may be there when it is asked for again
    }
    return clip;
  }

  async #text(address: string): Promise<string> {
    return new TextDecoder().decode(await this.#files.bytes(address));
  }

  #picture(key: string, address: string, fetch: () => Promise<Picture>): this {
    return this.#load(key, async () => {
      try {
        this.#cache.addPicture(await fetch());
      } catch (error) {
        const standIn = this.standIn(key, address);
        if (standIn) this.#cache.addPicture(standIn);
        throw error;
      }
    });
  }

  #load(key: string, work: () => Promise<void>): this {
    this.#asked++;
    const end = (isLoaded: boolean) => {
      this.#ended++;
      this.#open.delete(file);
      this.onFileComplete.dispatch(Math.floor((100 * this.#ended) / this.#asked), key, isLoaded);
    };
    const file = work().then(
      () => end(true),
      () => end(false),
    );
    this.#open.add(file);
    return this;
  }
}
