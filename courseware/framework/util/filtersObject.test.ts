/*
 * Runs single pixels through the filters and compares the three colour channels with worked
 * results, while the alpha of 7 has to come through unchanged.
 */
import { expect, test } from 'vitest';
import { type Colour, filtersObject } from './filtersObject';

const magenta: Colour = { x: 1, y: 0, z: 1 };
const green: Colour = { x: 0, y: 1, z: 0 };
const { drakFilter, blueFilter, goldFilter, tangerineFilter, grayFilter, shinyFilter, toNewColorFilter } =
  filtersObject;

// The last two rows lie on either side of the threshold 0.01: red 230 is (25/255)² ≈ 0.0096 away
// from magenta and is replaced, 228 is (27/255)² ≈ 0.0112 away and stays.
test.each([
  [drakFilter, [255, 0, 0], [255, 255, 255]],
  [blueFilter, [255, 255, 255], [51, 51, 51]],
  [goldFilter, [0, 0, 0], [102, 102, 0]],
  [tangerineFilter, [255, 255, 254], [255, 255, 127]],
  [grayFilter, [255, 0, 0], [76.5, 76.5, 76.5]],
  [shinyFilter, [10, 20, 30], [30, 20, 10]],
  [toNewColorFilter(0, magenta, green), [255, 0, 255], [0, 255, 0]],
  [toNewColorFilter(0, magenta, green), [254, 0, 255], [254, 0, 255]],
  [toNewColorFilter(0.01, magenta, green), [230, 0, 255], [0, 255, 0]],
  [toNewColorFilter(0.01, magenta, green), [228, 0, 255], [228, 0, 255]],
])('$filterType', (filter, [r, g, b], colour) => {
  const pixel = filter.forEachPixel({ r, g, b, a: 7 });
  [pixel.r, pixel.g, pixel.b].forEach((channel, i) => expect(channel).toBeCloseTo(colour[i]));
  expect(pixel.a).toBe(7);
});
