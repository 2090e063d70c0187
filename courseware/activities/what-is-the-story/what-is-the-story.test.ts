/*
 * Plays the activity with the sample lesson as a child would, once without a mistake and once
 * beside a second chart with two misses on the first question. Both tests go through read first,
 * because the boxes are asked for only after the book.
 */
import { expect, test } from 'vitest';
import { type Child, play } from '#flow/testing';
import sample from './sample-lesson';
import WhatIsTheStory from './what-is-the-story';

const BOXES = ['who', 'where', 'whatHappens', 'theEnd'];
const [first, ...others] = sample.viewWord;

/** Hears the words of the cover and reads the book. */
async function read(child: Child) {
  // The cover does not end until all its words have been heard.
  for (const { word } of sample.titleContent.titleWords) await child.tap(word);
  await child.tap('long'); // a new word, and its card
  await child.tap('closeBtn');
  // The card shows this text with a line break where the sound has a space.
  expect(child.heard).toContain('A long road takes a lot of time.');
  // Two turns for three pages; the last page is left with the toolbar button.
  await child.tap('nextBtn');
  await child.tap('nextBtn');
  await child.tap('toolbarIconNext');
}

/**
 * The point lies inside the big box, which is 660 by 340 around (400, 218).
 */
const answer = (child: Child, { selectWord }: { selectWord: string }) =>
  child.drag(selectWord, { x: 400, y: 250 });

test('the child reads the book and fills the chart', async () => {
  const child = await play(WhatIsTheStory, sample);
  await read(child);
  for (const [i, name] of BOXES.entries()) {
    await child.tap(`${name}MapboxLit`);
    await answer(child, sample.viewWord[i].options[0]);
  }
  await child.tap('toolbarIconExit');
  expect(child.heard).not.toContain('Sorry, that is not right.');
  expect(child.results).toMatchObject([{ SumPoints: 0 }]);
});

test('wrong answers go home; beside another chart the boxes stand at the right', async () => {
  const contrastWord = {
    title: 'The Ant and the Dove',
    words: ['an ant', 'a river', 'She falls.', 'A leaf!'],
  };
  const child = await play(WhatIsTheStory, { ...sample, contrastWord });
  await read(child);
  expect(child.placeOf('whoMapbox').x).toBe(670);
  await child.tap('whoMapboxLit');
  // A tap without a drag says the option and does not count as an answer.
  await child.tap(first.options[1].selectWord);
  expect(child.sounding).toEqual([first.options[1].selectWord]);
  for (const option of [first.options[2], first.options[1]]) await answer(child, option);
  await child.pass(20_000);
  expect(child.heard).toContain('Sorry, that is not right.');
  // The option buttons share this picture; after two misses one of the three is left.
  expect(child.open.filter((name) => name === 'whitePanel')).toHaveLength(1);
  await answer(child, first.options[0]);
  // others starts at the second question, hence i + 1: the first turn taps whereMapboxLit.
  for (const [i, { options }] of others.entries()) {
    await child.tap(`${BOXES[i + 1]}MapboxLit`);
    await answer(child, options[0]);
  }
  await child.tap('toolbarIconExit');
  expect(child.results).toHaveLength(1);
});
