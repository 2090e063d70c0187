import { page, type Animation, type DisplayObject, type Events, type Factory, type Graphics } from '#stage';
import type { Pointer, Sprite } from '#stage';
import type { Courseware, SoundEntry } from '../core/Courseware';
import type { LoopManager } from '../core/LoopManager';
import { Options, resourceUrl } from '../core/Options';
import { Timer } from '../core/Timer';
import { functionGuard, NotFunctionError } from '../error/NotFunctionError';
import { publicResources } from '../json/publicResources';
import { ObjectPropertyFlasher } from '../plugins/ObjectPropertyFlasher';
import * as geometry from './geometry';
import { speakerAtlasIds } from './speakerAtlasIds';
import { TextUtil } from './TextUtil';

const KINDS = {
  audio: { folder: Options.pathAudio, extensions: ['.mp3', '.mp4', '.ogg', '.wav', '.webm'] },
  video: { folder: Options.pathVideo, extensions: ['.ts'] },
  image: { folder: Options.pathImage, extensions: ['.png', '.jpg', '.bmp', '.gif', '.jpeg'] },
};
type Kind = keyof typeof KINDS;

type Destroyable = { destroy?(): void } | null | undefined;

/** Each handler of a drawing made by `drawPolygon`. */
export type Handlers = { [Event in keyof Events<Graphics>]?: (drawing: Graphics, pointer: Pointer) => void };

export interface PolygonStyle {
  lineColor?: number;
  lineAlpha?: number;
  lineWidth?: number;
  fillColor?: number;
  fillAlpha?: number;
}

export interface FrameOptions {
  /** Size of the whole frame. */
  width: number;
  height: number;
  margin?: number;
  backgroundAlpha?: number;
  backgroundColor?: number;
  borderColor?: number;
  borderAlpha?: number;
  radius?: number;
}

export interface AnimationButton extends Sprite {
  /** Plays a sound while the button runs through its frames. */
  playAnimation(sound: SoundEntry, frameRate?: number, frames?: number[]): Promise<void>;
}

export interface SpeakerButton extends AnimationButton {
  /** The talking look alone. */
  readonly talk: { start(): void; stop(): void };
  /** Blinks until the speaker is played for the first time. */
  readonly flash?: ObjectPropertyFlasher<Sprite, 'alpha'>;
  /** Says something; what waits for the sounds that it cuts never goes on. */
  playSound(sound: SoundEntry, frameRate?: number): Promise<void>;
  /** Stops talking and every prompt. */
  stop(settle?: boolean): void;
}

/** Frames of a speaker that talks: quiet, loud and back. */
const TALKING = [0, 1, 2, 2, 1, 0];

/** What every activity needs at hand; each activity has its own as `util`. */
export class Util extends TextUtil {
  readonly game: Courseware;

  readonly numArrToXYArr = geometry.numArrToXYArr;
  readonly getDistance = geometry.getDistance;
  readonly getVectorAngle = geometry.getVectorAngle;
  readonly inCircleArea = geometry.inCircleArea;
  readonly inRectArea = geometry.inRectArea;
  readonly inPictureArea = geometry.inPictureArea;
  readonly functionGuard = functionGuard;

  constructor(game: Courseware) {
    super();
    this.game = game;
  }

  // Addresses and loading

  /** Adds the usual extension of the kind when the name has none. For lesson packages from outside. */
  checkFileExt(name: string, kind: string): string {
    return withExtension(name, kind);
  }

  fullUrl(name: string, kind: string): string {
    return addressOf(name, kind);
  }

  /** For elements of the page: the picture that was loaded under the key, else the file. */
  loadedUrl(key: string, file = key): string {
    return this.game.cache.picture(key)?.copy().ctx.canvas.toDataURL() ?? this.fullUrl(file, 'image');
  }

  /** For frame lists and other data. */
  fullTxtUrl(name: string): string {
    return resourceUrl(Options.pathTxt, name);
  }

  /** A list names keys and files alike, a record gives each file its key. */
  loadResourcesByDefaultUrl(
    resources: readonly string[] | Readonly<Record<string, string>>,
    kind: 'image' | 'audio' = 'image',
  ): void {
    const files = Array.isArray(resources)
      ? resources.map((name) => [name, name])
      : Object.entries(resources);
    for (const [key, file] of files) this.game.load[kind](key, this.fullUrl(file, kind));
  }

