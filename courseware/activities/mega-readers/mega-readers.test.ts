import { expect, test } from 'vitest';
import { type Child, play } from '#flow/testing';
import { drag } from '#stage/testing';
import MegaReaders from './mega-readers';
import sample from './sample-lesson';

/** Listens to the monsters in their places until one reads the word, and puts that one into the circle. */
async function choose(child: Child, reading: string) {
  for (const y of [140, 290, 440]) {
    while (!child.open.includes('reader')) await child.pass(200);
    const monster = { x: 90, y };
    drag(child.game, monster, monster);
    const heard = child.heard.at(-1);
    await child.pass(1000);
    if (heard === reading) return drag(child.game, monster, child.placeOf('circle'));
  }
  throw new Error(`No monster reads ${reading}`);
}

test('a word that was missed needs practice', async () => {
  const child = await play(MegaReaders, { pages: sample.pages.slice(0, 3) });
  await choose(child, 'bus');
  await choose(child, 'dock');
  await choose(child, 'duck');
  await choose(child, 'tree');
  await choose(child, 'rain');
  await choose(child, 'train');
  await child.tap('toolbarIconExit');
  const summary = child.heard.slice(child.heard.indexOf('You read these words right at once.'));
  expect(summary.slice(0, 6)).toEqual([
    'You read these words right at once.',
    'bus',
    'These words need some more practice.',
    'duck',
    'train',
    'Good reading! You win a mega reader.',
  ]);
  expect(child.results).toMatchObject([{ CorrectPoints: 1, SubCorrectPoints: 0, SumPoints: 3 }]);
});

test('a single word is first heard from each monster', async () => {
  const child = await play(MegaReaders, { pages: sample.pages.slice(0, 1) });
  for (const nth of [2, 1, 0]) await child.tap('reader', nth);
  expect(child.heard.slice(-3).toSorted()).toEqual(['boss', 'bug', 'bus']);
  await choose(child, 'bus');
  await child.tap('toolbarIconExit');
  expect(child.heard).toContain('Me too! Read with me.');
  expect(child.results).toMatchObject([{ CorrectPoints: 1, SumPoints: 1 }]);
});
