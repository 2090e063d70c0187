/*
 * Opens hatches in the space ship and checks when the child may leave.
 */
import { expect, test } from 'vitest';
import { play } from '#flow/testing';
import sample from './sample-lesson';
import SpaceAbcSong from './space-abc-song';

test('after as many letters as the ship has parts the child may leave or go on', async () => {
  const child = await play(SpaceAbcSong, sample);
  for (const letter of ['A card', 'E card', 'I card']) {
    expect(child.open).not.toContain('toolbarIconExit');
    await child.tap(letter);
  }
  await child.tap('B card');
  await child.tap('toolbarIconExit');
  // An opened hatch says its letter twice, before the alien comes out and after it has gone in.
  expect(child.heard.filter((said) => said === 'E')).toHaveLength(2);
  expect(child.results).toMatchObject([{ SumPoints: 0 }]);
});
