/*
 * Plays the word lesson and a shortened picture lesson with the test helper, and checks what was
 * heard and which results came out.
 */
import { expect, test } from 'vitest';
import { play } from '#flow/testing';
import sample, { pictures } from './sample-lesson';
import VowelDrop from './vowel-drop';

// The vowels are tapped in the order of the cues, five times each, which makes the 20 catches of
// the whole game.
test('five words of each vowel are caught', async () => {
  const child = await play(VowelDrop, sample);
  for (const vowel of 'aeio') for (let i = 0; i < 5; i++) await child.tap(vowel);
  await child.tap('toolbarIconExit');
  expect(child.heard).toContain('You caught them all! Look at all the boxes!');
  expect(child.heard).not.toContain('wrong');
  expect(child.results).toMatchObject([{ SumPoints: 0 }]);
});

// With one cue left, five catches end the game. Four of them and a wait of 20 seconds must not.
test('a wrong box only sounds, and a caught one counts once', async () => {
  const child = await play(VowelDrop, { ...pictures, cue: pictures.cue.slice(0, 1) });
  await child.tap('e');
  expect(child.heard).toContain('wrong');
  for (let i = 0; i < 4; i++) await child.tap('a');
  await child.pass(20_000);
  expect(child.heard).not.toContain('You caught them all! Look at all the boxes!');
  await child.tap('a');
  await child.tap('toolbarIconExit');
  expect(child.results).toHaveLength(1);
});
