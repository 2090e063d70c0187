/*
 * Plays the sample lesson through both endings of a page: the right food leads to pressed stones
 * and a meal, two wrong foods to a crossing without presses. Fanfares count the meals, while the
 * result credits only the page solved without a miss.
 */
import { expect, test } from 'vitest';
import { type Child, play } from '#flow/testing';
import MonsterBlend from './monster-blend';
import sample from './sample-lesson';

/** Food that is let go a little too high. */
const ABOVE_PLATE = { x: 735, y: 350 };

const listen = (child: Child) => child.tap('SilPlayer');

test('a fed monster grows, one that was given two wrong foods crosses by itself', async () => {
  const child = await play(MonsterBlend, sample);
  await listen(child);
  await child.drag('egg', ABOVE_PLATE);
  for (const stone of ['stone0', 'stone1', 'plate1']) await child.tap(stone);
  // The fanfare comes after the eating action, so it must still be missing here.
  expect(child.heard).not.toContain('fanfare');

  await listen(child);
  await child.drag('egg', 'plate1');
  await child.drag('cheese', 'plate1');
  for (const stone of ['stone0', 'stone1', 'stone2', 'plate1']) await child.tap(stone);

  await listen(child);
  await child.drag('cheese', 'plate1');
  await child.drag('pie', 'plate1');
  await child.tap('toolbarIconExit');
  expect(child.heard.filter((sound) => sound === 'fanfare')).toHaveLength(2);
  expect(child.results).toMatchObject([{ CorrectPoints: 1, SubCorrectPoints: 0, SumPoints: 3 }]);
});
