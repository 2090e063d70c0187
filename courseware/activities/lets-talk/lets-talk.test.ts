/*
 * Takes a simulated child through watching, watching again and both rounds of practice, then
 * checks what can still be pressed and what was heard.
 */
import { expect, test } from 'vitest';
import { play } from '#flow/testing';
import LetsTalk from './lets-talk';
import sample from './sample-lesson';

test('the phrase can be watched again; after the first practice the child may leave, after the second it has to', async () => {
  const child = await play(LetsTalk, sample);
  // The first tap on the screen starts the phrase, the second repeats it; each tap on the camera
  // starts one practice.
  for (const thing of ['screen', 'screen', 'camera', 'camera']) await child.tap(thing);
  await child.pass(20_000);
  // The camera is no longer open after the second practice.
  expect(child.open).toEqual(['toolbarIconPause', 'toolbarIconVoice', 'toolbarIconExit']);
  const count = (text: string) => child.heard.filter((said) => said.startsWith(text)).length;
  expect([count("Hello, I'm Lily"), count('Now you say it')]).toEqual([2, 2]);
  await child.tap('toolbarIconExit');
  expect(child.results).toHaveLength(1);
});
