/*
 * Plays the sample lesson from start to finish, with right and wrong answers, on a page with a
 * heading and two that ask by sound.
 */
import { expect, test } from 'vitest';
import { play } from '#flow/testing';
import Hwtpl601 from './hwtpl601';
import sample from './sample-lesson';

test('a page asked by sound opens when it was heard; misses count by page', async () => {
  const child = await play(Hwtpl601, sample);
  const answer = async (...names: string[]) => {
    for (const name of names) {
      await child.tap(name);
      await child.tap('yellowCheckBtn');
    }
  };
  await answer('bird');
  await child.tap('nextBtn');
  await child.pass(3000);
  expect(child.open.filter((name) => /Panel/.test(name))).toEqual([]);
  await child.tap('speaker');
  await answer('grapes', 'cherries', 'banana');
  await child.tap('nextBtn');
  await child.tap('speaker');
  await answer('hat', 'shoe');
  await child.tap('finishBtn');
  // Only the first page was right at once. Two misses on the second page and one on the third cost
  // one point each page.
  expect(child.results).toMatchObject([{ CorrectPoints: 1, SubCorrectPoints: 1, SumPoints: 3 }]);
});
