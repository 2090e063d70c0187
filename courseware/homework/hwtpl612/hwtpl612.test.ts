/*
 * Plays two pages: the first is missed once and then solved, the second has a story to drag before
 * it is answered.
 */
import { expect, test } from 'vitest';
import { play } from '#flow/testing';
import { drag } from '#stage/testing';
import Hwtpl612 from './hwtpl612';
import sample from './sample-lesson';

test('a long question scrolls; a wrong answer has to be chosen anew', async () => {
  const child = await play(Hwtpl612, { pages: sample.pages.slice(0, 2) });
  await child.tap('It is white.');
  await child.tap('yellowCheckBtn');
  // The wrong mark stands for 2 seconds, and until then the options stay closed.
  await child.pass(1900);
  expect(child.open).not.toContain('It is brown.');
  await child.tap('It is brown.');
  await child.tap('yellowCheckBtn');
  await child.tap('nextBtn');

  const topOf = () => child.placeOf('Who eats the seeds in autumn?').y;
  const top = topOf();
  drag(child.game, { x: 400, y: 200 }, { x: 400, y: 100 }, 4);
  expect(topOf()).toBe(top - 100);

  // The later choice replaces this one, so the page counts as right.
  await child.tap('The dog eats them.');
  await child.tap('The birds eat them.');
  await child.tap('yellowCheckBtn');
  await child.tap('finishBtn');
  expect(child.results).toMatchObject([{ CorrectPoints: 1, SubCorrectPoints: 1, SumPoints: 2 }]);
});
