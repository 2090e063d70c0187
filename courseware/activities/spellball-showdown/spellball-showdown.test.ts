/*
 * Plays the showdown as a scripted child would: one word spelt at once, one missed twice, then the
 * exit and the result.
 */
import { expect, test } from 'vitest';
import { type Child, play } from '#flow/testing';
import sample from './sample-lesson';
import SpellballShowdown from './spellball-showdown';

const spell = async (child: Child, word: string) => {
  for (const letter of word) await child.tap(letter);
};

test('each word has two tries; the second miss shows how it is spelt', async () => {
  // needFirstPage changes nothing here, since teaching also needs hasScore.
  const child = await play(SpellballShowdown, { words: sample.words.slice(0, 2), needFirstPage: true });
  await spell(child, 'dog');
  await spell(child, 'set');
  await child.pass(2000);
  expect(child.sounding).toEqual(['No, try again.']);
  expect(child.open).not.toContain('s');
  await spell(child, 'com');
  await child.tap('toolbarIconExit');
  // After a miss the retry line replaces the word, so it sounds once.
  expect(child.heard.filter((sound) => sound === 'sun')).toHaveLength(1);
  expect(child.heard).toContain('Look! This is how we spell it.');
  expect(child.results).toMatchObject([{ CorrectPoints: 1, SumPoints: 2 }]);
});
