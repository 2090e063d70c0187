/*
 * Runs the whole app on a fake clock against the demo server and checks which page opens, what the
 * guard refuses, where links lead, and what is sent or counted along the way. Nothing that waits
 * for a timer moves by itself here: `pass` advances the clock by a given time, and `during` keeps
 * it going until a promise settles. Storage is filled before `start`, because the guard reads it
 * when the entry page opens.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import type { App } from 'vue';
import { device } from '#device';
import { settings } from '#settings';
import { pages } from '#shell/page';
import { isPagePath, pagePaths } from '#shell/page/table';
import { setStored, StayTimeCalculate, useStore } from '#shell/store';
import { answer, startAfresh, world } from '../demo/api/index.ts';
import { start } from './start.ts';

const tabHost = '/pages/base/base';
const island = '/pages/study-island/study-island-homepage/study-island-homepage';
const top = () => pages.stack.at(-1)?.fullPath;
/**
 * Saved before `beforeEach` fakes the timers. The helpers need a clock that runs by itself to
 * drive the fake one.
 */
const [realTimeout, realInterval, clearRealInterval] = [setTimeout, setInterval, clearInterval];

/** Moves the clock. The code of pages arrives in real time, so it gets a little of that after each step. */
async function pass(ms: number) {
  // `pass(1200)` takes 12 steps. A time between two steps is rounded up, so 250 would move the
  // clock by 300 ms.
  for (let step = 0; step < ms; step += 100) {
    await vi.advanceTimersByTimeAsync(100);
    await new Promise((resolve) => realTimeout(resolve, 5));
  }
}

let app: App | undefined;
let clock: ReturnType<typeof setInterval>;

/** Lets the clock run until the work is done, or the test has run out of time. */
async function during<T>(work: Promise<T>) {
  // 20 ms of fake time pass in every 2 ms of real time, about ten times as fast. `finally` stops
  // this for failed work too.
  clock = realInterval(() => vi.advanceTimersByTime(20), 2);
  return work.finally(() => clearRealInterval(clock));
}

beforeEach(() => {
  vi.useFakeTimers();
  startAfresh();
  vi.stubGlobal('fetch', (url: string, init?: RequestInit) => answer(new Request(url, init)));
  vi.spyOn(console, 'info').mockImplementation(() => {});
  setStored('launchGuide', true);
});
afterEach(() => {
  // Stops a clock whose work never settled, before the real timers return.
  clearRealInterval(clock);
  app?.unmount();
  localStorage.clear();
  device.app.launchArguments = '';
  vi.useRealTimers();
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
});

/**
 * `./pages/dub/dub.vue` becomes `/pages/dub/dub`, the form that the table uses. Components in a
 * `parts` folder are not pages and are left out.
 */
const files = Object.keys(import.meta.glob(['./pages/**/*.vue', '!./pages/**/parts/**'])).map((file) =>
  file.replace(/^\.|\.vue$/g, ''),
);
/**
 * Rows of the table that have a file. The difference to the whole table is the number in the title
 * of the test below.
 */
const standing = pagePaths.filter((path) => files.includes(path));
const awaited = pagePaths.length - standing.length;

test('every page has a row in the table', () => {
  // These two are shown as tabs of the tab host and are the files that have no row of their own.
  const tabs = ['/pages/index/index', '/pages/personal/Personal'];
  expect(files.filter((path) => !isPagePath(path))).toEqual(tabs);
});

test(`opens every page, also when a link gives it no query (${awaited} are still to be written)`, async () => {
  // The error handler set in `start` passes errors of components to `console.error`, so an empty
  // list of calls at the end covers those as well.
  const failed = vi.spyOn(console, 'error');
  app = await during(start());
  const opened: string[] = [];
  for (const path of standing) {
    // A page without its query may lead elsewhere by itself. That change has to end before the
    // next page is asked for.
    await during(pages.settled());
    if (await during(pages.relaunch(path))) opened.push(path);
  }
  expect(opened).toEqual(standing);
  expect(failed.mock.calls).toEqual([]);
}, 180_000);

test('shows the guide until it has been watched', async () => {
  // Takes back the mark that `beforeEach` has set, so the guard answers with the guide.
  localStorage.clear();
  app = await during(start());
  expect(top()).toBe('/pages/guide/Guide');
  setStored('launchGuide', true);
  await during(pages.redirect(tabHost));
  expect(top()).toBe(tabHost);
});

