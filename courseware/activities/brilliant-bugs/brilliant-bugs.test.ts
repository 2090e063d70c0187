/*
 * Plays whole lessons by tapping things by name, then checks the reported points or that the
 * activity was left.
 */
import { expect, test } from 'vitest';
import { type Child, play } from '#flow/testing';
import BrilliantBugs from './brilliant-bugs';
import sample from './sample-lesson';

const type = async (child: Child, keys: string) => {
  for (const key of keys) await child.tap(key);
};

// Each page gives one point for spelling and one for finding, so four pages make 8.
test('each word is spelt and found; then all bugs come back', async () => {
  const child = await play(BrilliantBugs, sample);
  for (const { word } of sample.pages) {
    await type(child, word);
    await child.tap(word);
  }
  await child.tap('toolbarIconExit');
  expect(child.results).toMatchObject([{ CorrectPoints: 8, SubCorrectPoints: 0, SumPoints: 8 }]);
});

// Both x count as misses for the o, which is then given, so n is the next key. The apostrophe is
// never typed.
test('two wrong keys give the letter, and two wrong words show the right one', async () => {
  const page = { ...sample.pages[1], word: "Don't", sentence: "Please don't go." };
  const child = await play(BrilliantBugs, { pages: [page] });
  await type(child, 'dxxnt');
  await child.tap('Please');
  await child.tap('Please');
  await child.tap("don't");
  await child.tap('toolbarIconExit');
  expect(child.results).toMatchObject([{ CorrectPoints: 0, SumPoints: 2 }]);
});

test('a sentence without its word is refused', async () => {
  const page = { ...sample.pages[0], sentence: 'A beetle has wings.' };
  const child = await play(BrilliantBugs, { pages: [page] });
  expect(child.left).toBe(true);
});
