/*
 * Plays the recorder activity against a doubled server: the upload gets a fixed answer, and the
 * tests look at what was sent and what was opened afterwards. `record` brings the child to the end
 * of its first recording; each test goes on from there.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { device } from '#device';
import { play } from '#flow/testing';
import { xyApi } from '#framework/util/xyApi';
import RecordStudioRecorder from './Record-studio-recorder';
import sample from './sample-lesson';

afterEach(() => {
  // Both lie on `window` and would otherwise reach the next test.
  window.applicationInfo = window.xyToken = undefined;
  vi.restoreAllMocks();
});

const record = async (answer: { status: number; text: string }) => {
  const child = await play(RecordStudioRecorder, sample);
  window.applicationInfo = { applicationId: 'a', studentId: 's', token: '', baseUrl: '' };
  window.xyToken = 'token';
  vi.mocked(device.transfer.upload).mockResolvedValue(answer);
  await child.tap('playBtn');
  await child.tap('recordBtn');
  return child;
};

// The count runs 1 (take), 2 (heard), 3 (take), 4 (heard). So the uploads end in 1 and 3, and the
// second listening already reaches the limit of three and leads to the exit.
test('the voice is laid over the music; listenings count as takes', async () => {
  const videoSrc = 'https://example.com/take.mp4';
  vi.spyOn(xyApi, 'getVideoSrc').mockResolvedValue({ videoSrc });
  const child = await record({ status: 200, text: '{"id":"7"}' });
  await child.tap('listenBtn');
  await child.tap('recordBtn');
  await child.tap('listenBtn');
  await child.tap('toolbarIconExit');
  const sent = vi.mocked(device.transfer.upload).mock.calls.map(([, { fields }]) => fields);
  const VideoName = sample.chantMinusTrack.video;
  expect(sent).toMatchObject([
    { Key: 's-a-0-1', VideoName },
    { Key: 's-a-0-3', VideoName },
  ]);
  expect(vi.mocked(device.video.open).mock.calls.map(([source]) => source)).toEqual([videoSrc, videoSrc]);
  expect(child.heard.at(-1)).toBe("Click the arrow. Let's go!");
});

// Without a merged film the record button opens beside the listen button. The count then goes 1,
// 2, and 3 after the one listening, which ends the activity.
test('when the server fails the child hears its voice alone, can record again and leave', async () => {
  const child = await record({ status: 500, text: '' });
  await child.tap('recordBtn');
  await child.tap('listenBtn');
  await child.tap('toolbarIconExit');
  expect(device.sound.open).toHaveBeenCalledOnce();
  expect(child.results).toHaveLength(1);
});
