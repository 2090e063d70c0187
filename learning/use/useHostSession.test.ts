/*
 * Runs a session in a browser page against a doubled phone and a host made of mocks. The tests
 * open it through `open`, drive it through `window.nowSocket`, `window.exitCourse` or the store's
 * cover, and then read the state, the mocks and the stored `taskFlag`. A fresh Pinia is set before
 * each test, so a store that a test takes is the one its session uses.
 */
import { createPinia, setActivePinia } from 'pinia';
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { effectScope, nextTick } from 'vue';
import { device } from '#device';
import { type DoubleOptions, usePhoneDouble } from '#device/testing';
import { setLocalItem } from '../lib/storage.ts';
import { useStore } from '../store/index.ts';
import type { Host } from './hostSession.ts';
import { useHostSession } from './useHostSession.ts';

const result = { CurrentTimeSpans: 60_000, SumPoints: 3, CorrectPoints: 2, SubCorrectPoints: 1 };
/**
 * Looks the socket up at each call, because the session puts it on the window when it opens and
 * removes it when it ends.
 */
const send = (text = `getnextcourse ${JSON.stringify(result)}`) => window.nowSocket?.send(text);

const saved = { ok: true, status: 200, message: '' } as const;

/** A session whose activity is over as soon as the test sends a result. */
function open(more: Partial<Host> = {}, phone?: DoubleOptions) {
  // Comes before the session is made: `useHostSession` starts at once and reads the device.
  usePhoneDouble({ native: true, ...phone });
  const host = {
    applicationId: 5,
    lesson: vi.fn<Host['lesson']>(async () => ({ key: 'none', json: { word: 'cat' } })),
    start: vi.fn<NonNullable<Host['start']>>(async () => {}),
    report: vi.fn<NonNullable<Host['report']>>(async () => ({ ...saved, result: 7 })),
    reported: vi.fn<NonNullable<Host['reported']>>(),
    leave: vi.fn<Host['leave']>(),
  };
  // The session registers watchers and a clean-up, which need a scope when there is no component.
  // Stopping it stands for leaving the page.
  const scope = effectScope();
  onTestFinished(() => scope.stop());
  const session = scope.run(() => useHostSession({ ...host, ...more }));
  if (!session) throw new Error('no session');
  // These are the default mocks, even where `more` has replaced one: a test that passes its own
  // `lesson` has to keep hold of it.
  return { ...host, state: session.state, scope };
}

beforeEach(() => setActivePinia(createPinia()));

test('a result is reported once', async () => {
  const { state, report, reported, leave } = open();
  await vi.waitFor(() => expect(state.value).toBe('running'));
  expect(device.storage.get('taskFlag')).toMatch(/^5-\d+$/);
  send();
  // The first send has set the state to `reporting` before it returns, so this one is refused
  // without any waiting.
  send();
  await vi.waitFor(() => expect(state.value).toBe('reported'));
  send();
  expect(report).toHaveBeenCalledOnce();
  expect(reported).toHaveBeenCalledExactlyOnceWith(7, result);
  expect(device.storage.get('taskFlag')).toBeNull();
  expect(leave).not.toHaveBeenCalled();
});

test('a result whose report fails waits on the cover, and is sent again from there', async () => {
  const store = useStore();
  const { state, report, reported } = open();
  await vi.waitFor(() => expect(state.value).toBe('running'));
  // Fails once only; the next call falls back to the default answer, which is ok. With `shown:
  // false` the session has to show the message itself.
  report.mockResolvedValueOnce({ ok: false, message: '没有网络', shown: false });
  send();
  await vi.waitFor(() => expect(store.refreshShow).toBe(true));
  await expect.element(page.getByText('没有网络')).toBeVisible();
  store.refreshFb?.();
  // A second press while the first is still reporting. The calls add up to two: the one that
  // failed and one repeat.
  store.refreshFb?.();
  await vi.waitFor(() => expect(store.refreshShow).toBe(false));
  expect(report.mock.calls).toEqual([[result], [result]]);
  expect(reported).toHaveBeenCalledOnce();
});

test('another request that gets lost does not stop the activity', async () => {
  const store = useStore();
  const { state } = open();
  store.TOGGLE_REFRESH_WRAPPER({ isShow: true });
  await vi.waitFor(() => expect([state.value, store.refreshShow]).toEqual(['running', false]));
  store.TOGGLE_REFRESH_WRAPPER({ isShow: true });
  // The watcher that takes the cover away runs with the next flush, not at once.
  await nextTick();
  expect(store.refreshShow).toBe(false);
});

