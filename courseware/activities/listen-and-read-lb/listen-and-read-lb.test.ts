/*
 * Plays the dictionary book from cover to exit with a simulated child and clock. The first test
 * follows cards and prompts; the second checks that word numbers, times and colours stay in step.
 */
import { expect, test } from 'vitest';
import type { Text } from '#stage';
import { play } from '#flow/testing';
import ListenAndReadLb from './listen-and-read-lb';
import sample from './sample-lesson';

test('the book is read aloud; its bold words open cards, and the last page lets the child go', async () => {
  const child = await play(ListenAndReadLb, { ...sample, pages: sample.pages.slice(0, 2) });
  await child.tap('nextBtn');
  // The page is still being read, and its words take presses only after that.
  expect(child.open).not.toContain('hive');
  await child.tap('hive');
  await child.tap('closeBtn');
  expect(child.heard.slice(-3)).toEqual(['hive', 'noun', 'A home for bees.']);
  await child.tap('nextBtn');
  await child.tap('sweet');
  await child.pass(1000);
  // The word stood in braces, so the card shows the adjective entry and not the noun.
  expect(child.find('adjective')).toHaveLength(1);
  await child.pass(12_000);
  // This card opens without a spoken prompt; the reminder says it three seconds later.
  expect(child.heard.at(-1)).toBe('Click the X to close the card.');
  await child.tap('closeBtn');
  await child.tap('toolbarIconExit');
  expect(child.results).toMatchObject([{ SumPoints: 0 }]);
});

test('words keep their numbers and their colours, whatever marks stand between them', async () => {
  const [page] = sample.pages;
  const font = { fontSize: '19pt', fill: '#111111' };
  const subtitle = ['Tom ran , and ran .', 'He is {big} now .'];
  const positionArr = [
    { x: 50, y: 40 },
    { x: 50, y: 90 },
  ];
  const texts = { subtitle, positionArr, font, isGreen: true, needItalic: [true, false] };
  // Marks count too: "big" is number 8, so eight times of 100 pass first and it is still lit after
  // 1000.
  const wordTime = [100, 100, 100, 100, 100, 100, 100, 100, 5000];
  const pages = [{ ...page, ...texts, wordTime, wordCanClickIndex: [[8], [4, 1]] }];
  const dictionary = { big: sample.dictionary.hive };
  const child = await play(ListenAndReadLb, { ...sample, titles: [], dictionary, pages });
  await child.tap('nextBtn');
  await child.pass(1000);
  const colourOf = (word: string) => (child.find(word)[0] as Text).fill;
  expect(['Tom', 'He', 'big'].map(colourOf)).toEqual(['#237f8f', '#111111', sample.lightColor]);
  await child.pass(10_000);
  expect(child.open).toContain('big');
  // The group [4, 1] makes a name of two words that the dictionary lacks, so neither opens a card.
  expect(child.open).not.toContain('ran');
});
