/*
 * Plays the book of single pages through the testing child, and runs some cases on ListenAndReadBB
 * as well, which takes the same sample. The checks cover turning pages, the reminders of the
 * corner, an empty book, and the moment from which a page that is read aloud can be turned.
 */
import { expect, test } from 'vitest';
import { play } from '#flow/testing';
import ListenAndReadBB from '../listen-and-read-BB/listen-and-read-BB';
import ReadOnMyOwn from './read-on-my-own';
import sample from './sample-lesson';

test('a child turns the pages, hears words and comes to the end', async () => {
  const child = await play(ReadOnMyOwn, sample);
  // The first tap opens the book and the second turns page 1.
  for (let page = 1; page < 3; page++) await child.tap('litNextBtn');
  expect(child.find('2')).toHaveLength(1);
  await child.tap('house');
  await child.tap('litNextBtn');
  await child.tap('toolbarIconExit'); // the last page waits five seconds
  expect(child.heard).toEqual(expect.arrayContaining(['Now read the book.', 'house']));
  expect(child.results).toMatchObject([{ SumPoints: 0, AudioRecords: [] }]);
});

test.each([ReadOnMyOwn, ListenAndReadBB])('the corner shows itself with every reminder', async (Book) => {
  const child = await play<typeof sample>(Book, sample);
  const [corner] = child.find('litNextBtn');
  const seen: number[] = [];
  // Looks every tenth of a second for a minute and notes in which quarter of it the corner was
  // visible.
  for (let second = 0; second < 60; second += 0.1) {
    await child.pass(100);
    if (corner.alpha) seen.push(Math.floor(second / 15));
  }
  // At least one sighting in each stretch of 15 seconds; how many does not matter.
  expect([...new Set(seen)]).toEqual([0, 1, 2, 3]);
});

test('a book without pages ends when it is opened', async () => {
  const child = await play(ReadOnMyOwn, { ...sample, pages: [] });
  await child.tap('litNextBtn');
  await child.tap('toolbarIconExit');
  expect(child.results).toHaveLength(1);
});

test('a page is read to its last word before it can be turned', async () => {
  const [first, last] = sample.pages;
  const pages = [first, { ...last, wordTime: undefined }];
  const child = await play(ListenAndReadBB, { ...sample, pages });
  await child.tap('litNextBtn');
  // At 370 ms a word, nine words are over and the tenth, "in", is half through.
  await child.pass(370 * 9.5);
  const lit = child.find('in').filter((word) => 'fill' in word && word.fill === '#FC6D19');
  // While the page is read nothing but the pause button can be pressed.
  expect([lit.length, child.open]).toEqual([1, ['toolbarIconPause']]);
  await child.tap('litNextBtn');
  await child.tap('toolbarIconExit');
  expect(child.results).toHaveLength(1);
});

test('once its words have been lit a page can be turned, also while it is still heard', async () => {
  const [page] = sample.pages;
  // A single time of 100 ms for a page of twelve words: the lighting is over long before the
  // voice.
  const pages = [{ ...page, wordTime: [100] }, page];
  const child = await play(ListenAndReadBB, { ...sample, pages });
  const [corner] = child.find('litNextBtn');
  await child.tap('litNextBtn');
  expect(corner.alpha).toBe(0);
  await child.pass(200);
  expect([corner.alpha, child.open.includes('house'), child.open.includes('litNextBtn')]).toEqual([
    1,
    false,
    true,
  ]);
  // The voice of the page goes on, although the corner is already open.
  expect(child.sounding).toHaveLength(1);
  await child.tap('litNextBtn');
  expect(child.find('2')).toHaveLength(1);
});
