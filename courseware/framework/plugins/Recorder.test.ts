/*
 * Takes `Recorder` through two takes and a refusal, with the clock moved by hand. The counts of
 * `done` show which playback came to its end, those of `remove` when a take's file is freed.
 */
import { expect, test, vi } from 'vitest';
import { device } from '#device';
import { usePhoneDouble } from '#device/testing';
import { quietPage } from '#stage/testing';
import { Recorder } from './Recorder';

test('takes follow one another; each frees the one before', async () => {
  const { clock } = quietPage();
  usePhoneDouble({ clock, length: 2000 });
  const recorder = new Recorder();
  const done = vi.fn<() => void>();
  await recorder.play(done); // nothing to be heard
  expect(done).toHaveBeenCalledTimes(1);

  for (const takes of [1, 2]) {
    await recorder.init();
    recorder.record();
    await clock.advance(500);
    recorder.stop();
    void recorder.play(done); // asked for before the take is ready
    await clock.advance(1900);
    void recorder.play(done); // begins anew
    // A sound lasts 2000 ms. The first playback would have ended by now, had the second not closed
    // it; the second still lacks 100 ms.
    await clock.advance(1900);
    expect(done).toHaveBeenCalledTimes(takes);
    await clock.advance(200);
    expect(done).toHaveBeenCalledTimes(takes + 1);
  }
  // Only the second `record` has freed a file so far, that of the first take.
  expect(device.files.remove).toHaveBeenCalledTimes(1);
  recorder.destroy();
  // The file is removed in a promise callback, so `destroy` returns before that has happened.
  await clock.advance(1);
  expect(device.files.remove).toHaveBeenCalledTimes(2);
});

test('a refused microphone is reported, and the child can go on', async () => {
  usePhoneDouble().answerMicrophone('denied');
  const recorder = new Recorder();
  await expect(recorder.init()).rejects.toThrow('麦克风');
  recorder.record();
  recorder.stop();
  const done = vi.fn<() => void>();
  await recorder.play(done);
  expect(done).toHaveBeenCalledTimes(1);
});
