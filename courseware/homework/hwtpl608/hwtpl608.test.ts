/*
 * Plays the second sample page, with three pairs, by tapping at places on the stage, since both
 * rows are shuffled. It first taps every speaker and card and notes by the sound heard which one
 * lies where; all lines are then drawn by tapping the eggs found this way.
 */
import { expect, test } from 'vitest';
import { type Child, play } from '#flow/testing';
import { tap } from '#stage/testing';
import Hwtpl608 from './hwtpl608';
import sample from './sample-lesson';

/** Listens to a row and tells where the eggs of its sounds are. */
async function eggsOf(child: Child, speakers: { x: number; y: number }[], toEgg: number) {
  const eggs: Record<string, { x: number; y: number }> = {};
  for (const { x, y } of speakers) {
    tap(child.game, x, y);
    await child.pass(100);
    // The egg lies straight below a speaker or above a card: a speaker at y = 143 has its egg at
    // 184.
    eggs[child.heard.at(-1)!] = { x, y: y + toEgg };
  }
  return eggs;
}

test('lines can be moved and removed; a wrong one takes all lines with it', async () => {
  const child = await play(Hwtpl608, { pages: sample.pages.slice(1, 2) });
  await child.pass(100);
  const row = [250, 400, 550];
  const speakers = await eggsOf(
    child,
    row.map((x) => ({ x, y: 143 })),
    41,
  );
  const cards = await eggsOf(
    child,
    row.map((x) => ({ x, y: 366 })),
    -72,
  );
  const [day, night, rain] = ['It shines in the day.', 'It shines at night.', 'It keeps the rain away.'].map(
    (sound) => speakers[sound],
  );
  const { sun, moon, umbrella } = cards;
  const join = async (...ends: { x: number; y: number }[]) => {
    for (const { x, y } of ends) tap(child.game, x, y);
    await child.pass(50);
  };
  const canCheck = () => child.open.includes('yellowCheckBtn') || child.open.includes('greenCheckBtn');

  // Only the umbrella is joined rightly. Either end of a line may be tapped first.
  await join(day, moon, sun, night, rain, umbrella);
  expect(canCheck()).toBe(true);
  // Tapping both ends of a standing line parts them, and two lines of three are not enough to
  // check.
  await join(umbrella, rain);
  expect(canCheck()).toBe(false);
  await join(rain, umbrella);
  await child.tap('yellowCheckBtn');
  expect(child.sounding).toEqual(['wrong']);
  // Four blinks of 300 ms take 1200 ms; then the lines are gone.
  await child.pass(1300);

  // The moon's second line takes away its first, so again only two are left.
  await join(day, moon, rain, umbrella, night, moon);
  expect(canCheck()).toBe(false);
  await join(day, sun);
  await child.tap('yellowCheckBtn');
  await child.tap('finishBtn');
  expect(child.results).toMatchObject([{ CorrectPoints: 0, SubCorrectPoints: 1 }]);
});
