import { expect, test } from 'vitest';
import { play } from '#flow/testing';
import sample from './sample-lesson';
import SillyAnimals from './silly-animals';

const LEFT = { x: 300, y: 185 };
const RIGHT = { x: 500, y: 185 };

test('clean pages win animals, a page with a miss does not count', async () => {
  const child = await play(SillyAnimals, sample);
  for (const [first, second] of [
    ['cow', 'pig'],
    ['fish', 'octopus'],
    ['bird', 'bat'],
  ]) {
    if (first === 'fish') await child.drag('camel', LEFT);
    await child.drag(first, LEFT);
    await child.drag(second, RIGHT);
  }
  await child.pass(30_000);
  expect(child.heard).toContain('Choose an animal to play with.');
  const [animal] = child.open;
  await child.tap(animal);
  await child.tap('toolbarIconExit');
  expect(child.results).toMatchObject([{ CorrectPoints: 2, SubCorrectPoints: 0, SumPoints: 3 }]);
});

test('two misses in a row leave only the pictures that match', async () => {
  const child = await play(SillyAnimals, sample);
  for (const name of ['fish', 'whale']) await child.drag(name, LEFT);
  await child.pass(30_000);
  expect(child.heard).toContain('These two match the word');
  expect(child.open.filter((name) => name === 'btnBg1')).toHaveLength(2);
});
