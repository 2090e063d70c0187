/*
 * Runs whole games on the clock that `quietPage` hands out, so that minutes of play need not be
 * waited for. Each test builds a game and waits for `ready`, since by then the first state is
 * created and the loop is going, and then lets time pass with `clock.advance`. What happened
 * meanwhile is counted or noted in a list and compared.
 */
import { expect, test } from 'vitest';
import { Easing, Game, page, type State } from './index';
import { quietPage, tap } from './testing';

test.each([30, 60, 90, 144])('a minute has 3600 steps on a screen of %i Hz', async (hz) => {
  const { clock } = quietPage(hz);
  let steps = 0;
  const game = new Game({ state: { update: () => steps++ } });
  await game.ready;
  await clock.advance(60_000);
  // A frame turns the time passed into whole steps and carries the rest on: at 30 Hz each frame
  // makes two, at 90 Hz three frames make two. Rounding loses nothing, so a minute gives 60 · 60 =
  // 3600.
  expect(steps).toBe(3600);
});

test('three minutes of an activity pass within seconds, each thing in its time', async () => {
  const { clock, audio } = quietPage();
  const counts = { rounds: 0, steps: 0, frames: 0, waits: 0, presses: 0 };
  const game: Game = new Game({
    state: { preload: () => game.load.audio('word', 'word.mp3'), update: () => counts.steps++ },
  });
  await game.ready;
  const card = game.add.sprite(0, 0, game.add.bitmapData(100, 100));
  card.inputEnabled = true;
  card.addAnimation('turn', [0, 0, 0], 5).onComplete.add(() => counts.frames++);
  card.events.onInputDown.add(() => counts.presses++);

  /** Five seconds: a sound of one second, a wait of 1.5, a tween of 1.9, an animation of 0.6. */
  const round = async () => {
    await new Promise<void>((next) =>
      game.sound
        .add('word')
        .play()
        .onStop.addOnce(() => next()),
    );
    await new Promise<void>((next) => clock.timeout(next, 1500));
    const tween = game.add.tween(card).to({ x: '+10' }, 1900, Easing.Bounce.Out).start();
    await new Promise<void>((next) => tween.onComplete.add(() => next()));
    card.play('turn')?.onComplete.addOnce(() => {
      counts.waits++;
      counts.rounds++;
      // The card stands 10 pixels further right after each round, so the press has to go along
      // with it.
      tap(game, card.x + 5, 5);
      void round();
    });
  };
  void round();

  const begin = performance.now();
  await clock.advance(180_000);
  expect(performance.now() - begin).toBeLessThan(5000);
  expect(counts).toEqual({ rounds: 36, steps: 10_800, frames: 36, waits: 36, presses: 36 });
  expect(audio.heard).toHaveLength(37); // the last one has just begun
  expect(Math.round(card.x)).toBe(360);
});

test('states take turns, and the stage outlasts them', async () => {
  const { clock } = quietPage();
  const heard: string[] = [];
  const state = (name: string): State => ({
    create: () => heard.push(`${name} created`),
    shutdown: () => heard.push(`${name} left`),
  });
  const game = new Game({ state: state('first') });
  game.addState('second', state('second'));
  game.addState('third', { ...state('third'), update: () => heard.push(`third ${clock.now()}`) });
  await game.ready;
  const toolbar = game.add.group(game.stage);
  const picture = game.add.sprite();
  // The first state is left at once. Starting the third replaces the state that is waited for, so
  // the second gives up when its files are there: it is neither created nor left.
  void game.start('second'); // left before it has loaded
  await game.start('third');
  expect([toolbar.alive, picture.alive]).toEqual([true, false]);
  // Waits run before `update` within a step. The game ends in its first step, so the third state's
  // `update` gets no chance to note anything.
  game.time.after(1, () => game.destroy());
  await clock.advance(100);
  expect(heard).toEqual(['first created', 'first left', 'third created', 'third left']);
});

test('an error in a step does not end the game', async () => {
  const { clock } = quietPage();
  let steps = 0;
  const update = () => {
    if (++steps === 1) throw new Error('in an activity');
  };
  await new Game({ state: { update } }).ready;
  // The next frame is asked for before the steps run, so the loop outlives the error that comes
  // out of `advance` here.
  await expect(clock.advance(100)).rejects.toThrow('in an activity');
  await clock.advance(100);
  expect(steps).toBeGreaterThan(5);
});

test('a pause holds steps, waits, tweens and sounds', async () => {
  const { clock } = quietPage();
  const game: Game = new Game({ state: { preload: () => game.load.audio('word', 'word.mp3') } });
  await game.ready;
  const heard: string[] = [];
  const mover = { x: 0 };
  game.time.after(500, () => heard.push('wait'));
  game.add.tween(mover).to({ x: 10 }, 1000).start();
  game.sound
    .add('word')
    .play()
    .onStop.add((_, ended) => heard.push(ended ? 'sound ended' : 'sound stopped'));
  await clock.advance(400);
  game.paused = true;
  const { x } = mover;
  await clock.advance(10_000);
  expect([heard, mover.x]).toEqual([[], x]);
  game.paused = false;
  // That makes 400 + 590 = 990 ms of play: the wait of 500 is over, the sound of one second is
  // not. The 20 below carry sound and tween past 1000; the pause counts for nothing.
  await clock.advance(590);
  expect(heard).toEqual(['wait']);
  await clock.advance(20);
  expect(heard).toEqual(['wait', 'sound ended']);
  expect(Math.round(mover.x)).toBe(10);
  expect(page.random()).toBeLessThan(1);
});
