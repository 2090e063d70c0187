/*
 * Checks `computeScale` with windows at and around the phone and tablet design sizes.
 */
import { expect, test } from 'vitest';
import { computeScale } from './useStageScale.ts';

// At 568 by 320 both ratios, 0.852 and 0.853, are below 1, so the larger one counts.
test.each([
  [667, 375, 1],
  [736, 414, 736 / 667],
  [568, 320, 320 / 375],
  [812, 375, 812 / 667],
  [1024, 768, 1],
  [1366, 1024, 1024 / 768],
])('a window of %i by %i scales a landscape page by %f', (width, height, scale) => {
  expect(computeScale(width, height)).toBeCloseTo(scale);
});
