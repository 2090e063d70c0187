import { afterEach, expect, onTestFinished, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { type App, h } from 'vue';
import { device } from '#device';
import type { Course } from '#shell/lib/api/goods';
import { PRODUCT_TYPE } from '#shell/lib/config';
import { ROLE_MAP } from '#shell/lib/enum';
import { pages } from '#shell/page';
import { start } from '#shell/start';
import { globalData, useStore } from '#shell/store';
import { calm, disturb, world } from '../../../demo/api/index.ts';
import { courses } from '../../../demo/api/world/goods.ts';
import { openAsPage, useDemoServer } from '../../use/testing.ts';
import { isBoughtBy } from './parts/courseAccess.ts';
import PriceBar from './parts/PriceBar.vue';

const path = '/pages/class-detail/class-detail';
/**
 * The id has to exist in the demo goods; the `!` only silences the type check.
 */
const courseOf = (id: number) => courses.find(({ specificationId }) => specificationId === id)!;
/**
 * Ids of demo courses, chosen for their behaviour: `own` is learnt in a web view, `pack` through
 * its list of units, and `bySchool` is sold by a school.
 */
const own = 201;
const pack = 204;
const bySchool = 209;
/** Courses with three episodes. */
const free = 207;
/**
 * Only its first episode is free, which the tests on buying rely on.
 */
const toBuy = 208;

/**
 * Cleared after each test, so a test that starts no app doesn't unmount the previous one again.
 */
let app: App | undefined;
afterEach(async () => {
  await pages.settled();
  app?.unmount();
  app = undefined;
});

/** Changes a course of the demo server until the test ends. */
function change(id: number, changes: Partial<Course>) {
  // The demo courses are shared by all tests here, so a change has to be undone. Only fields the
  // course already has should be changed: assigning the copy back restores values but can't remove
  // a new key.
  const course = courseOf(id);
  const before = { ...course };
  Object.assign(course, changes);
  onTestFinished(() => void Object.assign(course, before));
}

/**
 * Network kind 3 is the one on which `useEpisodes` starts playing without a tap. A test that wants
 * to tap first passes another kind.
 */
async function open(id: number, { loggedIn = true, network = 3 } = {}) {
  const sent = useDemoServer({ loggedIn });
  vi.spyOn(device.network, 'kind', 'get').mockReturnValue(network);
  // Must be a `function`, not an arrow, to get the video element as `this`, and `async` because
  // the player calls `catch` on the result.
  vi.spyOn(HTMLMediaElement.prototype, 'play').mockImplementation(async function (this: HTMLMediaElement) {
    this.dispatchEvent(new Event('play'));
  });
  vi.spyOn(HTMLMediaElement.prototype, 'pause').mockImplementation(function (this: HTMLMediaElement) {
    this.dispatchEvent(new Event('pause'));
  });
  app = await start('/pages/scan/index');
  await pages.push(path, { specificationId: id });
  return sent;
}
const button = (name: string) => page.getByRole('button', { name, exact: true });
const tab = (name: string) => page.getByRole('tab', { name });
const top = () => pages.stack.at(-1)?.fullPath;
/**
 * The title of the episode marked as current, or undefined when none is.
 */
const chosen = () => document.querySelector('[aria-current="true"] b')?.textContent;
const video = () => document.querySelector('video')!;
/** The player is shown and plays. */
async function plays() {
  await vi.waitFor(() => expect(HTMLMediaElement.prototype.play).toHaveBeenCalled());
  // Forgets the calls so far; otherwise the next `plays` would be content with the old one.
  vi.mocked(HTMLMediaElement.prototype.play).mockClear();
  // A hidden element has no height, so this tells the player from the cover.
  expect(video().offsetHeight).toBeGreaterThan(0);
}
/**
 * A browser sends `pause` before `ended` when a video runs out, so the page must cope with both in
 * this order.
 */
function endEpisode() {
  video().dispatchEvent(new Event('pause'));
  video().dispatchEvent(new Event('ended'));
}

const { normal, vip, svip, expVip } = ROLE_MAP;
const members = [vip, svip, expVip];
const everybody = [undefined, normal, ...members];
// Stricter than the rule for books. With prices [9, 9] not even svip has the course, and with [9,
// 0] a normal user has it but a guest doesn't, since a guest must log in first.
test.each([
  { price: [9, 9], has: [] },
  { price: [0, 9], has: members },
  { price: [9, 0], has: [normal] },
  { price: [9, 9], isLimitFree: true, has: everybody },
  { price: [9, 9], canUsed: true, has: everybody },
])('who has a course with %o', ({ price: [memberPrice, nonMemberPrice], has, ...marks }) => {
  // The marks are spread last, so a row can turn on one of the two flags that are off by default.
  const course = { canUsed: false, isLimitFree: false, memberPrice, nonMemberPrice, ...marks };
  expect(everybody.filter((role) => isBoughtBy(role, course))).toEqual(has);
});

const { XY, PACKAGE1 } = PRODUCT_TYPE;
const elsewhere = { goodsAttribute: 2 };
const school = { chargeType: 2, goodsAttribute: 2 };
// The expected text is the bar read from left to right without spaces: the price, the original
// price, then the buttons. An original price equal to the price is left out, and so is the button
// when ordering isn't possible.
test.each<[changes: Partial<Course>, isBought: boolean, bar: string, canOrder?: boolean]>([
  [{}, false, '￥80￥100购买课程'],
  [{ originalPrice: 80 }, false, '￥80购买课程'],
  [{}, true, '￥80￥100已购买'],
  [{}, false, '￥80￥100', false],
  [{ ...elsewhere, erpProductId: XY }, false, '￥80￥100购买课程'],
  [{ ...elsewhere, erpProductId: XY }, true, '￥80￥100开始学习'],
  [{ ...elsewhere, erpProductId: XY, isPrivate: true }, true, '￥80￥100'],
  [{ ...elsewhere, erpProductId: PACKAGE1 }, false, '￥80￥100体验课程购买课程'],
  [{ ...elsewhere, erpProductId: PACKAGE1, freeCourseCount: 0 }, false, '￥80￥100购买课程'],
  [school, false, '详情请咨询校区咨询课程'],
  [{ ...school, erpProductId: XY, canUsed: true }, true, '详情请咨询校区课后练习'],
])('the price bar of a course with %o, bought: %s', async (changes, isBought, bar, canOrder = true) => {
  useDemoServer();
  // The price is fixed at 80 and the original price at 100 unless a row changes it.
  const course = { ...courseOf(toBuy), originalPrice: 100, ...changes };
  await openAsPage(() => h(PriceBar, { course, isBought, price: 80, canOrder }));
  expect(document.querySelector('footer')?.textContent?.replace(/\s/g, '')).toBe(bar);
});

test('after the free episode the course is offered, ordered and paid, and then goes on', async () => {
  const sent = await open(toBuy);
  await plays();
  endEpisode();
  await expect.element(page.getByText('购买后即可在有效期内')).toBeVisible();
  // This is already the second episode: when the first ends, the choice moves on before the page
  // finds that the next one isn't open.
  expect(chosen()).toBe('In the forest');
  await page.getByText('Under the sea').click();
  await expect.element(page.getByText('您尚未解锁此课程')).toBeVisible();
  // A tap on the closed third episode is refused with a message and leaves the choice as it was.
  expect(chosen()).toBe('In the forest');

  disturb('order.orderDirect', { refuse: '今天不卖' });
  await button('了解更多').click();
  await expect.element(page.getByText('今天不卖')).toBeVisible();
  calm();
  await button('了解更多').click();
  await expect.element(page.getByText('确认订单')).toBeVisible();
  await expect.element(page.getByText('12个月')).toBeVisible();
  // Both the refused and the accepted order were sent; the refusal doesn't block another try.
  expect(sent.filter((call) => call === 'POST order/create')).toHaveLength(2);

  // Marks the course as paid in the demo world. Leaving the page and coming back makes it notice,
  // and it goes on with the second episode, where the offer had stopped it.
  world.children[0].bought.add(toBuy);
  await pages.push('/pages/scan/index');
  await pages.back();
  await plays();
  expect(chosen()).toBe('In the forest');
  await expect.element(page.getByText('已解锁全部课程')).toBeVisible();
});

test('without a free episode nothing plays before the course is bought', async () => {
  // Has to come before `open`, so that the page loads the course with no free episode. Index 0 is
  // then not below the count of 0, and playing leads to the offer.
  change(toBuy, { freeCourseCount: 0 });
  await open(toBuy);
  await expect.element(page.getByText('暂无解锁课程')).toBeVisible();
  await button('播放').click();
  await expect.element(button('了解更多')).toBeVisible();
  expect(HTMLMediaElement.prototype.play).not.toHaveBeenCalled();
});

test('episodes follow each other, and another course follows the last one', async () => {
  await open(free);
  // Only intervals are faked, so the countdown moves when the test says so while `setTimeout`
  // keeps real time.
  vi.useFakeTimers({ toFake: ['setInterval', 'clearInterval'] });
  onTestFinished(() => void vi.useRealTimers());
  await plays();
  endEpisode();
  await expect.element(page.getByText('5s...后自动播放下一集')).toBeVisible();
  expect(chosen()).toBe('The wheels on the bus');
  // Five ticks of a second take the count from 5 to 0, which starts the next episode after a short
  // delay.
  vi.advanceTimersByTime(5000);
  await plays();

  // Whoever chooses an episode meanwhile isn't disturbed.
  endEpisode();
  await expect.element(page.getByRole('timer')).toBeVisible();
  await page.getByText('Five little ducks').click();
  // Well past the five seconds: had the tap not stopped the countdown, the choice would have moved
  // or the player would have come back.
  vi.advanceTimersByTime(9000);
  expect(chosen()).toBe('Five little ducks');
  expect(video().offsetHeight).toBe(0);

  // The last of the three episodes, so its end brings the closing panel and a message instead of a
  // countdown.
  await page.getByText('Rain, go away').click();
  await button('播放').click();
  await plays();
  endEpisode();
  await expect.element(page.getByText('暂无后续更新课程')).toBeVisible();
  await expect.element(page.getByText('课程全部完成')).toBeVisible();
  await button('了解课程').click();
  // The recommended course is drawn at random, so the test only asks that some episode is chosen
  // and, below, that the old course's heading is gone.
  await vi.waitFor(() => expect(chosen()).toBeTruthy());
  await tab('课程介绍').click();
  await expect.element(page.getByRole('heading', { name: '一起唱英文儿歌' })).not.toBeInTheDocument();
});

test('a new user hears of the finished task before the next episode', async () => {
  // Not the network on which playing starts by itself, so the tasks can be put in place before the
  // first episode starts.
  await open(free, { network: 6 });
  world.children[0].newUserTasks = [1, 2].map((dayIndex) => ({
    id: dayIndex,
    dayIndex,
    state: dayIndex === 2 ? 1 : 2,
    received: false,
  }));
  // The page was opened before these tasks existed, so the store has to fetch them again.
  await useStore().fetchNewTasks();
  await button('播放').click();
  await plays();
  // Starting an episode completes the task, but the answer takes a moment. If the episode ended
  // earlier, there would be nothing to tell yet.
  await vi.waitFor(() => expect(globalData.newTaskDone).toBe(true));
  endEpisode();
  await expect.element(page.getByText('任务完成啦！')).toBeVisible();
  // The countdown waits as long as the message stands and starts only once it's dismissed.
  expect(page.getByRole('timer').elements()).toEqual([]);
  await button('知道了').click();
  await expect.element(page.getByRole('timer')).toBeVisible();
});

test('the seconds that were watched are told once, with the page', async () => {
  await open(free);
  await plays();
  // The argument still reads the real clock; from then on time stands still 40 seconds ahead. The
  // first time out therefore tells at least 40 seconds and the second exactly 0.
  vi.spyOn(Date, 'now').mockReturnValue(Date.now() + 40_000);
  const learnTimes: number[] = [];
  for (let times = 0; times < 2; times++) {
    await pages.push('/pages/scan/index');
    learnTimes.push(globalData.pageLogData.learnTime);
    await pages.back();
  }
  expect(learnTimes[0]).toBeGreaterThanOrEqual(40);
  expect(learnTimes[1]).toBe(0);
});

test('a course is learnt where it belongs', async () => {
  await open(own);
  await button('开始学习').click();
  await vi.waitFor(() => expect(top()).toBe('/pages/webview/WebviewApp?url=index.html'));
  // The way to the web view must be finished before the next page is pushed.
  await pages.settled();
  await pages.push(path, { specificationId: pack });
  await button('体验课程').click();
  // `toMatch` with a string looks for it anywhere in the address, so the question mark is taken
  // literally.
  await vi.waitFor(() => expect(top()).toMatch(`CourseUnitList?specificationId=${pack}&packageId=2`));
});

test('a school tells the price; those near the user are shown', async () => {
  await open(bySchool, { loggedIn: false });
  await button('咨询课程').click();
  await page.getByText('星芽英语静安校区').click();
  await vi.waitFor(() => expect(top()).toBe('/pages/organization-detail/index?institutionId=1002'));
  // From here on the position can't be found. Coming back to the page asks for it again, so the
  // schools shown before must give way to the hint.
  vi.mocked(device.location.find).mockResolvedValue(undefined);
  await pages.settled();
  await pages.back();
  await expect.element(page.getByText('请在“设置-定位”中打开')).toBeVisible();
  expect(page.getByText('星芽英语静安校区').elements()).toEqual([]);
});

test('where purchases are hidden, nothing is sold, shared or recommended', async () => {
  await open(free);
  // Changed while the page is open, so the share button and a tab have to vanish without a reload.
  useStore().categoryId.hideH5PaymentEntrance = true;
  await expect.element(button('分享')).not.toBeInTheDocument();
  expect(page.getByRole('tab').elements()).toHaveLength(2);
  await plays();
  endEpisode();
  await tab('课程介绍').click();
  expect(page.getByText('人已购买').elements()).toEqual([]);
  // With purchases hidden, the end of an episode leads nowhere: `ended` returns before it covers
  // the player, which therefore stays in view.
  expect(video().offsetHeight).toBeGreaterThan(0);
});

test('a guest is asked to log in before buying, sharing and keeping', async () => {
  const sent = await open(toBuy, { loggedIn: false });
  for (const name of ['购买课程', '收藏', '分享']) {
    await button(name).click();
    await expect.element(page.getByText('请先登录')).toBeVisible();
    await button('暂不登录').click();
    // The question has to be gone before the next button is tapped, or its old text would satisfy
    // the next check.
    await expect.element(page.getByText('请先登录')).not.toBeVisible();
  }
  expect(sent.filter((call) => !call.startsWith('GET'))).toEqual([]);
});

test('what is kept and shared of a course', async () => {
  await open(toBuy);
  await button('收藏').click();
  await expect.element(page.getByText('收藏成功')).toBeVisible();
  // Read from the demo world, to show that the server kept the course and under which type and
  // name.
  expect(world.children[0].favourites[0]).toMatchObject({
    favoritesType: 2,
    favoritesProductId: String(toBuy),
    favoritesName: '动物王国单词课',
  });
  await button('分享').click();
  await page.getByText('朋友圈').click();
  const [{ href, title }] = vi.mocked(device.accounts.share).mock.lastCall!;
  expect(title).toBe('好课推荐!适合3-6岁孩子的动物王国单词课');
  expect(href).toMatch(`${path}?specificationId=${toBuy}&name=`);
});

test('from a lost connection and a lone page there is a way on', async () => {
  useDemoServer();
  disturb('miravoBook.videoDetail', { lost: true });
  // Started directly on the course, so there is no page beneath it and the back button has to lead
  // to the base page instead.
  app = await start(`${path}?specificationId=${own}`);
  const retry = button('加载失败，点击重试');
  await expect.element(retry).toBeVisible();
  calm();
  await retry.click();
  await expect.element(page.getByRole('heading', { name: '自然拼读启蒙' })).toBeVisible();
  await button('返回').click();
  await vi.waitFor(() => expect(top()).toBe('/pages/base/base?target=1'));
});
