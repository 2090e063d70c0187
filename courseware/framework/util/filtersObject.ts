import type { Pixel } from '#stage';

/** Recolours a picture pixel by pixel, on every renderer. */
export interface PixelFilter {
  /** Tells filters apart: pictures made with filters of the same types are made once. */
  filterType?: string;
  forEachPixel?(pixel: Pixel): Pixel;
}

/** A colour with channels from 0 to 1. */
export interface Colour {
  x: number;
  y: number;
  z: number;
}

/** The filters for `miravoFilters`. */
export const filtersObject = {
  /** Grey, from the red channel alone. */
  get drakFilter() {
    return filter('Drak', ({ r }) => [r, r, r]);
  },
  get blueFilter() {
    return filter('blue', ({ r, g, b }) => [r * 0.2, g * 0.2, b * 0.2]);
  },
  get goldFilter() {
    return filter('gold', golden);
  },
  get tangerineFilter() {
    return filter('tangerine', golden);
  },
  get grayFilter() {
    return filter('gray', ({ r, g, b }) => {
      const light = 0.3 * r + 0.59 * g + 0.11 * b;
      return [light, light, light];
    });
  },
  get shinyFilter() {
    return filter('shiny', ({ r, g, b }) => [b, g, r]);
  },
  /** Gives a new colour to all that is near another one. The threshold is a squared distance. */
  toNewColorFilter: (threshold: number, from: Colour, to: Colour) =>
    filter('toNewColor', (pixel) => replaced(pixel, threshold, from, to)),
};

type Channels = [r: number, g: number, b: number];

const golden = ({ r, g, b }: Pixel): Channels => [r + (255 - r) / 2.5, g + (255 - g) / 2.5, b / 2];

export function replaced({ r, g, b }: Pixel, threshold: number, from: Colour, to: Colour): Channels {
  const distance = (r / 255 - from.x) ** 2 + (g / 255 - from.y) ** 2 + (b / 255 - from.z) ** 2;
  return distance <= threshold ? [255 * to.x, 255 * to.y, 255 * to.z] : [r, g, b];
}

function filter(filterType: string, colour: (pixel: Pixel) => Channels) {
  return {
    filterType,
    forEachPixel(pixel: Pixel) {
      [pixel.r, pixel.g, pixel.b] = colour(pixel);
      return pixel;
    },
  };
}
