/*
 * Plays the sample lesson to its end and checks which films were heard, in what order, and that
 * one result is given.
 */
import { expect, test } from 'vitest';
import { play } from '#flow/testing';
import PhonicsCommercials from './phonics-commercials';
import sample from './sample-lesson';

test('the second film can be watched twice more; only then there is no replay left', async () => {
  const child = await play(PhonicsCommercials, sample);
  await child.tap('toolbarIconReplay');
  await child.tap('toolbarIconReplay');
  await child.pass(10_000);
  expect(child.open).toEqual(['toolbarIconPause', 'toolbarIconVoice', 'toolbarIconExit']);
  // Keeps the letter of "B says buh..." and passes over "Letter sounds!"; B and C run first, then
  // B again after either replay.
  const films = child.heard.filter((said) => /^\w says/.test(said)).map((said) => said[0]);
  expect(films.join('')).toBe('BCBB');
  await child.tap('toolbarIconExit');
  expect(child.results).toHaveLength(1);
});
