/*
 * Plays the whole activity with the sample lesson and checks what was heard, what can be pressed
 * and what result is left.
 */
import { expect, test } from 'vitest';
import { play } from '#flow/testing';
import LookInTheBook from './look-in-the-book';
import sample from './sample-lesson';

const CARD = 'Right there in the book! card';

// The wrong answer is tapped first and replaced before the check, so no miss may be heard.
test('the last choice before the check counts', async () => {
  const child = await play(LookInTheBook, sample);
  await child.tap(CARD);
  await child.tap('in the morning');
  await child.tap('at night');
  await child.tap('check');
  await child.tap('toolbarIconExit');
  expect(child.heard).toContain('An owl looks for food at night.');
  expect(child.heard).not.toContain('No, that is not it.');
  expect(child.results).toMatchObject([{ SumPoints: 0 }]);
});

// The afternoon was never chosen, yet it must be closed too, because this activity allows a single
// miss.
test('after a wrong answer only the right one can be pressed', async () => {
  const child = await play(LookInTheBook, sample);
  await child.tap(CARD);
  await child.tap('in the morning');
  await child.tap('check');
  // Leaves time for the explanation, after which only the right answer is open.
  await child.pass(15_000);
  expect(child.open).not.toContain('in the afternoon');
  expect(child.open).not.toContain('check');
  await child.tap('at night');
  await child.tap('toolbarIconExit');
  expect(child.heard).toContain('The page says: At night it looks for food.');
  expect(child.results).toHaveLength(1);
});
