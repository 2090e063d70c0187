/*
 * Runs whole activities on a clock that is moved by hand, so that the moment of a sound or a
 * callback can be checked without waiting for it. Calls and sounds are gathered in order and
 * compared as one string or list. Other screens and browsers are played by stubbing globals, which
 * are taken back after each test.
 */
import { afterEach, expect, onTestFinished, test, vi } from 'vitest';
import { device } from '#device';
import { usePhoneDouble } from '#device/testing';
import { page } from '#stage';
import { objectsOf, quietPage, tap, turn } from '#stage/testing';
import { removeCourseware } from '../data/hostPage';
import { startQuietly } from '../testing';
import { Courseware } from './Courseware';
import { LoadSources } from './LoadSources';

afterEach(() => vi.unstubAllGlobals());

test('the hooks run in their order, and what they leave out is skipped', async () => {
  const { clock } = quietPage();
  const done: string[] = [];
  class Activity extends Courseware {
    name = 'own field'; // set after the base, read by its hooks
    constructor() {
      super(
        {},
        () => done.push(`preload ${this.name}`),
        () => done.push('create'),
        () => done.push('update'),
      );
      // Comes first in the list: the base starts its hooks only after the whole constructor has
      // run.
      done.push('constructed');
    }
  }
  const activity = new Activity();
  expect(window.nowCourseware).toBe(activity);
  await activity.ready;
  activity.logicLoop.add(() => done.push('logic'), 'logic');
  await clock.advance(18);
  activity.destroy();
  activity.mainBox.remove();
  expect(done).toEqual(['constructed', 'preload own field', 'create', 'update', 'logic']);
});

// The scale is the smaller of the two ratios, so the whole canvas fits: 1024/800 = 1.28 against
// 1366/600 = 2.28, and 2400/800 = 3 against 1080/600 = 1.8.
test.each([
  { window: [1024, 1366], size: [800, 600], scale: 1.28 },
  { window: [2400, 1080], size: [800, 600], scale: 1.8 },
  { window: [1200, 900], size: [800, 600], scale: 1.5 },
  { window: [2400, 1080], size: [1180, 708], scale: 1080 / 708 },
])('fills a window of $window with a canvas of $size', async ({ window: [w, h], size, scale }) => {
  const { game } = await startQuietly([], { width: size[0], height: size[1] });
  vi.stubGlobal('innerWidth', w);
  vi.stubGlobal('innerHeight', h);
  window.dispatchEvent(new Event('resize'));
  expect(game.currentScale).toBeCloseTo(scale);
});

test('counts wrong answers and keeps scores; a question that is not there is passed over', async () => {
  const { game } = await startQuietly();
  game.initQuestionList(3);
  game.answerQuestion(1, false);
  // Without a second argument the answer counts as wrong, which makes two for question 1.
  // Questions count from 0, so number 3 of three is passed over.
  game.answerQuestion(1);
  game.answerQuestion(2, true);
  game.answerQuestion(3, false);
  game.addScore(2, 80, 'take.mp3');
  game.addScore(9, 80);
  expect(game.buriedPointData.qusitionList).toEqual([
    { errCount: 0, recordInfo: {} },
    { errCount: 2, recordInfo: {} },
    { errCount: 0, recordInfo: { num: 2, score: 80, audioSrc: 'take.mp3' } },
  ]);
});

// Two repeats, each after 15 s of quiet, make three rounds of 'a b', though 80 s would leave time
// for more. Without autoPlay and without a press nothing is heard, reminders included. The last
// flag decides whether the repeats call back too.
test.each([
  { autoPlay: true, withCallbacks: false, told: 'start end', heard: 'a b a b a b' },
  { autoPlay: false, withCallbacks: false, told: '', heard: '' },
  { autoPlay: true, withCallbacks: true, told: 'start end start end start end', heard: 'a b a b a b' },
])('the prompt is said again after idle time: $autoPlay, $withCallbacks', async ({ told, heard, ...how }) => {
  const activity = await startQuietly(['a', 'b']);
  const calls: string[] = [];
  const soundData = {
    sound: ['a', 'b'],
    autoPlay: how.autoPlay,
    startCallback: () => calls.push('start'),
    callback: () => calls.push('end'),
  };
  activity.game.createToolbarWithWarning({ soundData }, 15, 2, how.withCallbacks);
  await activity.clock.advance(how.withCallbacks ? 40_000 : 80_000);
  expect(calls.join(' ')).toBe(told);
  expect(activity.heard()).toBe(heard);
});

