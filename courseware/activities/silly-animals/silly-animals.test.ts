/*
 * Plays the picture game with a simulated child and checks winning, dragging, reminders and the
 * help after two misses.
 */
import { expect, test } from 'vitest';
import { play } from '#flow/testing';
import { cutout, say } from '#framework/media';
import { drag } from '#stage/testing';
import sample from './sample-lesson';
import SillyAnimals from './silly-animals';

/**
 * These points are the centres of the two boxes, so a picture dropped there lands in one.
 */
const LEFT = { x: 300, y: 185 };
const RIGHT = { x: 500, y: 185 };

test('clean pages win animals, a page with a miss does not count', async () => {
  const child = await play(SillyAnimals, sample);
  for (const [first, second] of [
    ['cow', 'pig'],
    ['fish', 'octopus'],
    ['bird', 'bat'],
  ]) {
    // One miss on the second page leaves two clean pages of three, which is the expected score.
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

test('a picture that moves can be dragged; beside the boxes it goes back, wherever it was held', async () => {
  const moving = { sil: cutout('cow', 110, 110), sound: say('cow'), position: { x: -55, y: -55 } };
  const [page] = sample.pages;
  const child = await play(SillyAnimals, { pages: [{ ...page, words: [moving, ...page.words.slice(1)] }] });
  await child.pass(30_000);
  const corner = () => child.find('SilPlayer')[0].toStage(0, 0);
  const home = corner();
  drag(child.game, { x: home.x + 80, y: home.y + 80 }, { x: 400, y: 300 });
  // The picture is 110 wide and its corner lies 55 from its centre. Dropped at 400, 300, the
  // corner is at 345, 245: the centre has moved under the pointer, although the picture was held
  // elsewhere.
  expect(corner()).toEqual({ x: 345, y: 245 });
  await child.pass(1000);
  expect(corner()).toEqual(home);
});

test('a page reminds an idle child twice', async () => {
  const child = await play(SillyAnimals, sample);
  const count = () => child.heard.filter((said) => said.startsWith('Move ')).length;
  await child.pass(120_000);
  // One request and two reminders make three.
  expect(count()).toBe(3);
  await child.drag('cow', LEFT);
  await child.pass(120_000);
  // The second picture brings one new request but no reminders, as the page has used up both.
  expect(count()).toBe(4);
});

test('two misses in a row leave only the pictures that match', async () => {
  const child = await play(SillyAnimals, sample);
  // Both wrong pictures of the page are used up here, so cow and pig remain.
  for (const name of ['fish', 'whale']) await child.drag(name, LEFT);
  await child.pass(30_000);
  expect(child.heard).toContain('These two match the word');
  expect(child.open.filter((name) => name === 'btnBg1')).toHaveLength(2);
});
