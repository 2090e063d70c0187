/*
 * Draws on a board with simulated fingers and reads the result back from the pixels of its layers
 * and from `drawLength`. Each test opens its own board through `openBoard`, which covers x 200 to
 * 600 and y 200 to 400 of the stage. Points are given in stage coordinates, and `isInkAt` converts
 * them for the layer it looks at.
 */
import { expect, test, vi } from 'vitest';
import { BitmapData, type Sprite } from '#stage';
import { drag, tap } from '#stage/testing';
import { startQuietly } from '../testing';
import { Drawboard, type Ink } from './Drawboard';

/** A board of 400 × 200 in the middle of the stage. */
async function openBoard() {
  const { game } = await startQuietly();
  game.cache.addPicture(new BitmapData(400, 200, 'board'));
  const board = new Drawboard(game, 'board', { color: 0xffaa00, thickness: 20 });
  board.putToCenter();
  board.setEnabled(true);
  return { game, board };
}

/** Whether there is ink at a point of the stage. */
const isInkAt = (layer: Ink, x: number, y: number) => {
  const { x: left, y: top } = layer.toLocal(x, y);
  return layer.children.some((sheet) => (sheet as Sprite).picture.alphaAt(left, top) > 127);
};

test('a stroke is as wide as the pen and as long as the way of the finger', async () => {
  const { game, board } = await openBoard();
  // A pen of 20 reaches 10 pixels to each side: 258 is within the dot, 262 is not. A dot adds no
  // length.
  tap(game, 250, 250);
  expect([isInkAt(board.graphic, 258, 250), isInkAt(board.graphic, 262, 250), board.drawLength]).toEqual([
    true,
    false,
    0,
  ]);

  drag(game, { x: 300, y: 300 }, { x: 390, y: 300 }, 3);
  expect([isInkAt(board.graphic, 345, 308), isInkAt(board.graphic, 345, 312)]).toEqual([true, false]);
  expect(board.drawLength).toBe(90);

  board.setEnabled(false);
  drag(game, { x: 300, y: 250 }, { x: 390, y: 250 });
  expect(board.drawLength).toBe(90);
});

test('a stroke ends where it leaves the board, not where something lies over it', async () => {
  const { game, board } = await openBoard();
  board.onDrawOut = vi.fn<() => void>();
  game.add.sprite(300, 250, 'whitepoint').inputEnabled = true;
  // The sprite on the way takes input itself, but the stroke goes on, because `#draw` asks only
  // whether the picture covers the point.
  drag(game, { x: 250, y: 300 }, { x: 450, y: 300 });
  expect(board.drawLength).toBe(200);
  expect(board.onDrawOut).not.toHaveBeenCalled();

  // The steps are 575, 600, 625 and 650. The right edge at 600 already counts as outside, so the
  // stroke ends there after 50 pixels, which makes 250 with the 200 from before.
  drag(game, { x: 550, y: 300 }, { x: 650, y: 300 }, 4);
  expect(board.onDrawOut).toHaveBeenCalledOnce();
  expect(board.drawLength).toBe(250);
});

test('what lies in an earlier layer stays', async () => {
  const { game, board } = await openBoard();
  tap(game, 250, 250);
  board.addNewGraphic();
  tap(game, 450, 250);
  // Wipes only the newest layer; the ink of the first one goes with `clearAll`.
  board.clear();
  const [first, second] = board.graphicArr;
  expect([isInkAt(first, 250, 250), isInkAt(second, 450, 250)]).toEqual([true, false]);
  board.clearAll();
  expect(isInkAt(first, 250, 250)).toBe(false);
  board.destroy();
  drag(game, { x: 300, y: 300 }, { x: 390, y: 300 });
  expect(board.drawLength).toBe(0);
});

test('a finger that turns quickly leaves no corner', async () => {
  const { game, board } = await openBoard();
  const { input } = game;
  input.press(250, 250);
  input.move(350, 250);
  input.move(350, 350);
  input.release(350, 350);
  // A straight line down from the turn would reach only x 360. The curve carries on to the right
  // first and swings out to about x 365, so that with half the pen's width it covers 366.
  expect([isInkAt(board.graphic, 366, 275), isInkAt(board.graphic, 300, 250)]).toEqual([true, true]);
});