test('a second toolbar with the same record has one reminder, and a new press starts it anew', async () => {
  const { game, clock } = await startQuietly(['a']);
  const soundData = { sound: 'a' };
  const given: number[] = [];
  const remind = (done: () => void) => {
    given.push(Math.round(clock.now() / 1000));
    done();
  };
  game.createToolbarWithWarningCallback({ soundData }, 10, -1, remind);
  await clock.advance(4000);
  // At 4 s the second toolbar takes the reminder over: it comes at 14 s, not at 10. The press at
  // 15 s plays for one second, and 10 s of quiet after it give 26.
  const toolbar = game.createToolbarWithWarningCallback({ soundData }, 10, -1, remind);
  await clock.advance(11_000);
  toolbar.playSounds?.();
  await clock.advance(12_000);
  expect(given).toEqual([14, 26]);
});

test('the reminder waits for the new prompt, not for the one that it cuts', async () => {
  const { game, clock, heard } = await startQuietly(['a', 'b']);
  const show = (sound: string[]) => {
    game.createToolbarWithWarning({ soundData: { sound, autoPlay: true } }, 2, 1);
  };
  show(['a']);
  await clock.advance(500);
  // Four sounds of a second run from 0.5 to 4.5 s, so the reminder is due at 6.5 s and the check
  // at 6.4 s comes just before it. Counted from the prompt that was cut, it would be heard by
  // then.
  show(['b', 'b', 'b', 'b']);
  await clock.advance(5900);
  expect(heard()).toBe('a b b b b');
});

test('pausing twice lets the game go on', async () => {
  const { game, clock } = await startQuietly();
  const ball = game.createSprite(0, 0, 'ball', { anchor: 0.5, width: 50, alpha: 0.5 });
  game.add.tween(ball).to({ x: 100 }, 1000).start();
  game.gamePause();
  await clock.advance(2000);
  expect(ball).toMatchObject({ x: 0, width: 50, alpha: 0.5 });
  // gamePause is a switch. The tween goes on from where it stood and still needs its full second,
  // because the two seconds of pause don't count.
  game.gamePause();
  await clock.advance(1100);
  expect(ball.x).toBe(100);
});

test('on an iPhone in a browser the work waits for a touch', async () => {
  vi.stubGlobal('navigator', { userAgent: 'iPhone', platform: 'iPhone' });
  const { game } = await startQuietly();
  expect(game.needMasker).toBe(1);
  // Replaced after the start, so the game must look initFunc up when it is touched. The second tap
  // no longer reaches it.
  game.initFunc = vi.fn<() => void>();
  tap(game, 400, 300);
  tap(game, 400, 300);
  expect(game.initFunc).toHaveBeenCalledOnce();
});

