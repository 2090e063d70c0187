import { beforeEach, expect, test } from 'vitest';
import { page } from '#stage';
import { quietPage, tap, testFiles, type TestClock } from '#stage/testing';
import { Courseware } from '../core/Courseware';
import { type SilData, type SilOptions, SilPlayer } from './SilPlayer';

const STEP = 1000 / 60;

/** Ten frames: the piece of frame n stands at x = 10 · n; every other frame has an upturned second piece. */
const hop: SilData = {
  instances: [
    { x: 0, y: 0, width: 40, height: 30 },
    { x: 40, y: 0, width: 20, height: 20 },
  ],
  frames: Array.from({ length: 10 }, (_, n) => ({
    instances: [
      { instanceIndex: 0, translate: [10 * n, 0], scale: [1, 1], rotation: 0 },
      { ...(n % 2 && { instanceIndex: 1 }), translate: [0, 50], scale: [1, -1], rotation: 0.5 },
    ],
  })),
};

let clock: TestClock;
let activity: Courseware;

beforeEach(async () => {
  ({ clock } = quietPage());
  page.files = testFiles((address) => (address.endsWith('hop.json') ? JSON.stringify(hop) : undefined));
  activity = new Courseware({}, () => activity.loadSil('hop'));
  await activity.ready;
  return () => {
    activity.destroy();
    activity.mainBox.remove();
  };
});

/** An animation and what it has told. */
function play(options: SilOptions = {}, name = 'hop') {
  const told: string[] = [];
  const onStop = () => told.push('stop');
  const onRepeat = () => told.push('repeat');
  const player = new SilPlayer(activity, name, {
    isLoop: false,
    autoPlay: true,
    onStop,
    onRepeat,
    ...options,
  });
  const seen = () => player.children.filter(({ visible }) => visible).map(({ x, width }) => [x, width]);
  return { player, told, seen };
}

test('draws a frame every few steps, plays as often as told, and stops with its last frame', async () => {
  const { player, told, seen } = play({ playSpeed: 3, playCount: 2 });
  expect(seen()).toEqual([[0, 40]]);
  await clock.advance(6 * STEP);
  expect(seen()).toEqual([[10, 40], [0, 20]]); // prettier-ignore
  await clock.advance(53 * STEP);
  expect(told).toEqual(['repeat']);
  await clock.advance(STEP);
  expect(told).toEqual(['repeat', 'stop']);
  expect(seen()[0]).toEqual([90, 40]);

  player.start();
  await clock.advance(60 * STEP);
  expect(told).toEqual(['repeat', 'stop', 'repeat', 'stop']);
});

test('pauses, shows single frames, and runs backwards', async () => {
  const { player, told, seen } = play({ isbackRun: true, isLoop: true });
  await clock.advance(4 * STEP);
  expect(seen()[0][0]).toBe(60);
  player.pause();
  player.start(); // only `resume` goes on
  await clock.advance(1000);
  expect(seen()[0][0]).toBe(60);
  player.resume();
  await clock.advance(STEP);
  expect(seen()[0][0]).toBe(50);
  player.drawFrameById(0);
  expect(seen()[0][0]).toBe(90);
  player.destroy();
  player.destroy();
  await clock.advance(1000);
  expect(told).toEqual(['stop']);
});

test('tells nobody of its end when the activity goes', () => {
  const { told } = play();
  activity.destroy();
  expect(told).toEqual([]);
});

test('a press on a piece reaches the animation, also on one that stands on its head', () => {
  const { player } = play({ autoPlay: false, x: 300, y: 200 });
  const pressed: string[] = [];
  player.onChildInputDown.add(({ rotation }) => pressed.push(`${rotation}`));
  player.drawFrameById(1);
  tap(activity, 325, 210);
  tap(activity, 305, 240);
  tap(activity, 400, 400);
  expect(pressed).toEqual(['0', '-0.5']);
});

test('an animation that was not loaded ends at once', async () => {
  const { told, seen } = play({}, 'missing');
  await clock.advance(STEP);
  expect(told).toEqual(['stop']);
  expect(seen()).toEqual([]);
});
