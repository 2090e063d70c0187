/*
 * Follows a child's lesson records through the summary, the full list, a single lesson and the
 * list of other events, each started as a page of its own. Most data comes from the demo server;
 * where a test needs more rows than one page holds, or none, `listOf` answers that call instead.
 * It has to be called after `useDemoServer`, whose `fetch` it hands other calls on to, and before
 * the page asks.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import type { App } from 'vue';
import { pages } from '#shell/page';
import { start } from '#shell/start';
import { setStored } from '#shell/store';
import { calm, disturb, world } from '../../../../demo/api/index.ts';
import { useDemoServer } from '../../../use/testing.ts';

let app: App;
// A change of page may still be under way when a test ends, so it is awaited before the app is
// taken down.
afterEach(async () => {
  await pages.settled();
  app?.unmount();
});

const summary = '/pages/personal/class-record/classRecord';
const allRecords = '/pages/personal/all-class-record/allClassRecord';
const otherRecords = '/pages/personal/other-record/otherRecord';
const button = (name: string | RegExp) => page.getByRole('button', { name });
const top = () => pages.stack.at(-1)?.fullPath;
/**
 * A locator searches anew whenever it is used, so this one can be shared by tests that start
 * different pages.
 */
const retry = button('加载失败，点击重试');

/** Answers a call with this list, page by page. */
function listOf(call: string, rows: object[]) {
  const server = fetch;
  vi.stubGlobal('fetch', async (url: string, init?: RequestInit) => {
    // The address may be relative, so it is resolved against the current one. Comparing the path
    // alone keeps the query from spoiling the match.
    const { pathname, searchParams: asked } = new URL(url, location.href);
    if (!pathname.endsWith(call)) return server(url, init);
    // Pages count from 1 and hold 50 rows: of 51 rows, page 1 gets 0 to 49 and page 2 the last
    // one. Past the end the slice is empty.
    const from = (Number(asked.get('PageIndex')) - 1) * 50;
    return Response.json({ code: 200, result: rows.slice(from, from + 50) });
  });
}
const lesson = (id: number, date: string, courses = 1) => ({
  id,
  className: '启蒙B班',
  date,
  classTime: '10:00-11:00',
  courses,
});

test('the summary counts the lessons of a class, and leads to its lessons and events', async () => {
  useDemoServer({ loggedIn: true });
  app = await start(summary);
  await expect.element(page.getByText('1/4')).toBeVisible();
  await button('查看更多').nth(1).click();
  // No class has been chosen yet, so the id in the address is empty.
  await vi.waitFor(() => expect(top()).toBe(`${otherRecords}?classId=`));
  await expect.element(page.getByText('已显示全部')).toBeVisible();
  await pages.settled();
  await pages.back();

  await button('全部班级').click();
  // The name must match exactly, since the rows of lessons are buttons whose names begin with the
  // class too.
  await page.getByRole('button', { name: '周日绘本阅读班', exact: true }).click();
  await expect.element(page.getByText('暂无记录')).toBeVisible();
  await button(/^周日绘本阅读班.*14:00-15:00/)
    .first()
    .click();
  await vi.waitFor(() => expect(top()).toMatch(/classRecordDetail\?id=401$/));
});

test('a summary that is lost can be tried again; a child without lessons has no records', async () => {
  useDemoServer({ loggedIn: true });
  world.children[0].info.isMiravoLearner = false;
  disturb('user.myClassRecord', { offline: true });
  app = await start(summary);
  await expect.element(retry).toBeVisible();
  calm();
  await retry.click();
  // More than one part of the summary can say this, hence `first()`.
  await expect.element(page.getByText('暂无记录').first()).toBeVisible();
  expect(page.getByText('查看更多').elements()).toEqual([]);
});

test('all lessons stand month by month, and further ones join their month', async () => {
  useDemoServer({ loggedIn: true });
  // The 51 lessons are split after lesson 91. Page 1 gives March 48 + 1 = 49 and February 2, as
  // lesson 90 counts double; lesson 91 joins March although a February lesson stands before it.
  // Page 2 brings lesson 92, which raises February to 3 without a second heading.
  const march = Array.from({ length: 48 }, (_, i) => lesson(i, '2021-03-05'));
  const others = [lesson(90, '2021-02-20', 2), lesson(91, '2021-03-01'), lesson(92, '2021-02-10')];
  listOf('user/lessons', [...march, ...others]);
  app = await start(allRecords);
  const months = () =>
    page
      .getByRole('heading', { level: 2 })
      .elements()
      .map((month) => month.textContent);
  await vi.waitFor(() => expect(months()).toEqual(['2021年03月共消耗49课次', '2021年02月共消耗2课次']));
  await button('加载更多').click();
  await expect.element(page.getByText('已显示全部')).toBeVisible();
  expect(months()).toEqual(['2021年03月共消耗49课次', '2021年02月共消耗3课次']);

  // This wraps the earlier stub and answers first, so the next request finds no lessons. Choosing
  // a class must then clear the months already shown.
  listOf('user/lessons', []);
  await button('全部班级').click();
  await button('启蒙B班').click();
  await expect.element(page.getByText('暂无记录')).toBeVisible();
  expect(months()).toEqual([]);
});

test('a lesson tells what was taught and who signed the child in', async () => {
  useDemoServer({ loggedIn: true });
  // The school shown further down is the name stored here, so it has to be in place before the
  // page starts.
  setStored('myInstitutionName', '星芽英语徐汇校区');
  disturb('user.classDetail', { refuse: '服务暂时不可用' });
  app = await start('/pages/personal/class-record-detail/classRecordDetail?id=400');
  await expect.element(page.getByText('服务暂时不可用')).toBeVisible();
  calm();
  await retry.click();
  await expect.element(page.getByText('星芽英语徐汇校区')).toBeVisible();
  await page.getByRole('tab', { name: '签到信息' }).click();
  await expect.element(page.getByText('周老师')).toBeVisible();
});

test('events come fifty at a time', async () => {
  useDemoServer({ loggedIn: true });
  const event = { className: '启蒙B班', date: '2021-03-05', eventName: '请假', remark: '' };
  // All 51 entries are the same object, so the rows have nothing to tell them apart and must still
  // all be shown.
  listOf('user/events', Array<object>(51).fill(event));
  app = await start(otherRecords);
  await button('加载更多').click();
  await expect.element(page.getByText('已显示全部')).toBeVisible();
  expect(page.getByText('请假').elements()).toHaveLength(51);
});
