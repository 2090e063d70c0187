/*
 * Taps the arrows past both ends and back, and checks that a page speaks only when it is newly
 * reached.
 */
import { expect, test } from 'vitest';
import { play } from '#flow/testing';
import sample from './sample-lesson';
import SwitchPage from './switch-page';

test('arrows turn the pages, each page says its sentence once, and the ends go no further', async () => {
  const child = await play(SwitchPage, sample);
  for (const arrow of ['grayLeftBtn', 'rightBtn', 'rightBtn', 'grayRightBtn', 'leftBtn'])
    await child.tap(arrow);
  await child.pass(5000);
  expect(child.heard).toEqual([
    'The cow lives on the farm.',
    'The bear lives in the forest.',
    'The fish lives in the sea.',
    'The bear lives in the forest.',
  ]);
  await child.tap('speaker');
  // The speaker is talking again, so the activity waits for no press yet.
  expect(child.open).toEqual([]);
});
