/*
 * Lays a canvas over the page and lets a `Film` deliver the pictures for it. `createVideoPlay`
 * builds both, asks for the picture file and the sound, and gives the bytes to the film once both
 * requests are settled. The film answers through its callbacks, and `destroy` takes everything
 * down. As a new video begins with `destroy`, there is at most one film and one canvas at a time.
 */
import { page } from '#stage';
import type { Courseware } from '../core/Courseware';
import { Options, resourceUrl } from '../core/Options';
import { Film } from './Film';

export interface PageVideoOptions {
  /** In CSS pixels; else as high as the window and 4/3 as wide. */
  width?: number;
  height?: number;
  /** Where its middle stands ("50%"). */
  top?: string;
  left?: string;
  zindex?: number;
  loop?: boolean;
  autoplay?: boolean;
  hasSound?: boolean;
}

/** Plays a video over the middle of the page. */
export class PageVideoPlayer {
  /** What the video is drawn on. */
  canvas?: HTMLCanvasElement;

  readonly #game: Courseware;
  #film?: Film;
  #isPlaying = false;

  constructor(courseware: Courseware) {
    this.#game = courseware;
  }

  /** Shows a video in place of the one before. */
  createVideoPlay(name: string, options: PageVideoOptions = {}, onEnd?: () => void) {
    this.destroy();
    const { loop = false, autoplay = true, hasSound = true } = options;
    // "film", "film.mp4" and "film.ts" all become "film", the key of the sound and the stem of the
    // picture file.
    const id = name.replace('.mp4', '').replace('.ts', '');
    const canvas = createCanvas(options);
    const film = new Film(this.#game, {
      sound: hasSound ? id : undefined,
      loop,
      picture: (image) => draw(image, canvas),
      ended: () => {
        this.#isPlaying = false;
        onEnd?.();
      },
    });
    this.canvas = canvas;
    this.#film = film;
    const { cache, load } = this.#game;
    // Asked for before `load.finished()` below, so that the wait can take in the sound.
    if (hasSound && !cache.clip(id)) this.#game.loadAudio(id, id, true);
    // A failed request becomes undefined instead of a rejection, so `film.load` is still called
    // and the video can end.
    const stream = page.files.bytes(resourceUrl(Options.pathVideo, `${id}.ts`)).catch(() => undefined);
    // `film` belongs to this call, so bytes that come late cannot reach a newer video.
    void Promise.all([stream, load.finished()]).then(([bytes]) => film.load(bytes));
    if (autoplay) this.play();
  }

  play() {
    this.#film?.play();
    this.#isPlaying = this.#film !== undefined;
  }

  /** Pauses the video; with true it plays on. */
  pause(playOn = false) {
    // `#isPlaying` stays true during a pause, or the video could not go on. It is false before
    // `play` and after the end, so `pause(true)` cannot start a video made with `autoplay: false`.
    if (!this.#isPlaying) return;
    if (playOn) this.#film?.resume();
    else this.#film?.pause();
  }

  destroy() {
    this.#film?.destroy();
    this.#film = undefined;
    this.#isPlaying = false;
    this.canvas?.remove();
    this.canvas = undefined;
  }
}

function createCanvas(options: PageVideoOptions) {
  const { innerHeight } = window;
  const { width = (innerHeight * 4) / 3, height = innerHeight, top = '50%', left = '50%', zindex } = options;
  const canvas = document.createElement('canvas');
  Object.assign(canvas.style, {
    position: 'fixed',
    top,
    left,
    width: `${width}px`,
    height: `${height}px`,
    transform: 'translate(-50%, -50%)',
    zIndex: zindex ?? '',
  });
  return document.body.appendChild(canvas);
}

function draw(image: ImageData, canvas: HTMLCanvasElement) {
  // Setting a canvas size clears the canvas even when the value is the same. This size is that of
  // the picture; the style scales it to the page.
  if (canvas.width !== image.width) canvas.width = image.width;
  if (canvas.height !== image.height) canvas.height = image.height;
  canvas.getContext('2d')?.putImageData(image, 0, 0);
}
