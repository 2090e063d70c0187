/*
 * Checks that this variant greets with a spoken title, then goes past the first text and reaches a
 * sentence that can be tapped.
 */
import { expect, test } from 'vitest';
import { play } from '#flow/testing';
import sample from './sample-lesson';
import SolveItCopy from './solve-it-copy';

test('opens with its title, not with a film', async () => {
  const child = await play(SolveItCopy, sample);
  await child.pass(100);
  expect(child.sounding).toEqual(["Let's find a problem and solve it!"]);
  await child.tap('toolbarIconNext');
  await child.tap('Bananas');
  await child.tap('toolbarIconPause');
});
