/*
 * Plays short lessons through a scripted child and checks what is seen, heard and counted: full
 * points, the teaching round with misses and hints, and a score of three digits. Words are spelt
 * by tapping their letters in order, and the checks follow the tap on the exit button, except for
 * the hint.
 */
import { expect, test } from 'vitest';
import { type Child, play } from '#flow/testing';
import sample from './sample-lesson';
import Spellball from './spellball';

const words = sample.words.slice(0, 2);
const spell = async (child: Child, word: string) => {
  for (const letter of word) await child.tap(letter);
};
/** The digits, as names of their pictures. */
const score = (child: Child, digits: string) =>
  [...digits].every((digit) => child.find(`${digit} score basketballcourt`).some(({ visible }) => visible));

test('words that are right at once bring three points a letter', async () => {
  const child = await play(Spellball, { words });
  await spell(child, 'cat');
  await spell(child, 'up');
  await child.tap('toolbarIconExit');
  // cat brings 3 * 3 and up 2 * 3, together 15.
  expect(score(child, '15')).toBe(true);
  expect(child.results).toMatchObject([{ CorrectPoints: 2, SumPoints: 2 }]);
});

test('a word is spelt together first; three misses show how it is spelt, two light its letters', async () => {
  const child = await play(Spellball, { words, needFirstPage: true });
  await spell(child, 'dad');
  await spell(child, 'cab');
  // 70, 290 is the place above the first line, so this try reads tac.
  await child.drag('t', { x: 70, y: 290 });
  await spell(child, 'ac');
  await child.tap('c');
  await child.drag('c', { x: 700, y: 560 });
  expect(child.find('lightBall')).toHaveLength(2); // a and t: the c was taken
  await spell(child, 'but');
  await spell(child, 'up');
  await child.tap('toolbarIconExit');
  expect(child.heard).toContain('Look! This is how we spell it.');
  // Three tries of cat and one of up.
  expect(child.heard.filter((sound) => sound === 'Spell the word')).toHaveLength(4);
  expect(score(child, '06')).toBe(true);
  expect(child.results).toMatchObject([{ CorrectPoints: 1, SumPoints: 2 }]);
});

test('a child may win more than 99 points', async () => {
  const child = await play(Spellball, { words: Array.from({ length: 7 }, () => sample.words[3]) });
  // Each train brings 5 * 3 = 15, so seven make 105 and need the third digit.
  for (let i = 0; i < 7; i++) await spell(child, 'train');
  await child.tap('toolbarIconExit');
  expect(score(child, '105')).toBe(true);
});
