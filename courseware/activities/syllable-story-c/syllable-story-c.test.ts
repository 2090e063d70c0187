/*
 * Plays the whole lesson with its three long words, then checks that the letters of lobster end
 * where they began. Vowels are tapped or, after three wrong letters, shown by the activity; split
 * then drags the bar to the letter that begins the second part.
 */
import { expect, test } from 'vitest';
import { type Child, play } from '#flow/testing';
import sample from './sample-lesson';
import SyllableStoryC from './syllable-story-c';

const split = async (child: Child, letter: string, nth = 0) => {
  // The letters move apart before the bar opens, so the place is read after the wait.
  while (!child.open.includes('yellowBar')) await child.pass(200);
  const x = child.find(letter)[nth].getBounds().x + 15;
  await child.drag('yellowBar', { x, y: 300 });
};

test('three words, each with friends that stay together', async () => {
  const child = await play(SyllableStoryC, sample);
  for (const letter of ['o', 'l', 'e']) await child.tap(letter);
  await split(child, 's');
  await child.tap('yesImg');
  // None of these is a vowel; after the third miss the lesson goes on without the right taps.
  for (const letter of ['k', 't', 'n']) await child.tap(letter);
  await split(child, 'c');
  await child.tap('noImg');
  for (const letter of ['u', 'a', 'e']) await child.tap(letter);
  await split(child, 'n');
  await child.tap('yesImg');
  await child.tap('toolbarIconExit');
  const said = child.heard.filter((text) => ['Lobster!', 'Kitchen!', 'Peanut!'].includes(text));
  expect(said).toEqual(['Lobster!', 'Kitchen!', 'Peanut!']);
  expect(child.results).toMatchObject([{ SumPoints: 0 }]);
});

test('the letters come back to their places', async () => {
  const child = await play(SyllableStoryC, sample);
  const places = () => [...'lobster'].map((letter) => child.find(letter)[0].getBounds().x);
  while (!child.open.includes('o')) await child.pass(200);
  const before = places();
  for (const letter of ['o', 'e']) await child.tap(letter);
  await split(child, 's');
  // The whole word is spoken after the last shifts, so the places are final by then.
  while (!child.heard.includes('Lobster!')) await child.pass(100);
  // Widths are added and taken away again, which can leave tiny rounding differences.
  expect(places()).toEqual(before.map((x) => expect.closeTo(x)));
});
