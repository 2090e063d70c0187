/*
 * Plays the sample story in a test game whose time moves on only through pass, and checks which
 * sounds were heard, in what order, and which bubbles stand. The first test goes through the pages
 * by swiping; the second covers pressing bubbles, replaying and pausing; the last takes a page
 * that has nothing to read.
 */
import { expect, test } from 'vitest';
import { type Child, play } from '#flow/testing';
import type { PhaserRichText } from '#framework/richtext/PhaserRichText';
import { drag } from '#stage/testing';
import Act369 from './act369';
import lesson from './sample-lesson';

/**
 * A negative distance goes to the left: -400 drags from 600 to 200. The time passed afterwards
 * outlasts the 500 of the slide.
 */
const swipe = async (child: Child, by: number) => {
  drag(child.game, { x: 400 - by / 2, y: 590 }, { x: 400 + by / 2, y: 590 });
  await child.pass(600);
};
/**
 * The names rely on the sample having two, three and two sentences on its pages.
 */
const [[hello, dog], [hi, rabbit, carrots], [old, congratulations]] = lesson.pages.map(({ sentences }) =>
  sentences.map(({ text }) => unescape(text).replace(/<.*?>/g, '')),
);
const PAUSE = 'silence';
/**
 * The silent effect played between sentences is recorded like any sound and is left out here.
 */
const said = (child: Child) => child.heard.filter((sound) => sound !== PAUSE);
const fillOf = (child: Child, text: string) => (child.find(text)[0].parent as PhaserRichText).fill;

test('each page is read, then the child turns it and leaves after the last one', async () => {
  const child = await play(Act369, lesson);
  await child.pass(9000);
  await swipe(child, -400); // in the middle of the first sentence
  await child.pass(8000);
  // The first sound is the opening instruction.
  expect(said(child).slice(1)).toEqual([hello, dog]);
  await swipe(child, -200);
  await swipe(child, 400);
  await child.pass(5000);
  // Neither swipe turned the page: the first is too short, and the second asks for a page before
  // the first one. So it is still the instruction and two sentences.
  expect(said(child)).toHaveLength(3);
  await swipe(child, -400);
  await child.pass(12_000);
  expect(said(child).slice(3)).toEqual([hi, rabbit, carrots]);

  await swipe(child, 400);
  expect(child.find(hello)).toHaveLength(1); // read before: all is there at once
  await child.pass(5000);
  // Turning back to a read page adds no sound: one instruction, two sentences and three make six.
  expect(said(child)).toHaveLength(6);
  await swipe(child, -400);
  await swipe(child, -400);
  await child.pass(6000);
  expect(said(child).slice(6)).toEqual([old, congratulations]);
  await child.tap('toolbarIconExit');
  expect(child.results).toHaveLength(1);
});

test('a bubble says itself again; a second reading stops for it and goes on where it was', async () => {
  const child = await play(Act369, { ...lesson, pages: [lesson.pages[0], lesson.pages[2]] });
  expect(child.open).toEqual([]);
  await child.tap(hello);
  expect([child.sounding, fillOf(child, hello), fillOf(child, dog)]).toEqual([[hello], '#0097D9', '#000000']);
  await child.tap(dog);
  expect([child.sounding, fillOf(child, hello), fillOf(child, dog)]).toEqual([[dog], '#000000', '#0097D9']);

  await child.tap('replayBtn');
  // Bubbles and sound go at once, while the new reading starts after a second.
  expect([child.sounding, child.find(hello)]).toEqual([[], []]);
  await child.pass(1500);
  expect([child.sounding, child.find(dog)]).toEqual([[hello], []]);
  const { length } = child.heard;
  await child.tap(hello);
  await child.pass(200);
  await child.tap('playBtn');
  expect(child.sounding).toEqual([hello]);
  await child.tap('pauseBtn');
  await child.pass(20_000);
  // One comes from the pressed bubble, the other from the reading, which starts its sentence over.
  // Nothing is added while it is paused.
  expect(child.heard.slice(length)).toEqual([hello, hello]);
  await child.tap('playBtn');
  await child.pass(5000);
  // Skips the two sounds above and the one with which the reading goes on.
  expect(child.heard.slice(length + 3)).toEqual([PAUSE, dog]);
  await swipe(child, -400);
  await child.pass(1000);
  expect(child.sounding).toEqual([old]);
});

test('a page without sentences counts as read', async () => {
  const child = await play(Act369, { pages: [{ ...lesson.pages[0], sentences: [] }] });
  await child.tap('toolbarIconExit');
  expect(child.results).toHaveLength(1);
});
