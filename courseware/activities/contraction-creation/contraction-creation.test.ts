/*
 * Plays one page at a time with scripted drags, so that the sounds and results belong to a single
 * word. `put` works out where a slot lies from its number and the length of the word.
 */
import { expect, test } from 'vitest';
import { type Child, play } from '#flow/testing';
import ContractionCreation from './contraction-creation';
import sample from './sample-lesson';

const [dont, , were] = sample.pages;
/** Drags a piece into a slot. */
const put = (child: Child, name: string, slot: number, count: number, nth = 0) =>
  child.drag(name, { x: 400 + 96 * (slot + 0.5 - count / 2), y: 420 }, nth);
const check = (child: Child) => child.tap('greenCheckBtn');

test('the letters stand in the right slots at once; a given apostrophe is there', async () => {
  const child = await play(ContractionCreation, { pages: [dont] });
  // Slot 3 holds the given apostrophe, so it is left out. Slot 0 of 5 lies at x = 400 + 96 * (0.5
  // - 2.5) = 208.
  for (const [slot, letter] of [
    [0, 'd'],
    [1, 'o'],
    [2, 'n'],
    [4, 't'],
  ] as const)
    await put(child, letter, slot, 5);
  await check(child);
  await child.tap('toolbarIconExit');
  // The given apostrophe counts as right and sounds too: four letters and one sign.
  expect(child.heard.filter((sound) => sound.startsWith('xylophone'))).toHaveLength(5);
  expect(child.heard.filter((sound) => sound === 'Now click here.')).toHaveLength(1);
  expect(child.results).toMatchObject([{ CorrectPoints: 1, SumPoints: 1 }]);
});

test('right letters stay after a miss; a second one shows the word', async () => {
  const child = await play(ContractionCreation, { pages: [were] });
  await put(child, 'w', 0, 5);
  await put(child, 'e', 1, 5);
  // The apostrophe and the r are swapped, so slot 2 is the first wrong one.
  await put(child, 'black apostrophe', 3, 5);
  await put(child, 'r', 2, 5);
  await put(child, 'e', 4, 5, 1);
  await check(child);
  expect(child.open).not.toContain('w');
  await put(child, 'r', 2, 5);
  await put(child, 'black apostrophe', 3, 5);
  // This e was right before, but it lay behind the first wrong slot and went home with the others.
  await put(child, 'e', 4, 5, 1);
  await check(child);
  await child.tap('toolbarIconExit');
  expect(child.heard).toContain('This is the short word:');
  expect(child.results).toMatchObject([{ CorrectPoints: 0, SubCorrectPoints: 0, SumPoints: 1 }]);
});

test('a child that does nothing may press the button after the third reminder', async () => {
  const child = await play(ContractionCreation, { pages: [dont] });
  await check(child);
  await child.pass(1000);
  // Two reminders ask for letters; the third offers the button instead.
  expect(child.heard.filter((sound) => sound === 'Fill all the boxes.')).toHaveLength(2);
  expect(child.heard).toContain('wrong');
});
