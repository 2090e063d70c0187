/*
 * Plays the sample lesson the way a child would, once without a mistake and once with a wrong word
 * first. The pages must be turned before a blank can be filled.
 */
import { expect, test } from 'vitest';
import { type Child, play } from '#flow/testing';
import sample from './sample-lesson';
import TimeSeekers from './time-seekers';

/** Drops a word on the blank. */
async function fill(child: Child, word: string) {
  await child.drag(word, { x: -100, y: -100 }); // waits until words can be dragged
  // Covers the lesson's boxTime of 100 and the 500 set for a word's way home.
  await child.pass(1000);
  const { x, y } = child.placeOf('____');
  await child.drag(word, { x, y });
}

test('the child turns the pages of a story and fills its blanks', async () => {
  const child = await play(TimeSeekers, sample);
  for (const _ of sample.pages) await child.tap('nextBtn');
  await fill(child, 'mice');
  await fill(child, 'children');
  await child.pass(500);
  // The third sentence starts at 60 + 2 * 30 = 120; the filled second one takes two lines and
  // pushes it down to 150.
  expect(child.find('Look')[0].y).toBe(60 + 3 * 30);
  await fill(child, 'feet');
  await child.tap('toolbarIconExit');
  expect(child.heard).not.toContain('wrong');
  expect(child.results).toMatchObject([{ SumPoints: 0 }]);
});

test('after a wrong word only the right one can be dragged', async () => {
  const child = await play(TimeSeekers, { ...sample, question: sample.question.slice(0, 1), coord: [] });
  for (const _ of sample.pages) await child.tap('nextBtn');
  await fill(child, 'mouse');
  await child.pass(3000);
  expect(child.heard.at(-1)).toBe('This one is right. Drag it to the pink box.');
  expect(child.open).not.toContain('foot');
  await fill(child, 'mice');
  await child.tap('toolbarIconExit');
  expect(child.results).toHaveLength(1);
});
