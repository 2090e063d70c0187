/*
 * Checks the daily reading: recording, score, coins, sharing, and the days before in the calendar.
 * readAloud makes a take, which goes to the scoring service, and with a score the day can be
 * completed. The tests break the scoring, the completion or the calendar at one point and check
 * that the take, the coins or the chosen day survive.
 */
import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { device } from '#device';
import { calm, disturb, world } from '../../demo/api/index.ts';
import { learningOf } from '../../demo/api/learning/state.ts';
import { openWebApp } from '../testing.ts';

const button = (name: string | RegExp) => page.getByRole('button', { name });

/**
 * The button changes its name while it records, so the second click waits until the recording has
 * begun.
 */
async function readAloud() {
  await button('点击话筒').click();
  await button('点击话筒，结束录音').click();
}

test('a child reads, hears its score, and gets the coins once, though the answer gets lost', async () => {
  const { asked } = await openWebApp('/clockPage');
  await expect.element(button('完成打卡')).toBeDisabled();
  await readAloud();
  await expect.element(page.getByText('完整度')).toBeVisible();
  await expect.element(button('播放录音')).toBeVisible();

  // Kept as a number before the day is completed, because the child's record changes in place.
  const { coins } = world.children[0];
  disturb('clock.completeClockIn', { lost: true });
  await button('完成打卡').click();
  await button('确定').click();
  await expect.element(page.getByText('+5')).toBeVisible();
  await expect.element(page.getByText('你已经连续打卡6天啦')).toBeVisible();
  expect(world.children[0].coins).toBe(coins + 5);
  // After the lost answer the completion is not sent again, and the coins rise by 5 once.
  expect(asked().filter((path) => path === 'clock/done')).toHaveLength(1);

  await button('马上分享').click();
  await button('微信好友').click();
  await expect.element(page.getByText('+5')).toBeVisible();
  expect(vi.mocked(device.accounts.share).mock.calls[0][0].title).toMatch(/坚持阅读6天，口语得\d+分/);
});

test('a take that could not be sent stays, and gets its score later', async () => {
  await openWebApp('/clockPage');
  const { fetch } = globalThis;
  // Fails just the scoring, with the TypeError that fetch gives when there is no connection. Other
  // requests go on as before.
  vi.stubGlobal('fetch', (url: string, init: RequestInit) =>
    url.includes('Audio/Eval') ? Promise.reject(new TypeError()) : fetch(url, init),
  );
  await readAloud();
  await expect.element(button('播放录音')).toBeVisible();
  await expect.element(button('完成打卡')).not.toBeInTheDocument();
  // The scoring works again, and the take from before is sent without a new recording.
  vi.stubGlobal('fetch', fetch);
  await button('重新打分').click();
  await expect.element(page.getByText('完整度')).toBeVisible();
  await expect.element(button('完成打卡')).toBeEnabled();
});

test('the calendar opens the days before', async () => {
  await openWebApp('/clockPage');
  // The first day read serves as the button's name too, so the keys have to match the names in the
  // calendar.
  const [done] = [...learningOf(world.children[0]).readDays.keys()];
  await button('打卡日历').click();
  await button(done).click();
  await expect.element(page.getByText('得分')).toBeVisible();
  await button('返回').click();
  await expect.element(button('回到今天')).toBeVisible();

  disturb('clock.fetchClockedDates', { offline: true });
  await button('打卡日历').click();
  await button(done).click();
  await expect.element(button('刷新')).toBeVisible();
  calm();
  await button('刷新').click(); // the same request goes out again
  await expect.element(page.getByText('得分')).toBeVisible();
});
