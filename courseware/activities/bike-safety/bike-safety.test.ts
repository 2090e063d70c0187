/*
 * Plays the two-page passage with a simulated child. One test follows the reading aloud, the word
 * card and the way out across page turns; the other measures where a list line is printed.
 */
import { expect, test } from 'vitest';
import { play } from '#flow/testing';
import BikeSafety from './bike-safety';
import sample from './sample-lesson';

test('the rules are read once; after the end the child can leave from every page', async () => {
  const child = await play(BikeSafety, sample);
  await child.tap('greenNextBtn');
  await child.tap('helmet');
  await child.tap('blueCloseBtn');
  await child.tap('blueBackBtn');
  await child.tap('greenNextBtn');
  await child.pass(1000);
  // On the second visit the rules are silent, as only the first round reads them.
  expect(child.sounding).toEqual([]);
  expect(child.open).not.toContain('toolbarIconExit');
  await child.tap('greenNextBtn');
  await child.pass(1000);
  expect(child.sounding).toEqual(['Good job! You have finished reading.']);
  await child.tap('blueBackBtn');
  await child.tap('toolbarIconExit');
  expect(child.results).toHaveLength(1);
});

test('a line of a list stands below all lines of the one before it', async () => {
  const [{ position }] = sample.pages.read;
  const text = ['One\nand two', 'Three'];
  const child = await play(BikeSafety, { pages: { ...sample.pages, read: [{ text, position }] } });
  await child.tap('greenNextBtn');
  // The first item fills two lines, so the next starts at 95 + 2 * 24 = 143.
  expect(child.find('Three')[0].y).toBe(position.y + 2 * sample.pages.style.lineHeight);
});
