/*
 * Draws a rounded background to the size of a text and shows it as the sprite's texture, with the
 * text as a child on top. Every change of size or colour goes through `draw`, which merges it into
 * the kept options, paints a new bitmap and replaces the old one. The sprite owns the bitmap and
 * its `Colours` and destroys both with itself.
 */
import { BitmapData, type DisplayObject, type Game } from '#stage';
import { Colours, FilterFactory, type Filters, SpriteNew } from '../core/bitmapFilter';

export interface LabelOptions {
  bgColor?: string;
  radius?: number;
  paddingLeft?: number;
  paddingTop?: number;
  /** Without them the label fits its text. */
  width?: number;
  height?: number;
}

/** A rounded label behind a text. Its width and height can be tweened as `$width` and `$height`. */
export class AutoSprite extends SpriteNew {
  readonly text?: DisplayObject;
  readonly option: LabelOptions = {};
  #background?: BitmapData;
  #colours?: Colours;
  /**
   * Kept so that a background drawn later gets the same filters as the one before.
   */
  #filters: Filters;

  constructor(game: Game, x: number, y: number, text?: DisplayObject, options: LabelOptions = {}) {
    super(game, x, y);
    this.text = text;
    this.draw(options);
    if (!text) return;
    this.addChild(text);
    text.position.set(this.option.paddingLeft ?? 0, this.option.paddingTop ?? 0);
  }

  get $width(): number {
    return this.width;
  }
  /**
   * Sets a fixed width in the options, so from then on the label no longer follows its text in
   * this direction.
   */
  set $width(width: number) {
    this.draw({ width });
  }
  get $height(): number {
    return this.height;
  }
  set $height(height: number) {
    this.draw({ height });
  }

  setBgColor(bgColor: string): void {
    this.draw({ bgColor });
  }

  /** Draws the label anew; what was set before stays. */
  draw(changes: LabelOptions = {}): void {
    if (!this.game) return;
    Object.assign(this.option, changes);
    const { bgColor, paddingLeft = 0, paddingTop = 0 } = this.option;
    // The left padding counts on both sides: a text 100 wide with `paddingLeft` 10 gives 120. A
    // given width is taken as it is, without padding.
    const width = this.option.width ?? (this.text?.width ?? 0) + 2 * paddingLeft;
    const height = this.option.height ?? (this.text?.height ?? 0) + 2 * paddingTop;
    // The old pair is held until `recolour` has loaded the new texture; destroyed earlier, it
    // would still be the one on show.
    const [background, colours] = [this.#background, this.#colours];
    this.#background = this.#rounded(width, height, bgColor);
    this.#colours = new Colours(this.#background);
    this.recolour(this.#filters);
    colours?.destroy();
    background?.destroy();
  }

  /** The label's shape in another colour. */
  getBgWithColor(colour: string): BitmapData {
    // The bitmap isn't kept here, so `destroy` doesn't reach it; it belongs to the caller.
    return this.#rounded(this.width, this.height, colour);
  }

  override destroy(): void {
    super.destroy();
    this.#colours?.destroy();
    this.#background?.destroy();
  }

  protected override recolour(filters: Filters): void {
    this.#filters = filters;
    this.loadTexture(this.#colours?.through(filters) ?? null);
  }

  #rounded(width: number, height: number, colour = '#ffffff'): BitmapData {
    const picture = new BitmapData(width, height);
    const { ctx } = picture;
    ctx.beginPath();
    // The radius is held to half the shorter side: a label of 200 × 40 with radius 30 gets 20,
    // which makes its ends half circles.
    ctx.roundRect(0, 0, width, height, Math.min(this.option.radius ?? 0, width / 2, height / 2));
    ctx.fillStyle = colour;
    ctx.fill();
    return picture.changed();
  }
}

declare module '../core/bitmapFilter' {
  interface FilterFactory {
    autoSprite(
      x: number,
      y: number,
      text?: DisplayObject,
      options?: LabelOptions,
      into?: DisplayObject,
    ): AutoSprite;
  }
}
// Adds the method to the shared prototype, so this module must have been imported before a factory
// can make labels.
FilterFactory.prototype.autoSprite = function (x, y, text, options, into) {
  return this.place((game) => new AutoSprite(game, x, y, text, options), into);
};
