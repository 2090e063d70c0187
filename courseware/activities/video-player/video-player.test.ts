/*
 * Checks that a replay shows the video a second time and that the child can then leave.
 */
import { expect, test } from 'vitest';
import { play } from '#flow/testing';
import sample from './sample-lesson';
import VideoPlayer from './video-player';

test('the child watches the video again and leaves', async () => {
  const child = await play(VideoPlayer, sample);
  await child.tap('toolbarIconReplay');
  // Once at the start and once after the replay.
  expect(child.heard.filter((said) => said === 'The cat runs through the forest.')).toHaveLength(2);
  await child.tap('toolbarIconExit');
  expect(child.results).toMatchObject([{ SumPoints: 0 }]);
});
