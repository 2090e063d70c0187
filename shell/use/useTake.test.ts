/*
 * Takes recordings from `record` to their outcome on a phone double and checks which of them bring
 * a result. The promise of `record` is held without awaiting it, so that a test can stop or drop
 * the take, or start a sound, in the meantime. Only then is the promise awaited, to see what the
 * take came to.
 */
import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { device } from '#device';
import { usePhoneDouble } from '#device/testing';
import { inPage } from './testing.ts';
import { usePlayers } from './usePlayers.ts';
import { useTake } from './useTake.ts';

const use = async (path: string) => ({ path });
/**
 * `record` asks for the microphone before it starts the recorder, so a `stop` without this wait
 * would end the take before anything is recorded.
 */
const isRecording = () => vi.waitFor(() => expect(device.recorder.start).toHaveBeenCalled());

test('a sound that starts ends the take, which then counts', async () => {
  usePhoneDouble();
  const { take, players } = await inPage(() => ({ take: useTake({ use }), players: usePlayers() }));
  const result = take.record();
  await isRecording();
  // `record` has left the recorder's `stop` with `stopPlayers`, and `play` calls it. The take is
  // ended but not dropped, so its result still counts.
  players.play('model', 'model.mp3');
  expect(await result).toEqual({ path: expect.any(String) });
  expect(take.state).toBe('idle');
});

test('a take that is too short is not used', async () => {
  usePhoneDouble();
  const tooShort = vi.fn<() => void>();
  const used = vi.fn<typeof use>(use);
  const take = await inPage(() => useTake({ shortest: 2, tooShort, use: used }));
  const result = take.record();
  await isRecording();
  take.stop();
  expect(await result).toBeUndefined();
  expect([tooShort.mock.calls.length, used.mock.calls.length]).toEqual([1, 0]);
});

test('what was dropped brings nothing, also while its result is on its way', async () => {
  usePhoneDouble();
  let answer: (score: string) => void = () => {};
  const late = () => new Promise<string>((resolve) => (answer = resolve));
  const take = await inPage(() => useTake({ use: late }));
  const result = take.record();
  await isRecording();
  take.stop();
  await vi.waitFor(() => expect(take.state).toBe('using'));
  take.drop();
  // The new take has a symbol of its own. When the first one's answer arrives, it finds that it is
  // no longer current and must leave the state at 'recording'.
  const next = take.record();
  answer('score');
  expect(await result).toBeUndefined();
  expect(take.state).toBe('recording');
  take.drop();
  expect(await next).toBeUndefined();
});

test('stopped while the phone asks for the microphone, it never opens', async () => {
  usePhoneDouble();
  let allow = () => {};
  // The question stays open until `allow` is called, so `stop` falls into the wait and is noticed
  // right after the permission is granted.
  vi.mocked(device.permissions.ask).mockReturnValue(
    new Promise((resolve) => (allow = () => resolve('granted'))),
  );
  const take = await inPage(() => useTake({ use }));
  const result = take.record();
  take.stop();
  allow();
  expect(await result).toBeUndefined();
  expect(device.recorder.start).not.toHaveBeenCalled();
});

test('without the microphone it leads to the settings', async () => {
  usePhoneDouble().answerMicrophone('denied');
  const take = await inPage(() => useTake({ use }));
  const result = take.record();
  // `record` waits for the answer to this dialog, so awaiting `result` before the click would
  // never end.
  await page.getByRole('button', { name: '设置' }).click();
  expect(await result).toBeUndefined();
  expect(device.permissions.openSettings).toHaveBeenCalled();
});
