/*
 * Tests the tab host together with what follows a start of the app: guide, agreements, updates,
 * the tasks of new users and the choice of tabs. The server, stored flags and special answers are
 * mostly set before `start`, because the launch steps read them soon after the page is mounted.
 * Device functions are mocks, so downloads, installs and restarts are merely recorded. Where
 * something must not happen, a test pauses for longer than the timer that could cause it.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import type { App } from 'vue';
import { device } from '#device';
import { pages, sendAppEvent } from '#shell/page';
import { start } from '#shell/start';
import { getStored, globalData, removeStored, setStored, useStore } from '#shell/store';
import { disturb } from '../../../demo/api/index.ts';
import { useDemoServer } from '../../use/testing.ts';

const tabHost = '/pages/base/base';
const newTasks = '/pages/popup-fullscreen/popup-new-clock';
let app: App;

const button = (name: string) => page.getByRole('button', { name, exact: true });
const tab = (name: string) => page.getByRole('tab', { name, exact: true });
const tip = page.getByText('点小星芽，去岛上探险！');
const agreement = page.getByRole('heading', { name: '欢迎来到星芽乐园！' });
const top = () => pages.stack.at(-1)?.path;
/**
 * Allows 15 seconds instead of the usual one of `waitFor`, then lets the page change finish, so
 * that the caller can navigate at once.
 */
async function opens(path: string) {
  await vi.waitFor(() => expect(top()).toBe(path), 15_000);
  await pages.settled();
}
/**
 * Needed to show that something stays away: a check that polls would pass at once, before a timer
 * had its chance.
 */
const pause = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms));

afterEach(async () => {
  await pages.settled();
  app.unmount();
});

/** Answers a call, found by its path, with this body. */
function answerWith(path: string, body: object) {
  // Holds the `fetch` in force at this moment and passes all other calls on to it, so the demo
  // server has to be set up first.
  const server = fetch;
  vi.stubGlobal('fetch', async (url: string, init?: RequestInit) =>
    url.includes(path) ? Response.json(body) : server(url, init),
  );
}
/**
 * `silentInstall` decides whether the package is offered in a dialog or fetched in the background.
 */
const offerPackage = (silentInstall: boolean) =>
  answerWith('app/update/wgt', {
    code: 200,
    result: { wgtUrl: '/new.wgt', silentInstall, wgtVersion: 1001, logs: ['更多绘本'] },
  });

test('a new user sees the guide once, then the agreements, then the way to the island', async () => {
  useDemoServer();
  // Without this flag the app opens on the guide instead of the tab host.
  removeStored('launchGuide');
  app = await start();
  expect(top()).toBe('/pages/guide/Guide');
  // Pretends that the film is over, which is what makes the guide go on.
  document.querySelector('video')?.dispatchEvent(new Event('ended'));
  await opens(tabHost);
  expect(getStored('launchGuide')).toBe(true);

  await expect.element(agreement).toBeVisible();
  // Marks both texts as read through the store, in place of opening them.
  useStore().updateReadData({ agreement: 1, policy: 1 });
  await button('同意').click();
  await expect.element(tip).toBeVisible();
  await tip.click();
  expect([getStored('tipAgreement'), getStored('studyIslandTip')]).toEqual([true, true]);

  // Leaving and returning mounts the tab host anew. The launch mark was cleared by the first
  // mount, so the chain must not run again. The pause of 600 ms outlasts the 300 ms after which
  // the agreement would open.
  await pages.relaunch('/pages/scan/index');
  await pages.relaunch(tabHost);
  await pause(600);
  expect([agreement.elements(), tip.elements()]).toEqual([[], []]); // once in a run of the app
});

test('new users are invited to their tasks, unless they have opened a page meanwhile', async () => {
  useDemoServer({ loggedIn: true });
  setStored('tipAgreement', true);
  app = await start();
  // The chain reads this after the version checks have been answered, so it can still be set once
  // the app runs.
  useStore().userInfo.hasNewUserTask = true;
  await opens(newTasks);

  // Makes the next mount of the tab host count as a start again.
  useStore().updateLaunchStatus(1);
  await pages.relaunch(tabHost);
  expect(await pages.push('/pages/scan/index')).toBe(true);
  // The invitation is due 800 ms after the checks. By then another page is on top, and it must not
  // be covered.
  await pause(900);
  expect(top()).toBe('/pages/scan/index');
});

