/*
 * Taps its way through the exit button and its dialog, and follows what happens through the show
 * and hide handlers and a mocked `window.exitCourse`. The dialog is kept between questions and
 * built again only after the page has been cleared.
 */
import { expect, test, vi } from 'vitest';
import { tap } from '#stage/testing';
import { startQuietly } from '../testing';

/** Middles of the three buttons on a canvas of 800 × 600, where every test picture is 100 × 100. */
const EXIT_BUTTON = [748, 576] as const;

test('asks before it leaves, as often as the child likes, also on a cleared page', async () => {
  const { game } = await startQuietly(['a']);
  const exit = vi.fn<() => void>();
  window.exitCourse = { exit };
  const told: string[] = [];
  const toolbar = game.createHwToolbar();
  toolbar.addEvents({ showExit: () => told.push('show'), hideExit: () => told.push('hide') });
  const { exitBtn } = toolbar;
  const press = (index: number) => {
    // Children stand in the order of their creation: 0 is the question, 1 exits, 2 continues.
    const { x, y, width, height } = toolbar.exitBg!.children[index].getBounds();
    tap(game, x + width / 2, y + height / 2);
  };

  expect(exitBtn?.getBounds()).toMatchObject({ x: expect.closeTo(696.87), y: expect.closeTo(553.125) });
  tap(game, ...EXIT_BUTTON);
  const dialog = toolbar.exitBg;
  press(2);
  expect(dialog?.visible).toBe(false);
  tap(game, ...EXIT_BUTTON);
  expect(toolbar.exitBg).toBe(dialog);
  press(2);

  // Clearing takes button and dialog off the stage, yet the handlers added before still hear the
  // next "show".
  game.world.clean();
  game.createHwToolbar();
  tap(game, ...EXIT_BUTTON);
  expect(told.join(' ')).toBe('show hide show hide show');
  press(1);
  expect(exit).toHaveBeenCalledOnce();
  delete window.exitCourse;
});
