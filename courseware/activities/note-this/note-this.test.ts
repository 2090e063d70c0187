/*
 * Plays one word from its spelling to the notebook, with a wrong letter on the way.
 */
import { expect, test } from 'vitest';
import { play } from '#flow/testing';
import NoteThis from './note-this';
import sample from './sample-lesson';

test('a word is spelt, put into its sentence and found again', async () => {
  const child = await play(NoteThis, { questions: sample.questions.slice(0, 1) });
  // For the four letters of 'wind' the centres are 310, 370, 430 and 490.
  const blank = (i: number) => ({ x: 400 + 60 * (i + 0.5 - 2), y: 170 });
  await child.drag('n', blank(0)); // goes home
  for (const [i, letter] of [...'wind'].entries()) await child.drag(letter, blank(i));
  await child.drag('wind', { x: 150, y: 500 });
  // A y of 300 or less counts as in the notebook.
  await child.drag('wind', { x: 200, y: 200 });
  await child.tap('toolbarIconExit');
  expect(child.heard).toContain('The wind blows hard today.');
  expect(child.results).toMatchObject([{ SumPoints: 0 }]);
});