test('a new package can be postponed', async () => {
  useDemoServer();
  setStored('tipAgreement', true);
  offerPackage(false);
  app = await start();
  // The installed version 1.0.0 and the package number 1001 are joined with a dot.
  await expect.element(page.getByText('V 1.0.0.1001')).toBeVisible();
  await expect.element(page.getByText('更多绘本')).toBeVisible();
  await button('暂不更新').click();
  await expect.element(button('暂不更新')).not.toBeInTheDocument();
  // With the agreement already given, postponing goes straight on to the tasks of new users and
  // skips the tip.
  expect(tip.elements()).toEqual([]);
  expect(device.updates.download).not.toHaveBeenCalled();
});

test('a new app is fetched and installed; after a lost connection it can be tried again', async () => {
  useDemoServer();
  answerWith('/versions/', { version: '1.1.0', infos: ['更多绘本'], path: '/new.apk' });
  const download = vi.mocked(device.updates.download);
  // The first download fails, which shows as undefined. The second one reports progress and
  // delivers a file.
  download.mockResolvedValueOnce(undefined).mockImplementationOnce(async (_, { onProgress } = {}) => {
    // A total of 0 comes first, as when the size is not known yet; then 19 of 100 has to show as
    // 19%.
    onProgress?.(1, 0);
    onProgress?.(19, 100);
    // Checked inside the mock, because the progress bar is there while the download has not
    // returned.
    await expect.element(page.getByRole('progressbar')).toHaveTextContent('19%');
    return 'new.apk';
  });
  // The download succeeds but the install does not: the user is told, and the app is not
  // restarted.
  vi.mocked(device.updates.install).mockResolvedValueOnce(false);
  app = await start();
  await button('立即更新').click();
  await expect.element(page.getByText('下载失败，请重新尝试')).toBeVisible();
  await button('立即更新').click();
  await expect.element(page.getByText('安装失败，请重新尝试')).toBeVisible();
  expect(device.app.restart).not.toHaveBeenCalled();
  await expect.element(agreement).toBeVisible(); // the installed version goes on
});

test('an iPhone gets a new app from the App Store, and only packages from the server', async () => {
  useDemoServer();
  // Has to be set before the start, since the platform decides how an update is delivered.
  device.app.info.platform = 'ios';
  answerWith('/versions/', { version: '1.1.0', infos: ['更多绘本'], path: '/new.ipa' });
  app = await start();
  await button('立即更新').click();
  await expect.element(agreement).toBeVisible();
  expect(device.links.openApp).toHaveBeenCalledOnce();
  expect(device.updates.download).not.toHaveBeenCalled();
});

test('a silent package restarts the app once the child is back on the tab host', async () => {
  useDemoServer();
  setStored('tipAgreement', true);
  offerPackage(true);
  let fetched = (_file: string) => {};
  // The download stays open until the test calls `fetched`, which leaves time to open another page
  // meanwhile. The promise runs its function at once, so the empty `fetched` is replaced before
  // anything can call it.
  vi.mocked(device.updates.download).mockReturnValue(new Promise((resolve) => (fetched = resolve)));
  app = await start();
  await expect.element(tip).toBeVisible();
  await pages.push('/pages/scan/index');
  fetched('new.wgt');
  await vi.waitFor(() => expect(device.updates.install).toHaveBeenCalledWith('new.wgt'));
  // The package is installed, but another page is in view, so the restart has to wait for the way
  // back.
  expect(device.app.restart).not.toHaveBeenCalled();
  await pages.back();
  expect(device.app.restart).toHaveBeenCalledOnce();
});

// A failed version check is passed over silently and the chain goes on to the agreement. A failed
// package check tells the user and ends the chain there.
test.each([
  ['services.getVersion', { messages: 0, prompts: 1 }],
  ['app.checkWgtUpdate', { messages: 1, prompts: 0 }],
])('without an answer to %s', async (call, shown) => {
  useDemoServer();
  disturb(call, { lost: true });
  app = await start();
  // Without the pause the second row could match before a wrongly opened agreement had appeared.
  await pause(600);
  const messages = page.getByText('网络无响应，请稍后重试');
  await expect
    .poll(() => ({ messages: messages.elements().length, prompts: agreement.elements().length }))
    .toEqual(shown);
});

