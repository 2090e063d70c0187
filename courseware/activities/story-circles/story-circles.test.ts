/*
 * Plays whole lessons through a simulated child and checks what was heard, what can still be
 * pressed and what result is left at the end. Cards are dropped at fixed points of the circles,
 * chosen by the target that the sample gives each word.
 */
import { expect, test } from 'vitest';
import { play } from '#flow/testing';
import sample from './sample-lesson';
import StoryCircles from './story-circles';

const PLACES = { left: { x: 150, y: 250 }, middle: { x: 400, y: 250 }, right: { x: 700, y: 250 } };
const cards = sample.choiceArr.map(({ textArr: [{ text }], target }) => ({ text, target }));

test('words are sorted; the notes open and close', async () => {
  const child = await play(StoryCircles, sample);
  await child.tap('Story\nMap');
  // The notes need 600 ms to slide in, so after 1000 they have arrived.
  await child.pass(1000);
  expect(child.placeOf('My notes').x).toBeGreaterThan(0);
  await child.tap('Story\nMap');
  for (const { text, target } of cards) await child.drag(text, PLACES[target]);
  await child.tap('toolbarIconExit');
  expect(child.heard).not.toContain('Sorry, it goes here.');
  expect(child.results).toMatchObject([{ SumPoints: 0, AudioRecords: [] }]);
});

test('a missed word has to be placed first; where it was missed it is not taken again', async () => {
  const child = await play(StoryCircles, sample);
  const [first, ...others] = cards;
  await child.drag(first.text, { x: 780, y: 440 }); // below the circles
  await child.drag(first.text, PLACES.middle);
  // The second drop in the middle must not count: the sentence comes only from the second miss on,
  // which the drop on the right then brings.
  await child.drag(first.text, PLACES.middle);
  expect(child.heard).not.toContain('Sorry, it goes here.');
  await child.drag(first.text, PLACES.right);
  await child.pass(3000);
  expect(child.open).not.toContain(others[0].text);
  await child.drag(first.text, PLACES.left);
  for (const { text, target } of others) await child.drag(text, PLACES[target]);
  await child.tap('toolbarIconExit');
  expect(child.heard).toContain('Sorry, it goes here.');
});
