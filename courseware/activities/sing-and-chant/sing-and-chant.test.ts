/*
 * Plays the song lesson through a simulated child and checks what was heard, what can be tapped
 * and what was scored.
 */
import { expect, test } from 'vitest';
import { play } from '#flow/testing';
import sample from './sample-lesson';
import SingAndChant from './sing-and-chant';

test('the song is sung three times at most', async () => {
  const child = await play(SingAndChant, sample);
  await child.tap('screen');
  // The tap on the screen starts the first song, and these two replays make three.
  for (const _ of [1, 2]) await child.tap('toolbarIconReplay');
  await child.pass(30_000);
  expect(child.open).toEqual(['toolbarIconPause', 'toolbarIconVoice', 'toolbarIconExit']);
  // The spoken opening also starts with 'Rain' but ends in 'day!', so only the film's text is
  // counted.
  const sung = child.heard.filter((said) => said.startsWith('Rain') && said.endsWith('go away!'));
  expect(sung).toHaveLength(3);
  await child.tap('toolbarIconExit');
  expect(child.results).toMatchObject([{ SumPoints: 0 }]);
});

test('a child that waits is told again; the song ends what was said', async () => {
  const child = await play(SingAndChant, sample);
  const asked = () => child.heard.filter((said) => said.startsWith('Click the screen')).length;
  while (!child.open.includes('screen')) await child.pass(500);
  expect(asked()).toBe(1);
  await child.pass(16_000);
  expect(asked()).toBe(2);
  await child.tap('screen');
  expect(child.sounding).toEqual(['Rain, rain, go away! Come again another day!']);
  await child.tap('toolbarIconExit');
  expect(asked()).toBe(2);
});
