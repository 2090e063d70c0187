/*
 * Spells the sample words by tapping letters, once with a mistake, and checks the points and the
 * reach of a thin letter.
 */
import { expect, test } from 'vitest';
import { play } from '#flow/testing';
import { tap } from '#stage/testing';
import Hwtpl609 from './hwtpl609';
import sample from './sample-lesson';

test('a wrong spelling gives the letters back; each word stands for itself', async () => {
  const child = await play(Hwtpl609, sample);
  const spell = async (letters: string) => {
    for (const letter of letters) await child.tap(letter);
    await child.tap('icon_submit_02');
  };
  // Afterwards the letters lie below the boxes again, so the same ones can be tapped for the
  // second try.
  await spell('dcuk');
  await spell('duck');
  await child.tap('nextBtn');
  await spell('horse');
  await child.tap('nextBtn');
  // Two words are filled in one run, without a space.
  await spell('mydinosaur');
  await child.tap('finishBtn');
  expect(child.results).toMatchObject([{ CorrectPoints: 2, SubCorrectPoints: 1, SumPoints: 3 }]);
});

test('a thin letter takes presses beside it', async () => {
  const child = await play(Hwtpl609, { ...sample, pages: sample.pages.slice(2) });
  await child.pass(100);
  const { x, y } = child.placeOf('i');
  // 20 to the side is within the reach of 27.
  tap(child.game, x + 20, y);
  // A smaller y means that the letter has gone up into a box.
  expect(child.placeOf('i').y).toBeLessThan(y);
});
