/*
 * Plays the whole scene: hears each picture, moves it home and leaves.
 */
import { expect, test } from 'vitest';
import { play } from '#flow/testing';
import EverydayWordsInScenes from './everyday-words-in-scenes';
import sample from './sample-lesson';

test('every picture is heard, then moved to its own shadow', async () => {
  const child = await play(EverydayWordsInScenes, sample);
  const names = sample.info.map(({ word }) => word);
  for (const name of names) await child.tap(name);
  // Lesson places are fractions of a stage of 800 by 600, so the turtle's 0.84 and 0.28 become 672
  // and 168.
  const placeOf = (i: number) => {
    const { x, y } = sample.info[i].targetPosition;
    return { x: x * 800, y: y * 600 };
  };
  // Place 1 is the turtle's shadow. The loop below drags the fish once more, so it must still be
  // free.
  await child.drag('fish', placeOf(1)); // glides back
  for (const [i, name] of names.entries()) await child.drag(name, placeOf(i));
  await child.tap('toolbarIconExit');
  expect(child.heard).toContain('Say these words with me.');
  expect(child.results).toHaveLength(1);
});
