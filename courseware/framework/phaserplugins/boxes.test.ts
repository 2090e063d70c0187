/*
 * Checks where picture boxes, drawn shapes and labels end up and how large they are. Before each
 * test a new stage is started with two pictures in its cache, 400 × 300 and 100 × 50, on which the
 * expected numbers rest. The plugins without imported names are loaded for their effect:
 * EditSprite, for one, puts its method on the factory behind game.add.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { BitmapData, Graphics } from '#stage';
import type { TestClock } from '#stage/testing';
import type { Courseware } from '../core/Courseware';
import { startQuietly } from '../testing';
import './AutoSprite';
import './EditGraphics';
import type { ShapeType } from './EditGraphics';
import './EditSprite';

let game: Courseware;
let clock: TestClock;
beforeEach(async () => {
  ({ game, clock } = await startQuietly());
  game.cache.addPicture(new BitmapData(400, 300, 'large'));
  game.cache.addPicture(new BitmapData(100, 50, 'small'));
});

const area = ({
  x,
  y,
  width,
  height,
}: DOMRectReadOnly | { x: number; y: number; width: number; height: number }) =>
  [x, y, width, height].map(Math.round).join(' ');

// In a box of 200 × 200 the large picture gets the smaller of 200 / 400 and 200 / 300, so it is
// 200 × 150 and starts at (200 - 150) / 2 = 25. The small one would get 2, is held at 1 and starts
// at 50, 75.
test.each([
  ['large', 200, 200, '等比', '0 25 200 150'],
  ['large', 200, 200, 'stretch', '0 0 200 200'],
  ['small', 200, 200, '等比', '50 75 100 50'],
  ['large', 0, 0, '等比', '0 0 400 300'],
])('a %s picture in a box of %i × %i (%s) covers %s', (key, width, height, scaleType, covered) => {
  const box = game.add.editsprite(0, 0, key);
  Object.assign(box, { trueWidth: width, trueHeight: height, scaleType });
  expect(area(box.image.getBounds())).toBe(covered);
  expect([box.width, box.height]).toEqual([width || 400, height || 300]);
});

test('a box keeps its size and its middle when its picture changes', () => {
  const box = game.add.editsprite(300, 300, 'large');
  box.anchor.set(0.5);
  Object.assign(box, { trueWidth: 200, trueHeight: 100 });
  // The box spans 200 × 100 around 300, 300, so its corner is 200, 250. The small picture keeps
  // its 100 × 50 and lies 50 and 25 further in.
  box.loadTexture('small');
  expect(box.ikey).toBe('small');
  expect(area(box.getBounds())).toBe('200 250 200 100');
  expect(area(box.image.getBounds())).toBe('250 275 100 50');
});

// Type 3 is higher than the 45 asked for and grows upwards: 67 + 78 = 145 is the same lower edge
// as 100 + 45.
test.each<[ShapeType, string]>([
  [0, '100 100 90 45'],
  [1, '100 100 90 90'],
  [2, '100 100 90 45'],
  [3, '100 67 90 78'],
])('a shape of type %i covers %s', (type, covered) => {
  const shape = game.add.editgraphics(100, 100, 90, 45, '#7ECEF4', 0, type);
  const drawing = shape.children.find((child) => child instanceof Graphics);
  expect(drawing && area(drawing.getBounds())).toBe(covered);
});

test('a border makes a shape larger, and a block around it hears of it', () => {
  const block = Object.assign(game.add.group(), { objType: 'layoutblock', redraw: vi.fn<() => void>() });
  const shape = game.add.editgraphics(0, 0, 90, 45, 0x7ecef4, 12, 0, block);
  // Being made inside the block must not redraw it. After that the border counts once, and so do
  // the four margins together.
  expect(block.redraw).not.toHaveBeenCalled();
  shape.border = 4;
  shape.layoutStyle.set(1, 2, 3, 4);
  expect(block.redraw).toHaveBeenCalledTimes(2);
  expect(shape.layoutStyle).toMatchObject({ marginTop: 1, marginRight: 2, marginBottom: 3, marginLeft: 4 });
  expect([shape.width, shape.height]).toEqual([94, 49]);

  shape.destroy();
  // A size set after destroy must change nothing, so the width stays at 90 + 4.
  shape.sharpWidth = 200;
  expect(shape.width).toBe(94);
});

test('a label fits its text and can be tweened in its colour, also when it is greyed', async () => {
  const text = game.add.text(0, 0, 'cat');
  const label = game.add.autoSprite(100, 100, text, { bgColor: '#ff0000', paddingLeft: 10, paddingTop: 5 });
  expect([label.$width, label.$height]).toEqual([text.width + 20, text.height + 10]);
  expect([text.x, text.y, text.parent]).toEqual([10, 5, label]);

  const colour = () => {
    // The pixel at 5, 5 lies left of the text, which begins at 10, so it shows the background.
    const { picture } = label;
    picture.update();
    return picture instanceof BitmapData && [...picture.ctx.getImageData(5, 5, 1, 1).data].join(' ');
  };
  label.miravoFilters = [game.FiltersObject.shinyFilter];
  game.add.tween(label).to({ $width: 60 }, 800).start();
  // Goes 200 ms past the end of the tween, so the width has arrived at 60.
  await clock.advance(1000);
  expect([label.width, colour()]).toEqual([60, '0 0 255 255']);
  label.miravoFilters = undefined;
  label.$height = 80;
  expect([label.width, label.height, colour()]).toEqual([60, 80, '255 0 0 255']);
});
