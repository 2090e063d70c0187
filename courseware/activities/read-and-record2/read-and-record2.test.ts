/*
 * Checks the order of take and model reading, the two kinds of pressable words, and the page on
 * which a book begins.
 */
import { expect, test } from 'vitest';
import { play } from '#flow/testing';
import { scoreTakes } from '../../homework/testing';
import ReadAndRecord2 from './read-and-record2';
import sample from './sample-lesson';

/**
 * The text as it is heard, without the stars that mark bold words and with line breaks as spaces.
 */
const spoken = sample.pages.map(({ passages }) => passages[0].replaceAll('*', '').replaceAll('\n', ' '));

test('the page is read to the child after its first take; a bold word opens a card', async () => {
  const child = await play(ReadAndRecord2, { ...sample, pages: sample.pages.slice(0, 2) });
  scoreTakes({ score: 81 }, { score: 64 }, { score: 90 });
  await child.tap('desert');
  await child.tap('closeBtn');
  await child.tap('recordNormal');
  await child.tap('recordNormal');
  await child.tap('nextBtn');
  // Two takes were made on this page, but only the first is followed by the teacher's reading.
  expect(child.heard.filter((said) => said === spoken[0])).toHaveLength(1);

  await child.tap('many');
  // Longer than the 500 ms between the press on a plain word and its sound.
  await child.pass(600);
  expect(child.sounding).toEqual(['many']);
  await child.tap('recordNormal');
  await child.tap('childBtn');
  await child.tap('toolbarIconExit');
  expect(child.results).toMatchObject([{ SumPoints: 0, AudioRecords: [] }]);
});

test('the book can begin in the middle; a number past its end means the last page', async () => {
  // With four pages, 4 gives index 3, and 9 would give 8 but is held at 3, so both begin on the
  // page marked 4/4.
  for (const pageIndexSet of [4, 9]) {
    const child = await play(ReadAndRecord2, { ...sample, home: { image: '' }, pageIndexSet });
    await child.tap('recordNormal');
    expect(child.find('4/4')).toHaveLength(1);
    await child.tap('toolbarIconExit');
  }
});
