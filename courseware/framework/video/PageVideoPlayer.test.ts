/*
 * Drives the page video player with a clock that is moved by hand and an audio driver that makes
 * no sound. `start` puts its own `page.files` in place, which notes each path asked for and holds
 * the film's bytes back for 500 ms. The tests then move the clock and compare canvases, sounds and
 * calls of the end callback.
 */
import { beforeEach, expect, test } from 'vitest';
import { page } from '#stage';
import { quietPage, type SilentDriver, type TestClock, testFiles } from '#stage/testing';
import film from '../../../demo/clips/cat.mpegts?url';
import { Courseware } from '../core/Courseware';

const bytes = await (await fetch(film)).arrayBuffer();
const canvases = () => document.querySelectorAll('canvas').length;

let clock: TestClock;
let audio: SilentDriver;
let activity: Courseware;
let asked: string[];

beforeEach(start);

/**
 * Vitest hands a hook its test context, which is no number, so the rate falls back to 60; a test
 * can call this itself with another rate.
 */
async function start(hz?: unknown) {
  ({ clock, audio } = quietPage(typeof hz === 'number' ? hz : 60));
  asked = [];
  const files = testFiles();
  page.files = {
    picture: (address) => files.picture(address),
    async bytes(address) {
      asked.push(address.replace(/.*\/upload/, ''));
      if (!address.includes('film.ts')) return files.bytes(address);
      await new Promise<void>((come) => clock.timeout(come, 500));
      return bytes;
    },
  };
  activity = new Courseware();
  await activity.ready;
  // What the activity asked for while it got ready is forgotten, so a test sees just its own
  // requests.
  asked = [];
  // Vitest runs a function returned by `beforeEach` after the test.
  return () => {
    activity.destroy();
    activity.mainBox.remove();
  };
}

test.each(['film', 'film.mp4', 'film.ts'])(
  '"%s" plays over the page; the sound waits for the pictures',
  async (name) => {
    const before = canvases();
    const ends: number[] = [];
    const player = activity.createRecyclingVideoPlay(name, { width: 400, height: 300 }, () =>
      ends.push(clock.now()),
    );
    expect(asked).toEqual(['/Video/film.ts']);
    expect(player.canvas?.getBoundingClientRect()).toMatchObject({ width: 400, height: 300 });
    await clock.advance(400);
    expect(audio.heard).toEqual([]);
    await clock.advance(200);
    expect(player.canvas?.getContext('2d')?.getImageData(5, 5, 1, 1).data[2]).toBeGreaterThan(200); // the sky
    expect(audio.heard).toEqual([expect.stringContaining('/Audio/film.mp3')]);

    activity.gamePause();
    await clock.advance(10_000);
    activity.gamePause();
    // The ten seconds between the two calls do not count. About 100 ms had played before them, so
    // 2850 more make 2950 of the film's 3000, and the next 100 pass its end.
    await clock.advance(2850);
    expect(ends).toEqual([]);
    await clock.advance(100);
    expect(ends).toHaveLength(1);
    expect(canvases()).toBe(before);
  },
);

test('a missing video ends at once; a new video takes the place of the one before', async () => {
  const before = canvases();
  let ended = 0;
  activity.createVideoPlay('film', { autoplay: false }, () => ended++);
  activity.createVideoPlay('missing', {}, () => ended++);
  // One canvas more, not two: the second call removed that of the first.
  expect(canvases()).toBe(before + 1);
  await clock.advance(50);
  expect(ended).toBe(1);
  activity.destroy();
  expect(canvases()).toBe(before);
});

test('on a phone that draws eight pictures a second the film ends with its sound', async () => {
  const end = await start(8);
  let ended = 0;
  activity.createRecyclingVideoPlay('film', { width: 400, height: 300 }, () => (ended = clock.now()));
  const began = clock.now() + 500; // its file comes
  await clock.advance(5000);
  // At eight pictures a second a step takes 125 ms, so the margin is a little over two steps.
  expect(Math.abs(ended - began - 3000)).toBeLessThan(300);
  end();
});
