import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { device } from '#device';
import { usePhoneDouble } from '#device/testing';
import { tap } from '#stage/testing';
import { startQuietly } from '../testing';
import type { Toolbar, ToolbarOptions } from './Toolbar';

let left: number;
beforeEach(() => {
  left = 0;
  window.exitCourse = { exit: () => left++ };
});
afterEach(() => {
  delete window.exitCourse;
  delete window.nowSocket;
});

const nothing = () => {};

/** Presses a button where it stands; one that is switched off hears nothing. */
function press(toolbar: Toolbar, name: 'pauseBtn' | 'soundBtn' | 'replayBtn' | 'nextBtn' | 'exitBtn') {
  const bounds = toolbar[name]!.getBounds();
  tap(toolbar.courseware, bounds.x + bounds.width / 2, bounds.y + bounds.height / 2);
}

test.each<{ options: ToolbarOptions; from: number; to: number }>([
  { options: {}, from: 800, to: 736 },
  { options: { isGroupMoveIn: false }, from: 736, to: 736 },
  { options: { onlyShowPauseBtn: false, exitData: nothing }, from: 800, to: 684.8 },
  {
    options: {
      onlyShowPauseBtn: false,
      autoMoveIn: false,
      isGroupMoveIn: false,
      soundData: { sound: 'a' },
      replayData: nothing,
      nextData: nothing,
      exitData: nothing,
    },
    from: 528.2,
    to: 528.2,
  },
])('$options: from $from to $to', async ({ options, from, to }) => {
  const { game, clock } = await startQuietly();
  const { group } = game.createToolbar(options);
  expect(group.x).toBeCloseTo(from);
  expect(group.getBounds().y + group.getBounds().height).toBeCloseTo(600);
  await clock.advance(900);
  expect(group.x).toBeCloseTo(to);
});

test('a strip that shows the asked buttons stands still; another one moves on from its place', async () => {
  const { game, clock } = await startQuietly(['a', 'b']);
  const toolbar = game.createToolbar({ soundData: { sound: 'a', autoPlay: true } });
  const places = async (ms: number) => {
    const seen = new Set<number>();
    for (let passed = 0; passed < ms; passed += 50) {
      seen.add(Math.round(toolbar.group.x));
      await clock.advance(50);
    }
    return [...seen];
  };
  await clock.advance(3000);
  game.createToolbar({ soundData: { sound: 'b', autoPlay: true } });
  expect(await places(2000)).toEqual([685]);
  expect(toolbar.sounds).toEqual(['b']);

  game.createToolbar({ soundData: { sound: 'a' }, exitData: nothing, onlyShowPauseBtn: false });
  expect(Math.max(...(await places(2000)))).toBe(685);
  expect(toolbar.group.x).toBeCloseTo(800 - 0.6 * 279);
  game.createToolbar();
  expect(Math.min(...(await places(2000)))).toBeGreaterThan(735);
});

test('placing the strip ends a slide', async () => {
  const { game, clock } = await startQuietly();
  const toolbar = game.createToolbar();
  const arrived = vi.fn<() => void>();
  toolbar.moveIn(arrived);
  await clock.advance(100);
  toolbar.showPauseBtnOnlyInstant();
  expect(arrived).toHaveBeenCalledOnce();
  await clock.advance(2000);
  expect(toolbar.group.x).toBe(736);
});

test('the voice button says the prompt and calls back', async () => {
  const { game, clock, heard } = await startQuietly(['a', 'b', 'c']);
  const told: string[] = [];
  const note = (name: string) => () => void told.push(name);
  const soundData = {
    sound: ['a', 'b'],
    autoPlay: true,
    startCallback: note('start'),
    startCallbackOnce: note('first start'),
    callback: note('end'),
    once: note('first end'),
  };
  const toolbar = game.createToolbar({ soundData });
  await clock.advance(3000);
  expect(told).toEqual(['start', 'first start', 'first end', 'end']);
  expect(toolbar.group.x).toBeCloseTo(800 - 0.6 * 192); // all of it, now that the child knows what to do

  toolbar.sounds = ['c'];
  press(toolbar, 'soundBtn');
  await clock.advance(1100);
  expect(told.slice(4)).toEqual(['start', 'end']);
  expect(heard()).toBe('a b c');
});

