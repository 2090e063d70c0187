/*
 * Plays the bubble game through twice, first to a full chest and then until the time is up.
 */
import { expect, test } from 'vitest';
import { play } from '#flow/testing';
import sample from './sample-lesson';
import UnderwaterAdventure from './underwater-adventure';

/**
 * With one letter to ask for, the new draw after a hit is 'a' again, so the test can go on tapping
 * it.
 */
const lesson = {
  ...sample,
  letters: ['a'],
  letterSounds: sample.letterSounds.slice(0, 1),
  allLetters: ['b'],
};

test('twenty right bubbles fill the chest; a wrong one costs a point', async () => {
  const child = await play(UnderwaterAdventure, lesson);
  // One point up and one down gives 0, so the loop needs all twenty hits.
  await child.tap('a');
  await child.tap('b');
  for (let i = 0; i < 20; i++) await child.tap('a');
  await child.tap('toolbarIconReplay');
  expect(child.heard).toContain('The treasure chest is full! You did it!');
  await child.pass(150_000);
  expect(child.heard).toContain('Look how much gold you got!');
  expect(child.open).not.toContain('toolbarIconReplay');
  await child.tap('toolbarIconExit');
  expect(child.results).toMatchObject([{ SumPoints: 0 }]);
});
