/*
 * Plays the whole activity on the sample lesson as a child would, by tapping and dragging, and
 * compares the results sent at the end. One run goes through the intro and answers at once, the
 * other skips it and makes mistakes on purpose. The table of cases below tests reorder by itself,
 * without a stage.
 */
import { expect, test } from 'vitest';
import { type Child, play } from '#flow/testing';
import NewsBreak from './news-break';
import { reorder } from './order';
import sample from './sample-lesson';

const [first, second, third] = sample.article.questions;
/**
 * Just the right options of the sample have the key isRight, so its presence is enough.
 */
const rightOf = (question: typeof first | typeof second) =>
  question.options.filter((option) => 'isRight' in option).map(({ text }) => text);
const boxes = third.options as { text: string; y: number }[];

/** Drags each box to its place, from the top. */
async function sort(child: Child) {
  for (const { text, y } of boxes) {
    // 21 is half the height of a box, which is 42.
    await child.drag(text, { x: 600, y: y + 21 });
    // Longer than the 300 that the boxes take to move into their places.
    await child.pass(400);
  }
}

test('the child finds the article and answers at once', async () => {
  const child = await play(NewsBreak, sample);
  await child.tap('searchBtn');
  await child.tap('submitBtn');
  for (const question of [first, second]) {
    for (const text of rightOf(question)) await child.tap(text);
    await child.tap('submitBtnLight');
  }
  await sort(child);
  await child.tap('submitBtnLight');
  await child.tap('toolbarIconExit');
  expect(child.results).toMatchObject([{ CorrectPoints: 3, SumPoints: 3 }]);
});

test('wrong answers are closed, and what was right stays', async () => {
  const child = await play(NewsBreak, { ...sample, needIntro: false });
  const wrong = first.options.filter((option) => !('isRight' in option));
  // Uses up the wrong options one after the other, so that the right one is found after misses.
  for (const { text } of wrong) {
    await child.tap(text);
    await child.tap('submitBtnLight');
  }
  await child.tap(rightOf(first)[0]);
  expect(child.open).not.toContain(wrong[0].text);
  await child.tap('submitBtnLight');

  const [photos, flights] = rightOf(second);
  await child.tap(photos);
  // One tick is too few, so the button still has its plain look and a hint is heard instead of a
  // check.
  await child.tap('submitBtn');
  expect(child.sounding).toEqual(['Choose two answers.']);
  await child.tap(second.options[2].text);
  await child.tap('submitBtnLight');
  await child.tap(flights);
  expect(child.open).not.toContain(photos);
  await child.tap('submitBtnLight');

  await sort(child);
  // Swaps the first two boxes after all stood right; the others are then fixed by the check.
  await child.drag(boxes[0].text, { x: 600, y: boxes[1].y + 21 });
  await child.pass(400);
  await child.tap('submitBtnLight');
  await child.drag(boxes[0].text, { x: 600, y: boxes[0].y + 21 });
  await child.pass(400);
  expect(child.open).not.toContain(boxes[3].text);
  await child.tap('submitBtnLight');
  await child.tap('toolbarIconExit');
  expect(child.results).toMatchObject([{ CorrectPoints: 0, SubCorrectPoints: 1, SumPoints: 3 }]);
});

test.each([
  ['a little down', 'abcd', 0, 5, 'abcd'],
  ['over half of the next one', 'abcd', 0, 30, 'bacd'],
  ['past the next one', 'abcd', 0, 70, 'bcad'],
  ['to the end', 'abcd', 0, 110, 'bcda'],
  ['to the beginning', 'abcd', 3, -110, 'dabc'],
  ['onto a fixed one', 'aBcd', 0, 30, 'aBcd'],
  ['over a fixed one', 'aBcd', 0, 100, 'cBad'],
  ['up over a fixed one', 'abCd', 3, -100, 'adCb'],
])('a box goes %s', (_, order, from, way, expected) => {
  // 50 apart, like the slots of the activity, so 'past the next one' puts the lower edge at 200 +
  // 70 + 42 = 312, beyond the tops at 250 and 300.
  const slots = [200, 250, 300, 350];
  // A capital letter stands for a fixed box.
  const isFixed = (box: string) => box !== box.toLowerCase();
  expect(reorder([...order], slots, from, slots[from] + way, isFixed).join('')).toBe(expected);
});
