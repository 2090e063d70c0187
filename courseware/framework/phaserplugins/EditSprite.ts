import type { Game, Look, Sprite } from '#stage';
import { BoxSprite } from '../core/BoxSprite';
import { FilterFactory } from '../core/bitmapFilter';

const IN_PROPORTION = '等比';

/** A picture in a box of a chosen size, in its middle. */
export class EditSprite extends BoxSprite {
  readonly image: Sprite;
  /** The key of the picture. */
  ikey: string;
  #trueWidth = 0;
  #trueHeight = 0;
  #scaleType = IN_PROPORTION;

  constructor(game: Game, x: number, y: number, key: string) {
    super(game, x, y);
    this.ikey = key;
    this.image = game.add.sprite(0, 0, key, undefined, this);
    this.redraw();
  }

  /** Size of the box; 0: that of the picture. */
  get trueWidth(): number {
    return this.#trueWidth;
  }
  set trueWidth(width: number) {
    this.#trueWidth = width;
    this.redraw();
  }
  get trueHeight(): number {
    return this.#trueHeight;
  }
  set trueHeight(height: number) {
    this.#trueHeight = height;
    this.redraw();
  }

  /** "等比" keeps the picture's proportions and never enlarges it; anything else stretches it to the box. */
  get scaleType(): string {
    return this.#scaleType;
  }
  set scaleType(type: string) {
    this.#scaleType = type;
    this.redraw();
  }

  /** Changes the picture in the box. */
  override loadTexture(look: Look | null, frame?: number | string): this {
    this.image.loadTexture(look, frame);
    this.ikey = this.image.key;
    this.redraw();
    return this;
  }

  override redraw(): void {
    if (!this.game) return;
    const { image, anchor } = this;
    image.scale.set(1);
    const width = this.trueWidth || image.width;
    const height = this.trueHeight || image.height;
    const [across, down] = [width / image.width, height / image.height];
    if (this.scaleType === IN_PROPORTION) image.scale.set(Math.min(1, across, down));
    else image.scale.set(across, down);
    image.x = (width - image.width) / 2 - anchor.x * width;
    image.y = (height - image.height) / 2 - anchor.y * height;
    this.resize(width, height);
  }
}

declare module '../core/bitmapFilter' {
  interface FilterFactory {
    editsprite(x: number, y: number, key: string): EditSprite;
  }
}
FilterFactory.prototype.editsprite = function (x, y, key) {
  return this.place((game) => new EditSprite(game, x, y, key));
};
