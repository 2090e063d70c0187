/*
 * Tests the home tab by mounting `Home` alone as a page, with a mock in place of the tab change
 * that its parent would handle. Each test sets up the demo server first, may then alter its
 * answers through `alterHome`, and opens the tab last, because opening is what fetches. Results
 * are read from the screen, from the calls to `changePage` and from the page stack.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { h, ref } from 'vue';
import { device } from '#device';
import type { Banner, HomeData } from '#shell/lib/api/home';
import { pages } from '#shell/page';
import { globalData, useStore } from '#shell/store';
import { disturb, calm, world } from '../../../demo/api/index.ts';
import { openAsPage, useDemoServer } from '../../use/testing.ts';
import Home from './index.vue';

/**
 * One mock serves the whole run, so it has to be cleared before each test or earlier taps would
 * still be counted.
 */
const changePage = vi.fn<(to: object) => void>();
/**
 * Gives the last test access to `fetchPageData`, so that it can load again without a tap.
 */
const home = ref<InstanceType<typeof Home>>();
const openHome = () =>
  openAsPage(() => h(Home, { ref: home, onChangePage: changePage, style: 'height: 700px' }));
const button = (name: string) => page.getByRole('button', { name });
const heading = (name: string) => page.getByRole('heading', { name, exact: true });
const opens = (path: string) => vi.waitFor(() => expect(pages.stack.at(-1)?.fullPath).toBe(path));

beforeEach(() => void changePage.mockClear());

/** Changes what the server puts on the home tab. */
function alterHome(change: (home: HomeData) => void) {
  // Keeps the `fetch` in place at this moment, which must already be that of the demo server. Call
  // this after `useDemoServer` and before the tab is opened.
  const server = fetch;
  vi.stubGlobal('fetch', async (url: string, init?: RequestInit) => {
    const answer = await server(url, init);
    // Only an address with `/index?` in it is altered; the other answers pass through unread,
    // since a body can be read just once.
    if (!/\/index\?/.test(url)) return answer;
    const body = await answer.json();
    change(body.result);
    return Response.json(body);
  });
}
const banner = (changes: Partial<Banner>): Banner => ({
  ...{ bannerType: 1, jumpType: 1, url: '', cover: 'https://a.cn/phone.png', title: '横幅', hot: false },
  ...changes,
});

test('a guest is led to the login, and nothing of a user is asked for', async () => {
  const sent = useDemoServer();
  await openHome();
  await expect.element(page.getByText('登录查看星芽币')).toBeVisible();
  await expect.element(heading('明星学员秀')).toBeInTheDocument();
  // Coins, clock-in and bought goods belong to a user, so a guest's home tab must not even ask for
  // them.
  expect(sent.filter((call) => /Coins|clockin|Purchased/.test(call))).toEqual([]);
  await button('学习打卡').click();
  await opens('/pages/account/Login?');
});

test('a user sees coins and bought books; an open task of new users comes before the clock-in', async () => {
  useDemoServer({ loggedIn: true });
  const [child] = world.children;
  child.newUserTasks = [{ id: 1, dayIndex: 1, state: 1, received: false }];
  await openHome();
  await expect.element(page.getByText(`拥有星芽币${child.coins}枚`)).toBeVisible();
  await expect.element(page.getByText('已购').first()).toBeInTheDocument();
  expect(globalData.personalAds.map(({ title }) => title)).toEqual(['星芽商城']);
  // The tasks arrive by a request of their own. Tapping before they are in the store could miss
  // the rule that an open task blocks the clock-in.
  await vi.waitFor(() => expect(useStore().newTaskList).toHaveLength(1));
  await button('学习打卡').click();
  await expect.element(page.getByText('完成新手任务才可以开启学习打卡哦~')).toBeVisible();
  expect(pages.stack).toHaveLength(1);
});

