/*
 * Tries the helpers for addresses, geometry, input, clean-up, pictures and speaker buttons on
 * activities that each test starts for itself. Where time matters, the test moves the clock by
 * hand and compares frames and opacity between the steps. The id test needs no activity, as it
 * works on state held by the class itself.
 */
import { expect, test } from 'vitest';
import { startQuietly } from '../testing';
import { UiDetection } from '../plugins/UiDetection';
import { PlusViewUtil } from '../plugins/PlusViewUtil';
import { speakerAtlasIds } from './speakerAtlasIds';

// The check for an extension minds upper case, so "cat.PNG" gets a second one. "toString" is no
// own key of the table of kinds and falls back to images; a plain lookup would find the inherited
// method.
test.each([
  { name: 'cat', kind: 'image', url: 'Image/cat.png' },
  { name: 'cat.PNG', kind: 'image', url: 'Image/cat.PNG.png' },
  { name: 'cat', kind: 'video', url: 'Video/cat.ts' },
  { name: 'cat.mp4', kind: 'audio', url: 'Audio/cat.mp4' },
  { name: 'cat', kind: 'toString', url: 'Image/cat.png' },
  { name: '../a b', kind: 'image', url: 'Image/a%20b.png' },
])('$kind $name lies at $url', async ({ name, kind, url }) => {
  const { game } = await startQuietly();
  expect(game.util.fullUrl(name, kind)).toBe(`${location.origin}/upload/${url}`);
});

test('directions turn clockwise from the right', async () => {
  const { util } = (await startQuietly()).game;
  // y grows downwards, so [0, 1] points down and gives 0.5 π. A vector without length has no
  // direction, hence NaN.
  const angles = [
    [1, 0],
    [0, 1],
    [0, -1],
    [-1, 0],
    [0, 0],
  ].map(([x, y]) => util.getVectorAngle({ x, y }) / Math.PI);
  expect(angles).toEqual([0, 0.5, -0.5, -1, NaN]);
});

test('areas hold their edges', async () => {
  const { game } = await startQuietly();
  const { util } = game;
  expect(util.inCircleArea({ x: 3, y: 4 }, { x: 0, y: 0 }, 5)).toBe(true);
  // Centred on its anchor, the picture spans x 40 to 60 and y 45 to 55. Two of its corners count
  // as inside, one unit further does not.
  const picture = game.createSprite(50, 50, 'cat', { anchor: 0.5, width: 20, height: 10 });
  const isIn = (x: number, y: number) => util.inPictureArea({ x, y }, picture);
  expect([isIn(40, 45), isIn(60, 55), isIn(61, 50), isIn(50, 44)]).toEqual([true, true, false, false]);

  const arrow = [0, 0, 10, 0, 5, 5, 10, 10, 0, 10]; // a dent from the right
  const inside = [
    [2, 5],
    [8, 5],
    [8, 1],
    [-1, 5],
  ].map(([x, y]) => UiDetection.isCoordinateInPoly(x, y, arrow));
  expect(inside).toEqual([true, false, true, false]);
});

test('input is switched for all but one; what can be destroyed is', async () => {
  const { game } = await startQuietly();
  const { util } = game;
  const cards = [1, 2, 3].map(() => game.createSprite(0, 0, 'card'));
  const open = () => cards.map(({ inputEnabled }) => inputEnabled);
  util.setObjectArrayClicked(cards, true);
  // The excepted card is passed over, not switched the other way: it stays open from the call
  // before.
  util.setObjectArrayClicked(cards, false, 2);
  expect(open()).toEqual([false, false, true]);
  util.setObjectArrayClickedByChecker(cards, (card) => card === cards[0]);
  expect(open()).toEqual([true, false, false]);

  util.batchDestroy(undefined, [cards[0], undefined, {}], cards[1]);
  expect(cards.map(({ game }) => game === null)).toEqual([true, true, false]);
  expect(() => util.drawPolygon([])).toThrow('The coordinateArr is required');
});

test('a picture shrinks to its background, and fills its frame', async () => {
  const { game } = await startQuietly();
  game.load.image('wide', 'wide').image('paper', 'paper'); // 100 × 100
  await game.load.finished();
  const background = game.util.createImageWithBg(game, 'paper', 'wide', 0.5);
  expect(background.children[0].getBounds()).toEqual({ x: 25, y: 25, width: 50, height: 50 });

  // With the default margin of 10 the scale is the smaller of 300 / 100 and 200 / 100. The picture
  // becomes 200 square and the frame closes around it at 220, short of the width of 320.
  const frame = game.util.createThumbNailWithBorder(10, 10, 'wide', { width: 320, height: 220 });
  expect(frame.getBounds()).toEqual({ x: 10, y: 10, width: 220, height: 220 });
});

test('a big speaker blinks until it is played, and talks as long as it is heard', async () => {
  const { game, clock, heard } = await startQuietly(['a', 'b']);
  const speaker = game.util.createSpeakerAnimationBtn(0, 0, 'bigSpeaker');
  const other = game.util.createSpeakerAnimationBtn(0, 0, 'smallSpeaker');
  expect([speaker.key, other.flash]).toEqual([speakerAtlasIds.bigSpeaker, undefined]);
  await clock.advance(600);
  expect(speaker.alpha).toBe(0.5);

  let wentOn = false;
  // Not awaited, because the other speaker cuts this sound and its promise then stays open. At 5
  // frames a second each lasts 200 ms, so after 500 ms the third of the talking frames shows,
  // which is 2.
  void speaker.playSound('a', 5).then(() => (wentOn = true));
  await clock.advance(500);
  expect([speaker.alpha, speaker.frame]).toEqual([1, 2]);
  void other.playSound('b', 5);
  expect([speaker.frame, other.frame]).toEqual([0, 0]);
  await clock.advance(500);
  expect([speaker.frame, other.frame, wentOn]).toEqual([0, 2, false]);
  await clock.advance(1000);
  expect([other.frame, heard()]).toEqual([0, 'a b']);
});

test('the ids of players and views come in pairs, and never run out', () => {
  PlusViewUtil.initIds();
  const videos = Array.from({ length: 200 }, () => PlusViewUtil.getVideoId.replace('videoPlayerId', ''));
  const views = Array.from({ length: 200 }, () => PlusViewUtil.getViewId.replace('view', ''));
  // All videos are read before the first view, so equal lists show that each kind counts for
  // itself and pairs go by order.
  expect(views).toEqual(videos);
  expect(new Set(views).size).toBe(200);
  expect(PlusViewUtil.getAllVideoIds).toHaveLength(200);
});
