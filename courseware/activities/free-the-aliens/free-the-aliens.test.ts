/*
 * Plays the game to both of its ends: by filling the board with stars and by running out of time.
 * Sounds are counted by name to see what happened, and the points show which answers were
 * reported.
 */
import { expect, test } from 'vitest';
import { type Child, play } from '#flow/testing';
import FreeTheAliens from './free-the-aliens';
import sample from './sample-lesson';

const count = (child: Child, sound: string) => child.heard.filter((heard) => heard === sound).length;

// With `b` as the one letter there are no wrong aliens, and the long time lets 33 stars come
// first, so the sound for the end of time is not heard. Points of three games would be 99; 33
// shows that the list starts anew. The sum may be higher by the aliens still waiting at the end.
test('the last star ends a game; the third game has no replay, and only it counts', async () => {
  const lesson = { ...sample, letters: ['b'], frequency: 500, gameTime: 250_000 };
  const child = await play(FreeTheAliens, lesson);
  for (let game = 1; game <= 3; game++) {
    for (let i = 0; i < 33; i++) await child.tap('b');
    await child.tap(game < 3 ? 'toolbarIconReplay' : 'toolbarIconExit');
  }
  expect(count(child, 'fanfare')).toBe(0);
  expect(child.open).not.toContain('toolbarIconReplay');
  const [{ SumPoints, CorrectPoints }] = child.results;
  expect(CorrectPoints).toBe(33);
  expect(SumPoints).toBeLessThanOrEqual(33 + sample.max);
});

// 25 seconds in 25 steps make one tick a second. Apart from the single right tap, each question
// counts as failed, whether tapped wrongly or missed.
test('an alien with another letter goes, one that waited too long is missed, and the time ends', async () => {
  const child = await play(FreeTheAliens, { ...sample, letters: ['b', 'd'], gameTime: 25_000 });
  await child.tap('d');
  expect(count(child, 'wrong')).toBe(1);
  await child.tap('b');
  expect(child.find('star')).toHaveLength(1);
  await child.tap('toolbarIconExit');
  expect([count(child, 'tick'), count(child, 'fanfare')]).toEqual([25, 1]);
  const [{ SumPoints, CorrectPoints, SubCorrectPoints }] = child.results;
  expect(CorrectPoints).toBe(1);
  expect(SubCorrectPoints).toBe(SumPoints - 1);
  expect(SumPoints).toBeGreaterThan(3);
});
