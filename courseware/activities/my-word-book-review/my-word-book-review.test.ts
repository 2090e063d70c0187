/*
 * Plays the falling plates with small goals, once to the full total and once with a word that runs
 * out of time. The tests don't know the shuffled order, so they learn each word from what is
 * heard.
 */
import { expect, test } from 'vitest';
import { type Child, play } from '#flow/testing';
import { picture, say } from '#framework/media';
import MyWordBookReview from './my-word-book-review';
import sample from './sample-lesson';

const NAMES = ['cat', 'dog', 'sun', 'bus', 'egg'];
/**
 * Two plates complete a word and five end the game, so the third word is cut short after one
 * plate.
 */
const lesson = {
  ...sample,
  words: NAMES.map((name) => ({ pic: picture(name, 90, 90), sound: say(name), scale: 1 })),
  rightTimes: 2,
  wholeRightTimes: 5,
};

/** The word that is asked for: said after "The word is". */
async function nextWord(child: Child, count: number): Promise<string> {
  // The prompt may be repeated, so the different words are counted and not the times they are
  // asked for.
  const asked = () => child.heard.flatMap((sound, i, all) => (all[i - 1] === 'The word is' ? [sound] : []));
  while (new Set(asked()).size < count) await child.pass(200);
  return asked().at(-1)!;
}

test('each word needs its plates; the total ends the game and its music', async () => {
  const child = await play(MyWordBookReview, lesson);
  for (const count of [1, 2, 3]) {
    const word = await nextWord(child, count);
    for (let i = 0; i < (count < 3 ? 2 : 1); i++) await child.tap(word);
  }
  expect(child.sounding).toEqual(["Click the arrow. Let's go!"]);
  // Five plates are caught, but the one that completes the total is not followed by this sound.
  expect(child.heard.filter((sound) => sound === 'right')).toHaveLength(4);
  await child.tap('toolbarIconExit');
  expect(child.heard).not.toContain('wrong');
  expect(child.results).toMatchObject([{ SumPoints: 0 }]);
});

test('a word that takes too long is skipped, and what it lacks the next one has to make up', async () => {
  const child = await play(MyWordBookReview, { ...lesson, takeNumber: 2 });
  const word = await nextWord(child, 1);
  const other = () =>
    NAMES.find((name) => name !== word && child.open.includes('plate') && child.find(name).length);
  // Wait until a plate with another word has dropped, to make a mistake on purpose.
  while (!other()) await child.pass(200);
  await child.tap(other()!);
  expect(child.heard).toContain('wrong');
  const next = await nextWord(child, 2);
  // The first word gave nothing, and the second needs 2 * 2 = 4 in total. Three plates are
  // therefore not enough.
  for (let i = 0; i < 3; i++) await child.tap(next);
  expect(child.open).not.toContain('toolbarIconExit');
  await child.tap(next);
  await child.tap('toolbarIconExit');
  expect(child.results).toHaveLength(1);
});
