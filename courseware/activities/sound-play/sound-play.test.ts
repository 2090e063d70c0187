/*
 * Plays whole lessons through a simulated child and checks what was heard, how far the needle
 * turned and what result was stored.
 */
import { expect, test } from 'vitest';
import { type Child, play } from '#flow/testing';
import sample from './sample-lesson';
import SoundPlay from './sound-play';

/**
 * Taps that many white buttons and then the check button, which bears the name checkBtn only in
 * its active look; at rest it is checkBtnGray.
 */
async function answer(child: Child, count: number) {
  for (let i = 0; i < count; i++) await child.tap('whiteBtn');
  await child.tap('checkBtn');
}
const degrees = (child: Child) => Math.round((child.find('needleSoundmachine')[0].rotation * 180) / Math.PI);

test('each word turns the needle on, and then comes a film', async () => {
  const child = await play(SoundPlay, sample);
  for (const { sounds } of sample.infos) await answer(child, sounds.length);
  await child.tap('toolbarIconExit');
  // The needle starts at -60 degrees and gains 30 for each of the five words: -60 + 150 = 90.
  expect(degrees(child)).toBe(90);
  expect(child.heard.filter((sound) => sound === "When you're done, click here.")).toHaveLength(1);
  expect(child.results).toMatchObject([{ SumPoints: 0 }]);
});

test('a word has two tries, then its sounds are pressed one by one', async () => {
  const child = await play(SoundPlay, { infos: sample.infos.slice(0, 2) });
  await answer(child, 2);
  await answer(child, 3);
  await answer(child, 1);
  await answer(child, 3);
  for (const sound of ['k', 'ee']) {
    await child.tap('yellowBtn');
    expect(child.heard.at(-1)).toBe(sound);
  }
  await child.tap('toolbarIconExit');
  expect(child.heard.filter((sound) => sound === 'Not quite. Listen closely!')).toHaveLength(2);
  // A word missed twice still turns the needle, so two words give -60 + 60 = 0.
  expect(degrees(child)).toBe(0);
});
