/*
 * Judges two sample pages, the first wrongly and then rightly, the second rightly at once.
 */
import { expect, test } from 'vitest';
import { play } from '#flow/testing';
import Hwtpl610 from './hwtpl610';
import sample from './sample-lesson';

test('a judgement opens once the sentence was heard, and can be repeated until it is right', async () => {
  const child = await play(Hwtpl610, { pages: sample.pages.slice(0, 2) });
  // Waiting alone does not open the buttons; the speaker has to be tapped.
  await child.pass(2000);
  expect(child.open).not.toContain('blueWrongBtn');
  await child.tap('speaker');
  await child.tap('blueCorrectBtn');
  expect(child.sounding).toEqual(['wrong']);
  expect(child.find('grayCorrectBtn')).toHaveLength(1);
  // The second try needs no new hearing.
  await child.tap('blueWrongBtn');
  await child.tap('nextBtn');
  await child.tap('speaker');
  await child.tap('blueCorrectBtn');
  await child.tap('finishBtn');
  // The first page counts only under SubCorrectPoints.
  expect(child.results).toMatchObject([{ CorrectPoints: 1, SubCorrectPoints: 1, SumPoints: 2 }]);
});
