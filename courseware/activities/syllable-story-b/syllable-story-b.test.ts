/*
 * Plays the lesson as a child would, with taps on letters, drags of the yellow bar and answers to
 * questions. The first test goes through both words and then leaves; the second checks the help
 * after three wrong letters. Both use split, which waits for the bar first and looks up the letter
 * afterwards, when the word is on the page.
 */
import { expect, test } from 'vitest';
import { type Child, play } from '#flow/testing';
import sample from './sample-lesson';
import SyllableStoryB from './syllable-story-b';

/** Drags the bar beside the left edge of a letter. */
const split = async (child: Child, letter: string, beside = 0) => {
  while (!child.open.includes('yellowBar')) await child.pass(200);
  const x = child.find(letter)[0].getBounds().x + beside;
  await child.drag('yellowBar', { x, y: 300 });
};

test('vowels, a bar in each word, and yes or no', async () => {
  const child = await play(SyllableStoryB, sample);
  for (const letter of ['o', 'k', 'e']) await child.tap(letter);
  // Twenty pixels off is refused and the bar goes back to x 160; nineteen, to either side, is
  // accepted.
  await split(child, 'k', -20);
  expect(child.placeOf('yellowBar').x).toBe(160);
  await split(child, 'k', -19);
  await child.tap('yesImg');
  while (!child.heard.includes('This word splits behind it.')) await child.pass(100);
  expect(child.find('yellowBar')).toMatchObject([{ visible: true }]); // what is spoken of can be seen
  await split(child, 'i', 19);
  await child.tap('noImg');
  await child.tap('toolbarIconExit');
  expect(child.heard).toContain('That is no vowel. Try again!');
  expect(child.results).toMatchObject([{ SumPoints: 0, AudioRecords: [] }]);
});

test('after three other letters the vowels are shown', async () => {
  const child = await play(SyllableStoryB, sample);
  for (const letter of ['b', 'r', 'n']) await child.tap(letter);
  // With the third wrong letter the word stops taking taps, and the vowels turn blue by
  // themselves.
  expect(child.open).not.toContain('k');
  await child.pass(4000);
  expect(['o', 'e'].map((letter) => child.find(letter)[0])).toMatchObject([
    { fill: '#1462cd' },
    { fill: '#1462cd' },
  ]);
  await split(child, 'k');
});
