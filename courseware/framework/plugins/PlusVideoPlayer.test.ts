/*
 * Runs `PlusVideoPlayer` against a doubled phone and a clock that the tests move by hand. The
 * first tests draw a real clip on the canvas; the later ones have the native player lie over it
 * and check the address it opens, its place on the page and what is left when it ends. Each test
 * sets up the phone itself, before it starts an activity, because the player chooses its way in
 * its constructor.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { device, type Video } from '#device';
import { usePhoneDouble } from '#device/testing';
import { page } from '#stage';
import { quietPage, tap, testFiles, type SilentDriver, type TestClock } from '#stage/testing';
import film from '../../../demo/clips/cat.mpegts?url';
import { Courseware } from '../core/Courseware';
import type { DownloadEntry } from '../core/LoadSources';
import { Options } from '../core/Options';
import { PlusVideoPlayer } from './PlusVideoPlayer';

/**
 * Fetched once for all tests; `quieten` serves it for each address with `/film` in it.
 */
const bytes = await (await fetch(film)).arrayBuffer();

let clock: TestClock;
let audio: SilentDriver;

/** `hz`: how many frames a second the phone manages. */
function quieten(hz = 60) {
  // Replaces the clock and the audio of an earlier call, so a phone double has to be made after it
  // to share the same clock.
  ({ clock, audio } = quietPage(hz));
  const files = testFiles();
  page.files = {
    picture: (address) => files.picture(address),
    bytes: async (address) => (address.includes('/film') ? bytes : files.bytes(address)),
  };
}
beforeEach(() => quieten());
afterEach(() => {
  window.nowCourseware?.destroy();
  document.getElementById('CoursewareDiv')?.remove();
});

async function start() {
  // The callback names the constant that is still being made, so it has to run after the
  // constructor has returned. The written type is needed because of the same circle.
  const activity: Courseware = new Courseware({}, () => activity.loadVideo('film', 'film', false));
  await activity.ready;
  return activity;
}

/** How often and when the video has ended, in ms from now. */
function endsOf({ events }: PlusVideoPlayer) {
  // Times count from this call, not from the start of the test.
  const begin = clock.now();
  const ends: number[] = [];
  events.onStop.add(() => ends.push(Math.round(clock.now() - begin)));
  return ends;
}

/** The phone's player. */
const opened = (): Video => vi.mocked(device.video.open).mock.results[0].value;

test('in a browser the video and its sound run on the canvas, in its place and size', async () => {
  usePhoneDouble({ clock });
  const activity = await start();
  const video = new PlusVideoPlayer(activity, 100, 50, 'film', true, false, true, {
    width: 400,
    height: 300,
  });
  const ends = endsOf(video);
  const pressed = vi.fn<(video: unknown) => void>();
  video.events.onInputDown.add(pressed);
  // The film covers 100 to 500 across and 50 to 350 down: the first tap is 10 inside its right
  // edge, the second 10 beyond it.
  tap(activity, 490, 340);
  tap(activity, 510, 340);
  expect(pressed).toHaveBeenCalledExactlyOnceWith(video.player);
  expect(audio.heard).toEqual([`${Options.baseUrl}/upload/Audio/film.mp3`]);

  video.anchor.set(0.5);
  // The place stays at 100, 50 and the middle moves there: 100 − 400 / 2 = −100 and 50 − 300 / 2 =
  // −100.
  expect(video.player?.getBounds()).toEqual({ x: -100, y: -100, width: 400, height: 300 });

  await clock.advance(1000);
  activity.paused = true;
  await clock.advance(5000);
  activity.paused = false;
  await clock.advance(5000);
  expect(ends).toHaveLength(1);
  // Of the 8 s, 5 are the pause: the clip plays for 1 s before it and about 2 s after it. The −2
  // allows a difference of less than 50 ms.
  expect(ends[0]).toBeCloseTo(8000, -2); // within a few frames
  video.destroy();
  expect(activity.world.children).toEqual([]);
});

test('on a slow phone a film takes no longer than its sound', async () => {
  // Takes the place of the 60 frames a second from `beforeEach`. At 5 a second only about 17
  // frames fit into the 3.5 s below, so the film can't end in time by showing its pictures one at
  // each frame.
  quieten(5);
  usePhoneDouble({ clock });
  const ends = endsOf(new PlusVideoPlayer(await start(), 0, 0, 'film'));
  await clock.advance(3500);
  expect(ends).toHaveLength(1);
});

