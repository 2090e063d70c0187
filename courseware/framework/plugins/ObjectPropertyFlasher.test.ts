/*
 * Runs the flasher on plain objects, since it only needs a property to write to. The game's clock
 * is moved by hand, and the values are read between ticks or caught by a setter.
 */
import { expect, test } from 'vitest';
import { startQuietly } from '../testing';
import { ObjectPropertyFlasher } from './ObjectPropertyFlasher';

test('alternates, rests on its first value and goes on from there', async () => {
  const { game, clock } = await startQuietly();
  const light = { alpha: 5 };
  // Tick n shows value n % 2, so the first change gives 0.5, and `stop` brings back 1.
  const flasher = new ObjectPropertyFlasher(game, light, 'alpha', [1, 0.5], { duration: 500 });
  flasher.start();
  flasher.start();
  const seen: number[] = [];
  for (let i = 0; i < 3; i++) {
    await clock.advance(520);
    seen.push(light.alpha);
  }
  expect(seen).toEqual([0.5, 1, 0.5]);
  flasher.stop();
  expect(light.alpha).toBe(1);
});

test('stops by itself after so many changes, with the value at rest', async () => {
  const { game, clock } = await startQuietly();
  const changes: number[] = [];
  const light = {
    set alpha(value: number) {
      changes.push(value);
    },
  };
  // A duration of 0 falls back to 1000 ms. Three ticks write 1, 0, 1, and the stop adds the 0 at
  // rest.
  new ObjectPropertyFlasher(game, light, 'alpha', [0, 1], { duration: 0, times: 3 }).start();
  await clock.advance(10_000);
  expect(changes).toEqual([1, 0, 1, 0]);
});

test('objects of a list share their values, or have their own', async () => {
  const { game, clock } = await startQuietly();
  const texts = [{ fill: '' }, { fill: '' }, { fill: '' }];
  const fills = () => texts.map(({ fill }) => fill);
  const own = new ObjectPropertyFlasher(game, texts, 'fill', [['a', 'b'], ['c', 'd', 'e'], []], {
    autoStart: true,
  });
  await clock.advance(2100);
  // After two ticks the index is 2: 2 % 2 gives "a", 2 % 3 gives "e", and an empty list leaves its
  // object untouched.
  expect(fills()).toEqual(['a', 'e', '']);
  own.stop();

  new ObjectPropertyFlasher(game, texts, 'fill', ['black', 'red'], {}, true).start();
  await clock.advance(1100);
  expect(fills()).toEqual(['red', 'red', 'red']);
});
