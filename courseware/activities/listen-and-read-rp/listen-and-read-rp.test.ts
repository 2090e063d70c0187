/*
 * Plays two pages of the fable with a simulated child, from the cover to the exit.
 */
import { expect, test } from 'vitest';
import { play } from '#flow/testing';
import ListenAndReadRp from './listen-and-read-rp';
import sample from './sample-lesson';

test('a page is read first; then its words speak, and the last one lets the child go', async () => {
  const child = await play(ListenAndReadRp, { ...sample, pages: sample.pages.slice(0, 2) });
  await child.tap('nextBtn');
  expect(child.open).not.toContain('turtle');
  await child.tap('turtle');
  // Exactly one sound may be running: the pressed word, with the page's reading over.
  expect(child.sounding).toEqual(['turtle']);
  await child.tap('nextBtn');
  await child.tap('slow');
  expect(child.sounding).toEqual(['slow']);
  await child.tap('toolbarIconExit');
  expect(child.results).toHaveLength(1);
});
