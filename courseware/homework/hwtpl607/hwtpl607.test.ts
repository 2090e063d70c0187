/*
 * Plays only the second sample page and reads from the names of the open sprites when the speaker
 * and the options take presses.
 */
import { expect, test } from 'vitest';
import { play } from '#flow/testing';
import Hwtpl607 from './hwtpl607';
import sample from './sample-lesson';

test('while the question is said the options are closed; it can be heard again after the answer', async () => {
  const { firstAudio, pages } = sample;
  const child = await play(Hwtpl607, { firstAudio, pages: [pages[1]] });
  const options = () => child.open.filter((name) => /Panel|normal/.test(name));
  expect(child.open).not.toContain('speaker');
  // The second round shows that hearing the question again closes the options even before one was
  // chosen.
  for (let time = 0; time < 2; time++) {
    await child.tap('speaker');
    expect(options()).toEqual([]);
    await child.pass(5000);
    expect(child.open.length).toBeGreaterThan(3);
  }
  await child.tap('ears');
  await child.tap('yellowCheckBtn');
  await child.tap('speaker');
  expect(child.sounding).toEqual(['A rabbit has long ears.']);
  await child.pass(5000);
  expect(child.open).toHaveLength(3);
});
