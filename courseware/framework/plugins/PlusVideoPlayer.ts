import { device, type Video } from '#device';
import { Signal, type Sprite } from '#stage';
import type { Courseware } from '../core/Courseware';
import { Options, resourceUrl } from '../core/Options';
import { WatchedPair } from '../core/WatchedPair';
import { MPEGVedioPlayer } from './MPEGVedioPlayer';
import { PlusViewUtil } from './PlusViewUtil';

const isAddress = (name: string) => /^https?:\/\//i.test(name);

/**
 * A video at a place on the canvas. In the app the phone's own player lies over the canvas; in a browser a
 * loaded video is drawn on it. A video with an address of its own plays everywhere in a player over the canvas.
 */
export class PlusVideoPlayer {
  readonly game: Courseware;
  readonly events = {
    /** Has ended, or can't be played. */
    onStop: new Signal(),
    /** Pressed and released; only on the canvas. */
    onInputDown: new Signal<[MPEGVedioPlayer]>(),
    onInputUp: new Signal<[MPEGVedioPlayer]>(),
  };
  /** Which point of the video stands at its place, as fractions of its size. */
  readonly anchor = new WatchedPair(this, () => this.#place());
  /** The video on the canvas; none while it lies over it. */
  player?: MPEGVedioPlayer;
  /** The last picture; it stays where the phone's player has gone. */
  lastFrame?: Sprite;

  readonly #name: string;
  readonly #loop: boolean;
  readonly #id = PlusViewUtil.getVideoId;
  #video?: Video;
  #x: number;
  #y: number;
  #width: number;
  #height: number;
  #visible = true;

  constructor(
    courseware: Courseware,
    x: number,
    y: number,
    name: string,
    autoPlay = true,
    loop = false,
    hasSound = true,
    { width = Options.renderOptions.width, height = Options.renderOptions.height } = {},
  ) {
    this.game = courseware;
    this.#x = x;
    this.#y = y;
    this.#width = width;
    this.#height = height;
    this.#name = name;
    this.#loop = loop;
    if (device.native || isAddress(name)) this.#openOver();
    else this.#openOn(hasSound);
    if (autoPlay) this.play();
  }

  get x() {
    return this.#x;
  }
  set x(x) {
    this.#x = x;
    this.#place();
  }
  get y() {
    return this.#y;
  }
  set y(y) {
    this.#y = y;
    this.#place();
  }
  get width() {
    return this.#width;
  }
  set width(width) {
    this.#width = width;
    this.#place();
  }
  get height() {
    return this.#height;
  }
  set height(height) {
    this.#height = height;
    this.#place();
  }
  get visible() {
    return this.#visible;
  }
  set visible(visible) {
    this.#visible = visible;
    if (this.player) this.player.visible = visible;
    this.#video?.show(visible);
  }

  play() {
    this.player?.play();
    this.#video?.play();
  }
  stop() {
    this.player?.stop();
    this.#video?.pause();
  }

  /** Plays a sound beside a video on the canvas; the phone's player has the sound in the video. */
  playSound(key: string) {
    if (this.player) void this.game.playSoundPromise(key, { stopCurrentAudio: false });
  }

  destroy() {
    this.#close();
    this.player?.destroy();
    this.player = undefined;
    this.lastFrame?.destroy();
    this.lastFrame = undefined;
  }

  #openOn(hasSound: boolean) {
    const { game, events } = this;
    const player = new MPEGVedioPlayer(game, this.#x, this.#y, this.#name, false, this.#loop, hasSound);
    player.events.onStop.add(() => events.onStop.dispatch());
    player.events.onInputDown.add(() => events.onInputDown.dispatch(player));
    player.events.onInputUp.add(() => events.onInputUp.dispatch(player));
    this.player = player;
    this.#place();
  }

  #openOver() {
    const video = device.video.open(this.#source(), (failed) => this.#end(failed), this.#onPage());
    this.#video = video;
    this.game.natives.set(this.#id, { close: () => this.#close() });
    (window.plusVPlayers ??= []).push(video);
  }

  #end(failed: boolean) {
    this.#close();
    if (this.#loop && !failed) {
      this.#openOver();
      this.play();
      return;
    }
    const { game, anchor } = this;
    if (game.cache.picture(this.#name)) {
      this.lastFrame = game.createSprite(this.#x, this.#y, this.#name, {
        anchor: [anchor.x, anchor.y],
        width: this.#width,
        height: this.#height,
      });
    }
    this.events.onStop.dispatch();
  }

  #close() {
    const video = this.#video;
    if (!video) return;
    this.#video = undefined;
    video.close();
    this.game.natives.delete(this.#id);
    window.plusVPlayers = window.plusVPlayers?.filter((other) => other !== video);
  }

  /** The downloaded copy, or the file on the server. */
  #source() {
    const name = this.#name;
    if (isAddress(name)) return name;
    const copy = this.game.plusEnv && this.game.plusVideos.find(({ key, url }) => key === name && url);
    return copy ? copy.name : resourceUrl(Options.mp4Video, `${name}.mp4`);
  }

  #place() {
    const { player, anchor } = this;
    if (player) {
      Object.assign(player, { x: this.#x, y: this.#y, width: this.#width, height: this.#height });
      player.anchor.set(anchor.x, anchor.y);
    }
    this.#video?.move(this.#onPage());
  }

  /** The canvas stands in the middle of the page. */
  #onPage() {
    const { width, height, currentScale } = this.game;
    const left = this.#x - this.#width * this.anchor.x - width / 2;
    const top = this.#y - this.#height * this.anchor.y - height / 2;
    return {
      left: window.innerWidth / 2 + left * currentScale,
      top: window.innerHeight / 2 + top * currentScale,
      width: this.#width * currentScale,
      height: this.#height * currentScale,
    };
  }
}
