import { afterEach, expect, test, vi } from 'vitest';
import { device } from '#device';
import { play } from '#flow/testing';
import { xyApi } from '#framework/util/xyApi';
import BeRecordingArtistRecord from './be-recording-artist-record';
import sample from './sample-lesson';

afterEach(() => {
  window.applicationInfo = window.xyToken = undefined;
  vi.restoreAllMocks();
});

const sing = async () => {
  const child = await play(BeRecordingArtistRecord, sample);
  window.applicationInfo = { applicationId: 'a', studentId: 's', token: '', baseUrl: '' };
  window.xyToken = 'token';
  await child.tap('wallscreen');
  await child.tap('record');
  return child;
};

test('the voice is laid over the music, and that film is shown', async () => {
  const child = await sing();
  vi.mocked(device.transfer.upload).mockResolvedValue({ status: 200, text: '{"id":"7"}' });
  const videoSrc = 'https://example.com/take.mp4';
  vi.spyOn(xyApi, 'getVideoSrc').mockResolvedValue({ videoSrc });
  await child.tap('play');
  await child.pass(1000);
  console.log(
    'DBG',
    document.body.textContent?.slice(-200),
    vi.mocked(device.transfer.upload).mock.calls.length,
    await Promise.all(vi.mocked(device.transfer.upload).mock.results.map((r) => r.value)),
    vi.mocked(xyApi.getVideoSrc).mock.calls,
    vi.mocked(device.sound.open).mock.calls.length,
    child.heard.slice(-3),
    child.sounding,
    child.open,
  );
  const [, { fields }] = vi.mocked(device.transfer.upload).mock.calls[0];
  expect(fields).toMatchObject({ Key: 's-a-0-1', VideoName: sample.instrumental.video });
  expect(vi.mocked(device.video.open).mock.calls.map(([source]) => source)).toEqual([videoSrc]);
  expect(device.sound.open).not.toHaveBeenCalled();
});

test('when the server fails the child hears its voice alone, and can leave', async () => {
  const child = await sing();
  vi.mocked(device.transfer.upload).mockResolvedValue({ status: 500, text: '' });
  await child.tap('play');
  await child.tap('toolbarIconExit');
  expect(device.sound.open).toHaveBeenCalledOnce();
  expect(child.results).toHaveLength(1);
});
