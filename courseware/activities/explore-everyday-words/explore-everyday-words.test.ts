/*
 * Plays a two-word lesson from the first request to the exit, checking where copies end up after
 * wrong, right and free drags.
 */
import { expect, test } from 'vitest';
import { play } from '#flow/testing';
import ExploreEverydayWords from './explore-everyday-words';
import sample from './sample-lesson';

const lesson = { ...sample, words: sample.words.slice(0, 2) };
const NAMES = ['cow', 'duck'];

test('the asked thing stays in the picture, another one goes home; then all is free for half a minute', async () => {
  const child = await play(ExploreEverydayWords, lesson);
  // Copies wait at x 70 and the picture starts at 190, so a larger x means placed.
  const inPicture = (name: string) => child.find(name).filter(({ x }) => x > 190).length;
  while (!child.open.includes('cow')) await child.pass(100);
  const asked = child.heard.at(-1)!;
  const other = NAMES.find((name) => name !== asked)!;
  await child.drag(other, { x: 500, y: 300 });
  await child.pass(400);
  expect([inPicture(other), child.heard.includes('wrong')]).toEqual([0, true]);
  await child.drag(asked, { x: 500, y: 300 });
  await child.drag(other, { x: 300, y: 300 });
  expect(NAMES.map(inPicture)).toEqual([1, 1]);

  while (!child.open.includes('eraser')) await child.pass(100);
  await child.drag('cow', { x: 600, y: 400 });
  // One cow was placed when asked for; this drag brings a second copy from the column.
  expect(inPicture('cow')).toBe(2);
  await child.tap('eraser');
  expect(NAMES.map(inPicture)).toEqual([0, 0]);
  // Uses up the free play, which lasts 30 seconds.
  await child.pass(30_000);
  await child.tap('toolbarIconExit');
  expect(child.results).toHaveLength(1);
});
