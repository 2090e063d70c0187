/*
 * Plays lessons by ear, as a child would: the helper picks up shapes until the wanted word is
 * heard, then drags that shape into the frame.
 */
import { expect, test } from 'vitest';
import { type Child, play } from '#flow/testing';
import { drag } from '#stage/testing';
import sample from './sample-lesson';
import WordSurvivor from './word-survivor';

/** Listens to the shapes in their places until one says the word, and puts that one into the frame. */
async function choose(child: Child, word: string) {
  // The heights at which the game lines up its shapes. Their left edge is at 65 and they are 142
  // wide, so x = 136 is the middle.
  for (const y of [119, 235, 351]) {
    await child.pass(1000);
    while (!child.open.some((name) => /^(coconut|starfish)/.test(name))) await child.pass(200);
    const shape = { x: 136, y };
    // Picking a shape up makes it speak; letting go on the same spot is no answer.
    drag(child.game, shape, shape);
    const heard = child.heard.at(-1);
    await child.pass(100);
    if (heard === word) return drag(child.game, shape, { x: 499, y: 296 });
  }
  throw new Error(`No shape says ${word}`);
}

test('who reads every word right at once may look around', async () => {
  const child = await play(WordSurvivor, { ...sample, clickSpeak: false });
  for (const { words } of sample.pages) await choose(child, words[0]);
  // The hot spots share one name, so the index picks the third animal.
  await child.tap('hotSpot', 2);
  expect(child.heard.at(-1)).toBe('A monkey!');
  // Longer than the half minute allowed for looking around.
  await child.pass(40_000);
  expect(child.open).not.toContain('hotSpot');
  await child.tap('toolbarIconExit');
  expect(child.heard).toContain('four');
  expect(child.results).toMatchObject([{ CorrectPoints: 4, SumPoints: 4 }]);
});

test('after a wrong shape only the right one can be moved', async () => {
  const child = await play(WordSurvivor, { ...sample, clickSpeak: false, pages: sample.pages.slice(0, 2) });
  // A wrong answer on purpose: the page's written word is "hat".
  await choose(child, 'hot');
  await choose(child, 'hat');
  await choose(child, 'sand');
  await child.tap('toolbarIconExit');
  expect(child.heard.slice(-7)).toEqual([
    'You got',
    'one',
    'out of',
    'two',
    'words right at once.',
    "Let's go on.",
    "Click the arrow. Let's go!",
  ]);
  // One miss on the first page turns its full point into a partial one.
  expect(child.results).toMatchObject([{ CorrectPoints: 1, SubCorrectPoints: 1, SumPoints: 2 }]);
});
