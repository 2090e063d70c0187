/*
 * Plays the song with a simulated child and checks the reminders, the moment when the way out
 * opens and that a letter can't be played twice.
 */
import { expect, test } from 'vitest';
import { play } from '#flow/testing';
import CircusAbcSong from './circus-abc-song';
import sample from './sample-lesson';

test('the child is reminded between the letters, and a song without letters lets it go', async () => {
  const child = await play(CircusAbcSong, sample);
  for (const letter of 'ABC') await child.tap(`${letter} yellow card`);
  await child.pass(10_000);
  // Marks what was heard so far, so that the comparison below sees only the reminder that falls
  // into the next 20,000.
  const { length } = child.heard;
  await child.pass(20_000);
  expect(child.heard.slice(length)).toEqual(['Click a letter to hear its name.']);

  // With no letters to tap, the arrow must still open.
  const empty = await play(CircusAbcSong, { ...sample, word: [] });
  await empty.tap('toolbarIconExit');
  expect(empty.results).toHaveLength(1);
});

test('the way out comes with the seventh letter, and each letter can be played once', async () => {
  const child = await play(CircusAbcSong, sample);
  // Six letters are one too few; the seventh, G, opens the arrow.
  for (const letter of 'ABCDEF') await child.tap(`${letter} yellow card`);
  await child.pass(20_000);
  expect(child.open).not.toContain('toolbarIconExit');
  expect(child.open).not.toContain('A gray card');
  await child.tap('G yellow card');
  await child.tap('toolbarIconExit');
  expect(child.heard).toContain("or click the arrow. Let's go!");
  expect(child.results).toMatchObject([{ SumPoints: 0 }]);
});