test('the island leads home only through the transfer page', async () => {
  setStored('tokenInfo', world.tokensFor(world.children[0]));
  app = await during(start(island));
  // The guard notes the target before it decides, so `currentPage` is the tab host although the
  // change was refused.
  expect(await during(pages.redirect(tabHost, { target: 2 }))).toBe(false);
  expect(useStore().currentPage).toBe(tabHost);
  expect(await during(pages.redirect('/pages/transfer-page/transfer-page'))).toBe(true);
  // The transfer page moves on by itself, but not at once, so the clock runs until it has.
  while (top() !== tabHost) await pass(100);
});

test.each([
  ['dirov://pages/order/OrderDetail?id=5', '/pages/order/OrderDetail?id=5', ''],
  ['DIROV://x//pages/dub/dub', '/pages/dub/dub', ''],
  ['dirov://', tabHost, ''],
  ['other://pages/dub/dub', tabHost, 'other://pages/dub/dub'],
  ['dirov://pages/dub/dubious', tabHost, 'dirov://pages/dub/dubious'],
])('the link %s opens %s', async (link, opened, left) => {
  setStored('tokenInfo', world.tokensFor(world.children[0]));
  app = await during(start());
  await pass(500);
  device.app.launchArguments = link;
  document.dispatchEvent(new Event('visibilitychange'));
  // The link is not followed at once: 1200 ms after the app came to the front the tab host still
  // stands, 600 ms later the page is open.
  await pass(1200);
  expect(top()).toBe(tabHost);
  await pass(600);
  expect(top()).toBe(opened);
  expect(device.app.launchArguments).toBe(left);
  // An unknown page under the app's own scheme is reported to the user, a foreign scheme is passed
  // over in silence.
  const refused = left.startsWith('dirov');
  expect(page.getByText('不存在的路由').elements().length > 0).toBe(refused);
});

test('a link that starts the app leads to the orders', async () => {
  setStored('tokenInfo', world.tokensFor(world.children[0]));
  // The page named here is not the one that opens, unlike with a link that reaches the running
  // app.
  device.app.launchArguments = 'dirov://pages/dub/dub';
  app = await during(start());
  await pass(2000);
  expect(pages.stack.map(({ path }) => path)).toEqual([tabHost, '/pages/order/MyOrder']);
});

test('results that never got through from a lesson are sent, with a login that has run out too', async () => {
  const [child] = world.children;
  setStored('userInfo', child.info);
  // Replaces just the access token, so the refresh token of the child is still there to renew the
  // login.
  setStored('tokenInfo', { ...world.tokensFor(child), accessToken: `access.${child.studentId}.1` });
  const link = { PackageId: 1, UnitId: 1, ApplicationId: 1002, StudyTime: 4 };
  const result = (studentId: string, UnitLinkId: number) => {
    const query = new URLSearchParams(
      Object.entries({ ...link, UnitLinkId }).map(([k, v]) => [k, String(v)]),
    );
    return { studentId, method: 'POST', url: `${settings.XY}CoursePackage/save?${query}`, params: {} };
  };
  const ofBrother = result('brother', 9);
  // One result belongs to the child that is logged in, the other to its brother. The first reaches
  // the server, seen as 7 in the progress of package 1, and leaves the list. The second stays
  // stored.
  device.storage.set('unsentActivities', JSON.stringify([result(child.studentId, 7), ofBrother]));
  app = await during(start());
  await during(vi.waitFor(() => expect(child.packProgress.get(1)).toBe(7)));
  const left = () => JSON.parse(device.storage.get('unsentActivities') ?? '');
  await during(vi.waitFor(() => expect(left()).toEqual([ofBrother])));
});

test('the time on a page stands still while the app is in the background', async () => {
  app = await during(start('/pages/class-detail/class-detail?specificationId=3'));
  StayTimeCalculate.resetStayTime();
  StayTimeCalculate.start();
  // 10 s in front, 10 s hidden and 10 s in front again make 20 s that count out of 30.
  const hidden = vi.spyOn(document, 'hidden', 'get');
  for (const away of [false, true, false]) {
    hidden.mockReturnValue(away);
    document.dispatchEvent(new Event('visibilitychange'));
    await vi.advanceTimersByTimeAsync(10_000);
  }
  expect(StayTimeCalculate.getStayTime()).toBe(20);
});
