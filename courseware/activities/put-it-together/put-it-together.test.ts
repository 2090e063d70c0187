/*
 * Plays the whole activity with the sample lesson: one tap solves the puzzle, the word board
 * appears, and an unanswered question stops reminding.
 */
import { expect, test } from 'vitest';
import { play } from '#flow/testing';
import PutItTogether from './put-it-together';
import sample from './sample-lesson';

test('one tap solves the puzzle, another one reads the word', async () => {
  const child = await play(PutItTogether, sample);
  await child.tap('blue three jigsaw');
  await child.pass(4000);
  expect(child.find('three jigsaw').map(({ x, y }) => [x, y])).toContainEqual([0, 0]);
  await child.tap('faceJigsaw');
  await child.tap('toolbarIconExit');
  expect(child.find('playground')).toHaveLength(1);
  expect(child.results).toMatchObject([{ SumPoints: 0, AudioRecords: [] }]);
});

test('the child is reminded twice, then left in peace', async () => {
  const child = await play(PutItTogether, sample);
  await child.pass(180_000);
  // One prompt and the two reminders that `remind` allows make 3, however long the child waits
  // after that.
  expect(child.heard.filter((said) => said.startsWith('Quick'))).toHaveLength(3);
});
