/*
 * Plays the recording activity with one word and checks what was heard and scored.
 */
import { expect, test } from 'vitest';
import { play } from '#flow/testing';
import NoteThisRecord from './note-this-record';
import sample from './sample-lesson';

test('a word is spelt, read and kept; without a microphone it goes on all the same', async () => {
  const child = await play(NoteThisRecord, { questions: sample.questions.slice(0, 1) });
  // The middle blank is at 400, so the three letters go to 340, 400 and 460.
  for (const [i, letter] of [...'bee'].entries()) await child.drag(letter, { x: 400 + 60 * (i - 1), y: 170 });
  await child.tap('recordNormal');
  await child.drag('bee', { x: 150, y: 500 });
  await child.drag('bee', { x: 200, y: 200 });
  await child.drag('boy', { x: 400, y: 300 });
  // Once the boy is chosen, the other stickers are hidden.
  expect(child.open).not.toContain('girl');
  await child.tap('toolbarIconExit');
  expect(child.heard).toContain('The bee flies to a flower.');
  expect(child.results).toMatchObject([{ SumPoints: 0 }]);
});
