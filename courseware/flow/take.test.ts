/*
 * Takes one scored take through a refused microphone, a second try that records, and a replay that
 * overlaps the scoring, with phone and network doubled.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { device } from '#device';
import { usePhoneDouble } from '#device/testing';
import { startQuietly } from '../framework/testing';
import { Step } from './step';
import { scoredTake } from './take';

afterEach(() => {
  window.applicationInfo = window.xyToken = undefined;
  vi.restoreAllMocks();
});

test('a take is heard while it is scored, and ends with its step', async () => {
  const { game, clock } = await startQuietly();
  const phone = usePhoneDouble({ clock, length: 2000 });
  window.applicationInfo = { applicationId: 'a', studentId: 's', token: '', baseUrl: '' };
  window.xyToken = 'token';
  // Builds a new Response per call, since a body can be read only once.
  vi.spyOn(window, 'fetch').mockImplementation(async () => Response.json({ score: 72.1 }));
  vi.mocked(device.transfer.upload).mockResolvedValue({ status: 200, text: '{"evalId":"e"}' });
  const step = new Step(game);
  const take = scoredTake(step, () => ({ text: 'Hello', page: 0 }));

  phone.answerMicrophone('denied');
  // `begin` awaits the failed recording, so its reason comes through; the same take can begin
  // again.
  await expect(take.begin()).rejects.toThrow('设备还未准备完成');
  phone.answerMicrophone('granted');
  await take.begin();
  await take.end();
  // Not awaited, so that the voice still sounds when the step ends.
  void take.replay();
  await clock.advance(500);
  expect(await take.answer).toBe(72.1);

  const voice = vi.mocked(device.sound.open).mock.results[0].value;
  expect(voice.paused).toBe(false);
  // The step owns the recorder and destroys it here.
  step.end();
  expect(voice.paused).toBe(true);
});
