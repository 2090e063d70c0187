/*
 * Plays the sample lesson as a child would, once without a wrong choice and once with mistakes,
 * and then runs the same chopping path to the exit.
 */
import { expect, test } from 'vitest';
import { type Child, play } from '#flow/testing';
import sample from './sample-lesson';
import WordChop from './word-chop';

const chop = async (child: Child) => {
  await child.tap('red point');
  await child.tap('unWoodenword');
  await child.tap('red point');
  await child.tap('fulWoodenword');
  await child.tap('toolbarIconExit');
  expect(child.results).toMatchObject([{ SumPoints: 0 }]);
};

test('the child chooses to look for word parts, and chops a word', async () => {
  const child = await play(WordChop, sample);
  await child.tap('b. Close the book.');
  await child.tap('d. Look for word parts.');
  await child.tap('checkBtn');
  await chop(child);
  expect(child.heard).not.toContain('Try this one!');
});

// No tap on the check button follows the second choice here. Index 1 taps the later dot, after
// which chop still has to find the first one.
test('after a wrong choice only the right one is left; the second dot comes too early', async () => {
  const child = await play(WordChop, sample);
  await child.tap('c. Guess it.');
  await child.tap('checkBtn');
  await child.tap('d. Look for word parts.');
  await child.tap('red point', 1);
  await chop(child);
  expect(child.heard).toContain('Try this one!');
});
