/*
 * Plays the whole quiz twice with the sample lesson, once without a miss and once with many, and
 * checks what was heard, what could be pressed and the points. The taps follow the order of the
 * questions in the sample.
 */
import { expect, test } from 'vitest';
import { play } from '#flow/testing';
import ListenUp from './listen-up';
import sample from './sample-lesson';

const ANSWERS = ['octopus', 'umbrella', 'telescope', 'hippopotamus'];

test('right answers open the gate to the treasure', async () => {
  const child = await play(ListenUp, sample);
  for (const thing of ['cow', ...ANSWERS]) await child.tap(thing);
  await child.tap('toolbarIconExit');
  expect(child.heard).toContain('You found the treasure!');
  expect(child.results).toMatchObject([{ CorrectPoints: 4, SumPoints: 4 }]);
});

test('missed questions come back; the treasure stays hidden when two are missed again', async () => {
  const child = await play(ListenUp, sample);
  await child.tap('cow');
  for (const thing of ['crab', 'sunglasses', 'camera', 'hippopotamus']) await child.tap(thing);
  await child.tap('dolphin');
  await child.pass(10_000);
  expect(child.open).not.toContain('crab');
  await child.tap('octopus');
  await child.tap('ice cream');
  await child.tap('umbrella');
  await child.tap('telescope');
  await child.tap('toolbarIconExit');
  expect(child.heard).toContain('It has eight arms, and it has no bones. What is it?');
  // The gate has three of its five steps, from cow, hippopotamus and telescope, and it needs four.
  expect(child.heard).toContain('The gate is not open yet. Next time you will find the treasure!');
  // Only the hippopotamus is right at the first try; the telescope, right in the second pass,
  // gives no point.
  expect(child.results).toMatchObject([{ CorrectPoints: 1, SumPoints: 4 }]);
});
