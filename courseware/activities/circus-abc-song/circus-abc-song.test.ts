import { expect, test } from 'vitest';
import { play } from '#flow/testing';
import CircusAbcSong from './circus-abc-song';
import sample from './sample-lesson';

test('the way out comes with the seventh letter, and each letter can be played once', async () => {
  const child = await play(CircusAbcSong, sample);
  for (const letter of 'ABCDEF') await child.tap(`${letter} yellow card`);
  await child.pass(20_000);
  expect(child.open).not.toContain('toolbarIconExit');
  expect(child.open).not.toContain('A gray card');
  await child.tap('G yellow card');
  await child.tap('toolbarIconExit');
  expect(child.heard).toContain("or click the arrow. Let's go!");
  expect(child.results).toMatchObject([{ SumPoints: 0 }]);
});
