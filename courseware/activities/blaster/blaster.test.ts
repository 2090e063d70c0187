/*
 * Plays the blasting game with a simulated child and one lesson word, so the word asked for is
 * `cat` throughout and the outcome does not hang on which target is drawn.
 */
import { expect, test } from 'vitest';
import { type Child, play } from '#flow/testing';
import { say } from '#framework/media';
import Blaster from './blaster';

const lesson = {
  words: [{ text: 'cat', sound: say('cat') }],
  rightAmount: 3,
  levelUpArr: { 2: 0xff0000 },
  list0: ['dog'],
  list1: ['sun'],
};

/**
 * The ship is chosen, then time passes in small portions until the last sentence of the word
 * review.
 */
async function begin(child: Child, ship: string) {
  await child.tap(ship);
  while (!child.heard.includes('Good luck!')) await child.pass(200);
}

test('right words raise the level, and what was blasted counts as right', async () => {
  const child = await play(Blaster, lesson);
  await begin(child, 'blue spaceship');
  for (let i = 0; i < 3; i++) await child.tap('cat');
  expect(child.heard.filter((sound) => sound === 'fanfare')).toHaveLength(1);
  expect(child.find('greenLine')[0].scale.y).toBe(1);
  await child.tap('sun');
  await child.tap('toolbarIconExit');
  expect(child.heard.filter((sound) => sound === 'laser shot')).toHaveLength(3);
  // Three right and one wrong still pass, because 3 > 2 * 1.
  expect(child.heard).not.toContain('Practice these words again.');
  expect(child.results).toMatchObject([{ CorrectPoints: 1, SubCorrectPoints: 0, SumPoints: 1 }]);
});

test('a wrong stone is charged to the word that was asked for', async () => {
  const child = await play(Blaster, { ...lesson, levelUpArr: {} });
  await begin(child, 'red spaceship');
  await child.tap('dog');
  for (let i = 0; i < 2; i++) await child.tap('cat');
  await child.tap('toolbarIconExit');
  // Here 2 > 2 * 1 is false, so the same single mistake sends the word to practice.
  expect(child.heard).toContain('Practice these words again.');
  expect(child.results).toMatchObject([{ CorrectPoints: 0, SubCorrectPoints: 1, SumPoints: 1 }]);
});
