/*
 * Checks that the phone double runs sounds and takes on a clock that the test moves, gives the
 * answers that are set, and leaves the device as it was.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { device } from './index.ts';
import { usePhoneDouble } from './testing.ts';

/**
 * Read before any double is in place, for the last test to compare with.
 */
const { native } = device;

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

test('sounds and takes follow the clock, operations take set answers', async () => {
  const phone = usePhoneDouble({ native: true, length: 600, broken: ['missing.mp3'] });
  const ends: unknown[] = [];
  for (const source of ['cat.mp3', 'missing.mp3']) {
    const sound = device.sound.open(source);
    sound.on('ended', (failed) => ends.push([source, failed]));
    sound.play();
  }
  // At 599 of 600 ms the good sound still plays; the broken one has no length and has already
  // failed.
  await vi.advanceTimersByTimeAsync(599);
  expect(ends).toEqual([['missing.mp3', true]]);
  await vi.advanceTimersByTimeAsync(1);
  expect(ends).toHaveLength(2);

  const take = device.recorder.start({ longest: 5000 });
  await vi.advanceTimersByTimeAsync(5000);
  expect(await take.file).toMatch(/^blob:/);
  // Counts for takes started from now on.
  phone.answerMicrophone('denied');
  expect(await device.recorder.start().file).toBeUndefined();

  vi.mocked(device.links.openApp).mockResolvedValue(false);
  expect(await device.links.openApp('weixin://')).toBe(false);
  expect(device.links.openApp).toHaveBeenCalledWith('weixin://');
});

test('the double goes with its test', () => expect(device.native).toBe(native));
