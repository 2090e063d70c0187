/*
 * Plays one whole film question on a clock that the test moves by hand, and judges it by the list
 * of sounds heard so far. Each press is a tap at stage coordinates followed by 1500 ms, so the
 * taps and waits must keep their order.
 */
import { expect, test } from 'vitest';
import { tap } from '#stage/testing';
import { startQuietly } from '../framework/testing';
import { filmQuestion } from './filmQuestion';
import { Step } from './step';

test('the words are read, the film can be seen again, and a miss is told', async () => {
  const { game, clock, heard } = await startQuietly(['cat', 'dog', 'which', 'no', 'asks', 'answers']);
  const words = ['cat', 'dog'].map((name, i) => {
    const sprite = game.add
      .graphics(100 * i, 500)
      .beginFill(0)
      .drawRect(0, 0, 80, 80);
    return { name, sprite };
  });
  const [cat, dog] = words;
  // Drawn with alpha 0, so it is only an area to press: the tap at (350, 150) falls inside it.
  const again = game.add.graphics().beginFill(0, 0).drawRect(300, 100, 100, 100);
  // Not awaited yet, since it settles only after the taps below.
  const misses = filmQuestion(new Step(game), {
    frame: { x: 200, y: 50, width: 400, height: 300 },
    films: { asks: 'asks', answers: 'answers' },
    words,
    light: () => ({ start: () => {}, stop: () => {} }),
    soundOf: ({ name }) => name,
    again,
    ask: () => ({ say: 'which' }),
    answer: (asking) => asking.pressed(words),
    isRight: (word) => word === dog,
    wrong: [(_, judged) => judged.say('no')],
  });
  const press = async (x: number, y: number) => {
    tap(game, x, y);
    await clock.advance(1500);
  };
  await press(50, 550); // nothing is open yet
  await clock.advance(5000);
  expect(heard()).toBe('cat dog asks which');
  await press(350, 150);
  expect(heard()).toBe('cat dog asks which asks');
  await press(50, 550);
  await clock.advance(2000);
  await press(150, 550);
  await clock.advance(2000);
  // The miss opens a new try, which says 'which' again; the replayed film did not.
  expect(heard()).toBe('cat dog asks which asks no which answers');
  expect(await misses).toBe(1);
  expect(cat.sprite.inputEnabled).toBe(false);
});
