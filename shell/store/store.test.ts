/*
 * Tests the store together with storage, session, router and logs against a small server made of
 * `answers` and `sent`. Tests change `answers` between two calls to let the same request fail
 * first and succeed later, or the other way round. `restart` creates a new Pinia over the same
 * storage, which separates what was stored from what was just held in memory.
 */
import { createPinia, setActivePinia } from 'pinia';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { device } from '#device';
import { connect } from '#shell/lib/api/session';
import { pages } from '#shell/page';
import { routeOf } from '#shell/page/query';
import { start } from '#shell/start';
import { getStored, globalData, resetGlobalData, setStored, StayTimeCalculate, useStore } from './index.ts';

const child = { studentId: 's1', englishName: 'Amy', picture: 'a.png', institutionId: '7' };
/** What the server answers, by the end of the path; an absent entry is refused. */
let answers: Record<string, unknown>;
/** Paths and bodies of the requests. */
let sent: [string, unknown][];

/** As after a restart: only the storage is left. */
function restart() {
  setActivePinia(createPinia());
  connect(useStore);
  return useStore();
}

beforeEach(() => {
  vi.spyOn(console, 'info').mockImplementation(() => {});
  answers = { 'user/info': child, 'institution/7': { institutionName: '星芽一校' } };
  sent = [];
  vi.stubGlobal('fetch', async (url: string, init: RequestInit) => {
    // Cuts off everything up to the API folder as well as the query, so `user/info` is left as the
    // key for `answers`.
    const path = url.replace(/^.*?\/api\/xy\/|\?.*$/g, '');
    sent.push([path, init.body && JSON.parse(String(init.body))]);
    // The presence of the key decides and not its value, so an entry of `null` is a success.
    return Response.json(
      path in answers ? { code: 200, result: answers[path] } : { code: 400, message: '不行' },
    );
  });
});
afterEach(() => {
  localStorage.clear();
  resetGlobalData();
  // The counter is static and would go on into the next test. It is stopped before the real timers
  // return, because its interval may belong to the fake clock.
  StayTimeCalculate.pause();
  StayTimeCalculate.resetStayTime();
  vi.useRealTimers();
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
});

test('outlives a restart', () => {
  const store = restart();
  expect(store.packageBackTipShow).toBe(true);
  store.updateTokenInfo({ accessToken: 'a', refreshToken: 'r' });
  store.updateFirstTimeCache({ shareGuide: ['s1'] });
  store.setDub({ ...store.dub, new_tip: ['s1'] });
  store.closePackageBackTip();
  // Does not outlive the restart: 0 goes in here, and the new store has 1.
  store.updateLaunchStatus(0);

  const again = restart();
  // Compared as text: the value stands under `data`, and `refreshToken` comes first although it
  // was passed second.
  expect(device.storage.get('tokenInfo')).toBe('{"data":{"refreshToken":"r","accessToken":"a"}}');
  expect(again.tokenInfo.accessToken).toBe('a');
  // Fields that were not given are filled in, such as the empty `bookPrompt`.
  expect(again.firstTimeCache).toMatchObject({ shareGuide: ['s1'], bookPrompt: [] });
  expect(again.dub).toEqual({ new_tip: ['s1'], record_finish: false, list_finish: false, record_list: {} });
  expect([again.packageBackTipShow, again.launched]).toEqual([false, 1]);

  // The running store keeps the tip closed after the reset. It shows again after a restart, which
  // finds nothing stored about it.
  again.resetUserData();
  expect(again.packageBackTipShow).toBe(false);
  expect(restart()).toMatchObject({ packageBackTipShow: true, userInfo: {} });
});

test('values that storage does not take last until the app ends', () => {
  // The write is swallowed, so `setStored` does not find its text when it reads it back and keeps
  // the value in memory.
  vi.spyOn(device.storage, 'set').mockImplementation(() => {});
  setStored('launchGuide', true);
  expect(getStored('launchGuide')).toBe(true);
});

