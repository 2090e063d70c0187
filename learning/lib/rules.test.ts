/*
 * Checks the rules for levels, lengths, dates and the countdown by worked examples. The level
 * tables take values on both sides of a limit, where a slip by one would show. The countdown runs
 * on a false clock, so its minute passes at once.
 */
import { expect, onTestFinished, test, vi } from 'vitest';
import { certificateDate } from './certificates.ts';
import { dateFormate } from './dateFormate.ts';
import { levelNeedTotal, levelTable, userLevel } from './levels.ts';
import { toDate } from './login.ts';
import { startCountdownButton } from './startCountdownButton.ts';
import { toVh } from './toVh.ts';

// A limit already belongs to the next level: 99 coins are level 1, 100 are level 2.
test.each([
  [0, 0, 0],
  [1, 1, 100],
  [99, 1, 100],
  [100, 2, 200],
  [549, 5, 550],
  [550, 6, 750],
  [2849, 10, 2850],
  [10_000, 15, 12_200],
])('%i coins make level %i, which ends at %i', (coins, level, upgradeNeedScore) => {
  expect(userLevel(coins)).toEqual({ level, upgradeNeedScore });
  // The limit found from the level alone must agree with the one found from the coins.
  expect(levelNeedTotal(level)).toBe(upgradeNeedScore);
});

// `now` counts from the start of the level: 9999 is 1499 into level 14, which begins at 8500.
test.each([
  [0, { level: 1, now: 0, total: 100 }],
  [100, { level: 2, now: 0, total: 100 }],
  [9999, { level: 14, now: 1499, total: 1500 }],
  [10_000, { level: 15, now: 0, total: 99_999_989_999 }],
])('the pet with %i points of affection', (points, level) => {
  expect(levelTable(points)).toEqual(level);
});

test('lengths and dates are written as the screens and the server expect them', () => {
  expect([350, 30, 80, 4].map((units) => toVh(units))).toEqual(['22.786vh', '1.953vh', '5.208vh', '0.26vh']);
  // Months count from 0, so 2 is March.
  const time = new Date(2024, 2, 5, 7, 8, 9);
  expect(dateFormate(time)).toBe('2024-03-05 07:08:09');
  expect(toDate(time.getTime())).toBe('2024-3-5');
  expect(certificateDate('2020-09-05T10:00:00')).toBe('Sept 05, 2020');
});

test('the button for another code opens after a minute', () => {
  vi.useFakeTimers();
  // Registered before the checks, so that the real clock returns even when one fails.
  onTestFinished(() => void vi.useRealTimers());
  const button = { btnDisable: false, btnText: '获取验证码', allowChangeStatus: true };
  startCountdownButton(button);
  expect(button).toEqual({ btnDisable: true, btnText: '获取验证码', allowChangeStatus: false });
  vi.advanceTimersByTime(1000);
  expect(button.btnText).toBe('(59s)重新获取');
  // 59,999 ms have passed after this, one short of the last tick.
  vi.advanceTimersByTime(58_999);
  expect(button.btnDisable).toBe(true);
  vi.advanceTimersByTime(1);
  expect(button).toEqual({ btnDisable: false, btnText: '重新获取', allowChangeStatus: true });
});
