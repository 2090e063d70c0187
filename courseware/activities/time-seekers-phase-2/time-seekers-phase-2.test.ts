/*
 * Plays the activity twice: once with all its extras and a right answer, once with the optional
 * parts off and a wrong answer. The two presses on the next button at the start lead past the
 * examples and the table to the question.
 */
import { expect, test } from 'vitest';
import { play } from '#flow/testing';
import sample from './sample-lesson';
import TimeSeekers from './time-seekers-phase-2';

test('the child sees the table, opens it once more with the hint, and answers', async () => {
  const child = await play(TimeSeekers, sample);
  await child.tap('toolbarIconNext');
  await child.tap('toolbarIconNext');
  await child.tap('hintBtn');
  // This picture is the frame around the small table, which opens it large.
  await child.tap('blue panel');
  await child.tap('closeBtn');
  expect(child.heard).toContain('After x, the word gets e, s.');
  await child.tap('foxes');
  await child.tap('checkBtn');
  await child.tap('toolbarIconExit');
  expect(child.heard).not.toContain("That's not right.");
  expect(child.results).toMatchObject([{ SumPoints: 0 }]);
});

test('after a wrong answer only the right one is open', async () => {
  const lesson = { ...sample, exampleWordList: [], blueBox: false, cross: false };
  const child = await play<typeof sample>(TimeSeekers, lesson);
  await child.tap('toolbarIconNext');
  await child.tap('toolbarIconNext');
  // With `cross` off the table is read column by column, so the four left words must come before
  // 'cats'.
  const columns = child.heard.filter((said) => sample.wordsList.some(({ word }) => word === said));
  expect(columns.slice(0, 5)).toEqual(['cat', 'fox', 'baby', 'leaf', 'cats']);
  await child.tap('its');
  await child.tap('checkBtn');
  await child.pass(5000);
  expect(child.open).toHaveLength(3);
  // After a miss a press on the right answer is enough; the check button is not used again.
  await child.tap('foxes');
  await child.tap('toolbarIconExit');
  expect(child.results).toHaveLength(1);
});
