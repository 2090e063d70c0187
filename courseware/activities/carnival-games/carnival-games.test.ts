/*
 * Plays the carnival activity through a simulated child, from the pictures to the throws and the
 * reported result. The helpers press a picture of a given page and throw at a point of the stall.
 * A throw can only follow once the stall is open, so the helper lets time pass first.
 */
import { expect, test } from 'vitest';
import { tap } from '#stage/testing';
import { type Child, play } from '#flow/testing';
import CarnivalGames from './carnival-games';
import sample from './sample-lesson';

/** Throws at a point, as soon as that is possible. */
async function hurl(child: Child, x: number, y: number) {
  // Goes on in steps of 50 for at most 60,000, so a stall that stays shut fails the next check
  // instead of hanging.
  for (let waited = 0; !child.open.includes('stall') && waited < 60_000; waited += 50) await child.pass(50);
  expect(child.open).toContain('stall');
  tap(child.game, x, y);
  await child.pass(50);
}
/**
 * Leaves out the rabbit's animation, so that every option can be tapped by the name of its
 * picture.
 */
const easy = sample.map((page) => page.map(({ sound, pic }) => ({ sound, pic })));
const press = (child: Child, page: number, item: number) => child.tap(easy[page][item].pic);

// The seed decides the stall. The first throw hits nothing; the other four hit one target, and a
// star sounds four times but a balloon bursts once.
test.each([
  [7, 'star', [173, 118]],
  [3, 'boom', [195, 120]],
])('five words found at once are five throws (%s)', async (seed, hit, [x, y]) => {
  const child = await play(CarnivalGames, easy, seed);
  for (const page of easy.keys()) await press(child, page, 0);
  await hurl(child, 400, 560);
  for (let i = 0; i < 4; i++) await hurl(child, x, y);
  await child.tap('toolbarIconExit');
  expect(child.heard.filter((sound) => sound === hit)).toHaveLength(hit === 'boom' ? 1 : 4);
  expect(child.results).toMatchObject([{ CorrectPoints: 5, SumPoints: 5 }]);
});

// Items 1 and 2 are the wrong ones, since item 0 is the word asked for.
test('after the second miss only the right picture is open, and one throw is left for a child without luck', async () => {
  const child = await play(CarnivalGames, easy.slice(0, 1));
  await press(child, 0, 1);
  await press(child, 0, 2);
  await child.pass(15_000);
  expect(child.open.filter((name) => !name.startsWith('toolbar'))).toHaveLength(1);
  await child.tap('greenPanelLight');
  await hurl(child, 400, 560);
  await child.tap('toolbarIconExit');
  expect(child.heard).toContain('This picture matches the word');
  expect(child.results).toMatchObject([{ CorrectPoints: 0, SumPoints: 1 }]);
});
