/*
 * Checks two ways of moving between pages: swiping with a row of points, and a column of numbered
 * buttons. Both are driven by real positions on the stage, and the results are read from the
 * signals and the picture keys.
 */
import { expect, test } from 'vitest';
import type { Sprite } from '#stage';
import { drag, tap } from '#stage/testing';
import { startQuietly } from '../testing';
import { PageBnt } from './PageBnt';
import { ProgressBtns } from './ProgressBtns';

test('a long swipe turns the page', async () => {
  const { game } = await startQuietly();
  game.input.press(700, 300);
  const pages = new PageBnt(game, 3);
  game.input.release(100, 300); // began before there were pages
  const turns: string[] = [];
  pages.onMoveLeft.add(() => turns.push('left'));
  pages.onMoveRight.add(() => turns.push('right'));
  // The finger also moves 200 px down, which must not disturb the turn.
  const swipe = (from: number, to: number) => drag(game, { x: from, y: 300 }, { x: to, y: 500 });
  // 250 px is not yet enough; the next two swipes cover 251, one to each side.
  swipe(600, 350);
  swipe(600, 349);
  swipe(100, 351);
  expect(turns).toEqual(['left', 'right']);

  pages.setPointState(0, 2);
  pages.setPointState(1, 1);
  // With three pages the last index is 2, so this call changes nothing.
  pages.setPointState(3, 1);
  expect(pages.bntGroup.children.map((point) => (point as Sprite).key)).toEqual([
    'completePoint',
    'currentPoint',
    'normalPoint',
  ]);
  pages.destroy();
  swipe(600, 100);
  expect(turns).toHaveLength(2);
});

test('the numbered buttons show which page is open and which are done', async () => {
  const { game } = await startQuietly();
  const pages = new ProgressBtns(game, 12);
  const opened: number[] = [];
  pages.btnArr[0].isFinished = true;
  pages.setClickEvent(({ id }) => opened.push(id));
  // Buttons are not enabled yet, so this tap opens nothing.
  tap(game, 775, 200);
  pages.setEnabled(true);
  // The tap at 436 hits the twelfth button: they follow each other every 36 px. Its id is 11,
  // since ids count from 0 and labels from 1.
  tap(game, 775, 40 + 36 * 11);

  const looks = pages.btnArr.map(({ key, label }) => `${label.text} ${key} ${label.fill}`);
  expect(looks.slice(0, 2)).toEqual(['01 finishedBtn #ffffff', '02 normalBtn #000000']);
  expect(looks.at(-1)).toBe('12 currentBtn #ffffff');
  expect([opened, pages.currentId]).toEqual([[11], 11]);
});
