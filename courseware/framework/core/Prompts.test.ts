/*
 * Plays lists of sounds on a test clock and compares what was heard with how each list ended.
 * `say` notes 'over' when a prompt ends for whatever reason, then 'heard' or 'cut' if its promise
 * resolves. An 'over' with nothing after it therefore means that the waiting code never goes on.
 */
import { expect, test } from 'vitest';
import { startQuietly } from '../testing';
import type { Courseware, SoundOptions } from './Courseware';

async function start() {
  const { game, clock, heard } = await startQuietly(['a', 'b', 'c', 'new']);
  const told: string[] = [];
  /** Says a list and notes how it ended. */
  const say = (keys: string[], options?: SoundOptions) =>
    void game
      .playMultiPromise(keys, { ...options, over: () => told.push('over') })
      .then((sound) => told.push(sound ? `heard ${sound.key}` : 'cut'));
  return { game, clock, heard, told, say };
}

test.each<{ how: string; cut(game: Courseware): unknown; told: string[]; heard: string }>([
  { how: 'nothing', cut: () => {}, told: ['over', 'heard c'], heard: 'a b c' },
  {
    how: 'another prompt',
    cut: (game) => game.playSoundPromise('new'),
    told: ['over', 'cut'],
    heard: 'a b new',
  },
  {
    how: 'a prompt that drops it',
    cut: (game) => game.playSoundPromise('new', { invokePendingPromise: false }),
    told: ['over'],
    heard: 'a b new',
  },
  { how: 'an empty prompt', cut: (game) => game.playMultiPromise([]), told: ['over', 'cut'], heard: 'a b' },
  { how: 'soundStopAll', cut: (game) => game.soundStopAll(), told: ['over', 'cut'], heard: 'a b' },
  { how: 'the end of the activity', cut: (game) => game.destroy(), told: ['over'], heard: 'a b' },
  {
    how: 'a sound beside it, which the next one of the list stops,',
    // Here 'new' doesn't cut the list; it is stopped itself when 'c' begins, so the list is still
    // heard to its end.
    cut: (game) => game.playSoundPromise('new', { stopCurrentAudio: false }),
    told: ['over', 'heard c'],
    heard: 'a b new c',
  },
])('a list cut by $how is one prompt', async ({ cut, told: expected, heard: sounds }) => {
  const { game, clock, heard, told, say } = await start();
  say(['a', 'b', '', 'c']);
  // By now 'a' has ended and 'b' is playing, so each cut falls in the middle of the list.
  await clock.advance(1500);
  void cut(game);
  await clock.advance(10_000);
  expect(told).toEqual(expected);
  expect(heard()).toBe(sounds);
});

test('a signal ends its own prompt for good, and no other', async () => {
  const { clock, heard, told, say } = await start();
  const step = new AbortController();
  say(['a', 'b'], { signal: step.signal });
  // Without this option 'c' would cut the first prompt before the signal could.
  say(['c'], { stopCurrentAudio: false });
  await clock.advance(500);
  step.abort();
  // The signal is already aborted, so this ends without a sound and leaves 'c' playing.
  say(['a'], { signal: step.signal });
  await clock.advance(5000);
  expect(heard()).toBe('a c');
  expect(told).toEqual(['over', 'over', 'over', 'heard c']);
});

test('a missing sound ends at once, an empty prompt too', async () => {
  const { clock, told, say } = await start();
  say(['missing']);
  await clock.advance(20);
  say([]);
  await clock.advance(0);
  // A missing sound still resolves with its sound object, while an empty list resolves with
  // nothing and so reads as 'cut'.
  expect(told).toEqual(['over', 'heard missing', 'over', 'cut']);
});
