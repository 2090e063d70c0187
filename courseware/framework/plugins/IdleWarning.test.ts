/*
 * Lets a reminder run on a test clock and notes the second of each call. `start` makes a warning
 * whose reminder calls `done` after 1.5 seconds, since the next countdown begins only then. The
 * timer ticks once a second, so times come out in whole seconds.
 */
import { expect, test } from 'vitest';
import { startQuietly } from '../testing';

/** A reminder that takes a second and a half; `given` tells when each one came and how many were left. */
async function start(seconds: number, count?: number) {
  const { game, clock } = await startQuietly();
  const begin = clock.now();
  const given: [second: number, left: number][] = [];
  const warning = game.createWarning(
    seconds,
    (done) => {
      given.push([Math.round((clock.now() - begin) / 1000), warning.warningCount]);
      clock.timeout(done, 1500);
    },
    undefined,
    count,
  );
  return { clock, given, warning };
}

// The count is lowered before the reminder is called, hence 1 and 0 for two reminders, and from -1
// downwards without a limit. After the one at 15, `done` comes at 16.5 and the ticks 17 to 31 make
// the next 15 seconds. A count of 0 still gives one reminder, 9.5 seconds are rounded up to 10,
// and 0 seconds means none.
test.each([
  {
    seconds: 15,
    count: 2,
    given: [
      [15, 1],
      [31, 0],
    ],
  },
  { seconds: 15, count: 0, given: [[15, 0]] },
  {
    seconds: 20,
    count: undefined,
    given: [
      [20, -2],
      [41, -3],
      [62, -4],
    ],
  },
  { seconds: 9.5, count: 1, given: [[10, 0]] },
  { seconds: 0, count: 1, given: [] },
])('after $seconds seconds without a sign, $count times', async ({ seconds, count, given: expected }) => {
  const { clock, given, warning } = await start(seconds, count);
  warning.start();
  await clock.advance(80_000);
  expect(given).toEqual(expected);
});

test('a sign of the child begins the countdown anew; a stopped reminder waits for its start', async () => {
  const { clock, given, warning } = await start(15, 1);
  warning.start();
  await clock.advance(10_000);
  warning.reset();
  await clock.advance(20_000);
  expect(given).toEqual([[25, 0]]);

  // `reset` fills the countdown again, but the timer stands still until `start`.
  warning.stop();
  warning.reset();
  await clock.advance(30_000);
  expect(given).toHaveLength(1);
  warning.start();
  await clock.advance(16_000);
  expect(given).toHaveLength(2);
});

test('set anew while it runs, it keeps to one countdown', async () => {
  const { game, clock } = await startQuietly();
  const given: string[] = [];
  game.createIdleWarning(10, () => given.push('old')).start();
  await clock.advance(5000);
  const warning = game.createIdleWarning(10, () => given.push('new'));
  warning.start();
  // At 14 seconds the old warning, due at 10, must have stayed silent; the new one began at 5 and
  // is due at 15.
  await clock.advance(9000);
  expect(given).toEqual([]);
  await clock.advance(2000);
  expect(given).toEqual(['new']);
});
