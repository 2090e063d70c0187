/*
 * Plays two pages of the sample lesson and checks what was heard, which cards can still be opened
 * and what result is given.
 */
import { expect, test } from 'vitest';
import { play } from '#flow/testing';
import sample from './sample-lesson';
import WordVideos from './word-videos';

test('each word is opened once, in any order; then all are said once more', async () => {
  const child = await play(WordVideos, { pages: sample.pages.slice(0, 2) });
  await child.pass(5000);
  // Only pages were passed, so no film or greeting comes first, and the first prompt waits to be
  // requested.
  expect(child.heard).toEqual([]);
  await child.tap('whitePanel', 1);
  await child.pass(60_000);
  expect(child.open.filter((name) => name === 'whitePanel')).toHaveLength(1);
  await child.tap('whitePanel');
  await child.tap('toolbarIconExit');
  // The closing round follows the order of the pages, not the order of the taps.
  expect(child.heard.slice(-4, -1)).toEqual(['Now you know these words.', 'frog', 'duck']);
  expect(child.results).toMatchObject([{ SumPoints: 0 }]);
});
