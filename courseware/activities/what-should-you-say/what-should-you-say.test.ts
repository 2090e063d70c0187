/*
 * Plays three pages with a simulated child and checks the score and one late prompt. On each page
 * the helpers first watch the three films and then pick a tile by the phrase last heard, because
 * the activity shuffles its tiles and a fixed position would not tell right from wrong.
 */
import { expect, test } from 'vitest';
import { type Child, play } from '#flow/testing';
import sample from './sample-lesson';
import WhatShouldYouSay from './what-should-you-say';

/** Watches the three films of a page. */
async function watch(child: Child, picture: string) {
  for (let i = 0; i < 3; i++) await child.tap(picture);
}

/** Chooses a film that says the right phrase, or another one. */
async function choose(child: Child, picture: string, right: string, isRight: boolean) {
  for (let nth = 0; nth < 3; nth++) {
    await child.tap(picture, nth);
    await child.pass(100);
    if ((child.heard.at(-1) === right) === isRight) break;
  }
  await child.tap('check');
}

test('a wrong film is covered; after two only the right one is left', async () => {
  const child = await play(WhatShouldYouSay, sample);
  await watch(child, 'gift card');
  await choose(child, 'gift card', 'Thank you!', true);
  await watch(child, 'crying face card');
  await choose(child, 'crying face card', 'I am sorry.', false);
  await choose(child, 'crying face card', 'I am sorry.', true);
  await watch(child, 'sandwich card');
  for (let i = 0; i < 2; i++) await choose(child, 'sandwich card', 'May I have some, please?', false);
  await child.tap('sandwich card');
  await child.tap('toolbarIconExit');
  expect(child.heard).toContain('Choose this one.');
  // Only the first page was answered without a miss, so one of the three points counts as correct.
  expect(child.results).toMatchObject([{ CorrectPoints: 1, SubCorrectPoints: 0, SumPoints: 3 }]);
});
