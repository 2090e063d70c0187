/*
 * Drives the recorder against a double of the phone. One test goes through recording, playing and
 * upload in turn, since the later steps need the file of the first; the other covers a refused
 * microphone and a stop that comes early.
 */
import { createPinia, setActivePinia } from 'pinia';
import { expect, test, vi } from 'vitest';
import { device } from '#device';
import { usePhoneDouble } from '#device/testing';
import { AudioRecorder } from './AudioRecorder.ts';

const create = () => new AudioRecorder({ sampleRate: 16_000, bitRate: 48_000 });

test('a recording is taken with the best settings, played, and sent with its fields', async () => {
  setActivePinia(createPinia());
  usePhoneDouble();
  const recorder = create();
  recorder.stop(); // harmless
  await expect(recorder.play()).rejects.toThrow('未存在录音文件');
  const taken = recorder.record({ onStart: () => recorder.stop() });
  expect(await taken).toEqual({ path: recorder.audioSrc, fileSize: 4 });
  // `init` has replaced the 16 000 given above by what suits the phone; `longest` is passed as
  // undefined, which this comparison ignores.
  expect(device.recorder.start).toHaveBeenCalledWith({ rate: 48_000, format: 'mp3' });

  const heard = recorder.play();
  recorder.stopPlay();
  await heard;

  const fetch = vi.fn<typeof globalThis.fetch>(async () => Response.json({ evalId: '7' }));
  vi.stubGlobal('fetch', fetch);
  expect(await recorder.upload('https://server/eval', { EvalType: 1 })).toEqual({ evalId: '7' });
  const body = fetch.mock.calls[0][1]?.body;
  expect(body instanceof FormData && [...body.keys()]).toEqual(['EvalType', 'files']);
});

test('a refused microphone is told on Android; stopped before it opens, nothing is told', async () => {
  const phone = usePhoneDouble();
  const recorder = create();
  const taken = recorder.record();
  // The permission is still unanswered here, so `record` gives up before it opens the recorder.
  recorder.stop();
  expect(await taken).toBeUndefined();
  phone.answerMicrophone('denied');
  await expect(recorder.record()).rejects.toThrow('请在设置里面打开星芽乐园的录音权限');
});