test('keeps the address of the avatar until a new picture comes', async () => {
  const store = restart();
  store.updateTokenInfo({ accessToken: 'a', refreshToken: 'r' });
  await store.fetchUserInfo();
  expect(store.userInfo).toMatchObject({
    englishName: 'Amy',
    institutionInfo: { institutionName: '星芽一校' },
  });
  // The record has a picture, but it is not taken over without `refreshPic`. With it, the address
  // gets a `guid` of 32 characters.
  expect(store.userInfo.picture).toBeUndefined();
  await store.fetchUserInfo({ refreshPic: true });
  expect(store.userInfo.picture).toMatch(/^a\.png\?guid=u\w{31}$/);
  // The server refuses from here on. The failed fetch must leave the earlier record in place, in
  // storage too.
  delete answers['user/info'];
  await store.fetchUserInfo();
  expect(restart().userInfo.englishName).toBe('Amy');
});

test('a user record that arrives after the log-out is dropped', async () => {
  const store = restart();
  store.updateTokenInfo({ accessToken: 'a', refreshToken: 'r' });
  // Not awaited, so that the reset falls between the request and its answer.
  const fetching = store.fetchUserInfo();
  store.resetUserData();
  await fetching;
  expect(store.userInfo).toEqual({});
});

test('a login ends on the tab host with the invitation to the tasks, a log-out on the tab host alone', async () => {
  setStored('launchGuide', true);
  const app = await start('/pages/account/Login');
  const store = useStore();
  // This flag in the user record brings the popup that ends up above the tab host.
  answers['user/info'] = { ...child, hasNewUserTask: true };
  store.updateTokenInfo({ accessToken: 'a', refreshToken: 'r' });
  await store.refreshToPage();
  const paths = () => pages.stack.map(({ path }) => path);
  expect(paths()).toEqual(['/pages/base/base', '/pages/popup-fullscreen/popup-new-clock']);

  store.setDub({ ...store.dub, new_tip: ['s1'], record_list: { id_1: '' } });
  globalData.currentTab = 3;
  // Not awaited either: the log-out meets a page change that is still under way. The push succeeds
  // all the same, and its page is gone when the log-out is through.
  const under = pages.push('/pages/personal/setting/Setting');
  let left: string[] = [];
  // The callback notes the stack at the moment it is called, which shows that the other pages are
  // closed by then.
  await store.handleLogout(() => (left = paths()));
  expect(await under).toBe(true);
  expect(left).toEqual(['/pages/base/base']);
  expect(globalData.currentTab).toBe(0);
  expect(restart()).toMatchObject({ userInfo: {}, tokenInfo: {}, dub: { new_tip: ['s1'], record_list: {} } });
  app.unmount();
});

test('a task of new users counts as done once the server has taken it', async () => {
  const store = restart();
  // There is no entry for the tasks yet, so the call rejects with the message of the server.
  await expect(store.fetchNewTasks()).rejects.toThrow('不行');
  answers['clockin/NewUserTask'] = [{ state: 2 }, { state: 1 }, { state: 0 }];
  await store.fetchNewTasks();
  // Tasks in the states 2, 1 and 0 give a progress of 1 and make the day at index 1 the current
  // one.
  expect([store.newTaskProgress, store.curNewTaskDayIndex]).toEqual([1, 1]);

  // Three calls make two requests, as the task at index 0 is already in state 2 and is not sent.
  // The task at index 1 goes out as number 2, is refused the first time and accepted the second,
  // and `newTaskDone` changes with the second.
  await store.completeTask(0);
  await store.completeTask(1);
  expect(globalData.newTaskDone).toBe(false);
  answers['clockin/Complete/2'] = null;
  await store.completeTask(1);
  expect(globalData.newTaskDone).toBe(true);
  expect(sent.filter(([path]) => path.startsWith('clockin/Complete'))).toHaveLength(2);
});

