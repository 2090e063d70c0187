/*
 * Takes the kept clock offset through one sequence of answers on a fake clock; the order matters,
 * since each answer is compared with the offset that the earlier ones left.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { hearServerTime, serverNow } from './serverTime.ts';

afterEach(() => void vi.useRealTimers());

test('the time is that of the server, unless it hides it', () => {
  const now = Date.parse('2026-03-01T08:00:00Z');
  vi.useFakeTimers({ now });
  hearServerTime(null);
  expect(serverNow()).toBe(now);
  hearServerTime('Sun, 01 Mar 2026 07:59:58 GMT'); // it has been under way
  expect(serverNow()).toBe(now);
  hearServerTime('Sun, 01 Mar 2026 09:30:00 GMT');
  vi.advanceTimersByTime(1000);
  expect(serverNow()).toBe(now + 90 * 60_000 + 1000);
  // The difference is now 0, 90 minutes off the kept offset, so that falls back to 0.
  hearServerTime('Sun, 01 Mar 2026 08:00:01 GMT'); // somebody has set the phone's clock
  expect(serverNow()).toBe(now + 1000);
});
