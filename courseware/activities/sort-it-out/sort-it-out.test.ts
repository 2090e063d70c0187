/*
 * Plays the sorting activity from start to end with a scripted child, once with every drop right
 * and once with a wrong drop first. Both tests get through the photo page and the story pages with
 * `compare` and then drag pictures by name. The target of a right drag is looked up in the game
 * table, so the tests follow that table when a picture changes its circle.
 */
import { expect, test } from 'vitest';
import { type Child, play } from '#flow/testing';
import sample from './sample-lesson';
import SortItOut from './sort-it-out';
import { game } from './sort-it-out-game';

const AREAS = { green: { x: 130, y: 300 }, blue: { x: 680, y: 300 }, both: { x: 400, y: 220 } };
const NAMES = ['blueDoor', 'greenDoor', 'gift', 'monster', 'coat', 'lamp'];
/**
 * The index in NAMES is used in `game.spritArr`, so both lists have to keep the same order.
 */
const sortedTo = (name: string) => AREAS[game.spritArr[NAMES.indexOf(name)].bgb];

async function compare(child: Child, same: string, different: string) {
  await child.tap(same);
  await child.tap(different);
  // Each story page ends with the next button, so one tap is needed for each story.
  for (let i = 0; i < 2; i++) await child.tap('toolbarIconNext');
}

test('six pictures come into their circles', async () => {
  const child = await play(SortItOut, sample);
  await compare(child, 'sailboat', 'castle');
  for (const name of NAMES) await child.drag(name, sortedTo(name));
  await child.tap('toolbarIconExit');
  expect(child.heard).not.toContain('Sorry, these are not the same.');
  expect(child.results).toMatchObject([{ SumPoints: 0 }]);
});

test('a picture in the wrong circle has to find its place before the others', async () => {
  const child = await play(SortItOut, sample);
  await compare(child, 'house', 'woman standing');
  expect(child.heard).toContain('Look at the shoes. They are different.');
  const [coat] = child.find('coat');
  const { x, y } = coat;
  await child.drag('coat', { x: 400, y: 430 }); // nowhere
  await child.pass(1000);
  await child.drag('coat', AREAS.green);
  await child.pass(12_000);
  // `coat` is the live sprite, while `x` and `y` were read before the first drag, so this shows
  // that a wrong drop puts the picture back where it started.
  expect(coat).toMatchObject({ x, y });
  expect(child.open.filter((name) => NAMES.includes(name))).toEqual(['coat']);
  await child.drag('coat', AREAS.both);
  for (const name of NAMES) if (name !== 'coat') await child.drag(name, sortedTo(name));
  await child.tap('toolbarIconExit');
  expect(child.results).toHaveLength(1);
});
