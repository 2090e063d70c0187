/*
 * Plays the cards in a test game and checks that swiping brings the right card to be heard and
 * that the exit opens only after the last one. The tests cover the straight way through, swipes
 * that must not count, going back too early, and a single card with and without a sound.
 */
import { expect, test } from 'vitest';
import { type Child, play } from '#flow/testing';
import { drag } from '#stage/testing';
import Act370 from './act370';
import lesson from './sample-lesson';

const swipe = ({ game }: Child, by: number) =>
  drag(game, { x: 400 - by / 2, y: 590 }, { x: 400 + by / 2, y: 590 });
/**
 * Passes time in steps of 100, at most 200 of them, until the latest sound starts with the text.
 * The closing expect makes the test fail with the sound that was heard instead.
 */
const hears = async (child: Child, text: string) => {
  const isHeard = () => child.heard.at(-1)?.startsWith(text);
  for (let i = 0; i < 200 && !isHeard(); i++) await child.pass(100);
  expect(child.heard.at(-1)).toMatch(text);
};

test('a child looks through the cards, hears each and leaves after the last one', async () => {
  const child = await play(Act370, lesson);
  // This swipe must be ignored: the next sound is the first card, not the second.
  swipe(child, -400); // still told what to do
  await hears(child, 'Spring');
  for (const season of ['Summer', 'Autumn', 'Winter', 'Hooray']) {
    await child.pass(1000);
    swipe(child, -400);
    await hears(child, season);
  }
  expect(child.find('toolbarIconExit')).toEqual([]);
  await child.tap('toolbarIconExit');
  expect(child.results).toHaveLength(1);
});

test('the exit comes only when the last card has been heard in front', async () => {
  const child = await play(Act370, { ...lesson, pages: lesson.pages.slice(0, 2) });
  await hears(child, 'Spring');
  swipe(child, 400); // there is none before
  swipe(child, -200); // too short
  await child.pass(5000);
  expect(child.heard.at(-1)).toMatch('Spring');

  swipe(child, -400);
  await hears(child, 'Summer');
  // Goes back before the last card has been heard to its end, so no exit may come however long the
  // child waits.
  swipe(child, 400);
  await child.pass(20_000);
  expect(child.heard.at(-1)).toMatch('Spring');
  expect(child.find('toolbarIconExit')).toEqual([]);

  swipe(child, -400);
  await hears(child, 'Summer');
  const { length } = child.heard;
  await child.pass(300);
  await child.tap('yellow panel', 0); // says it again
  await child.pass(1000);
  // The press leads to one more reading, not to two on top of each other.
  expect(child.heard.slice(length)).toEqual([expect.stringMatching('Summer')]);
  await child.tap('toolbarIconExit');
  expect(child.results).toHaveLength(1);
});

// The first case takes the sound away, the second keeps it; a silent card must lead to the exit as
// well.
test.each([{ sound: undefined }, {}])('one card alone has no points and leads out', async (change) => {
  const child = await play(Act370, { showType: '', pages: [{ ...lesson.pages[0], ...change }] });
  await child.tap('toolbarIconExit');
  expect(child.find('currentPoint')).toEqual([]);
  expect(child.results).toHaveLength(1);
});
