/*
 * Plays the sample story through one failed check and one that succeeds, jumping between questions
 * on the way.
 */
import { expect, test } from 'vitest';
import { play } from '#flow/testing';
import Hwtpl616 from './hwtpl616';
import sample from './sample-lesson';

test('questions are answered in any order and checked together; wrong ones open again', async () => {
  const child = await play(Hwtpl616, sample);
  await child.tap('red');
  await child.tap('nextBtn');
  await child.tap('A bird takes it.');
  await child.tap('4');
  await child.tap('The bird needs it for her eggs.');
  // Question 4 is the last one, so the search starts over at 1 and finds 3, the only one still
  // open.
  await child.tap('nextBtn');
  await child.tap('in the river');
  expect(child.open).toContain('checkBtn');
  await child.tap('in a tree');
  await child.tap('checkBtn');
  expect(child.sounding).toEqual(['wrong']);
  await child.tap('It is windy.');
  // Question 1 was judged right, so it can be looked at but its answers are closed.
  await child.tap('1');
  expect(child.open).not.toContain('blue');
  await child.tap('checkBtn');
  await child.tap('finishBtn');
  expect(child.results).toMatchObject([{ CorrectPoints: 3, SubCorrectPoints: 1, SumPoints: 4 }]);
});
