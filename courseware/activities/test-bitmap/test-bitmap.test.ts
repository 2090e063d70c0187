/*
 * Presses the parrot twice and reads the types of its filters after each press.
 */
import { expect, test } from 'vitest';
import { play } from '#flow/testing';
import { SpriteNew } from '#framework/core/bitmapFilter';
import TestBitmap from './test-bitmap';

test('each press switches the colours', async () => {
  const child = await play(TestBitmap, {});
  const [parrot] = child.find('parrot');
  const filters = () => parrot instanceof SpriteNew && parrot.miravoFilters?.map((one) => one?.filterType);
  await child.tap('parrot');
  expect(filters()).toEqual(['shiny']);
  await child.tap('parrot');
  // The second press sets an empty list rather than removing the property.
  expect(filters()).toEqual([]);
});
