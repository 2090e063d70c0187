import { expect, test } from 'vitest';
import { play } from '#flow/testing';
import RecognizeLetters from './recognize-letters';
import sample from './sample-lesson';

test('pages count as right without a wrong tap, and once with one', async () => {
  const child = await play(RecognizeLetters, { ...sample, letters: sample.letters.slice(0, 2) });
  for (const taps of ['SSSS', 'AoAAA', 'tMoMttt']) for (const letter of taps) await child.tap(letter);
  await child.tap('toolbarIconExit');
  expect(child.heard).toContain('Click all the');
  expect(child.results).toMatchObject([{ CorrectPoints: 1, SubCorrectPoints: 1, SumPoints: 3 }]);
});
