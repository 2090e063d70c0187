/*
 * Tests how an activity is found by its key, started, ended and cancelled, with a made-up list of
 * activity files in place of the real one. The mocked `Activity` puts its lesson into `started`
 * when it is built and empties the list when it is destroyed, so that list shows what is running.
 * Nothing else empties it, so a test that builds an `Activity` has to destroy its entry before the
 * next test begins. Fetched classes also outlive a test, which is why the order of the tests
 * matters for a key that must still be unfetched.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { device } from '#device';
import { usePhoneDouble } from '#device/testing';
import { quietPage } from '#stage/testing';
import { CoursewareEntry } from './CoursewareEntry';
import { LoadSources } from './framework/core/LoadSources';
import { removeCourseware } from './framework/data/hostPage';

/**
 * `vi.mock` is moved above the imports and its factory may run before ordinary constants exist, so
 * the list it shares with the tests has to be hoisted too.
 */
const started = vi.hoisted(() => [] as object[]);

vi.mock('./activityFiles', () => {
  class Activity {
    static media = ({ word }: { word: string }) => ({ sounds: [word] });
    constructor(lesson: object) {
      started.push(lesson);
    }
    destroy() {
      started.length = 0;
    }
  }
  // Has neither `media` nor `destroy`, both of which an activity may leave out.
  class Chooser {}
  const file = (activity: object) => async () => ({ default: activity });
  return {
    activityFiles: {
      './activities/Sound-Chase/Sound-Chase.ts': file(Activity),
      './activities/vowel-drop/vowel-drop.ts': file(Chooser),
      './activities/vowel-drop/other.ts': file(Activity),
    },
  };
});

const lesson = { word: 'cat' };

beforeEach(() => {
  vi.spyOn(console, 'log').mockReturnValue();
  quietPage();
});

test.each(['SoundChase', 'soundchase', 'SOUNDCHASE'])('%s starts the activity at once', async (key) => {
  expect(await CoursewareEntry.load(key)).toBe(true);
  const entry = new CoursewareEntry(key, lesson);
  expect(started).toEqual([lesson]);
  expect(await entry.ready).toBe(true);
  entry.destroy();
  expect(started).toEqual([]);
});

// Only letter case is forgiven: hyphens and spaces in the asked key stay and match nothing.
// `other.ts` has no key because its name differs from its folder's, and `constructor` finds
// nothing because the keys lie in a Map, not in a plain object.
test.each(['sound-chase', ' soundchase', 'other', 'constructor', ''])(
  'no activity has the key "%s"',
  async (key) => {
    expect(await CoursewareEntry.load(key)).toBe(false);
    const entry = new CoursewareEntry(key, lesson);
    expect(await entry.ready).toBe(false);
    entry.destroy();
    expect(entry.instance).toBeUndefined();
    expect(started).toEqual([]);
  },
);

test('an activity without an end of its own is left alone', async () => {
  const entry = new CoursewareEntry('voweldrop', lesson);
  expect(entry.instance).toBeUndefined(); // its code is still to come
  await entry.ready;
  expect(entry.instance).toBeDefined();
  entry.destroy();
});

test.each([
  { platform: 'android', native: true, downloads: 0 },
  { platform: 'ios', native: false, downloads: 0 },
  { platform: 'ios', native: true, downloads: 1 },
] as const)(
  '$platform, native $native: $downloads downloads before the start',
  async ({ downloads, ...phone }) => {
    usePhoneDouble(phone);
    vi.mocked(device.transfer.download).mockResolvedValue('copy');
    await CoursewareEntry.load('soundchase');
    const entry = new CoursewareEntry('soundchase', lesson);
    // One download means nothing has started yet (1 - 1 = 0); without downloads the constructor
    // has already built the activity (1 - 0 = 1).
    expect(started).toHaveLength(1 - downloads);
    await entry.ready;
    expect(started).toEqual([lesson]);
    expect(device.transfer.download).toHaveBeenCalledTimes(downloads);
    // `slice(0)` keeps 'cat' when there was a download, `slice(1)` leaves an empty list when there
    // was none.
    expect(LoadSources.audios.map(({ key }) => key)).toEqual(['cat'].slice(1 - downloads));
    entry.destroy();
  },
);

test('a start that is cancelled during the download ends it and builds nothing', async () => {
  usePhoneDouble({ platform: 'ios', native: true });
  // This download ends only when its signal is aborted, so the start hangs until `cancel`.
  const download = vi.mocked(device.transfer.download).mockImplementation(async (_url, { signal } = {}) => {
    await new Promise((resolve) => signal?.addEventListener('abort', resolve));
    return undefined;
  });
  // The test before left its sound in this static list.
  LoadSources.audios = [];
  const entry = new CoursewareEntry('soundchase', lesson);
  // Cancelling before the download began would stop the loader from being made, and the abort of a
  // running download would go untested.
  await vi.waitFor(() => expect(download).toHaveBeenCalled());
  entry.cancel();
  removeCourseware();
  expect(await entry.ready).toBe(false);
  expect(started).toEqual([]);
  expect(document.getElementById('progressText')).toBeNull(); // it would lie over the next page
  expect(LoadSources.audios).toEqual([]); // the next activity may have its own by now
});
