/*
 * Plays both rounds of the sample, the guided one and the free one after the replay button.
 */
import { expect, test } from 'vitest';
import { play } from '#flow/testing';
import AnimatedEverydayWords from './animated-everyday-words';
import sample from './sample-lesson';

test('action words come first, then describing words, then the rest; once more in any order', async () => {
  const child = await play(AnimatedEverydayWords, sample);
  await child.pass(15_000);
  // Leaves out the toolbar; of the four words just the last two of the list can be tapped at
  // first.
  expect(child.open.filter((name) => name !== 'toolbarIconPause' && name !== 'toolbarIconVoice')).toEqual([
    'frog',
    'duck',
  ]);
  for (const word of ['duck', 'turtle', 'frog', 'elephant']) await child.tap(word);
  await child.tap('toolbarIconReplay');
  expect(child.heard.filter((said) => said === 'swim')).toHaveLength(3);
  // This round sets no order, so it starts with a describing word.
  for (const word of ['elephant', 'duck', 'turtle', 'frog']) await child.tap(word);
  await child.tap('toolbarIconExit');
  expect(child.results).toMatchObject([{ SumPoints: 0 }]);
});
