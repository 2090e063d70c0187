/*
 * Takes one button through its statuses and checks after each change which look it shows, how many
 * filters lie on the normal look and whether a tap gets through. The steps build on each other, so
 * their order matters.
 */
import { expect, test } from 'vitest';
import { tap } from '#stage/testing';
import { CurrentWorld } from '../data/CurrentWorld';
import { startQuietly } from '../testing';
import { btn } from './btn';

test('shows the look of its status and can be pressed on it while it is enabled', async () => {
  const { game } = await startQuietly();
  CurrentWorld.game = game;
  const button = game.world.add(new btn());
  const [normal, disabled] = ['whitepoint', 'redpoint'].map((key) => game.add.sprite(0, 0, key));
  const gray = game.add.filter('Gray');
  let pressed = 0;
  button.events.onInputDown.add(() => pressed++);
  button.birthLocation = { x: 120, y: 340 };
  button.normal = normal;
  // Sets the count back first, so each call reports its own tap only. The tap lands 80 right of
  // and below the button's place.
  const state = () => {
    pressed = 0;
    tap(game, 200, 420);
    return { shown: button.children[0], filters: normal.miravoFilters?.length, pressed };
  };

  expect(state()).toEqual({ shown: normal, filters: 0, pressed: 0 });
  button.status = 'enable';
  expect(state()).toEqual({ shown: normal, filters: 0, pressed: 1 });
  button.status = 'disable';
  button.disableFilter = gray;
  expect(state()).toEqual({ shown: normal, filters: 1, pressed: 0 });
  button.disable = disabled;
  expect(state().shown).toBe(disabled);
  // Both looks began in the world; handing them to the button took them out.
  expect(game.world.children).toEqual([button]);

  button.lock = true;
  button.status = 'enable';
  expect(button.status).toBe('disable');
  expect(state()).toMatchObject({ shown: disabled, pressed: 0 });
});
