/*
 * Plays the sample lesson and lets 120,000 pass without a tap: one telling and two reminders make
 * three, and no points can be earned.
 */
import { expect, test } from 'vitest';
import { play } from '#flow/testing';
import ContractionAction from './contraction-action';
import sample from './sample-lesson';

test('after the film the way out is told three times', async () => {
  const child = await play(ContractionAction, sample);
  await child.pass(120_000);
  expect(child.heard.filter((sound) => sound.endsWith("Let's go!"))).toHaveLength(3);
  await child.tap('toolbarIconExit');
  expect(child.results).toMatchObject([{ SumPoints: 0 }]);
});
