/*
 * Measures the box and the place of its text after each kind of change, with a 20 by 20 picture
 * standing in for all nine pieces.
 */
import { expect, test } from 'vitest';
import { BitmapData } from '#stage';
import { startQuietly } from '../testing';
import { AutoWidthText } from './AutoWidthText';

test('the box grows with its text, which stays inside it', async () => {
  const { game } = await startQuietly();
  game.cache.addPicture(new BitmapData(20, 20, 'atlas'));
  const options = { key: 'atlas', keyName: 'normal', text: 'cat', paddingLeft: 10, paddingRight: 10 };
  const box = new AutoWidthText(game, 200, 100, options);
  const { textObj } = box;
  const { width, height } = textObj;
  // Two 20 px corners and two paddings of 10 make 60 across; downwards there are just the 40 of
  // the corners.
  expect([box.width, box.height]).toEqual([width + 60, height + 40]);
  expect(textObj.position).toMatchObject({ x: 30, y: 20 });

  box.centerWidth = 150;
  expect(box.width).toBe(210);
  box.setNewBg('atlas', 'chosen', true, 3);
  // The box is now 20 + 170 + 20 wide; mode 3 shifts the text's middle 3 px left.
  expect(textObj.getBounds().x + width / 2).toBeCloseTo(200 + 85 + 10 + 10 - 3, 0);

  box.anchor.set(0.5);
  box.setText('a lion');
  const inside = textObj.getBounds();
  expect(inside.x).toBeGreaterThan(200 - 105);
  expect(inside.x + inside.width / 2).toBeCloseTo(200 - 3, 0);
  box.setNewBg('atlas', 'normal');
  // Without centerText the text returns to the left edge: corner 20 plus padding 10.
  expect(textObj.getBounds().x).toBeCloseTo(200 - 105 + 30, 0);
});
