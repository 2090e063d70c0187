/*
 * Plays the sample lesson with a scripted child that miscounts twice, and checks what follows each
 * miss.
 */
import { expect, test } from 'vitest';
import { type Child, play } from '#flow/testing';
import sample from './sample-lesson';
import SoundChase from './sound-chase';

/**
 * A marked circle changes its look from 'light1' to 'light2', so each further tap on 'light1'
 * finds another circle.
 */
async function answer(child: Child, count: number) {
  for (let i = 0; i < count; i++) await child.tap('light1');
  await child.tap('barLight');
}

test('a first miss brings a second try, the next one leads through the sounds', async () => {
  const child = await play(SoundChase, sample);
  await child.tap('toolbarIconVoice');
  await child.pass(10_000);
  await child.tap('barLight'); // the demonstration
  // 'bee' has two sounds, so three marks are the first miss and the two marks after it are right.
  await answer(child, 3);
  await answer(child, 2);
  // 'dog' has three sounds. Misses are counted across words, so this second one leads straight to
  // the guided round.
  await answer(child, 1);
  await child.pass(15_000);
  expect(child.heard).toContain('Say the word and its sounds with me.');
  expect(child.heard).not.toContain("The runner got away! Let's catch up with him.");
  for (const sound of ['d', 'o', 'g']) {
    await child.tap('light1');
    expect(child.heard.at(-1)).toBe(sound);
  }
  await answer(child, 4);
  await child.tap('toolbarIconExit');
  expect(child.results).toMatchObject([{ SumPoints: 0 }]);
});
