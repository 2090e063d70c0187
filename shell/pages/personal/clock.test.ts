/*
 * Tests two pieces without the tab around them: `Clock`, the strip of days, and `ClockBar`, the
 * tasks for a new user. The strip is fed by a stubbed answer and asked to load through its exposed
 * `getclockIn`; the bar reads the tasks from the store, which is filled after mounting. Taps are
 * judged by the page on top of the stack or by the emitted `changePage`.
 */
import dayjs from 'dayjs';
import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { h, ref } from 'vue';
import type { ClockInProgress, NewUserTask } from '#shell/lib/api/clockin';
import { pages } from '#shell/page';
import { useStore } from '#shell/store';
import { world } from '../../../demo/api/index.ts';
import { openAsPage, useDemoServer } from '../../use/testing.ts';
import Clock from './parts/Clock.vue';
import ClockBar from './parts/ClockBar.vue';

const strip = ref<InstanceType<typeof Clock>>();
const status = vi.fn<(status: object) => void>();
const top = () => pages.stack.at(-1)?.path.split('/').at(-1);

/** A task whose first three days are over; the second was missed. */
async function openStrip(progress: Partial<ClockInProgress>) {
  status.mockClear();
  useDemoServer({ loggedIn: true });
  const day = (dayIndex: number, isSigned: boolean) => ({ dayIndex, isSigned, rewardType: 0, rewardNum: 5 });
  const { todayIsSigned = false } = progress;
  // Day 4 is today and follows `todayIsSigned`; day 5 lies ahead.
  const progressInfos = [day(1, true), day(2, false), day(3, true), day(4, todayIsSigned), day(5, false)];
  const result = {
    progressInfos,
    todayDayIndex: 4,
    todayIsSigned,
    totalDays: 9,
    taskSignInId: 70,
    ...progress,
  };
  const server = fetch;
  // The answer is built from `result` anew on each call. As the same object is returned to the
  // test, a change made to it there shows in the next answer.
  vi.stubGlobal('fetch', async (url: string, init?: RequestInit) =>
    url.endsWith('/clockin') ? Response.json({ code: 200, result }) : server(url, init),
  );
  await openAsPage(() => h(Clock, { ref: strip, onGetClockStatus: status }));
  // The strip's ref is set by the mounting above, so the load can be awaited here and its status
  // is known when a test goes on.
  await strip.value?.getclockIn();
  return result;
}

// Days that were signed lead to the record, and today does so once it is signed; before that it
// leads to the sentences. Day 2 was missed and opens no record, and day 5 answers with 未开始.
test.each([
  { day: '1天', opens: 'clock-record' },
  { day: '2天', opens: 'not-found' },
  { day: '今天', opens: 'daily-clock' },
  { day: '今天', todayIsSigned: true, opens: 'clock-record' },
  { day: '5天', opens: 'not-found', says: true },
])('a tap on "$day" opens $opens', async ({ day, opens, says, todayIsSigned }) => {
  await openStrip({ todayIsSigned });
  // Today counts as done just when it is signed: 4, otherwise 3. The missed second day does not
  // lower the number.
  expect(status).toHaveBeenCalledWith({ totalDays: 9, doneDay: todayIsSigned ? 4 : 3 });
  // The pattern is tied to the start, as a button's name goes on after the day.
  await page.getByRole('button', { name: new RegExp(`^${day}`) }).click();
  await pages.settled();
  expect([top(), page.getByText('未开始').elements().length]).toEqual([opens, says ? 1 : 0]);
});

test('another task is told of once', async () => {
  const progress = await openStrip({ switchedTask: true, isOfficialVersion: false });
  const notice = page.getByText('"每日学习打卡" 已切换成 "学校定制版"');
  // A closed notice may be removed or merely hidden, and both count as closed.
  const closed = () => vi.waitFor(() => expect(notice.query()?.checkVisibility() ?? false).toBe(false));
  await page.getByRole('button', { name: '知道了' }).click();
  await closed();
  await strip.value?.getclockIn();
  await closed();
  // Loading the same task 70 again stayed silent; a new id makes it another task, which has to be
  // announced.
  progress.taskSignInId = 71;
  await strip.value?.getclockIn();
  await expect.element(notice).toBeVisible();
  await page.getByRole('button', { name: '知道了' }).click();
  await closed();
});

const changePage = vi.fn<(to: object) => void>();
async function openTasks(states: NewUserTask['state'][], hoursAgo = 0) {
  const sent = useDemoServer({ loggedIn: true });
  // State 1 is the task that is due, 2 is done with its reward waiting, and 3 is done and
  // received. States 2 and 3 therefore carry a time of completion.
  world.children[0].newUserTasks = states.map((state, i) => ({
    id: i + 1,
    dayIndex: i + 1,
    state,
    received: state === 3,
    completeTime: state > 1 ? dayjs().subtract(hoursAgo, 'hour').format('YYYY-MM-DDTHH:mm:ss') : undefined,
  }));
  await openAsPage(() => h(ClockBar, { onChangePage: changePage }));
  await useStore().fetchNewTasks();
  await expect.element(page.getByText('阅读一本绘本')).toBeVisible();
  return sent;
}
/**
 * Gives -1 when no task is marked.
 */
const current = () => [...document.querySelectorAll('li')].findIndex((task) => task.matches('.current'));

test.each([
  { states: [1, 0, 0], index: 0, to: { pageNum: 3 } },
  { states: [3, 1, 0], index: 1, to: { pageNum: 1, tabIndex: 3 } },
] as const)('the task that is due leads to its tab', async ({ states, index, to }) => {
  changePage.mockClear();
  await openTasks([...states]);
  expect(current()).toBe(index);
  await page.getByRole('button', { name: '去完成' }).click();
  expect(changePage.mock.calls).toEqual([[to]]);
});

test('a reward is collected once, and shown', async () => {
  const sent = await openTasks([3, 3, 2]);
  expect(current()).toBe(2);
  await page.getByRole('button', { name: '领取奖励' }).dblClick();
  await vi.waitFor(() =>
    expect(pages.stack[1]?.fullPath).toBe('/pages/popup-fullscreen/popup-day-reward?day=3'),
  );
  // Both clicks together may send one request, or the reward would be asked for twice.
  expect(sent.filter((call) => call.startsWith('POST clockin/Reward'))).toHaveLength(1);
});

test('the offer stands for 24 hours after the third task', async () => {
  await openTasks([3, 3, 3], 23);
  // After 23 of 24 hours one hour is left. The clock may have moved on a second before the check,
  // so 01:00 and 00:59 are both right.
  const offer = page.getByRole('button', { name: /^(00:59|01:00):/ });
  await offer.click();
  await vi.waitFor(() => expect(pages.stack[1]?.fullPath).toMatch('day=3&showGift=true&needRibbon=0'));
});

test('an offer that is over is neither shown nor asked for again and again', async () => {
  const sent = await openTasks([3, 3, 3], 25);
  // Leaves time for a repeated request to show up; the single one counted below is the load made
  // by `openTasks`.
  await new Promise((resolve) => setTimeout(resolve, 200));
  expect(page.getByRole('button').elements()).toEqual([]);
  expect(sent.filter((call) => call.includes('NewUserTask'))).toHaveLength(1);
});
