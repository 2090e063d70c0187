import {
  BitmapData,
  DisplayObject,
  Factory,
  type Game,
  Group,
  type Look,
  type Picture,
  Sprite,
  Text,
  type TextStyle,
  TileSprite,
} from '#stage';
import type { PixelFilter } from '../util/filtersObject';
import { type FilterName, filters } from './filters';

/** None: an object shows the filters of its parent. An empty list: it shows none. */
export type Filters = readonly (PixelFilter | undefined)[] | undefined;

interface Recolourable {
  miravoFilters: Filters;
  resetFilters(): void;
}
const isRecolourable = (object: object | null): object is Recolourable =>
  object !== null && 'resetFilters' in object;

/**
 * A picture as its filters colour it. That is worked out when it is drawn for the first time: what nobody
 * sees costs nothing.
 */
class FilteredPicture extends BitmapData {
  readonly #original: Picture;
  #filters: Filters;

  constructor(original: Picture, filters: Filters, frames?: Picture['frames']) {
    super(original.width, original.height, original.key, frames);
    this.#original = original;
    this.#filters = filters;
  }

  override update() {
    const filters = this.#filters;
    if (filters) {
      this.#filters = undefined;
      this.draw(this.#original);
      for (const filter of filters) {
        if (filter?.forEachPixel) this.forEachPixel((pixel) => filter.forEachPixel?.(pixel) ?? pixel);
      }
    }
    super.update();
  }

  override alphaAt(x: number, y: number) {
    return this.#original.alphaAt(x, y);
  }
}

/** One picture in all the colours that it has been shown in. */
export class Colours {
  readonly #original: Picture | null;
  readonly #copies = new Map<string, FilteredPicture>();

  constructor(original: Picture | null = null) {
    this.#original = original;
  }

  /** Filters of the same types share a copy, whatever their colours. */
  through(filters: Filters): Picture | null {
    if (!filters || !this.#original) return this.#original;
    const types = filters.flatMap((filter) => (filter ? `${filter.filterType}` : [])).join();
    const copy = this.#copies.get(types) ?? new FilteredPicture(this.#original, filters);
    this.#copies.set(types, copy);
    return copy;
  }

  /** To be called when nothing shows them any more. */
  destroy() {
    for (const copy of this.#copies.values()) copy.destroy();
  }
}

/** Gives a kind of object `miravoFilters`, which it hands down to all that it holds. */
// oxlint-disable-next-line typescript/no-explicit-any -- a mixin leaves the arguments to its base
function recolourable<Base extends abstract new (...args: any[]) => DisplayObject>(Base: Base) {
  abstract class Filtered extends Base implements Recolourable {
    #own: Filters;
    #shown: Filters;

    get miravoFilters(): Filters {
      return this.#own;
    }
    set miravoFilters(filters: Filters) {
      this.#own = filters;
      this.resetFilters();
    }

    /** Brings the filters in force to the object and to all that it holds. */
    resetFilters() {
      if (!this.game) return;
      const filters = this.#own ?? (isRecolourable(this.parent) ? this.parent.miravoFilters : undefined);
      if (!filters && !this.#shown) return;
      this.#shown = filters;
      this.recolour(filters);
      for (const child of this.children) if (isRecolourable(child)) child.miravoFilters = filters;
    }

    override addChild<T extends DisplayObject>(child: T, index?: number): T {
      super.addChild(child, index);
      if (isRecolourable(child)) child.resetFilters();
      return child;
    }

    override removeChild<T extends DisplayObject>(child: T): T {
      super.removeChild(child);
      if (isRecolourable(child)) child.resetFilters();
      return child;
    }

    /** Shows the object itself in the colours of the filters, or in its own. */
    protected recolour(_filters: Filters) {}
  }
  return Filtered;
}

export class GroupNew extends recolourable(Group) {}

export class SpriteNew extends recolourable(Sprite) {
  /** Of the picture that it was made with, whatever it has shown since. */
  readonly #colours = new Colours(this.picture);

  protected override recolour(filters: Filters) {
    this.loadTexture(this.#colours.through(filters));
  }

  override destroy() {
    super.destroy();
    this.#colours.destroy();
  }
}

export class TileSpriteNew extends recolourable(TileSprite) {
  /** Of the picture that it was made with, whatever it has shown since. */
  readonly #colours = new Colours(this.picture);

  protected override recolour(filters: Filters) {
    this.loadTexture(this.#colours.through(filters));
  }

  override destroy() {
    super.destroy();
    this.#colours.destroy();
  }
}

/** While it is filtered, changes of its letters and their style are not seen. */
export class TextNew extends recolourable(Text) {
  #copy?: FilteredPicture;

  /** The channels of a colour such as "#ff8000". */
  hexToRgb(colour: string) {
    const [r, g, b] = [1, 3, 5].map((from) => parseInt(colour.slice(from, from + 2), 16));
    return { r, g, b };
  }

  protected override recolour(filters: Filters) {
    this.loadTexture(null);
    const before = this.#copy;
    this.#copy = filters?.length
      ? new FilteredPicture(this.picture, filters, this.picture.frames)
      : undefined;
    if (this.#copy) this.loadTexture(this.#copy);
    before?.destroy();
  }

  override destroy() {
    super.destroy();
    this.#copy?.destroy();
  }
}

/** Makes objects that can be recoloured. */
export class FilterFactory extends Factory {
  readonly #game;

  constructor(...args: ConstructorParameters<typeof Factory>) {
    super(...args);
    this.#game = args[0];
  }

  override sprite(
    x = 0,
    y = 0,
    look: Look | null = null,
    frame: number | string = 0,
    into: DisplayObject = this.#game.world,
  ) {
    return into.add(new SpriteNew(this.#game, x, y, look, frame));
  }

  override text(
    x: number,
    y: number,
    text: string,
    style?: TextStyle,
    into: DisplayObject = this.#game.world,
  ) {
    return into.add(new TextNew(this.#game, x, y, text, style));
  }

  override tileSprite(
    x: number,
    y: number,
    width: number,
    height: number,
    look: Look,
    into: DisplayObject = this.#game.world,
  ) {
    return into.add(new TileSpriteNew(this.#game, x, y, width, height, look));
  }

  /** For the kinds of objects that modules beside this one add. */
  place<T extends DisplayObject>(make: (game: Game) => T, into: DisplayObject = this.#game.world): T {
    return into.add(make(this.#game));
  }

  /** For `miravoFilters`. */
  filter(name: FilterName): PixelFilter {
    return filters[name]();
  }

  override group(into: DisplayObject = this.#game.world) {
    return into.add(new GroupNew(this.#game));
  }
}
