/*
 * Plays the drag activity as a child would and checks where words end up, what sounds and what is
 * scored. The first test takes one page through swapping, removing and a miss; the second covers
 * answers that occur twice.
 */
import { expect, test } from 'vitest';
import { play } from '#flow/testing';
import Hwtpl615 from './hwtpl615';
import sample from './sample-lesson';

const [page] = sample.pages;

test('words go into blanks, out of them and home; a miss gives back what was wrong alone', async () => {
  const child = await play(Hwtpl615, { pages: [page] });
  const drop = async (word: string, to: string | { x: number; y: number }) => {
    await child.drag(word, to);
    await child.pass(250);
  };
  // The column is centred on x 634 and the article's text ends at about 468, so 497 parts free
  // words from used ones.
  const isFree = (word: string) => child.placeOf(word).x > 497;
  await drop('umbrella', '1');
  await drop('sun', 'umbrella');
  expect([isFree('umbrella'), isFree('sun')]).toEqual([true, false]);
  await drop('umbrella', '2');
  await drop('umbrella', { x: 650, y: 400 });
  expect(isFree('umbrella')).toBe(true);
  // Umbrella takes the first blank back and pushes sun out, so the check below finds one right
  // word and one wrong one.
  await drop('umbrella', 'sun');
  await drop('sun', '2');
  await child.tap('submitBtn');
  expect(child.sounding).toEqual(['wrong']);
  await child.pass(250);
  expect([isFree('umbrella'), isFree('sun')]).toEqual([false, true]);
  await drop('feet', '2');
  await child.tap('submitBtn');
  await child.tap('finishBtn');
  expect(child.results).toMatchObject([{ CorrectPoints: 0, SubCorrectPoints: 1 }]);
});

test('a word that is needed twice is there twice', async () => {
  const text = 'A ____ is a ____.'.replaceAll(' ', '%20');
  const child = await play(Hwtpl615, {
    pages: [{ text, options: ['cat', 'cat', 'dog', 'dog'].map((text) => ({ text })) }],
  });
  // Two blanks make both cats answers, and both are kept; the dogs are spare words, so their
  // double is dropped.
  expect([child.find('cat').length, child.find('dog').length]).toEqual([2, 1]);
  await child.drag('cat', '2');
  await child.drag('cat', '1');
  await child.tap('submitBtn');
  await child.tap('finishBtn');
  expect(child.results).toMatchObject([{ CorrectPoints: 1 }]);
});
