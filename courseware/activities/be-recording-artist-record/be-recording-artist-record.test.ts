/*
 * Checks what happens to a recorded song after the upload: a good answer from the server leads to
 * the finished film, a failed one to the child's own voice. `sing` sets up the app's globals and
 * the upload's answer, then taps as far as the recording.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { device } from '#device';
import { play } from '#flow/testing';
import { xyApi } from '#framework/util/xyApi';
import BeRecordingArtistRecord from './be-recording-artist-record';
import sample from './sample-lesson';

// The globals and spies would otherwise carry over into the next test.
afterEach(() => {
  window.applicationInfo = window.xyToken = undefined;
  vi.restoreAllMocks();
});

const sing = async (answer: { status: number; text: string }) => {
  const child = await play(BeRecordingArtistRecord, sample);
  window.applicationInfo = { applicationId: 'a', studentId: 's', token: '', baseUrl: '' };
  window.xyToken = 'token';
  vi.mocked(device.transfer.upload).mockResolvedValue(answer);
  await child.tap('wallscreen');
  await child.tap('record');
  return child;
};

test('the voice is laid over the music, and that film is shown', async () => {
  const videoSrc = 'https://example.com/take.mp4';
  vi.spyOn(xyApi, 'getVideoSrc').mockResolvedValue({ videoSrc });
  const child = await sing({ status: 200, text: '{"id":"7"}' });
  await child.tap('play');
  await child.pass(1000);
  const [, { fields }] = vi.mocked(device.transfer.upload).mock.calls[0];
  expect(fields).toMatchObject({ Key: 's-a-0-1', VideoName: sample.instrumental.video });
  // One video is opened, the one the server names, and no sound beside it, since the film already
  // holds the voice.
  expect(vi.mocked(device.video.open).mock.calls.map(([source]) => source)).toEqual([videoSrc]);
  expect(device.sound.open).not.toHaveBeenCalled();
});

test('when the server fails the child hears its voice alone, and can leave', async () => {
  const child = await sing({ status: 500, text: '' });
  await child.tap('play');
  await child.tap('toolbarIconExit');
  expect(device.sound.open).toHaveBeenCalledOnce();
  expect(child.results).toHaveLength(1);
});
