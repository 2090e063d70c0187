/*
 * Plays the phrase activity with a simulated child and checks what is heard, shown and scored. The
 * first phrase of each page is the right one, so index 0 stands for a right answer and index 1 for
 * a wrong one.
 */
import { expect, test } from 'vitest';
import { play } from '#flow/testing';
import sample from './sample-lesson';
import SayWhat from './say-what';

test('a right phrase is praised; after a wrong one the right phrase is heard', async () => {
  const child = await play(SayWhat, sample);
  const [sorry, birthday, race] = sample.pages.map(({ choices }) => choices.map(({ text }) => text));
  const choose = async (phrase: string) => {
    await child.tap(phrase);
    await child.tap('submitBtn1');
  };
  await choose(sorry[0]);
  await choose(birthday[1]);
  expect(child.find('redDot')).toHaveLength(1);
  // The right phrase is tapped only after the invitation to click it has been heard.
  while (!child.heard.includes('Click here to listen.')) await child.pass(100);
  expect(child.open.filter((name) => name.startsWith('btn'))).toHaveLength(1);
  await child.tap(birthday[0]);
  expect(child.sounding).toEqual([birthday[0]]);
  // Choosing another phrase before submitting is no mistake: race[0] is what gets confirmed, and
  // the page counts as right.
  await child.tap(race[1]);
  await choose(race[0]);
  await child.tap('toolbarIconExit');
  expect(child.results).toMatchObject([{ CorrectPoints: 2, SubCorrectPoints: 1, SumPoints: 3 }]);
});

test('when the film is seen again, the choice is dropped', async () => {
  const child = await play(SayWhat, sample);
  const [first] = sample.pages;
  await child.tap(first.choices[1].text);
  await child.tap('playBtn1');
  // The film runs again first; the panels take presses only after it.
  while (!child.open.includes('btn1')) await child.pass(100);
  expect(child.find('btn3')).toEqual([]);
  expect(child.open).not.toContain('submitBtn1');
});
