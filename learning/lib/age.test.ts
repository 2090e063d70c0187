/*
 * Checks `ageOf` against a fixed day, on and around the birthday.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { ageOf } from './age.ts';

afterEach(() => vi.useRealTimers());

test.each([
  ['2020-06-15', 6],
  ['2020-06-16', 5],
  ['2020-07-01', 5],
  ['2026-12-01', 0],
  ['2027-01-01', '未知'],
])('in the middle of June 2026 a child born on %s is %s', (birthday, age) => {
  // Months count from 0, so 5 is June.
  vi.useFakeTimers({ now: new Date(2026, 5, 15, 10) });
  expect(ageOf(birthday)).toBe(age);
});
