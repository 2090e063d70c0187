/*
 * Marks points in both kinds of indicator rows and compares what the child sees with the error
 * counts kept in `game.buriedPointData`. `looksOf` reduces a row to the names of its pictures
 * without "point", so an expected row reads as a list of colours. Creating a row also sets up the
 * question list anew, except for a homework of one page.
 */
import { expect, test } from 'vitest';
import type { Group, Sprite } from '#stage';
import { startQuietly } from '../testing';
import { IndicatorBnt } from './IndicatorBnt';
import { IndicatorHwBnt } from './IndicatorHwBnt';

const looksOf = (row?: Group) =>
  row?.children.map((point) => (point as Sprite).key.replace(/point/i, '')).join(' ');

test('each mark but white is shown and recorded', async () => {
  const { game } = await startQuietly();
  const errors = () => game.buriedPointData.qusitionList.map(({ errCount }) => errCount).join(' ');
  const { Green, Red } = IndicatorBnt.getColorState;
  const row = new IndicatorBnt({ game }, 7);
  // Pictures are 100 wide, so adding 50 gives their middles: seven points, 30 apart, around the
  // middle of the canvas at 400.
  expect(row.bntGroup.children.map((point) => point.getBounds().x + 50)).toEqual([
    310, 340, 370, 400, 430, 460, 490,
  ]);

  row.answerRight(0);
  row.answerWrong(1);
  // Right after wrong turns the point yellow and leaves its error count at 2. Point 3 goes from
  // red to green through `set` instead: it ends green and keeps a count of 1.
  row.answerRight(1);
  row.setBtnColor(2, Red);
  row.set(3, 'red');
  row.set(3, 'green');
  // An unknown colour leaves the point white and counts no error, though `getColor` returns it.
  // The indices 7 and -1 lie outside the row and change nothing.
  row.set(4, 'purple');
  row.setBtnColor(5, Green);
  row.set(7, 'red');
  row.set(-1, 'red');
  expect(looksOf(row.bntGroup)).toBe('green yellow red green white green white');
  expect(errors()).toBe('0 2 1 1 0 0 0');
  expect([row.getColor(2), row.getColor(4), row.getColor(6), row.getColor(7)]).toEqual([
    Red,
    'purple',
    'white',
    undefined,
  ]);

  expect(game.indicatorBnt).toBe(row);
  // An empty row still gets a finite place: 400 - (0 - 1) × 30 / 2 = 415.
  expect(new IndicatorBnt(game, 0).bntGroup.x).toBe(415);
  expect(errors()).toBe('');
});

test('the row of a homework shows how far the child has come', async () => {
  const { game } = await startQuietly();
  const row = new IndicatorHwBnt(game, 3, { distance: 100 });
  // Pages before the given one are green, the page itself is a ring, later ones are white. Page 3
  // lies past the last of three, so all are green.
  const seen = [0, 1, 2, 3].map((page) => {
    row.changeBtnColor(page);
    return looksOf(row.bntGroup);
  });
  expect(seen).toEqual(['ring white white', 'green ring white', 'green green ring', 'green green green']);
  expect(game.buriedPointData.qusitionList).toHaveLength(3);

  const button = game.add.sprite(350, 500, 'whitePoint');
  // The row gives way to the button: it hides while the button is visible and returns once it is
  // not.
  row.setVisible(button);
  expect(row.bntGroup?.visible).toBe(false);
  button.visible = false;
  row.setVisible(button);
  expect(row.bntGroup?.visible).toBe(true);
});

test('a homework of one page has no row', async () => {
  const { game } = await startQuietly();
  game.initQuestionList(4);
  const row = new IndicatorHwBnt(game, 1);
  row.BtnColorFinish(1);
  row.setVisible();
  row.destroy();
  expect(row.bntGroup).toBeUndefined();
  // The four questions set up before survive, and the calls above do nothing without a row.
  expect(game.buriedPointData.qusitionList).toHaveLength(4);
});