test('a text without a record is no result', async () => {
  const { state, report } = open();
  await vi.waitFor(() => expect(state.value).toBe('running'));
  // Without braces there is nothing to parse, so the state stays `running` and the proper result
  // after it still counts.
  send('getnextcourse');
  await expect.element(page.getByText('请求错误')).toBeVisible();
  send();
  await vi.waitFor(() => expect(state.value).toBe('reported'));
  expect(report).toHaveBeenCalledOnce();
});

// A start of the same application is refused for less than 8000 ms, so 7999 leaves and 8000 runs.
// The id "5-6" has a hyphen of its own and must not be taken for application 5.
test.each([
  ['5', 7999, 'left'],
  ['5', 8000, 'running'],
  ['4', 100, 'running'],
  ['5-6', 100, 'running'],
])('application 5 after a start of "%s" %i ms ago is %s', async (id, ago, end) => {
  // The clock stands still, or the start at 7999 ms could turn 8000 while the session opens.
  const clock = vi.spyOn(Date, 'now').mockReturnValue(Date.now());
  onTestFinished(() => clock.mockRestore());
  const { state, lesson } = open({}, { storage: { taskFlag: `${id}-${Date.now() - ago}` } });
  await vi.waitFor(() => expect(state.value).toBe(end));
  expect(lesson).toHaveBeenCalledTimes(end === 'left' ? 0 : 1);
});

test('an activity that nobody knows leads back', async () => {
  const { state, leave } = open({ start: undefined });
  await expect.element(page.getByText('暂无课程信息')).toBeVisible();
  expect(state.value).toBe('left');
  expect(leave).toHaveBeenCalledOnce();
});

test('a lesson that does not come can be asked for again, or left', async () => {
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  vi.spyOn(console, 'error').mockReturnValue();
  const store = useStore();
  const lesson = vi.fn<Host['lesson']>(() => new Promise(() => {}));
  const { leave } = open({ lesson });
  await vi.advanceTimersByTimeAsync(14_999);
  expect(store.refreshShow).toBe(false);
  await vi.advanceTimersByTimeAsync(1);
  expect(lesson.mock.calls[0][0].aborted).toBe(true);
  // The mark of the start is gone, so the reload is not refused as a second start.
  expect(device.storage.get('taskFlag')).toBeNull();
  store.refreshFb?.();
  expect(device.webview.reload).toHaveBeenCalledOnce();
  window.exitCourse?.exit();
  // The first exit has removed `exitCourse` from the window, so this call finds nothing and
  // `leave` stays at one.
  window.exitCourse?.exit();
  expect(leave).toHaveBeenCalledOnce();
  expect([store.refreshShow, window.exitCourse, window.nowSocket]).toEqual([false, undefined, undefined]);
});

test('an activity gets the renewed token', async () => {
  const store = useStore();
  setLocalItem('token', 'old');
  onTestFinished(() => localStorage.clear());
  const { state } = open();
  await vi.waitFor(() => expect(state.value).toBe('running'));
  expect([window.xyToken, window.applicationInfo?.applicationId]).toEqual(['old', '5']);
  store.UPDATE_REFRESH_TOKEN_STATUS({ tokenRefreshing: true });
  // The watcher has to see `true` first. Set to true and back within one flush, the value would
  // count as unchanged and no token would be passed on.
  await nextTick();
  setLocalItem('token', 'new');
  store.UPDATE_REFRESH_TOKEN_STATUS({ tokenRefreshing: false });
  await vi.waitFor(() => expect(window.xyToken).toBe('new'));
});

test('a page that is left drops its lesson and leads nowhere', async () => {
  let give = (_lesson: { key: string; json: object }) => {};
  const { scope, start, leave } = open({ lesson: () => new Promise((resolve) => (give = resolve)) });
  // Lets the session get past its own wait for the device and ask for the lesson, which puts the
  // resolver into `give`.
  await device.ready;
  scope.stop();
  give({ key: 'none', json: {} });
  // A timer comes after the promise steps that are pending, so whatever the late lesson could set
  // off has happened by now.
  await new Promise((resolve) => setTimeout(resolve));
  expect(start).not.toHaveBeenCalled();
  expect(leave).not.toHaveBeenCalled();
});
