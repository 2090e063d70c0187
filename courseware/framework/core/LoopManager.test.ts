/*
 * Checks which entries one pass of `update` still reaches when a callback edits the list, and how
 * removing, pausing and the guards of `add` behave.
 */
import { expect, test } from 'vitest';
import { NotFunctionError } from '../error/NotFunctionError';
import { LoopManager } from './LoopManager';

test('a callback may change the list while it is worked through', () => {
  const loop = new LoopManager();
  const done: string[] = [];
  const note = (name: string) => () => done.push(name);
  loop.add(() => {
    done.push('first');
    loop.remove('gone');
    // The key is taken, so the new callback runs in the old one's place, before 'last'; 'new' goes
    // to the end and still runs in this pass.
    loop.add(note('replaced'), 'second');
    loop.add(note('new'), 'new');
  }, 'first');
  loop.add(note('second'), 'second');
  loop.add(note('gone'), 'gone');
  loop.add(note('last'), 'last');

  loop.update();
  expect(done).toEqual(['first', 'replaced', 'last', 'new']);
});

test('removes by key, or every entry of a callback; rests while paused', () => {
  const loop = new LoopManager();
  let count = 0;
  const step = () => count++;
  for (const key of ['a', 'b', 'c']) loop.add(key === 'c' ? () => (count += 10) : step, key);
  loop.pause = true;
  loop.update();
  expect(count).toBe(0);

  loop.pause = false;
  // Takes out both 'a' and 'b'; had one stayed, the count would be 11.
  loop.remove(step);
  loop.update();
  expect(count).toBe(10);
});

test('refuses what can not be called, then what has no key', () => {
  const loop = new LoopManager();
  // @ts-expect-error -- the guard is for callers without types
  expect(() => loop.add(5)).toThrow(new NotFunctionError('This is not a function.'));
  expect(() => loop.add(() => {}, '')).toThrow('You must give a key');
});
