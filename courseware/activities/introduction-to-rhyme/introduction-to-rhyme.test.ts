/*
 * Plays the rhyme activity with a simulated child, first through the whole sample, then through
 * one page only. Progress is judged by what can be tapped and by the result left at the exit.
 */
import { expect, test } from 'vitest';
import { play } from '#flow/testing';
import IntroductionToRhyme from './introduction-to-rhyme';
import sample from './sample-lesson';

test('each page goes on when all its words were heard again', async () => {
  const child = await play(IntroductionToRhyme, sample);
  for (const things of [
    ['cat lit', 'top-hat lit', 'bat lit'],
    ['bear lit', 'chair lit', 'pear lit'],
    ['guitar lit', 'star lit', 'automobile lit'],
  ]) {
    for (const thing of things) {
      await child.tap(thing);
      await child.pass(2000);
    }
    // The guitar page is the last one, so it leads to the exit and has no next arrow.
    if (things[0] !== 'guitar lit') await child.tap('toolbarIconNext');
  }
  await child.tap('toolbarIconExit');
  expect(child.results).toMatchObject([{ SumPoints: 0 }]);
});

test('a word that was cut counts as heard; words can be heard again', async () => {
  const child = await play(IntroductionToRhyme, { pages: sample.pages.slice(0, 1) });
  await child.tap('cat lit');
  await child.tap('cat lit');
  await child.pass(3000);
  // A heard word stays open as long as another one is still unheard.
  expect(child.open).toContain('cat lit');
  await child.tap('bat lit');
  await child.tap('top-hat lit');
  await child.tap('toolbarIconExit');
  expect(child.results).toHaveLength(1);
});
