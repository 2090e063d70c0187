/*
 * Plays the clay machine through in two themes and checks the words shown, the sounds heard and
 * the stored result.
 */
import { expect, test } from 'vitest';
import { play } from '#flow/testing';
import sample from './sample-lesson';
import SoundStretch from './sound-stretch';

test('each word is stretched, and the light leads to the next one', async () => {
  const child = await play(SoundStretch, sample);
  // Starts at 1 because no arrow is asked for after the last word: five pages take four taps.
  for (let i = 1; i < sample.pages.length; i++) await child.tap('silverNextBtn');
  await child.tap('toolbarIconExit');
  expect(child.find('l e m o n')).toEqual([]);
  expect(child.heard).toEqual(expect.arrayContaining(['sun', 'map', 'fish', 'lamp', 'lemon', 'a garden']));
  expect(child.results).toMatchObject([{ SumPoints: 0 }]);
});

test('in the second theme the word stretches while the clay is kneaded', async () => {
  const child = await play(SoundStretch, { type: 1, pages: sample.pages.slice(0, 1) });
  while (!child.find('s u n').length) await child.pass(100);
  // The whoosh belongs to the joining of the clay, so its absence shows that the word came before
  // that step.
  expect(child.heard).not.toContain('whoosh');
  await child.tap('toolbarIconExit');
  expect(child.heard).toContain('a farm');
});
