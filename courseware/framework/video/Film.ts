import type { Sound } from '#stage';
import type { Courseware } from '../core/Courseware';
import { MpegStream } from './mpegStream';

export interface FilmOptions {
  /** Key of the sound track; without one the film is silent. */
  sound?: string;
  loop?: boolean;
  /** Gets each picture when it is due. */
  picture(image: ImageData): void;
  /** The film has run to its end, or there is none. */
  ended(): void;
}

/** Steps that lie so far apart, in ms, had a pause between them. */
const PAUSE = 1000;

/** Runs a video with its separate sound track. The pictures follow the sound, or the clock without one. */
export class Film {
  readonly #game: Courseware;
  readonly #options: FilmOptions;
  readonly #stream: MpegStream;
  readonly #id = Symbol('film');
  /** There once the film is loaded. */
  #music?: Sound;
  #isPlaying = false;
  /** What has been played, in ms, and the moment up to which that counts. */
  #played = 0;
  #counted = 0;
  #hasPictures = false;

  constructor(game: Courseware, options: FilmOptions) {
    this.#game = game;
    this.#options = options;
    this.#stream = new MpegStream((image) => {
      this.#hasPictures = true;
      options.picture(image);
    });
  }

  /** Takes all of the file; without bytes there is no film. Shows the first picture. The sound has to be there. */
  load(bytes?: ArrayBuffer) {
    if (bytes) this.#stream.write(new Uint8Array(bytes));
    this.#stream.end();
    this.#stream.showAt(0);
    const { sound } = this.#options;
    if (sound !== undefined) this.#music = this.#game.sound.add(sound);
    if (this.#isPlaying) this.#music?.play();
  }

  /** Played before it is loaded, it begins then. */
  play() {
    this.#run();
    this.#music?.play();
  }

  pause() {
    this.#halt();
    this.#music?.pause();
  }

  resume() {
    this.#run();
    if (this.#played) this.#music?.resume();
    else this.#music?.play();
  }

  /** Goes back to the beginning. */
  stop() {
    this.#halt();
    this.#music?.stop();
    this.#rewind();
  }

  destroy() {
    this.#halt();
    this.#music?.destroy();
  }

  #run() {
    this.#isPlaying = true;
    this.#counted = this.#game.clock.now();
    this.#game.logicLoop.add(this.#step, this.#id);
  }

  #halt() {
    this.#isPlaying = false;
    this.#game.logicLoop.remove(this.#id);
  }

  readonly #step = () => {
    const now = this.#game.clock.now();
    const passed = now - this.#counted;
    this.#counted = now;
    if (this.#music?.isPlaying) this.#played = Math.max(this.#played, this.#music.currentTime);
    else if (!this.#stream.isWaiting && passed < PAUSE) this.#played += passed;
    this.#stream.showAt(this.#played / 1000);
    if (!this.#stream.isOver) return;

    this.#rewind();
    if (this.#options.loop && this.#hasPictures) {
      this.#music?.play();
      return;
    }
    this.#halt();
    this.#options.ended();
  };

  #rewind() {
    this.#stream.rewind();
    this.#played = 0;
  }
}
