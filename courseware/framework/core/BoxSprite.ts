import { emptyPicture, type Picture } from '#stage';
import { SpriteNew } from './bitmapFilter';
import { WatchedPair } from './WatchedPair';

/**
 * A sprite that shows only what it holds. Its own picture is empty and as large as that, so that it can be
 * measured, pressed and dragged like any other.
 */
export abstract class BoxSprite extends SpriteNew {
  override readonly anchor = new WatchedPair(this, () => this.redraw());

  /** The empty picture. */
  get bmp(): Picture {
    return this.picture;
  }

  /** Places what it holds. Nothing happens once it is destroyed. */
  abstract redraw(): void;

  protected resize(width: number, height: number): void {
    super.loadTexture(emptyPicture(width, height));
  }

  /** Filters have nothing to colour here; what it holds takes them over. */
  protected override recolour(): void {}
}
