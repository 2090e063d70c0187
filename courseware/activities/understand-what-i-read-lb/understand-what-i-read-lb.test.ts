/*
 * Plays the penguin lesson as a child would, once straight through and once with a look at a page
 * in between. Answers are named by their words, and the helper finds out under which letter they
 * stand and when they can be pressed.
 */
import { expect, test } from 'vitest';
import { type Child, play } from '#flow/testing';
import sample from './sample-lesson';
import UnderstandWhatIReadLb from './understand-what-i-read-lb';

async function choose(child: Child, words: string) {
  const labels = ['A', 'B', 'C', 'D'].map((name) => `${name}. ${words}`);
  const isOpen = (label: string) => child.find(label)[0]?.parent?.inputEnabled;
  // Lets time pass in steps of one second, up to 90, until one of the labels takes presses,
  // because hints and readings of unequal length come before it.
  for (let waited = 0; waited < 90 && !labels.some(isOpen); waited++) await child.pass(1000);
  await child.tap(labels.find(isOpen) ?? words);
}
async function answer(child: Child, words: string) {
  await choose(child, words);
  await child.tap('greenCheckBtn');
}

test('right, right at the second try, and with help', async () => {
  const child = await play(UnderstandWhatIReadLb, sample);
  await answer(child, 'the father');
  await answer(child, 'They cannot swim.');
  await answer(child, 'They want to catch a fish.');
  await choose(child, 'They keep each other warm.');
  // Both sentences belong to the second question: the tip follows its first miss, the explained
  // phrase its second.
  expect(child.heard).toEqual(
    expect.arrayContaining([
      'Is it warm or cold there? Look at page four.',
      'There is no room between them.',
    ]),
  );
  await answer(child, 'swim');
  await answer(child, 'fly');
  await child.tap('toolbarIconExit');
  // The first question was right at once, the last at the second try; the middle one needed help
  // and earns neither point.
  expect(child.results).toMatchObject([{ CorrectPoints: 1, SubCorrectPoints: 1, SumPoints: 3 }]);
});

test('a look at a page explains its words and opens refused answers again', async () => {
  const child = await play(UnderstandWhatIReadLb, sample);
  await answer(child, 'the wind');
  await child.pass(20_000);
  const { key } = child.find('Antarctic')[0].parent as never;
  await child.tap(key);
  await child.tap('Antarctic');
  await child.tap('closeBtn');
  expect(child.heard).toContain('The land around the South Pole. It is very cold there.');
  await child.tap('closeBtn');
  // The same wrong answer is accepted again after the page was viewed, and counts as the second
  // miss, which brings the reading checked below.
  await answer(child, 'the wind');
  await choose(child, 'the father');
  expect(child.heard).toContain('The father keeps the egg warm on his feet.');
});
