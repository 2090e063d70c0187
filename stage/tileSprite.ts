/*
 * Covers a rectangle with repeats of one picture. The area's size is held here, apart from the
 * picture's own, and serves both the drawing and the measuring. The drawing node is made at the
 * first request and from then on only brought up to date, while hit tests fold a point back into a
 * single copy of the picture.
 */
import { type Container, TilingSprite } from 'pixi.js';
import type { Game } from './game';
import { Pair } from './geometry';
import { type Look, Sprite } from './sprite';

/** Fills its area with a picture, again and again. Its size is that of the area, whatever the scale. */
export class TileSprite extends Sprite {
  /** Where the picture begins within the area. */
  readonly tilePosition: Pair;
  #size: { width: number; height: number };
  #node: TilingSprite | null = null;

  constructor(game: Game, x: number, y: number, width: number, height: number, look: Look | null = null) {
    super(game, x, y, look);
    this.tilePosition = new Pair(0, 0, this);
    this.#size = { width, height };
  }

  override get width(): number {
    return this.#size.width;
  }
  override set width(value: number) {
    this.#size.width = value;
  }

  override get height(): number {
    return this.#size.height;
  }
  override set height(value: number) {
    this.#size.height = value;
  }

  protected override ownNode(): Container {
    const texture = this.texture();
    const node = (this.#node ??= new TilingSprite({ texture }));
    node.texture = texture;
    node.anchor.set(this.anchor.x, this.anchor.y);
    node.tilePosition.set(this.tilePosition.x, this.tilePosition.y);
    if (node.width !== this.width || node.height !== this.height) node.setSize(this.width, this.height);
    return node;
  }

  protected override fullSize(): { width: number; height: number } {
    return this.#size;
  }

  protected override isOpaqueAt(x: number, y: number): boolean {
    // The size comes from super because the override here gives the whole area, while wrapping
    // needs one copy of the picture.
    const { width, height } = super.fullSize();
    // The second remainder brings negative values into range as well: with size 32, −5 stays −5
    // after the first, then becomes 27.
    const wrap = (value: number, size: number) => ((value % size) + size) % size;
    return super.isOpaqueAt(wrap(x - this.tilePosition.x, width), wrap(y - this.tilePosition.y, height));
  }
}
