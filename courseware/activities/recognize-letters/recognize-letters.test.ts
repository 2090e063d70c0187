/*
 * Plays the letter game to its end through the simulated child and checks the points. The cases
 * cover wrong taps and taps that land beside a letter.
 */
import { expect, test } from 'vitest';
import { play } from '#flow/testing';
import { tap } from '#stage/testing';
import RecognizeLetters from './recognize-letters';
import sample from './sample-lesson';

test('pages count as right without a wrong tap, and once with one', async () => {
  const child = await play(RecognizeLetters, { ...sample, letters: sample.letters.slice(0, 2) });
  // Only the S page has no wrong tap. The A page has one `o`, and the t page has `M`, `o` and `M`,
  // so one point of three remains.
  for (const taps of ['SSSS', 'AoAAA', 'tMoMttt']) for (const letter of taps) await child.tap(letter);
  await child.tap('toolbarIconExit');
  expect(child.heard).toContain('Click all the');
  expect(child.results).toMatchObject([{ CorrectPoints: 1, SubCorrectPoints: 1, SumPoints: 3 }]);
});

test('a finger beside a thin letter finds it', async () => {
  const child = await play(RecognizeLetters, { ...sample, pages: sample.pages.slice(2) });
  for (let found = 0; found < 4; found++) {
    await child.pass(15_000);
    // Thirty pixels to the side is still within the letter's reach of 45.
    const { x, y } = child.placeOf('t', found);
    tap(child.game, x + 30, y);
  }
  await child.tap('toolbarIconExit');
  expect(child.results).toMatchObject([{ CorrectPoints: 1 }]);
});
