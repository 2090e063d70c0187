import { type Container, Sprite as PixiSprite, type Texture } from 'pixi.js';
import { Animation } from './animation';
import { DisplayObject } from './display';
import type { Game } from './game';
import { inRect, Pair, type Rect } from './geometry';
import { cut, type Frame, NO_PICTURE, type Picture } from './picture';

/** The key of a loaded picture, or a picture itself. */
export type Look = string | Picture;

/** Shows a picture, one frame of it, or a part of that. */
export class Sprite extends DisplayObject {
  /** Which point of it stands at its place, as fractions of its size. */
  readonly anchor: Pair;
  #key = '';
  #picture = NO_PICTURE;
  #which: number | string = 0;
  #part: Rect | null = null;
  #frame: Frame = NO_PICTURE.frames[0];
  #texture: Texture | null = null;
  #node: PixiSprite | null = null;
  #animations = new Map<string, Animation>();

  constructor(game: Game, x = 0, y = 0, look: Look | null = null, frame: number | string = 0) {
    super(game, x, y);
    this.anchor = new Pair(0, 0, this);
    if (look) this.#show(look, frame);
  }

  /** The key of the picture that it was told to show, whether that was loaded or not. */
  get key(): string {
    return this.#key;
  }

  get picture(): Picture {
    return this.#picture;
  }

  /** A frame of an atlas, by place or by name. */
  get frame(): number | string {
    return this.#which;
  }
  set frame(which: number | string) {
    this.#which = which;
    this.#choose();
  }

  /** Shows another picture; anchor, scale and all that it holds stay. */
  loadTexture(look: Look | null, frame: number | string = 0): this {
    for (const animation of this.#animations.values()) animation.stop();
    this.#show(look, frame);
    return this;
  }

  /** Shows only a part of the frame, as if it were all; null shows the whole frame again. */
  crop(part: Rect | null): this {
    this.#part = part && { ...part };
    this.#choose();
    return this;
  }

  /** Without frames: all of the picture, in their order. `rate` is in frames a second. */
  addAnimation(name: string, frames: (number | string)[] | null = null, rate = 60, loop = false): Animation {
    this.#animations.get(name)?.stop();
    const animation = new Animation(this, frames ?? [...this.#picture.frames.keys()], rate, loop);
    this.#animations.set(name, animation);
    return animation;
  }

  play(name: string, rate?: number, loop?: boolean): Animation | undefined {
    for (const animation of this.#animations.values()) animation.stop();
    return this.#animations.get(name)?.play(rate, loop);
  }

  protected override ownNode(): Container {
    const node = (this.#node ??= new PixiSprite());
    node.texture = this.texture();
    node.anchor.set(this.anchor.x, this.anchor.y);
    return node;
  }

  /** What the renderer shows, with all that was drawn on it by now. */
  protected texture(): Texture {
    const { picture } = this;
    picture.update();
    if (!this.#texture || this.#texture.destroyed) this.#texture = picture.texture(this.#frame);
    return this.#texture;
  }

  protected override fullSize(): { width: number; height: number } {
    return this.#frame;
  }

  protected override ownBounds(): Rect {
    const { width, height } = this.fullSize();
    return { x: -this.anchor.x * width, y: -this.anchor.y * height, width, height };
  }

  protected override isDrawnAt(x: number, y: number): boolean {
    const bounds = this.ownBounds();
    return inRect(bounds, x, y) && (!this.pixelPerfect || this.isOpaqueAt(x - bounds.x, y - bounds.y));
  }

  /** Whether a point can be seen, counted from the top left. */
  protected isOpaqueAt(x: number, y: number): boolean {
    const { picture } = this;
    const { area, offset, density } = this.#frame;
    const [left, top] = [(x - offset.x) * density, (y - offset.y) * density];
    if (!inRect({ x: 0, y: 0, width: area.width, height: area.height }, left, top)) return false;
    return picture.alphaAt(area.x + left, area.y + top) > 127;
  }

  #show(look: Look | null, frame: number | string): void {
    this.#key = typeof look === 'string' ? look : (look?.key ?? '');
    this.#picture = (typeof look === 'string' ? this.game?.cache.picture(look) : look) ?? NO_PICTURE;
    this.#which = frame;
    this.#choose();
  }

  #choose(): void {
    const frame = this.#picture.frame(this.#which);
    this.#frame = this.#part ? cut(frame, this.#part) : frame;
    this.#texture = null;
  }
}
