/*
 * Checks the timetable: which weeks and days can be chosen, which requests this causes, and what
 * shows when a day is empty or can't be fetched. Each test starts the app itself, because the
 * clock, the demo child or the list of calls has to be prepared first. The cleanup gives back the
 * real clock, so that a faked date doesn't reach the next test.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import type { App } from 'vue';
import { start } from '#shell/start';
import { calm, disturb, world } from '../../../../demo/api/index.ts';
import { useDemoServer } from '../../../use/testing.ts';

let app: App;
afterEach(() => {
  vi.useRealTimers();
  app?.unmount();
});

const path = '/pages/personal/timetable/timetable';
const button = (name: string) => page.getByRole('button', { name });
const tab = (name: string) => page.getByRole('tab', { name });
const tip = (lessons: number) => page.getByText(`请注意！今日有${lessons}节排课`);

test('four weeks from the Monday before a Sunday, for one class at a time', async () => {
  const sent = useDemoServer({ loggedIn: true });
  // Fakes `Date` alone; timers keep running, as the page and the waiting assertions need them. The
  // 15th is a Sunday, so its week began on Monday the 9th.
  vi.useFakeTimers({ toFake: ['Date'], now: new Date('2026-03-15T20:00:00') });
  app = await start(path);
  await expect.element(tip(1)).toBeVisible();
  await expect.element(tab('星期一 03月09日')).toHaveAttribute('aria-selected', 'true');
  await expect.element(button('上一周')).toBeDisabled();

  await tab('星期六').click();
  await expect.element(tip(2)).toBeVisible();
  await button('关闭').click();
  await button('下一周').click();
  // The weekday is kept when the week changes: Saturday the 14th becomes Saturday the 21st.
  await expect.element(tab('星期六 03月21日')).toHaveAttribute('aria-selected', 'true');
  await button('下一周').click();
  await button('下一周').click();
  await expect.element(button('下一周')).toBeDisabled();
  await expect.element(page.getByText('授课时间').first()).toBeVisible();
  await expect.element(tip(2)).not.toBeInTheDocument();

  await button('启蒙B班').click();
  await button('周日绘本阅读班').click();
  await expect.element(page.getByText('暂无排课')).toBeVisible();
  // Five days were fetched for the first class: March 9, 14, 21 and 28, and April 4. The change of
  // class then fetches the last of these days again.
  expect(sent.filter((call) => call.includes('user/schedule')).map((call) => call.split('&')[1])).toEqual([
    ...Array<string>(5).fill('ClassId=301'),
    'ClassId=302',
  ]);
  expect(sent.at(-1)).toBe('GET user/schedule?StudentId=20001&ClassId=302&Date=2026-04-04');
});

test('a day that could not be fetched never shows the lessons of another', async () => {
  useDemoServer({ loggedIn: true });
  app = await start(path);
  await expect.element(tip(1)).toBeVisible();
  disturb('user.getSchedule', { offline: true });
  await tab('星期二').click();
  const retry = button('加载失败，点击重试');
  await expect.element(retry).toBeVisible();
  // The lesson of the day before must be gone, or it would pass for one of Tuesday.
  await expect.element(page.getByText('授课时间')).not.toBeInTheDocument();
  calm();
  await retry.click();
  await expect.element(page.getByText('暂无排课')).toBeVisible();
});

test('a child without classes has no lessons', async () => {
  const sent = useDemoServer({ loggedIn: true });
  // Set before the start, so the page never sees the child as a learner and sends no request at
  // all.
  world.children[0].info.isMiravoLearner = false;
  app = await start(path);
  await expect.element(page.getByText('暂无排课')).toBeVisible();
  expect(sent.some((call) => call.includes('user/schedule'))).toBe(false);
});
