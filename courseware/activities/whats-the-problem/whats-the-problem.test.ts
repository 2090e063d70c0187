/*
 * Plays the whole activity with the sample lesson, as a child would. Shared helpers lead to the
 * text, put a sentence into a box and finish the last screens; the two tests differ in how the
 * child gets to the right sentences.
 */
import { expect, test } from 'vitest';
import { type Child, play } from '#flow/testing';
import sample from './sample-lesson';
import WhatsTheProblem from './whats-the-problem';

const BOXES = { problem: { x: 200, y: 450 }, solution: { x: 600, y: 450 } };

const toTheText = async (child: Child) => {
  for (const name of ['yesBtn', 'Problem', 'Solution']) await child.tap(name);
  for (let i = 0; i < 3; i++) await child.tap('pink panel');
  for (let i = 0; i < 3; i++) await child.tap('green panel');
};
const answer = async (child: Child, word: string, box: keyof typeof BOXES) => {
  await child.tap(word);
  await child.drag('yellow panel', BOXES[box]);
};
const toTheEnd = async (child: Child) => {
  for (const _ of sample.articleHeight.solutions) await child.tap('grinning face');
  await child.tap('toolbarIconExit');
  expect(child.results).toMatchObject([{ SumPoints: 0 }]);
};

test('the child finds the problem and the solution of a text', async () => {
  const child = await play(WhatsTheProblem, sample);
  await toTheText(child);
  await child.tap('Sea');
  await child.tap('closeBtn');
  // This word starts the sentence with index 3, the sample's problemAnswer; 'some' below lies in
  // the one with index 4, its solutionAnswer.
  await answer(child, 'Many', 'problem');
  await child.tap('listenBtn');
  await answer(child, 'some', 'solution');
  await toTheEnd(child);
  expect(child.heard).not.toContain('Try again. Look for something bad.');
});

test('after two wrong cards only the right sentence is left', async () => {
  const child = await play(WhatsTheProblem, sample);
  await toTheText(child);
  await answer(child, 'Sea', 'problem');
  // The second wrong card is what takes the choice away: the next card opens without its close
  // button.
  await answer(child, 'Sea', 'problem');
  await child.tap('Many');
  expect(child.open).not.toContain('closeBtn');
  await child.drag('yellow panel', BOXES.problem);
  await answer(child, 'some', 'solution');
  await toTheEnd(child);
});
