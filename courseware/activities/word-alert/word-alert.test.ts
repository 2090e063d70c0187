/*
 * Plays the lesson with both words and checks which things can be pressed at which moment. The
 * first test takes the second word first and goes through to the end; the second looks at the
 * timing of the prompt.
 */
import { expect, test } from 'vitest';
import { play } from '#flow/testing';
import sample from './sample-lesson';
import WordAlert from './word-alert';

const CARDS = ['elephant card', 'whale card', 'mountain card'];

test('both words in any order, each with its examples in turn', async () => {
  const child = await play(WordAlert, sample);
  await child.tap('litBluePanel', 1);
  await child.pass(5000);
  expect(child.heard).toContain('underground');
  for (const card of ['carrot card', 'ant card', 'train card']) await child.tap(card);

  while (!child.heard.includes('Now click the other word.')) await child.pass(500);
  // A press counts one second after the prompt, so this waits slightly longer. The word already
  // done must not be open any more.
  await child.pass(1100);
  expect(child.open.filter((name) => /panel/i.test(name))).toHaveLength(1);
  await child.tap('litBluePanel');
  for (const card of CARDS) {
    while (!child.open.includes(card)) await child.pass(500);
    expect(child.open.filter((name) => CARDS.includes(name))).toEqual([card]);
    await child.tap(card);
  }
  await child.tap('toolbarIconExit');
  expect(child.results).toMatchObject([{ SumPoints: 0 }]);
});

test('a press counts two seconds after the words have come; the prompt is repeated twice', async () => {
  const child = await play(WordAlert, sample);
  while (!child.heard.includes('Click a word.')) await child.pass(50);
  expect(child.open).not.toContain('litBluePanel');
  await child.pass(1000);
  expect(child.open.filter((name) => /panel/i.test(name))).toHaveLength(2);
  await child.pass(90_000);
  // Once at the start and twice as a reminder, however long the child waits.
  expect(child.heard.filter((sound) => sound === 'Click a word.')).toHaveLength(3);
});
