/*
 * Drives a Timer with a test clock and checks when it fires. `startTimer` collects the firings, in
 * tenths of a second since its creation, and the word 'stop' in one list, which shows both time
 * and order.
 */
import { expect, test } from 'vitest';
import { startQuietly } from '../testing';
import { Timer, type TimerOptions } from './Timer';

async function startTimer(options: TimerOptions, onRepeat: (timer: Timer) => void = () => {}) {
  const { game, clock } = await startQuietly();
  const begin = clock.now();
  const fired: (number | string)[] = [];
  const timer = new Timer(game, { ...options, stop: () => fired.push('stop') }, () => {
    // Firings wait for a frame and so come slightly late; rounding takes 1012 ms as 10.
    fired.push(Math.round((clock.now() - begin) / 100));
    onRepeat(timer);
  });
  return { game, clock, timer, fired };
}

// With `times: 0` it still fires once, since the count is lowered after the firing and only then
// compared with 0.
test.each<{ options: TimerOptions; seconds: number; fired: (number | string)[] }>([
  { options: {}, seconds: 3.5, fired: [10, 20, 30] },
  { options: { duration: 500, times: 3 }, seconds: 5, fired: [5, 10, 15, 'stop'] },
  { options: { duration: 500, times: 2, runAtFirst: true }, seconds: 5, fired: [0, 5, 'stop'] },
  { options: { duration: 500, times: 0 }, seconds: 5, fired: [5, 'stop'] },
])('$options fires at $fired tenths of a second', async ({ options, seconds, fired: expected }) => {
  const { clock, timer, fired } = await startTimer(options);
  timer.start();
  await clock.advance(seconds * 1000);
  expect(fired).toEqual(expected);
});

test('goes on where it was stopped, and makes up for nothing', async () => {
  const { game, clock, timer, fired } = await startTimer({});
  timer.start();
  await clock.advance(600);
  timer.stop();
  await clock.advance(59_400);
  timer.start();
  await clock.advance(450);
  // 600 ms were lived before the stop, and the 400 still due run from the restart at 60,000:
  // 60,400 ms, or 604.
  expect(fired).toEqual([604]);

  game.logicLoop.pause = true;
  await clock.advance(5000);
  game.logicLoop.pause = false;
  // The first update after the pause counts all 5000 ms but fires once and resets `life`; 100 ms
  // are too few for another firing.
  await clock.advance(100);
  expect(fired).toHaveLength(2);
});

test('may be started or destroyed by its own callback', async () => {
  // The nested `start` runs before the count is lowered, so on the second firing the `stop` in
  // `#repeat` still has the last word.
  const restarted = await startTimer({ times: 2 }, (timer) => timer.start());
  restarted.timer.start();
  await restarted.clock.advance(5000);
  expect(restarted.fired).toEqual([10, 20, 'stop']);

  const destroyed = await startTimer({}, (timer) => timer.destroy());
  destroyed.timer.start();
  await destroyed.clock.advance(5000);
  destroyed.timer.start();
  expect(destroyed.fired).toEqual([10]);
});