test('sections lead to the other tabs', async () => {
  useDemoServer();
  await openHome();
  for (const name of ['优质课程', '推荐课程', '独家绘本', '星芽拓展']) await heading(name).click();
  for (const name of ['精品课程', '绘本馆']) await button(name).click();
  // One call per tap, in the order of the taps: four headings first, then two buttons. Each call
  // has a single argument, so `flat` turns the list of calls into a list of targets.
  expect(changePage.mock.calls.flat()).toEqual([
    { pageNum: 1, tabIndex: 0 },
    { pageNum: 1, tabIndex: 3 },
    { pageNum: 3, tabIndex: 0, tab: 0, showAll: true },
    { pageNum: 3, tabIndex: 0, tab: 1, showAll: true },
    { pageNum: 1, tabIndex: 1 },
    { pageNum: 3, tabIndex: 0 },
  ]);
});

test('where purchases are hidden, no way leads to them, and entries keep what they open', async () => {
  useDemoServer({ loggedIn: true });
  // The switches can't be fetched, so the hiding has to come from what is in storage. It must be
  // written before the tab opens.
  disturb('home.getConfig', { lost: true });
  device.storage.set('categoryId', '{"data":{"hideH5PaymentEntrance":true}}');
  alterHome(({ banners }) => {
    // Put first, so that the hidden entry would shift the others. Each entry left must still open
    // its own target and not that of its new place.
    banners.unshift(banner({ bannerType: 8, title: '周边商城' }));
  });
  await openHome();
  await expect.element(heading('独家绘本')).toBeInTheDocument();
  expect(page.getByText(/去兑换|周边商城|优质课程|推荐课程/).elements()).toEqual([]);
  expect(page.getByText(/%家长推荐/).elements().length).toBeGreaterThan(0);
  await button('学习打卡').click(); // at the second place now
  expect(changePage).toHaveBeenCalledWith({ pageNum: 1, tabIndex: 1 });
});

/**
 * Has a query already, so the picture is expected to be joined on with `&`.
 */
const course = '/pages/class-detail/class-detail?specificationId=2';
// Each row gives the changed fields of a banner and the full path it must open. `/page/mall/...`
// becomes `/pages/mall/...`, a course page also gets the banner's cover, and a video address is
// encoded whole, so that its own `?c=1` stays part of `videoUrl`. A page path with a query passes
// unchanged, and an empty address ends at the not-found page.
test.each([
  [{ url: '/page/mall/mall-homepage/mall-homepage' }, '/pages/mall/mall-homepage/mall-homepage'],
  [{ url: course }, `${course}&coverImgUrl=${encodeURIComponent('https://a.cn/phone.png')}`],
  [
    { jumpType: 3, url: 'https://a.cn/b.mp4?c=1' },
    `/pages/index/video?videoUrl=${encodeURIComponent('https://a.cn/b.mp4?c=1')}`,
  ],
  [{ jumpType: 2, url: 'a.cn' }, '/pages/webview/WebviewWeb?url=a.cn'],
  [{ url: '/pages/base/base?target=3' }, '/pages/base/base?target=3'],
  [{ url: '' }, '/pages/not-found/not-found'],
])('a banner with %o opens %s', async (changes, path) => {
  useDemoServer();
  alterHome((home) => {
    home.banners = [banner(changes)];
  });
  await openHome();
  // The banner is found by its cover, which is the same in every row; a function is used because
  // the picture appears only after the fetch.
  const picture = () => document.querySelector<HTMLElement>('[src="https://a.cn/phone.png"]');
  await vi.waitFor(() => expect(picture()).not.toBeNull());
  picture()?.click();
  await opens(path);
});

test('after a lost connection one tap fills the tab, and later failures leave it as it is', async () => {
  useDemoServer();
  disturb('video.getTags', { lost: true });
  await openHome();
  const retry = button('加载失败，点击重试');
  await expect.element(retry).toBeVisible();
  // Nothing of the tab shows when the tags fail, even though the home data has a request of its
  // own.
  expect(heading('独家绘本').elements()).toEqual([]);
  calm();
  await retry.click();
  await expect.element(heading('独家绘本')).toBeInTheDocument();
  disturb('home.getIndex', { refuse: '服务暂时不可用' });
  await home.value?.fetchPageData();
  await expect.element(page.getByText('服务暂时不可用')).toBeVisible();
  // One heading and no retry button: a refused reload shows its message but neither empties the
  // tab nor replaces it with the retry.
  expect([heading('独家绘本').elements().length, retry.elements().length]).toEqual([1, 0]);
});
