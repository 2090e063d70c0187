/*
 * Plays three pages with no miss, one miss and two misses, and checks the help and the points for
 * each.
 */
import { expect, test } from 'vitest';
import { play } from '#flow/testing';
import FindTheWord from './find-the-word';
import sample from './sample-lesson';

test('the first miss brings a tip, the second leaves only the right word', async () => {
  const child = await play(FindTheWord, sample);
  await child.tap('sunflower');
  await child.tap('rooster');
  // Lets the tip play to its end, since the page is hidden until then.
  await child.pass(20_000);
  expect(child.heard).toContain('It has the word part');
  await child.tap('popcorn');
  for (const word of ['carrot', 'mittens']) await child.tap(word);
  await child.pass(10_000);
  expect(child.open).toEqual(['snowman', 'toolbarIconPause', 'toolbarIconVoice']);
  await child.tap('snowman');
  await child.tap('toolbarIconExit');
  // The last page is kept on the stage after the activity is done.
  expect(child.find('snowman')).not.toEqual([]);
  expect(child.results).toMatchObject([{ CorrectPoints: 1, SubCorrectPoints: 1, SumPoints: 3 }]);
});
