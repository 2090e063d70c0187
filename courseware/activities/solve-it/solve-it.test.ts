/*
 * Plays rounds of the activity with simulated taps and drags and compares the final points. A
 * sentence is picked by one word in it, which opens the card, and the card is then dragged to a
 * box.
 */
import { expect, test } from 'vitest';
import { type Child, play } from '#flow/testing';
import sample from './sample-lesson';
import SolveIt from './solve-it';

/**
 * The centres at which the activity draws its boxes, the problem first, so the index equals the
 * kind of sentence.
 */
const BOXES = [
  { x: 216, y: 450 },
  { x: 600, y: 450 },
];
const answer = async (child: Child, word: string, box: number) => {
  await child.tap(word);
  await child.drag('yellow panel', BOXES[box]);
};

test('the problem goes into its box, then both solutions into theirs', async () => {
  const child = await play(SolveIt, sample);
  await child.tap('listenBtn');
  await child.tap('toolbarIconNext');
  await child.tap('Every');
  // The solution box takes nothing while the problem is sought, so the card stays open and can be
  // closed without a miss.
  await child.drag('yellow panel', BOXES[1]);
  await child.tap('closeBtn');
  await answer(child, 'Every', 0);
  await answer(child, 'Others', 1);
  expect(child.open).not.toContain('Every');
  await answer(child, 'Some', 1);
  await child.tap('toolbarIconExit');
  expect(child.results).toMatchObject([{ CorrectPoints: 3, SumPoints: 3 }]);
});

test('after two wrong cards only a right sentence is left', async () => {
  const child = await play(SolveIt, sample);
  await child.tap('toolbarIconNext');
  await answer(child, 'Some', 0);
  await answer(child, 'Others', 0);
  await child.tap('Every');
  // The third try shows the card without its close button.
  expect(child.open).not.toContain('closeBtn');
  await child.drag('yellow panel', BOXES[0]);
  await answer(child, 'Others', 1);
  await answer(child, 'Some', 1);
  await child.tap('toolbarIconExit');
  expect(child.results).toMatchObject([{ CorrectPoints: 2, SumPoints: 3 }]);
});

test.each([
  ['a second problem counts as something else', [0, 0, 1], ['It', 'Some']],
  ['without a problem the solutions are sought at once', [2, 2, 1], ['Some']],
  ['without both the end comes', [], []],
])('%s', async (_, type, words) => {
  // The types below are shorter than the six sentences; the rest then count as neither problem nor
  // solution.
  const { content } = sample.selectPassage;
  const child = await play(SolveIt, { ...sample, selectPassage: { content: { ...content, type } } });
  await child.tap('toolbarIconNext');
  for (const word of words) await answer(child, word, word === 'It' ? 0 : 1);
  await child.tap('toolbarIconExit');
  expect(child.results).toMatchObject([{ CorrectPoints: words.length, SumPoints: words.length }]);
});