test.each(['missing', 'film'])('"%s" can not stop an activity', async (name) => {
  usePhoneDouble({ clock });
  const activity = await start();
  // Puts 9000 equal bytes under the film's own name, so this case has data but no film in it,
  // while "missing" has no data at all.
  if (name === 'film') activity.cache.addBytes(name, new Uint8Array(9000).fill(71).buffer);
  // The listener is added after the constructor has returned, so a failure has to be told later
  // than that or it would be missed.
  const ends = endsOf(new PlusVideoPlayer(activity, 0, 0, name));
  await clock.advance(100);
  expect(ends).toHaveLength(1);
});

test('in the app the phone plays it over its place on the canvas, and its last picture stays', async () => {
  usePhoneDouble({ clock, native: true, length: 2000 });
  const activity = await start();
  // Set before the player is made, since the place given to the phone is worked out with it.
  activity.currentScale = 1.8;
  const { innerWidth, innerHeight } = window;
  const video = new PlusVideoPlayer(activity, 180, 96, 'film', true, false, true, {
    width: 460,
    height: 325,
  });
  const ends = endsOf(video);
  const [source, , place] = vi.mocked(device.video.open).mock.calls[0];
  expect(source).toBe(`${Options.baseUrl}/upload/Video/film.mp4`);
  // The place is in page pixels from the middle of the window: half the stage is 720 by 540 at
  // this scale, and 180 and 96 become 324 and 172.8. The size grows alike, from 460 by 325 to 828
  // by 585.
  expect(place?.left).toBeCloseTo(innerWidth / 2 - 720 + 324);
  expect(place?.top).toBeCloseTo(innerHeight / 2 - 540 + 172.8);
  expect([place?.width, place?.height]).toEqual([828, 585]);

  const move = vi.spyOn(opened(), 'move');
  video.anchor.set(0.5);
  // Half of the width of 828 is 414, by which the anchor shifts the phone's player to the left.
  expect(move.mock.lastCall?.[0].left).toBeCloseTo((place?.left ?? 0) - 414);

  expect(window.plusVPlayers).toHaveLength(1);
  await clock.advance(2000);
  expect(ends).toEqual([2000]);
  expect(window.plusVPlayers).toEqual([]);
  const { key, visible, x = 0, y = 0, width = 0, height = 0 } = video.lastFrame ?? {};
  // The picture left behind is a sprite on the stage, so it has the unscaled place and size again.
  expect([key, visible, ...[x, y, width, height].map(Math.round)]).toEqual(['film', true, 180, 96, 460, 325]);
  video.destroy();
  expect(activity.world.children).toEqual([]);
});

test.each([
  ['the downloaded copy', 'film', 'copy'],
  ['the server when the download has failed', 'broken', `${Options.baseUrl}/upload/Video/broken.mp4`],
  ['the server when there was none', '../new', `${Options.baseUrl}/upload/Video/new.mp4`],
  ['an address of its own', 'https://server/merged.mp4', 'https://server/merged.mp4'],
])('on iOS it plays from %s', async (_, name, source) => {
  vi.spyOn(navigator, 'userAgent', 'get').mockReturnValue('iPhone');
  usePhoneDouble({ clock, native: true, platform: 'ios' });
  const activity = await start();
  // The user agent matters only while the activity starts. `open` is spied on after this line, as
  // the restore would undo that spy too.
  vi.restoreAllMocks();
  const entry = { mediaType: 2, needLoad: 1, fileName: '' } satisfies Partial<DownloadEntry>;
  // An entry counts only when its key is the video's name and it has a `url`; then its `name` is
  // what the phone opens, here "copy" for "film".
  activity.plusVideos = [
    { ...entry, key: 'film', name: 'copy', url: 'address' },
    { ...entry, key: 'broken', name: 'nothing', url: '' },
  ];
  const open = vi.spyOn(device.video, 'open');
  void new PlusVideoPlayer(activity, 0, 0, name);
  expect(open.mock.calls[0][0]).toBe(source);
});

test('what the activity forgets is closed with it', async () => {
  usePhoneDouble({ clock, native: true });
  const activity = await start();
  void new PlusVideoPlayer(activity, 0, 0, 'film');
  const close = vi.spyOn(opened(), 'close');
  // The player has left a `close` in the activity's `natives`; that path also takes it out of
  // `window.plusVPlayers`.
  activity.destroy();
  expect(close).toHaveBeenCalled();
  expect(window.plusVPlayers).toEqual([]);
});
