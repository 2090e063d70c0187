import type { Sound } from '#stage';
import { Constant } from '../core/Constant';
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

/** Runs a video with its separate sound track in the time of an activity. */
export class Film {
  readonly #game: Courseware;
  readonly #options: FilmOptions;
  readonly #stream: MpegStream;
  readonly #music?: Sound;
  readonly #id = Symbol('film');
  /** What has been played, in ms, and the moment up to which that counts. */
  #played = 0;
  #counted = 0;
  #hasPictures = false;
  #isSoundHeld = false;

  constructor(game: Courseware, options: FilmOptions) {
    this.#game = game;
    this.#options = options;
    if (options.sound !== undefined) this.#music = game.sound.add(options.sound);
    this.#stream = new MpegStream({
      picture: (image) => {
        this.#hasPictures = true;
        options.picture(image);
      },
    });
  }

  /** Takes all of the file; without bytes there is no film. Shows the first picture. */
  load(bytes?: ArrayBuffer) {
    if (bytes) this.#stream.write(new Uint8Array(bytes));
    this.#stream.end();
    this.#stream.showAt(this.#played / 1000);
  }

  play() {
    this.#run();
    this.#music?.play();
  }

  pause() {
    this.#game.logicLoop.remove(this.#id);
    this.#music?.pause();
  }

  resume() {
    this.#run();
    this.#music?.resume();
  }

  /** Goes back to the beginning. */
  stop() {
    this.#game.logicLoop.remove(this.#id);
    this.#music?.stop();
    this.#rewind();
  }

  destroy() {
    this.#game.logicLoop.remove(this.#id);
    this.#game.logicLoop.remove(Constant.VIDEO_PLAY);
    this.#music?.destroy();
  }

  #run() {
    this.#counted = this.#game.time.now;
    this.#game.logicLoop.add(this.#step, this.#id);
    this.#game.logicLoop.add(this.#watch, Constant.VIDEO_PLAY);
  }

  readonly #step = () => {
    const { now } = this.#game.time;
    if (!this.#stream.isWaiting) this.#played += now - this.#counted;
    this.#counted = now;
    this.#stream.showAt(this.#played / 1000);
    if (!this.#stream.isOver) return;

    this.#rewind();
    if (this.#options.loop && this.#hasPictures) {
      this.#music?.play();
      return;
    }
    this.#game.logicLoop.remove(this.#id);
    this.#options.ended();
  };

  /** The sound waits while the pictures do. */
  readonly #watch = () => {
    if (this.#stream.isWaiting === this.#isSoundHeld) return;
    this.#isSoundHeld = this.#stream.isWaiting;
    if (this.#isSoundHeld) this.#music?.pause();
    else this.#music?.resume();
  };

  #rewind() {
    this.#stream.rewind();
    this.#played = 0;
  }
}