test('a prompt that outlives its strip does not move the next one', async () => {
  const { game, clock } = await startQuietly(['a']);
  const callback = vi.fn<() => void>();
  game.createToolbar({ soundData: { sound: 'a', autoPlay: true, callback } });
  const { group } = game.createToolbar({ isGroupMoveIn: false });
  await clock.advance(3000);
  expect(callback).toHaveBeenCalledOnce();
  expect(group.x).toBe(736);
});

test('a prompt without any sound shows the child the way on, too', async () => {
  const { game, clock } = await startQuietly();
  const { group } = game.createToolbar({ soundData: { sound: [''], autoPlay: true }, nextData: nothing });
  await clock.advance(2000);
  expect(group.x).toBeCloseTo(800 - 0.6 * 279);
});

test('after its step the voice button is silent', async () => {
  const { game, clock, heard } = await startQuietly(['a']);
  const step = new AbortController();
  const startCallback = vi.fn<() => void>();
  const soundData = { sound: 'a', startCallback };
  const toolbar = game.createToolbar({ soundData, onlyShowPauseBtn: false, signal: step.signal });
  await clock.advance(1000);
  step.abort();
  press(toolbar, 'soundBtn');
  toolbar.playSounds?.();
  await clock.advance(1000);
  expect(startCallback).not.toHaveBeenCalled();
  expect(heard()).toBe('');
});

test('next closes itself before it acts, exit sends the result', async () => {
  const { game, clock } = await startQuietly();
  const sent: string[] = [];
  window.nowSocket = { send: (text) => sent.push(text) };
  const nextData = vi.fn<() => void>(() => {
    game.createToolbar({ nextData, exitData: nothing, isGroupMoveIn: false, onlyShowPauseBtn: false });
  });
  const toolbar = game.createToolbar({ nextData, onlyShowPauseBtn: false, isGroupMoveIn: false });
  await clock.advance(1000);
  press(toolbar, 'nextBtn');
  expect(toolbar.nextBtn?.inputEnabled).toBe(true); // the new one
  await clock.advance(1000);
  press(toolbar, 'exitBtn');
  expect(sent).toEqual([expect.stringContaining('"SumPoints":0')]);
});

test('one pause panel at a time, also after the strip was rebuilt', async () => {
  const { game, clock } = await startQuietly();
  const toolbar = game.createToolbar();
  await clock.advance(1000);
  press(toolbar, 'pauseBtn');
  game.createToolbar();
  await clock.advance(1000);
  press(toolbar, 'pauseBtn');
  const find = (name: string) => [...game.mainBox.querySelectorAll<HTMLElement>(`.${name}`)];
  expect(find('continue_exit')).toHaveLength(1);

  find('arrow_left_bnt')[0].click();
  expect([find('continue_exit')[0].hidden, find('container_bound')[0].hidden]).toEqual([true, false]);
  find('arrow_right_bnt')[0].click();
  find('contine_bnt')[0].click();
  expect(game.mainBox.childElementCount).toBe(0);

  press(toolbar, 'pauseBtn');
  toolbar.destroy();
  game.createToolbar();
  await clock.advance(1000);
  press(toolbar, 'pauseBtn');
  expect(find('continue_exit')).toHaveLength(1);

  find('exit_bnt')[0].click();
  expect([left, game.mainBox.childElementCount]).toEqual([1, 0]);
});

test.each([
  { end: 'continue', wentBack: 0 },
  { end: 'exit', wentBack: 1 },
  { end: 'the end of the activity', wentBack: 0 },
])('in the app the panel consists of native views, which go with $end', async ({ end, wentBack }) => {
  usePhoneDouble({ native: true });
  const close = vi.fn<() => void>();
  const open = vi.mocked(device.views.open).mockImplementation(() => ({ show() {}, close }));
  const { game, clock } = await startQuietly();
  const toolbar = game.createToolbar();
  await clock.advance(1000);

  press(toolbar, 'pauseBtn');
  const [, goOn, exit] = open.mock.calls[0][1].filter(({ tap }) => tap);
  const t = game.currentScale;
  expect(goOn).toMatchObject({ left: (800 * t) / 9, top: (300 - 106) * t, width: 206 * t });
  if (end === 'continue') goOn.tap?.();
  else if (end === 'exit') exit.tap?.();
  else game.destroy();
  expect([close.mock.calls.length, left]).toEqual([2, wentBack]);
});
