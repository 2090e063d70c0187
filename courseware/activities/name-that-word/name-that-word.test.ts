/*
 * Plays the quiz to its end twice, once without a miss and once with four, and checks the spoken
 * score and the reported points.
 */
import { expect, test } from 'vitest';
import { type Child, play } from '#flow/testing';
import NameThatWord from './name-that-word';
import sample from './sample-lesson';

async function choose(child: Child, word: string) {
  await child.tap(word);
  await child.tap('checkBtn');
}

test('a word that is found with the first clue brings 100 points', async () => {
  const child = await play(NameThatWord, sample);
  // The first choice is the right one, in whatever row its button stands.
  for (const { choices } of sample.pages) {
    await child.tap('1Yellow');
    await choose(child, choices[0].text);
  }
  await child.tap('toolbarIconExit');
  expect(child.heard).toContain('a word star!');
  expect(child.results).toMatchObject([{ CorrectPoints: 3, SubCorrectPoints: 0, SumPoints: 3 }]);
});

test('each miss brings another clue, the third one the word', async () => {
  const child = await play(NameThatWord, { pages: sample.pages.slice(0, 2) });
  for (const word of ['penguin', 'kangaroo']) await choose(child, word);
  // Two misses have uncovered all three balls, so the last and the second clue can be asked for
  // again.
  await child.tap('3Yellow');
  await child.tap('2Yellow');
  // Lizard is the third miss and camel the word, for 0 points; then road misses and bridge brings
  // 50.
  for (const word of ['lizard', 'camel', 'road', 'bridge']) await choose(child, word);
  await child.tap('toolbarIconExit');
  expect(child.heard).toContain('Sorry! The mystery word was');
  expect(child.heard).toContain('You get 50 points!');
  expect(child.heard).toContain('a word friend!');
  expect(child.results).toMatchObject([{ CorrectPoints: 1, SubCorrectPoints: 1, SumPoints: 2 }]);
});
