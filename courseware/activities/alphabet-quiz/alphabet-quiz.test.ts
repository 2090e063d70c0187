/*
 * Plays the quiz twice, once without a miss and once with two. Each character of `taps` answers
 * one of the twelve rows, "b" being the wrong card, and the closing words show which of the two
 * endings was taken.
 */
import { expect, test } from 'vitest';
import { play } from '#flow/testing';
import AlphabetQuiz from './alphabet-quiz';
import sample from './sample-lesson';

const lesson = { ...sample, letters: ['a'], lowerLetter: ['b'] }; // each row: one a among five b

test.each([
  { taps: 'aaaaaaaaaaaa', right: 12, missed: 0, said: 'Great job! You know your letters.' },
  { taps: 'aabaaaaaabaa', right: 10, missed: 2, said: "Let's take a look." },
])('$taps', async ({ taps, right, missed, said }) => {
  const child = await play(AlphabetQuiz, lesson);
  for (const letter of taps) await child.tap(letter);
  await child.tap('toolbarIconExit');
  expect(child.heard).toContain(said);
  expect(child.results).toMatchObject([{ CorrectPoints: right, SubCorrectPoints: missed, SumPoints: 12 }]);
});
