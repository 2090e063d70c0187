/*
 * Plays the main idea activity along the right path, along the wrong one, and with a long pause
 * before confirming. The helpers tap cards by the names of their pictures, and the colours of the
 * article's words show which explanation is running.
 */
import { expect, test } from 'vitest';
import { Text } from '#stage';
import { type Child, play } from '#flow/testing';
import LearnMainIdea from './learn-main-idea';
import sample from './sample-lesson';

const start = async () => {
  const child = await play(LearnMainIdea, sample);
  await child.tap('Find the main idea! btn');
  return child;
};
/**
 * Picking a card is not yet an answer; the check button has to confirm it.
 */
const choose = async (child: Child, text: string) => {
  await child.tap(`written ${text} card`);
  await child.tap('checkBtn');
};
/**
 * The closed boxes share one name. An opened box changes its picture, so the same tap finds the
 * next closed one.
 */
const openMap = async (child: Child) => {
  for (let i = 0; i < 3; i++) await child.tap('What else? card');
};
/**
 * A set is enough, because the tests ask which colours occur and not how often. Finds that are not
 * text add nothing.
 */
const fills = (child: Child, text: string) =>
  new Set(child.find(text).flatMap((word) => (word instanceof Text ? word.fill : [])));

test('topic, main idea and its details', async () => {
  const child = await start();
  await choose(child, "I'm sorry!");
  // Goes on in small slices and stops as soon as the line is heard, while the marking is still
  // there.
  while (!child.heard.includes('Look, there it is: over and over again.')) await child.pass(100);
  // Black comes from the title, which is left unmarked.
  expect(fills(child, "I'm")).toEqual(new Set(['#000000', '#00aa00']));
  await choose(child, "I'm sorry has great power.");
  await openMap(child);
  await child.tap('toolbarIconExit');
  expect(child.results).toMatchObject([{ SumPoints: 0 }]);
});

test('a wrong answer is explained in the article, then the right one is shown', async () => {
  const child = await start();
  await choose(child, 'power');
  while (!child.heard.includes('The word power stands in the article only two times.')) await child.pass(100);
  expect(fills(child, 'power')).toEqual(new Set(['#ff0000']));
  await child.tap("written I'm sorry! card");
  await choose(child, 'People smile at you.');
  await child.tap("written I'm sorry has great power. card");
  await openMap(child);
  await child.tap('toolbarIconExit');
  expect(child.results).toHaveLength(1);
});

test('when the question is heard again, the choice is open again', async () => {
  const child = await start();
  await child.tap('written power card');
  await child.pass(17_000);
  expect(child.open).not.toContain('checkBtn');
  await choose(child, "I'm sorry!");
});
