import { CanvasSource, ImageSource, Rectangle, Texture, type TextureSource } from 'pixi.js';
import type { Point, Rect } from './geometry';

/** A part of a picture that can be shown by itself. */
export interface Frame {
  name: string;
  /** Its full size. */
  width: number;
  height: number;
  /** Where it lies on the picture; an atlas leaves out transparent edges. */
  area: Rect;
  /** Where `area` begins within the full size. */
  offset: Point;
  /** Pixels of the picture for one of the frame: letters may be drawn finer than they are shown. */
  density: number;
}

export const wholeFrame = (width: number, height: number, name = ''): Frame => ({
  name,
  width,
  height,
  area: { x: 0, y: 0, width, height },
  offset: { x: 0, y: 0 },
  density: 1,
});

/** What is left of a frame when only `part` of it is to be seen. */
export function cut(frame: Frame, part: Rect): Frame {
  const { area, offset, density } = frame;
  const left = Math.max(part.x, offset.x);
  const top = Math.max(part.y, offset.y);
  const right = Math.min(part.x + part.width, offset.x + area.width / density);
  const bottom = Math.min(part.y + part.height, offset.y + area.height / density);
  return {
    name: frame.name,
    width: part.width,
    height: part.height,
    area: {
      x: area.x + (left - offset.x) * density,
      y: area.y + (top - offset.y) * density,
      width: Math.max(0, right - left) * density,
      height: Math.max(0, bottom - top) * density,
    },
    density,
    offset: { x: left - part.x, y: top - part.y },
  };
}

let changes = 0;

/** How often what was drawn on pictures has been brought to a renderer. */
export const countChanges = (): number => changes;

/** A loaded picture. A sprite without one shows an empty square of 32 pixels. */
export class Picture {
  readonly width: number;
  readonly height: number;
  readonly frames: readonly Frame[];
  #source: TextureSource | null = null;
  #textures = new Map<string, Texture>();
  #alpha: Uint8ClampedArray | null = null;
  #isStale = false;

  constructor(
    readonly key: string,
    /** What can be drawn on a canvas. */
    readonly image: ImageBitmap | HTMLCanvasElement | null,
    frames?: readonly Frame[],
  ) {
    const { width, height } = image ?? frames?.[0] ?? { width: 32, height: 32 };
    this.width = width;
    this.height = height;
    this.frames = frames?.length ? frames : [wholeFrame(width, height)];
  }

  /** By place in the list or by name; the first one when there is none. */
  frame(which: number | string): Frame {
    const found = typeof which === 'number' ? this.frames[which] : this.frames.find((f) => f.name === which);
    return found ?? this.frames[0];
  }

  /** How opaque a pixel is, from 0 to 255. */
  alphaAt(x: number, y: number): number {
    if (!this.image || x < 0 || y < 0 || x >= this.width || y >= this.height) return 0;
    this.#alpha ??= readPixels(this.image).data;
    return this.#alpha[4 * (Math.floor(y) * this.width + Math.floor(x)) + 3];
  }

  /** The frame for the renderer. One texture serves all sprites that show the same part. */
  texture({ area, offset, width, height, density }: Frame): Texture {
    if (!this.image || !area.width || !area.height) return Texture.EMPTY;
    const id = [area.x, area.y, area.width, area.height, offset.x, offset.y, width, height].join();
    let texture = this.#textures.get(id);
    if (!texture) {
      texture = new Texture({
        source: (this.#source ??= sourceOf(this.image)),
        frame: new Rectangle(area.x, area.y, area.width, area.height),
        orig: new Rectangle(0, 0, width, height),
        trim: new Rectangle(offset.x, offset.y, area.width / density, area.height / density),
      });
      this.#textures.set(id, texture);
    }
    return texture;
  }

  /** The same picture with the same frames, to be drawn on. */
  copy(): BitmapData {
    return new BitmapData(this.width, this.height, this.key, this.frames).draw(this);
  }

  /** Frees its memory. Nothing shows it any more. */
  destroy(): void {
    for (const texture of this.#textures.values()) texture.destroy();
    this.#textures.clear();
    this.#source?.destroy();
    this.#source = null;
    if (this.image instanceof ImageBitmap) this.image.close();
  }

  /** Brings what was drawn on the image to the renderer. Called before each frame that shows it. */
  update(): void {
    if (!this.#isStale) return;
    this.#isStale = false;
    this.#source?.update();
    changes++;
  }

  /** To be called after drawing on the image. */
  changed(): this {
    this.#isStale = true;
    this.#alpha = null;
    return this;
  }
}

export const NO_PICTURE = new Picture('', null);

/** Shows nothing, but has a size. */
export const emptyPicture = (width: number, height: number) =>
  new Picture('', null, [wholeFrame(width, height)]);

/** A picture to draw on. */
export class BitmapData extends Picture {
  readonly ctx: CanvasRenderingContext2D;

  constructor(width: number, height: number, key = '', frames?: readonly Frame[]) {
    const canvas = document.createElement('canvas');
    canvas.width = Math.max(1, Math.round(width));
    canvas.height = Math.max(1, Math.round(height));
    super(key, canvas, frames);
    this.ctx = contextOf(canvas);
  }

  draw(picture: Picture, x = 0, y = 0): this {
    if (picture.image) this.ctx.drawImage(picture.image, x, y);
    return this.changed();
  }

  /** Gives each pixel the colour that `run` returns; how opaque it is stays. */
  forEachPixel(run: (pixel: Pixel) => Colour): this {
    const { width, height } = this;
    const pixels = this.ctx.getImageData(0, 0, width, height);
    const { data } = pixels;
    const pixel = { r: 0, g: 0, b: 0, a: 0 };
    for (let i = 0; i < data.length; i += 4) {
      pixel.r = data[i];
      pixel.g = data[i + 1];
      pixel.b = data[i + 2];
      pixel.a = data[i + 3];
      const colour = run(pixel);
      data[i] = colour.r;
      data[i + 1] = colour.g;
      data[i + 2] = colour.b;
    }
    this.ctx.putImageData(pixels, 0, 0);
    return this.changed();
  }
}

export interface Colour {
  r: number;
  g: number;
  b: number;
}

export interface Pixel extends Colour {
  a: number;
}

const sourceOf = (image: ImageBitmap | HTMLCanvasElement): TextureSource =>
  image instanceof HTMLCanvasElement
    ? new CanvasSource({ resource: image })
    : new ImageSource({ resource: image });

function readPixels(image: ImageBitmap | HTMLCanvasElement): ImageData {
  if (image instanceof HTMLCanvasElement) {
    return contextOf(image).getImageData(0, 0, image.width, image.height);
  }
  const copy = document.createElement('canvas');
  copy.width = image.width;
  copy.height = image.height;
  const ctx = contextOf(copy);
  ctx.drawImage(image, 0, 0);
  return ctx.getImageData(0, 0, copy.width, copy.height);
}

function contextOf(canvas: HTMLCanvasElement): CanvasRenderingContext2D {
  const ctx = canvas.getContext('2d', { willReadFrequently: true });
  if (!ctx) throw new Error('This browser has no 2D canvas.');
  return ctx;
}