test('on iOS inside the app sounds play their downloaded copies, and their players are freed', async () => {
  vi.stubGlobal('navigator', { userAgent: 'iPhone', platform: 'iPhone' });
  const entry = { url: 'http://server/a', mediaType: 1, needLoad: 1, fileName: 'a.mp3' } as const;
  LoadSources.audios = ['a', 'b'].map((key) => ({ ...entry, key, name: `_downloads/${key}` }));
  onTestFinished(() => void (LoadSources.audios = []));
  // page.clock is looked up at each call: the double is made before startQuietly, and its timers
  // must run on the clock that the page has by then.
  const phoneClock = {
    timeout: (run: () => void, ms: number) => page.clock.timeout(run, ms),
    clearTimeout: (id: unknown) => page.clock.clearTimeout(Number(id)),
  };
  usePhoneDouble({ platform: 'ios', native: true, clock: phoneClock, broken: [''] });
  const { game, clock, heard } = await startQuietly(['a', 'b']);
  const said = vi.fn<(sound: unknown) => void>();
  void game.playMultiPromise(['a', 'missing', 'b']).then(said);
  // The sound without a copy opens an empty source, fails and takes no time. Two sounds of a
  // second are left, so the row ends at about 2 s, with 'b' as the last.
  await clock.advance(1900);
  expect(said).not.toHaveBeenCalled();
  await clock.advance(200);
  expect(said).toHaveBeenCalledExactlyOnceWith(expect.objectContaining({ key: 'b' }));
  const { calls, results } = vi.mocked(device.sound.open).mock;
  expect(calls.map(([source]) => source)).toEqual(['_downloads/a', '', '_downloads/b']);
  expect(heard()).toBe('');

  const close = results.map(({ value }) => vi.spyOn(value, 'close'));
  game.destroy();
  for (const closed of close) expect(closed).toHaveBeenCalled();
});

test('left while it loads, it shows no progress over the next page', async () => {
  quietPage();
  const { picture } = page.files;
  const late: (() => void)[] = [];
  page.files.picture = async (address) => {
    if (address.includes('late')) await new Promise<void>((come) => late.push(come));
    return picture(address);
  };
  const activity = new Courseware({}, () => activity.loadImageArr(['late1', 'late2']));
  const shown = () => document.getElementById('progressText')?.textContent;
  await vi.waitFor(() => expect(shown()).toMatch(/^9.%/));
  removeCourseware();
  // A picture that comes after the lesson was left must not bring the figure back; undefined means
  // that its element is gone, not just empty.
  late[0]();
  await turn();
  expect(shown()).toBeUndefined();
  late[1]();
  await activity.ready;
});

test('leaves nothing running when it is destroyed, at any moment and twice', async () => {
  const { game, clock, heard } = await startQuietly(['a']);
  const late = vi.fn<() => void>();
  const control = { destroy: vi.fn<() => void>(() => late.mock.calls.length) };
  // A gap and a control that throws stand first; the one behind them must be destroyed all the
  // same, and only once.
  game.controls.push(
    undefined,
    {
      destroy: () => {
        throw new Error('broken control');
      },
    },
    control,
  );
  vi.spyOn(console, 'error').mockImplementation(() => {});
  game.createToolbarWithWarning({ soundData: { sound: 'a', autoPlay: true, callback: late, once: late } });
  game.createIdleWarning(2, late).start();
  game.playOneSound('a', late);
  void game.util.waitByPromise(100).then(late);
  game.util.wait(100, late);
  await clock.advance(50);
  game.destroy();
  game.destroy();
  window.dispatchEvent(new Event('resize'));
  void game.playSoundPromise('a').then(late);
  await clock.advance(60_000);
  expect(late).not.toHaveBeenCalled();
  expect(control.destroy).toHaveBeenCalledOnce();
  // These are the toolbar's sound and playOneSound's; the one asked for after destroy isn't heard,
  // and its promise stays open.
  expect(heard()).toBe('a a');
  expect([...objectsOf(game)]).toHaveLength(1);
  expect(page.clock).toBe(clock);
});

test('a phone that is held upright is shown how to turn, until it is turned or the lesson ends', async () => {
  const { game } = await startQuietly();
  const hints = () => document.querySelectorAll('[role=status]').length;
  const before = hints();
  const turn = (width: number, height: number) => {
    vi.stubGlobal('innerWidth', width);
    vi.stubGlobal('innerHeight', height);
    window.dispatchEvent(new Event('resize'));
    return hints() - before;
  };
  // Evaluated from left to right on the same game: the second upright phone size adds no second
  // hint, turning takes the hint away, and 768 by 1024 is upright but too large to get one.
  expect([turn(390, 844), turn(360, 640), turn(844, 390), turn(768, 1024)]).toEqual([1, 1, 0, 0]);
  turn(390, 844);
  game.destroy();
  expect(hints()).toBe(before);
});
