/*
 * Presses the pictures in turn and checks which films and phrases are heard, first with the full
 * sample lesson and then with one that has neither an opening nor a closing film.
 */
import { expect, test } from 'vitest';
import { play } from '#flow/testing';
import RockAndTalk from './rock-and-talk';
import sample from './sample-lesson';

const { mainVideoImg, videoArray } = sample;

test('the film, each phrase with its film, and the film again', async () => {
  const child = await play(RockAndTalk, sample);
  for (const picture of ['mainVideoImg', ...videoArray.map(({ img }) => img), 'mainVideoImg'])
    await child.tap(picture);
  await child.tap('toolbarIconExit');
  // The trailing space matters: the question spoken alone as a phrase lacks it, so only films
  // match. They are the main film, two practice films and the main film again.
  const films = child.heard.filter((said) => said.startsWith('What animal do you like? '));
  expect(films).toHaveLength(4);
  expect(films[3]).toBe(films[0]);
  expect(child.heard.slice(-3)).toEqual([
    'Look! Here comes a surprise!',
    'Wow!',
    "Click the arrow. Let's go!",
  ]);
  expect(child.results).toMatchObject([{ SumPoints: 0 }]);
});

test('without a first and a last film; the picture opens once the child knows what to do', async () => {
  const lesson = { mainVideo: sample.mainVideo, mainVideoImg, videoArray: videoArray.slice(0, 1) };
  const child = await play(RockAndTalk, lesson);
  expect(child.sounding).toEqual(["Let's rock and talk! First, listen."]);
  while (!child.sounding.includes('Click the picture.')) await child.pass(200);
  expect(child.find('board')[0].visible).toBe(true);
  // The prompt has only begun, so the board is already lit, but the picture can't be pressed yet.
  expect(child.open).toEqual(['toolbarIconPause']);
  for (const picture of ['mainVideoImg', videoArray[0].img, 'mainVideoImg']) await child.tap(picture);
  await child.tap('toolbarIconExit');
  expect(child.heard).not.toContain('Wow!');
});