test('a guest sees the open tabs; the others lead to the login', async () => {
  const sent = useDemoServer();
  setStored('tipAgreement', true);
  // Tab 4 needs a login, so a guest who asks for it lands on the first tab.
  app = await start(`${tabHost}?target=4`);
  await expect.element(tab('首页')).toHaveAttribute('aria-selected', 'true');
  await tab('课程').click();
  await expect.element(tab('自然拼读')).toBeVisible();
  // A tap on the tab that is already open must not send anything.
  const asked = sent.length;
  await tab('课程').click();
  expect(sent).toHaveLength(asked);
  for (const name of ['我的', '星芽岛']) {
    await tab(name).click();
    await opens('/pages/account/Login');
    // The login lies above the tab host. Going back uncovers the tab chosen before, which is
    // checked after the loop.
    await pages.back();
  }
  await expect.element(tab('课程')).toHaveAttribute('aria-selected', 'true');
});

test('every frame of a tab is as high as its place', async () => {
  useDemoServer();
  app = await start();
  // Each icon is a strip of frames stacked in one background, so its height divided by that of the
  // icon is the number of frames: 630px over 30px makes 21. The results must match `spirtImgLen`
  // in `tabsFor`.
  const strips = [...document.querySelectorAll<HTMLElement>('[role=tab] i')].map((icon) => {
    const [, height] = getComputedStyle(icon).backgroundSize.split(' ');
    return parseFloat(height) / icon.offsetHeight;
  });
  expect(strips).toEqual([21, 21, 43, 21, 20]);
});

// Place 3 has a page and is opened. Place 2 is the island, which has none, 9 does not exist and ''
// names nothing, so these three keep the tab that was current.
test.each([
  ['3', 3],
  ['2', 1],
  ['9', 1],
  ['', 1],
])('opens with the target "%s" on tab %d', async (target, shown) => {
  useDemoServer({ loggedIn: true });
  app = await start('/pages/scan/index');
  // Set to 1 rather than 0, so that keeping the current tab can be told from falling back to the
  // first.
  globalData.currentTab = 1;
  await pages.relaunch(tabHost, { target });
  expect(globalData.currentTab).toBe(shown);
});

test('another page can ask for the books that the child has bought', async () => {
  const sent = useDemoServer({ loggedIn: true });
  app = await start();
  sendAppEvent('changePage', { pageNum: 3, tabIndex: 1 });
  await expect.element(tab('拓展')).toHaveAttribute('aria-selected', 'true');
  const bought = expect.stringMatching(/^GET miravobook\?.*BuyState=1/);
  await vi.waitFor(() => expect(sent).toContainEqual(bought)); // also when the tab is still being fetched
  // The jump from another page is logged as one click, not once for the tab and again for the part
  // within it.
  expect(sent.filter((call) => call.startsWith('POST log/click'))).toHaveLength(1);
});

test('the tab in the middle leads to the island, also when it is tapped twice', async () => {
  useDemoServer({ loggedIn: true });
  setStored('tipAgreement', true);
  app = await start();
  // The spy lets the calls through and counts them. A second journey from the double tap would
  // raise the count above 2.
  vi.spyOn(pages, 'redirect');
  await tab('星芽岛').dblClick();
  await opens('/pages/study-island/study-island-homepage/study-island-homepage');
  expect(device.screen.lock).toHaveBeenLastCalledWith('landscape');
  expect(pages.redirect).toHaveBeenCalledTimes(2); // the transfer page, and on from there
  // The island has no page among the tabs, so the current tab stays what it was.
  expect(globalData.currentTab).toBe(0);
});

test('the personal tab loads when it is chosen, and counts the mail again after a visit elsewhere', async () => {
  const sent = useDemoServer({ loggedIn: true });
  setStored('tipAgreement', true);
  app = await start();
  await tab('我的').click();
  await expect.element(button('查看学习报告')).toBeVisible();
  const counts = () => sent.filter((call) => call.startsWith('GET message/count')).length;
  expect(counts()).toBe(1);
  // The tab host stays on the stack below the other page. Its return to view must bring the second
  // count.
  await pages.push('/pages/scan/index');
  await pages.back();
  await vi.waitFor(() => expect(counts()).toBe(2));
});