  loadPublicResources(): void {
    this.loadResourcesByDefaultUrl(publicResources.images);
    this.loadResourcesByDefaultUrl(publicResources.audios ?? {}, 'audio');
  }

  /** For activities with speaker buttons. */
  loadSpeakerBtn(): void {
    for (const id of Object.values(speakerAtlasIds)) this.game.loadAtlasJSONHash(id);
  }

  // Time and calls

  /** Runs on while the game is paused. Once the activity has gone, nothing that waits goes on. */
  waitByPromise(milliseconds = 0): Promise<void> {
    return new Promise((resolve) => {
      this.game.clock.timeout(() => this.game.alive && resolve(), milliseconds);
    });
  }

  /** Calls back once, in the first frame after that time. */
  wait(milliseconds: number, callback?: () => void, loop?: LoopManager): void {
    new Timer(this.game, { duration: milliseconds, times: 1 }, callback, loop).start();
  }

  /** Calls what can be called and passes over anything else. */
  safeInvoke<A extends unknown[]>(run: ((...args: A) => unknown) | null | undefined, ...args: A): void {
    if (typeof run === 'function') run(...args);
  }

  /** A whole number from 0 to n - 1. */
  rndInt(n: number): number {
    return Math.floor(page.random() * n);
  }

  objToKeyValueArr<T>(record: Readonly<Record<string, T>>): { key: string; value: T }[] {
    return Object.entries(record).map(([key, value]) => ({ key, value }));
  }

  // Input and clean-up

  setObjectArrayClicked(list: readonly DisplayObject[], enabled: boolean, exceptIndex = -1): void {
    for (const [i, object] of list.entries()) if (i !== exceptIndex) object.inputEnabled = enabled;
  }

  setObjectArrayClickedByChecker<T extends DisplayObject>(
    list: readonly T[],
    checker: (object: T) => unknown,
  ): void {
    for (const object of list) object.inputEnabled = Boolean(checker(object));
  }

  destroyAll(): void {
    this.game.world.clean();
  }

  clearGroup(group: DisplayObject): void {
    for (const child of [...group.children]) child.destroy();
  }

  batchDestroy(...items: (Destroyable | readonly Destroyable[])[]): void {
    for (const item of items.flat()) item?.destroy?.();
  }

  // Buttons with sound

  createAnimationBtn(x: number, y: number, key: string, name: string): AnimationButton {
    const sprite = this.game.createSprite(x, y, key);
    sprite.name = name;
    return Object.assign(sprite, {
      playAnimation: (sound: SoundEntry, frameRate?: number, frames?: number[]) => {
        console.log('playsound....', sound);
        return this.playSoundWithAnimation(sound, sprite, frames, frameRate);
      },
    });
  }

  /** The frames run until the sound is over, heard or cut. */
  async playSoundWithAnimation(
    sound: SoundEntry,
    sprite: Sprite,
    frames?: number[],
    frameRate?: number,
    loop = true,
  ): Promise<void> {
    const animation = startAnimation(sprite, frames, frameRate, loop);
    await this.game.playSoundPromiseByObject(sound, { over: () => animation.stop(true) });
  }

  /** A speaker of one of the kinds that `loadSpeakerBtn` loads. The activity opens it for presses. */
  createSpeakerAnimationBtn(
    x: number,
    y: number,
    kind: keyof typeof speakerAtlasIds,
    flash = true,
  ): SpeakerButton {
    const button = this.createAnimationBtn(x, y, speakerAtlasIds[kind], 'speaker');
    const blinking =
      flash && kind === 'bigSpeaker'
        ? new ObjectPropertyFlasher<Sprite, 'alpha'>(this.game, button, 'alpha', [1, 0.5], {
            duration: 500,
            autoStart: true,
          })
        : undefined;
    let talking: Animation | undefined;
    const talk = {
      start: () => void (talking = startAnimation(button, TALKING, 5)),
      stop: () => talking?.stop(true),
    };
    const stop = (settle = true) => {
      talk.stop();
      this.game.soundStopAll(settle);
    };
    const playSound = (sound: SoundEntry, frameRate?: number) => {
      stop(false);
      blinking?.stop();
      return button.playAnimation(sound, frameRate, TALKING);
    };
    return Object.assign(button, { talk, flash: blinking, playSound, stop });
  }

  // Drawings and pictures

