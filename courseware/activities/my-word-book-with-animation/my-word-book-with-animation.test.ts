/*
 * Plays the sample lesson with presses on pictures and tabs, and checks that the time limit starts
 * only at the second picture.
 */
import { expect, test } from 'vitest';
import { play } from '#flow/testing';
import MyWordBookWithAnimation from './my-word-book-with-animation';
import sample from './sample-lesson';

test('tabs and pictures are free until two minutes after the second picture', async () => {
  const child = await play(MyWordBookWithAnimation, sample);
  const frames = () => child.open.filter((name) => name === 'blueFrame');
  await child.tap('blueFrame', 0);
  expect(child.sounding).toContain('dog');
  // Just one picture so far, so even 130 seconds must not bring the exit.
  await child.pass(130_000);
  expect(child.open).not.toContain('toolbarIconExit');

  await child.tap('apple card');
  expect(child.sounding).toContain('food');
  await child.pass(2000);
  expect(frames()).toHaveLength(14);
  await child.tap('rabbit card');
  await child.tap('blueFrame', 3);
  expect(child.sounding).toContain('run');
  // This is 100 of the 120 seconds since the second picture: the page must still be there, with
  // its four frames.
  await child.pass(100_000);
  expect(frames()).toHaveLength(4);
  await child.tap('toolbarIconExit');
  expect(child.results).toHaveLength(1);
});
