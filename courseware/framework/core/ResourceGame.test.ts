/*
 * Checks which files a game asks its loader for, under which keys and in what order, without
 * loading anything. The tests pass their calls to `asked`, which starts a game, puts one recorder
 * in place of the loader's methods and returns the requests as strings.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { usePhoneDouble } from '#device/testing';
import { startQuietly } from '../testing';
import type { ResourceGame } from './ResourceGame';

afterEach(() => vi.unstubAllGlobals());

/** The files that a game asks for, each behind its key. */
async function asked(work: (game: ResourceGame) => void): Promise<string[]> {
  const { game } = await startQuietly();
  const files: string[] = [];
  // Addresses are cut to what follows `/upload/`; an atlas has two, so its line holds three words.
  const load = (key: string, ...addresses: string[]) =>
    void files.push([key, ...addresses.map((address) => address.replace(/^.*\/upload\//, ''))].join(' '));
  Object.assign(game.load, { image: load, audio: load, json: load, binary: load, atlas: load });
  work(game);
  return files;
}

const WINDOWS = { userAgent: 'Windows', platform: 'Win32' };
const ANDROID = { userAgent: 'Android', platform: 'Linux' };
const IPHONE = { userAgent: 'iPhone', platform: 'iPhone' };
/**
 * Expected in all four rows, because `loadVideo` asks for the sound track with `force`.
 */
const TRACK = 'film Audio/f.mp3';

// The film is loaded with `withVideo` false, so native rows take the still `f_t.jpg`. The last row
// lacks `a.mp3` because `plusEnv` makes `loadAudio` skip what is not forced.
test.each([
  {
    where: 'a computer',
    navigator: WINDOWS,
    native: false,
    files: [TRACK, 'film Video/f.ts', 'a Audio/a.mp3'],
  },
  {
    where: 'a phone',
    navigator: IPHONE,
    native: false,
    files: [TRACK, 'film Video/f_m.ts', 'a Audio/a.mp3'],
  },
  {
    where: 'Android',
    navigator: ANDROID,
    native: true,
    files: [TRACK, 'film Image/f_t.jpg', 'a Audio/a.mp3'],
  },
  { where: 'iOS', navigator: IPHONE, native: true, files: [TRACK, 'film Image/f_t.jpg'] },
])('on $where a film and a sound take $files', async ({ navigator, native, files }) => {
  // Both must be in place before `asked` creates the game, whose constructor settles `isMobile`
  // and `plusEnv`.
  vi.stubGlobal('navigator', navigator);
  usePhoneDouble({ native });
  const both = (game: ResourceGame) => {
    game.loadVideo('film', 'f', false);
    game.loadAudio('a', 'a');
  };
  expect(await asked(both)).toEqual(files);
});

test('names that lack their ending get it, and lists may hold entries', async () => {
  const files = await asked((game) => {
    game.loadAtlasJSONHash('look', 'pic.png');
    // A missing image falls back to the key, and a missing json to the image.
    game.loadAtlasJSONHash('look');
    game.loadSil('hop', true, 'key');
    game.loadImageArr([{ cover: 'a' }, { cover: 'b.jpg' }], 'cover');
    // The method is passed unbound; `loadArr` calls it on the game.
    game.loadArr(['c', ''], undefined, game.loadXml);
  });
  expect(files).toEqual([
    'look Image/pic.png AnimationJson/pic.png.json',
    'look Image/look.png AnimationJson/look.json',
    'key Image/hop.png',
    'key AnimationJson/hop.json',
    'key Audio/hop.mp3',
    'a Image/a.png',
    'b.jpg Image/b.jpg',
    'c Image/c.png AnimationJson/c.xml',
  ]);
});

test('what is missing in a lesson or is no name is passed over', async () => {
  const damaged = JSON.parse('[null, 5, {}, {"video": ""}, {"video": "v"}]');
  const files = await asked((game) => {
    game.loadVideoArr(damaged, 'video');
    game.loadVideo(damaged[0], damaged[1]);
    game.loadImageArr(damaged);
    game.loadAudioObj({ key: damaged[1] });
  });
  // The one usable entry gives two requests under `v`: its sound track and its picture.
  expect(files.map((file) => file.split(' ')[0])).toEqual(['v', 'v']);
});
