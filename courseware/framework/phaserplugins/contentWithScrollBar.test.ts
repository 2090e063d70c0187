/*
 * Moves a scroll box by finger, thumb, wheel and code, and compares its offset, its thumb and what
 * onScroll told. Unless a test says otherwise, the content is 800 high in a view of 400, so the
 * offset runs from 0 to 400. Time passes only through the test clock, which makes glides and fades
 * exact enough to check halfway.
 */
import { expect, test, vi } from 'vitest';
import { BitmapData } from '#stage';
import { drag } from '#stage/testing';
import { startQuietly } from '../testing';
import type { XScroll, YScroll } from './contentWithScrollBar';
import './contentWithScrollBar';

const BAR: YScroll = { yTrack: 'track', yThumb: 'thumb', yPadding: 4, yPosition: { x: 420, y: 0 } };

/** A view of 400 × 400 at 100, 100 on something larger; `told` lists the offsets that were told. */
async function open({ height = 800, yScroll = BAR, xScroll = {} as XScroll, width = 400 } = {}) {
  const { game, clock } = await startQuietly();
  const sizes = { page: [width, height], track: [20, 400], thumb: [10, 50] };
  for (const [key, [w, h]] of Object.entries(sizes)) game.cache.addPicture(new BitmapData(w, h, key));
  const size = { width: 400, height: 400 };
  const box = game.add.contentWithScroll(100, 100, 'page', size, xScroll, yScroll);
  const told: number[] = [];
  box.events.onScroll.add((_, offset) => told.push(offset));
  box.enableScroll();
  // The box adds its content, then the mask, then a bar, so the third child is the track, or
  // undefined without a bar.
  const [, , track] = box.children;
  const swipe = (y: number, x = 300) => drag(game, { x, y: 300 }, { x, y: 300 + y }, 2);
  return { game, clock, box, told, swipe, thumb: track?.children[0], track };
}

test('follows the finger as far as the content goes', async () => {
  const { box, told, swipe, thumb } = await open();
  // The track leaves 400 - 2 × 4 = 392 for the thumb, and half of the content is in view: 196.
  expect([thumb.height, thumb.y]).toEqual([196, 4]);
  swipe(-200);
  // Two moves of 100 each. The thumb goes 392 / 800 = 0.49 for each pixel of the content: 200 ×
  // 0.49 + 4 = 102.
  expect([told.splice(0), thumb.y]).toEqual([[100, 200], 102]);
  swipe(500);
  swipe(-1000);
  expect(told.splice(0)).toEqual([0, 0, 400, 400]);
  swipe(100, 50); // beside the box
  box.enableScroll(false);
  swipe(100);
  expect([told, box.getScrollTop()]).toEqual([[], 400]);
});

test('the thumb leads the content, and the wheel moves it over the box', async () => {
  const { game, told, thumb, track, box } = await open();
  track.scale.set(1, 0.5);
  box.resetScrollBar();
  // At half scale, 49 pixels of the finger stand for 49 / (0.49 × 0.5) = 200 of the content.
  drag(game, { x: 530, y: 150 }, { x: 530, y: 199 }, 1);
  expect(told.splice(0).map(Math.round)).toEqual([200]);
  expect(thumb.getBounds().y).toBeCloseTo(100 + 2 + 49);

  game.input.move(300, 300);
  game.input.wheelCallback?.(false, game.input.pointer, 1);
  game.input.wheelCallback?.(true, game.input.pointer, -1);
  // Outside the box the wheel must do nothing, so the third turn is not told.
  game.input.move(50, 50);
  game.input.wheelCallback?.(false, game.input.pointer, 1);
  expect(told.map(Math.round)).toEqual([220, 200]);
});

test('glides to a place until the child takes over', async () => {
  const { box, clock, told, swipe, thumb } = await open();
  let done = 0;
  void box.setScrollTop(10_000, 400).then(() => done++);
  // The goal is held at 400, and the thumb is there at once: 400 × 0.49 + 4 = 200. Only the
  // content glides.
  expect(thumb.y).toBe(200);
  await clock.advance(205);
  expect(box.getScrollTop()).toBeCloseTo(200, -1);
  // A new glide ends the one before, whose promise must still resolve; hence two are done below.
  void box.setScrollTop(-50).then(() => done++);
  await clock.advance(320);
  expect([done, box.scrollTop, told]).toEqual([2, 0, []]);

  void box.setScrollTop(400).then(() => done++);
  await clock.advance(150);
  // A press that moves nowhere is enough to stop the glide, here halfway through its 300 ms.
  swipe(0);
  await clock.advance(500);
  expect(done).toBe(3);
  expect(box.scrollTop).toBeCloseTo(200, -1);

  box.destroy();
  // Must resolve although the box is gone, or the test would hang here.
  await box.setScrollTop(10);
});

test('the farthest stop is the limit, also where the anchor is in the middle', async () => {
  const { box, swipe, told } = await open();
  box.$anchor.set(0.5);
  expect(box.getBounds()).toMatchObject({ x: -100, y: -100 });
  box.scrollTop = 120;
  // The anchor shifts the content by half of 400, so it lies at -120 - 200 = -320.
  expect([box.getScrollTop(), box.$content.y]).toEqual([120, -320]);
  box.yGrid = [0, 150, 80];
  // Would lead to 120 + 200 = 320, but the farthest stop is 150.
  drag(box.game!, { x: 100, y: 200 }, { x: 100, y: 0 }, 1);
  expect(told).toEqual([150]);
  box.yGrid = [0];
  swipe(-100, 100);
  expect(told).toHaveLength(1);
});

test('content that fits has no bar and stands still', async () => {
  const { box, swipe, told } = await open({ height: 400 });
  swipe(-100);
  // Two children means content and mask alone: no bar was built.
  expect([box.maxScrollTop, told, box.children.length]).toEqual([0, [], 2]);
  expect(() => box.setYScrollBarPosition(0, 0)).toThrow('未配置y方向滚动条');
  expect(() => box.setXScrollBarPosition(0, 0)).toThrow('未配置x方向滚动条');
});

test('a bar below shows while the content is moved', async () => {
  const xScroll: XScroll = { xTrack: 'thumb', xThumb: 'thumb', xVisible: false };
  const { box, clock, track } = await open({ height: 400, width: 600, yScroll: {}, xScroll });
  expect(track.visible).toBe(false);
  drag(box.game!, { x: 300, y: 300 }, { x: 250, y: 300 }, 1);
  expect([track.visible, box.getScrollLeft()]).toEqual([true, 50]);
  // Just past the 500 ms after which the bar hides again.
  await clock.advance(510);
  expect(track.visible).toBe(false);
});

test('takes presses over from others and gives up only its own', async () => {
  const { box, game } = await open();
  const other = vi.fn<() => void>();
  game.input.onDown.add(other);
  box.enableScroll(false);
  game.input.press(0, 0);
  expect(other).toHaveBeenCalledOnce();
  box.enableScroll();
  game.input.press(0, 0);
  expect(other).toHaveBeenCalledOnce();
  // Added after the box took over, so it has to outlive the box.
  game.input.onDown.add(other);
  box.destroy();
  game.input.press(300, 300);
  expect([other.mock.calls.length, game.input.wheelCallback]).toEqual([2, null]);
});

test('whoever hears of a step may close the box', async () => {
  const { box, swipe, told, clock } = await open();
  // The first of the two moves closes the box; neither the second nor a late fade may touch it.
  box.events.onScroll.add(() => box.destroy());
  swipe(-100);
  await clock.advance(500);
  expect(told).toHaveLength(1);
});
