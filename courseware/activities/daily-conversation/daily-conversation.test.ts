/*
 * Plays the sample lesson from its first picture to the exit arrow and checks the order in which
 * the pictures open.
 */
import { expect, test } from 'vitest';
import { play } from '#flow/testing';
import DailyConversation from './daily-conversation';
import sample from './sample-lesson';

test('the conversations are watched in their order, then the child may leave', async () => {
  const child = await play(DailyConversation, sample);
  for (const card of ['sun card', 'apple card', 'moon card']) {
    await child.pass(10_000);
    // Exactly one card may be open, so a later conversation cannot be reached before its turn.
    expect(child.open.filter((name) => name.endsWith('card'))).toEqual([card]);
    await child.tap(card);
  }
  await child.tap('toolbarIconExit');
  expect(child.results).toMatchObject([{ SumPoints: 0 }]);
});
