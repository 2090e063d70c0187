/*
 * Presses keys of the stage keyboard by coordinates and checks what the callback is told, how the
 * key looks meanwhile, and which keys exist for the chosen options.
 */
import { expect, test } from 'vitest';
import { startQuietly } from '../testing';
import { type KeyInfo, keyboradInputhelp } from './keyboradInputhelp';

test('a key tells what a real one would, and looks pressed meanwhile', async () => {
  const { game, clock } = await startQuietly();
  const keys: KeyInfo[] = [];
  const keyboard = new keyboradInputhelp(game, (key) => {
    keys.push(key);
    keyboard.letters.get('q')?.hoverBg.flash.stop(); // found: the hint is over
  });
  keyboard.createKeyBords(0, 300, undefined, true, true, 20);
  const q = keyboard.letters.get('q')!;
  // The board stands at 0, 300 and q at 50, 10 on it, so this point is 10 px inside the key both
  // ways.
  const down = () => game.input.press(60, 320);
  const up = () => game.input.release(60, 320, true);

  down();
  up();
  // inputEnabled is off by default, so this press is not told.
  expect(keys).toEqual([]);

  keyboard.inputEnabled = true;
  q.hoverBg.flash.start();
  await clock.advance(420);
  expect(q.hoverBg.visible).toBe(true);
  down();
  // The callback has just stopped the hint; the look is shown after that call and therefore stays
  // visible until the release.
  expect(q.hoverBg.visible).toBe(true);
  up();
  await clock.advance(1000);
  expect(q.hoverBg.visible).toBe(false);

  game.input.press(230, 585); // the space key's place doesn't follow the rows
  game.input.release(230, 585);
  expect(keys).toEqual([
    { key: 'q', keyCode: 81 },
    { key: ' ', keyCode: 32 },
  ]);
  // z begins the third row: 130 plus two gaps of 20 makes 170.
  expect(keyboard.letters.get('z')).toMatchObject({ x: 141, y: 170 });
});

test('space and arrows can be left out', async () => {
  const { game } = await startQuietly();
  const keyboard = new keyboradInputhelp(game);
  keyboard.createKeyBords(0, 0, undefined, false, false);
  // Without arrows this must pass quietly.
  keyboard.hideDirection();
  expect(keyboard.keyBorad?.children).toHaveLength(26);
  keyboard.destroy();
  expect(keyboard.keyBorad?.game).toBeNull();

  // The same object can build a new board after destroy.
  keyboard.createKeyBords(0, 0);
  keyboard.hideDirection();
  expect([keyboard.up, keyboard.left, keyboard.space].map((key) => key?.visible)).toEqual([
    false,
    false,
    true,
  ]);
});
