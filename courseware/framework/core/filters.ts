import type { Pixel } from '#stage';
import { type Colour, filtersObject, type PixelFilter, replaced } from '../util/filtersObject';

/** Gives a new colour to all that is near another one. It changes nothing until its colours are set. */
export class ColorToNewColor implements PixelFilter {
  /** The largest squared distance from `sourceColor` that counts as near. */
  colorOffset = 0;
  sourceColor: Colour = { x: 1.1, y: 1.1, z: 1.1 };
  newColor: Colour = { x: 1.1, y: 1.1, z: 1.1 };

  forEachPixel(pixel: Pixel) {
    [pixel.r, pixel.g, pixel.b] = replaced(pixel, this.colorOffset, this.sourceColor, this.newColor);
    return pixel;
  }
}

/** Filters that are made by name. */
export const filters = {
  Gray: (): PixelFilter => filtersObject.grayFilter,
  Transparent: (): PixelFilter => ({ forEachPixel: (pixel) => pixel }),
  ColorToNewColor: () => new ColorToNewColor(),
};
export type FilterName = keyof typeof filters;
