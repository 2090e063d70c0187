/*
 * Checks sounds and tweens against a clock that moves only when a test advances it, and the Web
 * Audio player against real time. Each test gets a quiet page and a new game with one loaded clip,
 * which lasts 1000 ms by the silent driver's default. Callbacks write into `heard`, mostly with
 * the clock's time, so that one comparison shows what ended, when, and that nothing else did.
 */
import { beforeEach, describe, expect, test } from 'vitest';
import { Game, page, Tween } from './index';
import { type Clip, WebAudio } from './sound';
import { quietPage, type TestClock } from './testing';
import { wavOf } from './wav';

let game: Game;
let clock: TestClock;
let heard: string[];

beforeEach(async () => {
  ({ clock } = quietPage());
  heard = [];
  game = new Game();
  await game.load.audio('word', 'word.mp3').finished();
  await game.ready;
});

describe('a sound', () => {
  const play = (key: string, loop = false) => {
    const sound = game.sound.add(key, 1, loop);
    sound.onStop.add((_, ended) => heard.push(`${ended ? 'ended' : 'stopped'} ${clock.now()}`));
    return sound.play();
  };

  test('tells whether it has ended or was stopped', async () => {
    play('word');
    const cut = play('word');
    const loop = play('word', true);
    // Without a clip, the end is a timeout of 0: it is noted at time 0, but only once the clock is
    // advanced.
    play('missing');
    expect(heard).toEqual([]); // never inside `play`
    await clock.advance(300);
    cut.stop();
    // The second stop finds neither a voice nor a paused position, so it notes nothing.
    cut.stop();
    await clock.advance(5000);
    // The loop has run for 5300 ms, and 5300 % 1000 = 300.
    expect([loop.isPlaying, loop.currentTime]).toEqual([true, 300]);
    // Takes the handlers off before stopping, hence no `stopped 5300`.
    loop.destroy();
    expect(heard).toEqual(['ended 0', 'stopped 300', 'ended 1000']);
  });

  test('goes on where it was paused, and begins anew when it is played again', async () => {
    const sound = play('word');
    await clock.advance(600);
    sound.pause();
    await clock.advance(5000);
    expect([sound.isPlaying, sound.currentTime]).toEqual([false, 600]);
    sound.resume();
    await clock.advance(300);
    // At 5900 the sound stands at 900. Starting over from 500 drops the old voice silently and
    // leaves 500 ms, so it ends at 6400.
    sound.play(500);
    await clock.advance(5000);
    expect(heard).toEqual(['ended 6400']);
    sound.volume = 3;
    expect(sound.volume).toBe(1);
  });
});

test('a real clip sounds for its length, a broken one ends, a stopped one is silent', async () => {
  const driver = new WebAudio();
  const load = (file: ArrayBuffer) => driver.load('', { ...page.files, bytes: async () => file });
  const ended = (clip: Clip) => new Promise<void>((resolve) => clip.play(0, 1, false, resolve));
  const clip = await load(wavOf(Array<number>(800).fill(0), 8000));
  driver.unlock();
  // Decoding fails, and the rejection ends the voice. Waiting for it also gets the context opened
  // before time is taken below.
  await ended(await load(new ArrayBuffer(9)));
  const begin = performance.now();
  await ended(clip);
  expect(performance.now() - begin).toBeGreaterThan(80);
  const voice = clip.play(50, 0.5, false, () => heard.push('ended'));
  // The source starts asynchronously; until then the position is the one given.
  expect([voice.volume, Math.round(voice.currentTime)]).toEqual([0.5, 50]);
  voice.stop();
  // Another full playing leaves the stopped voice time to report an end by mistake.
  await ended(clip);
  expect(heard).toEqual([]);
});

describe('a tween', () => {
  const noting = (tween: Tween) => {
    tween.onComplete.add(() => heard.push(`${Math.round(clock.now())}`));
    return tween;
  };

  test('chains, goes there and back, and starts again from where things are', async () => {
    const sprite = game.add.sprite();
    const back = noting(game.add.tween(sprite).to({ x: 0, scale: { x: 3 } }, 500));
    const there = noting(game.add.tween(sprite).to({ x: '+100' }, 1000))
      .chain(back)
      .start();
    await clock.advance(1000);
    expect(Math.round(sprite.x)).toBe(100);
    await clock.advance(500);
    expect([sprite.x, sprite.scale.x, heard.length]).toEqual([0, 3, 2]);
    sprite.x = 50;
    // `+100` counts from the place at this start: 50 + 100 = 150.
    there.start();
    await clock.advance(1000);
    expect(Math.round(sprite.x)).toBe(150);
    there.stop();

    heard = [];
    back.stop();
    const twice = noting(game.add.tween(sprite).to({ y: [50, 10] }, 100, undefined, 0, 1, true)).start();
    await clock.advance(400);
    expect([sprite.y, heard.length, twice.isRunning]).toEqual([0, 1, false]);
  });

  test('ends silently when it is stopped or its target is destroyed', async () => {
    const sprite = game.add.sprite();
    const tweens = [sprite, sprite.scale].map((target) =>
      noting(game.add.tween(target).to({ x: 9 }, 100)).start(),
    );
    const other = { x: 0 };
    noting(game.add.tween(other).to({ x: 1 }, 0))
      .start()
      .stop();
    noting(game.add.tween(other).to({ x: 1 }, 0))
      .start()
      .stop(true);
    // A single note: `start` doesn't complete even a tween of 0 ms at once, and only `stop(true)`
    // reports completion.
    expect(heard).toEqual(['0']);
    sprite.destroy();
    await clock.advance(1000);
    expect([heard, tweens.map(({ isRunning }) => isRunning)]).toEqual([['0'], [false, false]]);
  });
});
