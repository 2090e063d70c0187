/*
 * Downloads an activity's media through a mocked transfer that answers with a copy, with nothing,
 * or not until it is aborted. The requests, the lists left in LoadSources and the figure on the
 * page are then compared. The lists are read after downloadResources has ended, because the loader
 * hands them over last.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { device } from '#device';
import { usePhoneDouble } from '#device/testing';
import { quietPage } from '#stage/testing';
import { loaderFor } from './activityLoader';
import { LoadSources } from './LoadSources';
import { Options } from './Options';

const root = Options.baseUrl;
const shown = () => document.getElementById('progressText')?.textContent;

beforeEach(() => document.getElementById('progressText')?.remove());

test('all sounds and videos of an activity are fetched once for each key, from one plain file each', async () => {
  quietPage();
  usePhoneDouble({ platform: 'ios', native: true });
  device.sound.volume = 0;
  const download = vi
    .mocked(device.transfer.download)
    .mockImplementation(async (url) => (url.includes('dog') ? undefined : 'copy'));

  const loader = new (loaderFor({
    media: (lesson: object) => ({
      tables: [lesson, { soundObj: { bark: 'dog.MP3' } }],
      sounds: ['cat', ['cow'], { moo: '../../secret/cow' }],
      videos: ['film', 'film'],
    }),
  }))({ page: { sound: 'cat', image: 'picture' } });
  await loader.downloadResources();

  expect(device.sound.volume).toBe(0.5);
  expect(device.files.clearFolder).toHaveBeenCalledWith('_downloads/xy/');
  // Doubles are dropped by key, not by file: 'cow' and 'moo' both lead to cow.mp3 and fetch it
  // twice, while the second 'cat' and 'film' are left out. The folders before 'cow' are cut off,
  // and 'dog.MP3' gets no second ending.
  expect(download.mock.calls.map(([url, options]) => [url, options?.to])).toEqual([
    [`${root}/upload/Audio/cat.mp3`, '_downloads/xy/audios/cat.mp3'],
    [`${root}/upload/Audio/dog.MP3`, '_downloads/xy/audios/dog.MP3'],
    [`${root}/upload/Audio/cow.mp3`, '_downloads/xy/audios/cow.mp3'],
    [`${root}/upload/Audio/cow.mp3`, '_downloads/xy/audios/cow.mp3'],
    [`${root}/upload/Video/film.mp4`, '_downloads/xy/videos/film.mp4'],
  ]);
  expect(LoadSources.audios.map(({ key, url }) => [key, url !== ''])).toEqual([
    ['cat', true],
    ['bark', false],
    ['cow', true],
    ['moo', true],
  ]);
  expect(LoadSources.videos).toMatchObject([{ key: 'film', mediaType: 2 }]);
  // Four sounds and one video were tried; the failed dog counts too.
  expect([shown(), LoadSources.progressNumber]).toEqual(['5%', 5]);
});

test('a download that stands still for a minute holds up nothing, and the figure ends at 98', async () => {
  const { clock } = quietPage();
  usePhoneDouble({ platform: 'ios', native: true });
  vi.mocked(device.transfer.download).mockImplementation(async (url, { signal, onProgress } = {}) => {
    if (!url.includes('/0.')) return 'copy';
    clock.timeout(() => onProgress?.(1, 2), 50_000);
    return new Promise((resolve) => signal?.addEventListener('abort', () => resolve(undefined)));
  });
  const sounds = Array.from({ length: 150 }, (_, i) => `${i}`);
  const loader = new (loaderFor({ media: () => ({ sounds: [sounds] }) }))({});
  const done = loader.downloadResources();
  // Progress at 50 s starts the minute anew, so file 0 is given up at 110 s rather than at 60, and
  // not yet at 109.
  await clock.advance(109_000);
  expect(shown()).toBe('0%');
  await clock.advance(1000);
  await done;
  // 150 files were tried, but the count stops at 98.
  expect([shown(), LoadSources.progressNumber]).toEqual(['98%', 98]);
  expect(LoadSources.audios[0].url).toBe('');
});
