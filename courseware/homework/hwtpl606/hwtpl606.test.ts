/*
 * Plays the first two sample pages, with a miss on the first, and checks sounds, buttons and
 * results.
 */
import { expect, test } from 'vitest';
import { play } from '#flow/testing';
import Hwtpl606 from './hwtpl606';
import sample from './sample-lesson';

test('the sounds of an answer are heard while the child goes on; a lost result can be sent again', async () => {
  const child = await play(Hwtpl606, { pages: sample.pages.slice(0, 2) });
  await child.tap('blueCorrectBtn');
  expect(child.sounding).toEqual(['wrong']);
  // After the miss the button is shut, which leaves one to press.
  expect(child.open).not.toContain('grayCorrectBtn');
  await child.tap('blueWrongBtn');
  await child.tap('nextBtn');
  expect(child.sounding).toEqual(['right']);
  await child.tap('blueCorrectBtn');
  await child.tap('finishBtn');
  await child.tap('finishBtn');
  const result = { CorrectPoints: 1, SubCorrectPoints: 1, SumPoints: 2 };
  // The second tap on the finish button sends the same result again: one page of two was right at
  // the first try.
  expect(child.results).toMatchObject([result, result]);
});
