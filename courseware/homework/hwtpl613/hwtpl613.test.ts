/*
 * Plays a two-page lesson with three readings but only two scores, so that the last reading has to
 * do without one.
 */
import { expect, test } from 'vitest';
import { play } from '#flow/testing';
import { scoreTakes } from '../testing';
import Hwtpl613 from './hwtpl613';
import sample from './sample-lesson';

/**
 * Equal parts keep the weighted sum at the same number: 84.65 stays 84.65 and is cut to 84 on the
 * ball.
 */
const spoken = (points: number) => ({
  fluency: points,
  integrity: points,
  pronunciation: points,
  audioSrc: `${points}`,
});

test('a page is heard, read and scored; the last reading counts, and one without a score lets the child go on', async () => {
  const [page, other] = sample.pages;
  // Without a sound the second page can be recorded at once.
  const child = await play(Hwtpl613, { pages: [page, { ...other, sound: undefined }] });
  scoreTakes(spoken(50), spoken(84.65));
  const read = async () => {
    await child.tap('recordBtn');
    await child.pass(14_000);
  };
  await child.pass(2500);
  expect(child.open).not.toContain('recordBtn');
  await child.tap('speaker');
  await read();
  expect(child.find('50')).toHaveLength(1);
  await read();
  expect(child.find('84')).toHaveLength(1);

  await child.tap('nextBtn');
  await read(); // no score comes
  await child.pass(20_000);
  // Finish is offered although the second page has no score, since having been read is enough.
  await child.tap('finishBtn');
  expect(child.results).toMatchObject([
    { SumPoints: 2, CorrectPoints: 2, AudioRecords: [{ num: 0, score: 84, audioSrc: '84.65' }, {}] },
  ]);
});