  drawPolygon(
    points: readonly geometry.Point[] | undefined,
    events: Handlers = {},
    style: PolygonStyle = { lineColor: 0, lineAlpha: 1, lineWidth: 0, fillColor: 0, fillAlpha: 1 },
  ): Graphics {
    if (!points?.length) throw new NotFunctionError('The coordinateArr is required');
    const drawing = this.game.add.graphics();
    drawing.beginFill(style.fillColor, style.fillAlpha);
    drawing.lineStyle(style.lineWidth, style.lineColor, style.lineAlpha);
    drawing.moveTo(points[0].x, points[0].y);
    for (const { x, y } of [...points, points[0]]) drawing.lineTo(x, y);
    drawing.endFill();
    for (const event of EVENTS) if (events[event]) drawing.events[event].add(events[event]);
    return drawing;
  }

  /** Shrinks a picture until it takes at most this share of the background. Never enlarges it. */
  setImgScaleToBg(picture: DisplayObject, background: DisplayObject, ratio = 0.85): void {
    const across = Math.abs((ratio * background.width) / picture.width);
    const down = Math.abs((ratio * background.height) / picture.height);
    picture.scale.set(Math.min(1, across, down));
  }

  /** A background with a picture in its middle; `owner` makes both. */
  createImageWithBg(
    owner: { add: Factory },
    backgroundKey: string,
    pictureKey: string,
    ratio?: number,
  ): Sprite {
    const background = owner.add.sprite(0, 0, backgroundKey);
    const picture = owner.add.sprite(background.width / 2, background.height / 2, pictureKey);
    picture.anchor.set(0.5);
    this.setImgScaleToBg(picture, background, ratio);
    background.addChild(picture);
    return background;
  }

  /** A picture with round corners that fills a frame. */
  createThumbNailWithBorder(
    x: number,
    y: number,
    look: string | DisplayObject,
    options: FrameOptions,
  ): Graphics {
    const { margin = 10, radius = 10, borderColor = 0xffffff, borderAlpha = 1 } = options;
    const { backgroundColor = 0xffffff, backgroundAlpha = 1 } = options;
    const picture = typeof look === 'string' ? this.game.add.sprite(0, 0, look) : look;
    const across = (options.width - 2 * margin) / picture.width;
    const down = (options.height - 2 * margin) / picture.height;
    picture.scale.set(Math.min(across, down));

    const { width, height } = picture;
    const border = this.game.add.graphics(x, y);
    border.beginFill(borderColor, borderAlpha);
    border.drawRoundedRect(0, 0, width + 2 * margin, height + 2 * margin, radius).endFill();
    const background = this.game.add.graphics(margin, margin, border);
    background.beginFill(backgroundColor, backgroundAlpha);
    background.drawRoundedRect(0, 0, width, height, radius - margin).endFill();
    const mask = this.game.add.graphics(0, 0, background);
    mask
      .beginFill(0xffffff)
      .drawRoundedRect(0, 0, width - 1, height - 1, radius - margin)
      .endFill();
    background.addChild(picture).position.set(0, 0);
    picture.mask = mask;
    return border;
  }
}

const EVENTS = [
  'onInputDown',
  'onInputUp',
  'onInputOver',
  'onInputOut',
  'onDragStart',
  'onDragUpdate',
  'onDragStop',
] as const satisfies (keyof Events<Graphics>)[];

const isKind = (kind: string): kind is Kind => Object.hasOwn(KINDS, kind);
/** Whatever is no sound and no video lies with the pictures. */
const kindOf = (kind: string) => KINDS[isKind(kind) ? kind : 'image'];

function withExtension(name: string, kind: string): string {
  const { extensions } = kindOf(kind);
  return extensions.some((extension) => name.endsWith(extension)) ? name : name + extensions[0];
}

const addressOf = (name: string, kind: string) => resourceUrl(kindOf(kind).folder, withExtension(name, kind));

/** Begins to fetch the pictures that every activity loads by `loadPublicResources`. */
export const fetchPublicPictures = () =>
  page.files.keep?.(Object.values(publicResources.images).map((file) => addressOf(file, 'image')));

function startAnimation(sprite: Sprite, frames?: number[], frameRate?: number, loop = true): Animation {
  const animation = sprite.addAnimation(sprite.name, frames, frameRate, loop);
  sprite.play(sprite.name);
  return animation;
}