test('queued videos are saved one by one; failed ones stay until they are cancelled', async () => {
  const store = restart();
  // Holds the resolver of each download by its address, so the test decides when one ends: with a
  // file for a success, with nothing for a failure.
  const ends: Record<string, (file?: string) => void> = {};
  vi.spyOn(device.transfer, 'download').mockImplementation(
    (url) => new Promise((resolve) => (ends[url] = resolve)),
  );
  vi.spyOn(device.media, 'saveToAlbum').mockResolvedValue(true);
  const downloads = ['a', 'b', 'c'].map((videoId) => store.downloadFile({ videoId, videoSrc: videoId }));
  expect(store.productionData).toEqual({ downloading: ['a'], waiting: ['b', 'c'] });

  const [{ downloadFile: task }] = globalData.cancelDownloadFiles;
  store.cancelDownload('a');
  expect(task.signal.aborted).toBe(true);
  ends.a();
  // This resolver exists already, because cancelling `a` has started `b` without waiting for `a`
  // to end. `c` begins after `b` is through, and as it fails, it stays under `downloading`.
  ends.b('file');
  await downloads[1];
  ends.c();
  await downloads[2];
  expect(store.productionData).toEqual({ downloading: ['c'], waiting: [] });
  await expect.element(page.getByText('保存失败，请重新尝试')).toBeVisible();
});

const [home, detail, show, topics, transfer] = [
  '/pages/base/base',
  '/pages/class-detail/class-detail',
  '/pages/student-show/homepage/homepage',
  '/pages/student-show/topic-list/topic-list',
  '/pages/transfer-page/transfer-page',
];
// Each row has a title, the pages in the order of the visit, and the records. Going from the
// homepage of the show to the topics logs the entrance of the topics first and then the stay of 42
// s on the homepage. Just the topics carry `videoType=2`, yet the entrance record adds it to the
// page before as well, while the records of a stay have the bare path. In the last row the stay is
// 0, as nothing had started the counter for the first page.
test.each<[string, string[], object[]]>([
  [
    'a stay, with the tab that led there',
    [home, `${detail}?specificationId=5`, home],
    [{ pageUrl: detail, prevPageUrl: '/pages/index/index', stayTime: 42 }],
  ],
  [
    'entrance and stay of each page',
    [home, show, `${topics}?videoType=2`, home],
    [
      { pageUrl: show, prevPageUrl: '/pages/index/index', stayTime: 0 },
      { pageUrl: `${topics}?videoType=2`, prevPageUrl: `${show}?videoType=2`, stayTime: 0 },
      { pageUrl: show, stayTime: 42 },
      { pageUrl: topics, stayTime: 42 },
    ],
  ],
  [
    'the page before the transfer page',
    [detail, transfer, '/pages/webview/WebviewApp?url=index.html'],
    [
      { pageUrl: detail, stayTime: 0 },
      { pageUrl: 'XY1.0Map', prevPageUrl: detail },
    ],
  ],
])('logs %s', (_, road, records) => {
  vi.useFakeTimers();
  const store = restart();
  // Each pair of neighbours is one page change, so a road of three pages makes two. The 42 s after
  // each change are 42 ticks of the counter, if it runs.
  road.slice(1).forEach((to, step) => {
    store.logPageTime({ to: routeOf(to), from: routeOf(road[step]) });
    vi.advanceTimersByTime(42_000);
  });
  // Comparing whole lists also fixes the number and the order of the records.
  expect(sent.map(([, record]) => record)).toMatchObject(records);
});

test.each([
  [{ functionName: '轮播图' }, { pageUrl: '/pages/index/index', functionName: '轮播图' }],
  [
    { functionName: '发布', VideoType: '2' },
    { pageUrl: `${show}?videoType=2`, functionName: '发布' },
  ],
  [
    { functionName: '发布4', key: 9 },
    { pageUrl: '/pages/student-show/work-detail/work-detail', functionName: '发布', key: 9 },
  ],
])('logs the click %o', (click, record) => {
  const store = restart();
  store.updateUserInfo({ userInfo: child });
  store.clickLog(click);
  // A click without a `key` sends none, since JSON leaves out undefined values.
  expect(sent).toEqual([['log/click', { userId: 's1', ...record }]]);
});
