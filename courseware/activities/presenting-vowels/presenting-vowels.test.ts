/*
 * Plays the sample lesson through a simulated child, once in full and once in the short form, and
 * checks what was heard and which results were sent.
 */
import { expect, test } from 'vitest';
import { play } from '#flow/testing';
import PresentingVowels from './presenting-vowels';
import sample from './sample-lesson';

test('five letters introduce themselves with three words each', async () => {
  const child = await play(PresentingVowels, sample);
  // These are names of pictures, not spoken words: the sample shows a cricket for insect and a
  // worm for inchworm.
  const words = [
    ['a', 'apple', 'ant', 'axe'],
    ['e', 'egg', 'elephant', 'elf'],
    ['i', 'igloo', 'cricket', 'worm'],
    ['o', 'octopus', 'ox', 'olive'],
    ['u', 'umbrella', 'up arrow', 'man'],
  ];
  for (const [letter, ...pictures] of words) {
    // A letter carries its lit card until it has been met, so this name finds one that is still
    // new.
    await child.tap(`${letter} lit card`);
    for (const picture of pictures) await child.tap(picture);
  }
  await child.tap('toolbarIconExit');
  expect(child.heard).toContain('Goodbye from U!');
  expect(child.results).toMatchObject([{ SumPoints: 0 }]);
});

test('the short form is the film alone', async () => {
  const child = await play(PresentingVowels, { ...sample, isMixed: true });
  await child.tap('toolbarIconExit');
  expect(child.results).toHaveLength(1);
});
