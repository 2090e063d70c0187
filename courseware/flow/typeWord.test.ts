/*
 * Runs one word through typeWord with real and on-stage keys. One log takes in what is lit,
 * written and judged, so their order is checked too.
 */
import { expect, test } from 'vitest';
import { startQuietly } from '../framework/testing';
import { Step } from './step';
import { typeWord } from './typeWord';

test('a wrong key counts, and the next letter is asked for; what no key types is written', async () => {
  const { game, clock } = await startQuietly();
  const told: string[] = [];
  const misses = typeWord(new Step(game), {
    word: 'T-rx',
    keyboard: { x: 0, y: 300 },
    light: (i) => ({ start: () => told.push(`lit ${i}`), stop: () => {} }),
    write: (i) => told.push(`write ${i}`),
    right: () => {},
    wrong: (i, typed, judged) => {
      told.push(`${typed} at ${i}`);
      return judged.wait(300);
    },
  });
  const type = async (...keys: string[]) => {
    for (const key of keys) game.input.keys.onDown.dispatch({ key, keyCode: 0 });
    await clock.advance(20);
  };
  // Shift is no letter and is passed over. 'r' arrives in the same turn as 't', before letter 2 is
  // asked for, so it is lost and the letter stays open.
  await type('Shift', 't', 'r');
  game.input.press(60, 320); // q, on the stage's keyboard
  game.input.release(60, 320, true);
  await clock.advance(20);
  await type('x'); // too early: the miss is still being shown
  await clock.advance(300);
  await type('x');
  // One miss uses up the only try, so 'write 2' follows it.
  expect(told).toEqual([
    'lit 0', 'write 0', 'write 1', 'lit 2', 'q at 2', 'write 2', 'lit 3', 'write 3',
  ]); // prettier-ignore
  expect(await misses).toBe(1);
  expect(game.world.children).toEqual([]);
});
