/*
 * Plays both sample lessons with the test helper, with right and wrong answers, and checks the
 * speech, the pictures and the points. Page lists are cut or changed by copying, so the samples
 * stay the same for the next test.
 */
import { expect, test } from 'vitest';
import { type Child, play } from '#flow/testing';
import sample, { words } from './sample-lesson';
import VowelExpexporer from './vowel-expexporer';

/**
 * A tapped tile is only picked; the button makes it the answer.
 */
const choose = async (child: Child, tile: string) => {
  await child.tap(tile);
  await child.tap('confirm');
};

test('the child finds the vowels of five words', async () => {
  const child = await play(VowelExpexporer, sample);
  for (const vowel of 'aeiou') {
    await child.tap(vowel);
    // Leaves time for the tip about the button. It must be heard on the first page only, though
    // the wait comes on all five.
    await child.pass(5000);
    await child.tap('confirm');
  }
  await child.tap('toolbarIconExit');
  expect(child.heard.filter((sound) => sound === 'Now click the check button.')).toHaveLength(1);
  expect(child.results).toMatchObject([{ CorrectPoints: 5, SumPoints: 5 }]);
});

test('after two misses the right vowel is pointed out', async () => {
  const child = await play(VowelExpexporer, { ...sample, pages: sample.pages.slice(0, 1) });
  await choose(child, 'e');
  await choose(child, 'i');
  await child.pass(10_000);
  expect(child.heard).toContain('Choose this one!');
  // A wrong tile is no longer offered.
  expect(child.open).not.toContain('e');
  await choose(child, 'a');
  await child.tap('toolbarIconExit');
  // The page was solved in the end, but after misses it earns no point.
  expect(child.results).toMatchObject([{ CorrectPoints: 0, SumPoints: 1 }]);
});

test('words are found by a sound; a page can change the picture', async () => {
  const [first, second, ...others] = words.pages;
  const { image } = sample.pages[3];
  // Only the second page gets a picture. The ear therefore stays during the first page, in spite
  // of two misses there, and then gives way to the fox. Those misses also explain 3 points of 4.
  const child = await play(VowelExpexporer, { ...words, pages: [first, { ...second, image }, ...others] });
  expect(child.find('fox')).toEqual([]);
  await choose(child, 'cat');
  await choose(child, 'car');
  await choose(child, 'cake');
  await choose(child, 'fish');
  expect(child.find('fox')).toHaveLength(1);
  expect(child.find('ear')).toEqual([]);
  await choose(child, 'telephone');
  await choose(child, 'duck');
  await child.tap('toolbarIconExit');
  expect(child.heard).toContain('You are looking for a word that has this sound:');
  expect(child.results).toMatchObject([{ CorrectPoints: 3, SumPoints: 4 }]);
});
