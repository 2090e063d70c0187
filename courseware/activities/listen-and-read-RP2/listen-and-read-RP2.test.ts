/*
 * Checks that pressed words speak and that the way out is held back on the last page.
 */
import { expect, test } from 'vitest';
import { play } from '#flow/testing';
import ListenAndReadRP2 from './listen-and-read-RP2';
import sample from './sample-lesson';

test('words of the page say themselves; the last page waits before the way out', async () => {
  const child = await play(ListenAndReadRP2, { ...sample, book: sample.book.slice(0, 2) });
  await child.tap('nextBtn');
  await child.tap('lion');
  expect(child.sounding).toEqual(['lion']);
  await child.tap('nextBtn');
  await child.tap('mouse');
  expect(child.sounding).toEqual(['mouse']);
  // Stays below the 10,000 that the last page waits, so neither button may be open yet.
  await child.pass(8000);
  expect(child.open).not.toContain('nextBtn');
  expect(child.open).not.toContain('toolbarIconExit');
  await child.tap('toolbarIconExit');
  expect(child.results).toHaveLength(1);
});
