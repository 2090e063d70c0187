/*
 * Plays the activity to its end, where nothing is scored, and checks that a short lesson makes the
 * child leave.
 */
import { expect, test } from 'vitest';
import { play } from '#flow/testing';
import sample from './sample-lesson';
import WhatsThePoint2 from './whats-the-point2';

test('the child clicks the flashing box, then lets words drop into four questions', async () => {
  const child = await play(WhatsThePoint2, sample);
  await child.tap('detailMapbox');
  for (const { keyword } of sample.arr) {
    await child.tap('whitePanel');
    // The keyword starts to fade in after 500 ms and takes 800, so it is fully there after 1300.
    await child.pass(1500);
    expect(child.find(keyword)).toMatchObject([{ visible: true, alpha: 1 }]);
  }
  await child.tap('toolbarIconExit');
  expect(child.heard).toContain('Now you know the words that ask for the main idea.');
  expect(child.results).toMatchObject([{ SumPoints: 0 }]);
});

test('a lesson with too few questions is refused', async () => {
  // Three questions remain, one fewer than canPlay asks for.
  const child = await play(WhatsThePoint2, { ...sample, arr: sample.arr.slice(1) });
  await child.pass(5000);
  expect(child.left).toBe(true);
});
