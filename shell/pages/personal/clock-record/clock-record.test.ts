/*
 * Checks the clock-in calendar: the state of today, moving to another month, and the pages its
 * buttons open. Days are counted from the real current date, so the tests hold on whatever day
 * they run. `open` replaces the child's clock-ins before the app starts and leaves the unmounting
 * to the end of the test.
 */
import dayjs from 'dayjs';
import { expect, onTestFinished, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { pages } from '#shell/page';
import { start } from '#shell/start';
import { calm, disturb, world } from '../../../../demo/api/index.ts';
import { useDemoServer } from '../../../use/testing.ts';

const button = (name: string | RegExp) => page.getByRole('button', { name });
const top = () => pages.stack.at(-1)?.fullPath.split('/').at(-1);
const day = (offset: number) => dayjs().add(offset, 'day').format('YYYY-MM-DD');

/** With clock-ins on these days, counted from today. */
async function open(...days: number[]) {
  useDemoServer({ loggedIn: true });
  const [child] = world.children;
  const [first] = child.clockIns;
  // The first clock-in of the demo child serves as the pattern. The id follows from the offset, so
  // yesterday is 7499, and tests can work out which result should open.
  child.clockIns = days.map((offset) => ({ ...first, id: 7500 + offset, date: day(offset) }));
  const app = await start('/pages/personal/clock-record/clock-record');
  onTestFinished(() => app.unmount());
}

test('today leads to its sentences, and after the clock-in to its result', async () => {
  await open(-1);
  await expect.element(page.getByText('已坚持打卡01天')).toBeVisible();
  await button('立即打卡').click();
  await vi.waitFor(() => expect(top()).toBe(`daily-clock?id=${day(0).replaceAll('-', '')}`));
  // Added while the calendar is covered by another page, so it must ask again on return to show
  // today as done.
  world.children[0].clockIns.push({ ...world.children[0].clockIns[0], id: 7600, date: day(0) });
  await pages.settled();
  await pages.back();
  await button('今日已打卡').click();
  await vi.waitFor(() => expect(top()).toBe('clock-result?id=7600'));
});

test('another month keeps what is known of today; its days lead to their results', async () => {
  // Three days before the first of a month always lies in the month before. On 9 March 2026 this
  // is 26 February, with offset -11 and id 7489; the day before it has no clock-in.
  const lastMonth = dayjs().startOf('month').subtract(3, 'day');
  const offset = lastMonth.diff(dayjs().startOf('day'), 'day');
  await open(offset, 0);
  await button('上个月').click();
  // Today is not in the month now shown, yet its button must keep its state.
  await expect.element(button('今日已打卡')).toBeVisible();
  await button(lastMonth.subtract(1, 'day').format('YYYY-MM-DD')).click();
  await button('未打卡').click();
  expect(top()).toBe('clock-record');
  await button(lastMonth.format('YYYY-MM-DD')).click();
  await expect.element(page.getByText('获得5个星芽币')).toBeVisible();
  await button(/^已打卡/).click();
  await vi.waitFor(() => expect(top()).toBe(`clock-result?id=${7500 + offset}`));
});

test('without an answer the page offers another try', async () => {
  // Set before `open`, because the page already asks for the calendar while it starts.
  disturb('clockin.getCalendar', { offline: true });
  await open(-1);
  calm();
  await page.getByRole('button', { name: /重试|重新/ }).click();
  await expect.element(button('立即打卡')).toBeVisible();
});
