import { BitmapData, Signal, Sprite } from '#stage';
import { Constant } from '../core/Constant';
import type { Courseware } from '../core/Courseware';
import { Film } from '../video/Film';

/** A loaded video on the canvas. Without one it ends as soon as it is played. */
export class MPEGVedioPlayer extends Sprite {
  readonly #controls: Courseware['controls'];
  readonly #film: Film;
  readonly #onStop = new Signal<[MPEGVedioPlayer]>();
  #bmp?: BitmapData;

  constructor(
    courseware: Courseware,
    x: number,
    y: number,
    key: string,
    autoPlay = true,
    loop = false,
    hasSound = true,
  ) {
    super(courseware, x, y);
    courseware.world.add(this);
    this.#controls = courseware.controls;
    this.#controls.push(this);
    this.inputEnabled = true;
    if (courseware.isMobile) this.scale.set(Constant.VIDEO_SCALE);

    this.#film = new Film(courseware, {
      sound: hasSound ? key : undefined,
      loop,
      picture: (image) => this.#show(image),
      ended: () => this.#onStop.dispatch(this),
    });
    this.#film.load(courseware.cache.bytes(key));
    if (autoPlay) courseware.clock.timeout(() => this.play(), 100);
  }

  /** `onStop` comes when the video has ended or was stopped. */
  override get events() {
    return Object.assign(super.events, { onStop: this.#onStop });
  }

  /** Where a browser plays no sound before a touch, the first press starts the video. */
  set isIos(waits: boolean) {
    if (waits) this.events.onInputDown.addOnce(() => this.game?.clock.timeout(() => this.play(), 50));
  }

  /** The video has no animations that a name could choose. */
  override play(): undefined {
    if (this.game) this.#film.play();
  }
  pause() {
    if (this.game) this.#film.pause();
  }
  resume() {
    if (this.game) this.#film.resume();
  }
  stop() {
    if (!this.game) return;
    this.#film.stop();
    this.#onStop.dispatch(this);
  }

  override destroy() {
    if (!this.game) return;
    this.#film.destroy();
    super.destroy();
    this.#bmp?.destroy();
    this.#controls.splice(this.#controls.indexOf(this), 1); // its pictures take much memory
  }

  #show(image: ImageData) {
    if (!this.#bmp) {
      this.#bmp = new BitmapData(image.width, image.height);
      this.loadTexture(this.#bmp);
    }
    this.#bmp.ctx.putImageData(image, 0, 0);
    this.#bmp.changed();
  }
}
