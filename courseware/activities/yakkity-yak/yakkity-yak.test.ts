/*
 * Plays whole rounds as a child would, by taps and passing time, and checks the score, what was
 * heard and the results sent.
 */
import { expect, test } from 'vitest';
import { play } from '#flow/testing';
import sample from './sample-lesson';
import YakkityYak from './yakkity-yak';

const [cat, dog] = sample.info;

test('a word right at once brings Tobi up; after one miss it gives fewer stars, after two it is shown', async () => {
  // The same word three times, so the shuffle cannot change which box is right.
  const child = await play(YakkityYak, { info: [{ ...cat }, { ...cat }, { ...cat }] });
  await child.tap('box1', 0);
  await child.tap('box1', 1);
  expect(child.sounding).toEqual(['wrong']);
  await child.tap('box1', 0);
  await child.pass(10_000);
  // 5 stars for the word right at once and 3 for the one right after a miss.
  expect(child.find('8')).toHaveLength(1);

  await child.tap('box1', 2);
  await child.tap('box1', 1);
  await child.tap('box1', 0);
  await child.tap('toolbarIconExit');
  expect(child.heard).toContain('You were right at once with one word!');
  expect(child.results).toMatchObject([{ SumPoints: 0 }]);
});

test('the child pulls Tobi to the stars, and can play again', async () => {
  const info = [dog, dog].map((word) => ({ ...word }));
  const child = await play(YakkityYak, { info });
  await child.tap('box1', 2);
  await child.tap('box1', 2);
  // The flight starts after speech and jumps of varying length, so time is passed in small steps
  // until it is announced.
  while (!child.heard.includes('Now Tobi flies down. Pull him to the stars!')) await child.pass(100);
  await child.pass(60_000);
  await child.tap('toolbarIconReplay');
  await child.tap('box1', 2);
  expect(child.results).toEqual([]);
});
