/*
 * Plays the first page of the sample lesson from start to exit, once without a miss and once with
 * misses in each part. The helpers reach pictures, words and letters by name, so they depend on
 * the wording of the sample and of the resource table.
 */
import { expect, test } from 'vitest';
import { type Child, play } from '#flow/testing';
import CompoundWord from './compound-word';
import sample from './sample-lesson';

const lesson = { info: sample.info.slice(0, 1) };
/**
 * Relies on the sample listing the right meaning first.
 */
const [right, wrong, other] = lesson.info[0].choices.map(({ sentence }) => sentence);

const choose = async (child: Child, name: string) => {
  await child.tap(name);
  await child.tap('checkBtn');
};

/** Brings the knife between two letters. */
const cutBefore = async (child: Child, letter: string) => {
  while (!child.open.includes('redLine')) await child.pass(100);
  // A letter can occur more than once; the last text found for it gives the place of the cut.
  const letters = child.find(letter);
  await child.drag('redLine', { x: letters[letters.length - 1].getBounds().x, y: 200 });
};

test('the word, its parts and its meaning', async () => {
  const child = await play(CompoundWord, lesson);
  await choose(child, 'snowman');
  await cutBefore(child, 'm');
  await child.tap('checkBtn');
  await choose(child, right);
  await child.tap('toolbarIconNext');
  await child.tap('toolbarIconExit');
  expect(child.results).toMatchObject([{ CorrectPoints: 3, SumPoints: 3 }]);
});

test('each miss helps; a wrong meaning can still be mended', async () => {
  const child = await play(CompoundWord, lesson);
  await choose(child, 'garden');
  await choose(child, 'make');
  while (!child.heard.includes('Choose this one.')) await child.pass(100);
  await choose(child, 'snowman');
  // Cuts the word into sno and wman, which is a miss, because its parts are snow and man.
  await cutBefore(child, 'w');
  await child.tap('checkBtn');
  await child.tap('checkBtn');
  await choose(child, wrong);
  await choose(child, other);
  await choose(child, right);
  await child.tap('toolbarIconNext');
  await child.tap('toolbarIconExit');
  expect(child.heard).toContain('The two words help you. Listen!');
  expect(child.heard).toContain('The sentence helps you, too. Listen!');
  expect(child.results).toMatchObject([{ CorrectPoints: 0, SumPoints: 3 }]);
});
