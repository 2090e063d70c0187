/*
 * Presses the exit button through a whole life of the dialog: asked, declined, asked again,
 * accepted, destroyed. The mask and the panel are looked up in the page itself, so a second pair
 * would show up in the list.
 */
import { expect, onTestFinished, test, vi } from 'vitest';
import { tap } from '#stage/testing';
import { startQuietly } from '../testing';
import { exitDialog } from './exitDialog';

test('asks in one dialog as often as the button is pressed', async () => {
  const { game } = await startQuietly();
  const exit = vi.fn<() => void>();
  window.exitCourse = { exit };
  onTestFinished(() => void (window.exitCourse = undefined));
  const dialog = new exitDialog(game, { zIndex: 900 });
  const parts = () => [...game.mainBox.querySelectorAll<HTMLElement>('.hw_exit_mask, .hw_exit_dialog')];
  const press = () => tap(game, 748, 576);
  const click = (name: string) => game.mainBox.querySelector<HTMLElement>(`.hw_exit_${name}`)?.click();

  press();
  click('continue');
  expect(parts().map(({ style }) => style.display)).toEqual(['none', 'none']);
  // The panel outlives the cleaning of the stage because it is a page element; showExit then sees
  // to the button.
  game.world.clean();
  dialog.showExit();
  press();
  expect(parts().map(({ style }) => style.display)).toEqual(['block', 'block']);
  expect(exit).not.toHaveBeenCalled();
  click('exit');
  expect(exit).toHaveBeenCalledOnce();

  dialog.destroy();
  press();
  expect(parts()).toEqual([]);
});
