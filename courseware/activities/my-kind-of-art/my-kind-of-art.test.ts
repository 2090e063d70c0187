/*
 * Plays the sample lesson from start to end as a child would, once without a mistake and once with
 * a look at a card and a wrong drop. The cards and their targets come from the lesson, while the
 * places are fixed points on the stage.
 */
import { expect, test } from 'vitest';
import { type Child, play } from '#flow/testing';
import MyKindOfArt from './my-kind-of-art';
import sample from './sample-lesson';

const PLACES = { left: { x: 150, y: 250 }, middle: { x: 400, y: 250 }, right: { x: 700, y: 250 } };
const CORNER = 'blueRightBtn';
const cards = sample.choiceArr.map(({ textArr: [{ text }], target }) => ({ text, target }));

async function learnWords(child: Child) {
  await child.tap('toolbarIconNext');
  // The order differs from that on the page, where fold comes first: the words may be pressed in
  // any order.
  for (const word of ['clay', 'fold', 'oven']) await child.tap(word);
}

test('words are learned, articles read, and what they say is sorted', async () => {
  const child = await play(MyKindOfArt, sample);
  await learnWords(child);
  // One tap for each of the two articles.
  for (let i = 0; i < 2; i++) await child.tap(CORNER);
  for (const { text, target } of cards) await child.drag(text, PLACES[target]);
  await child.tap('toolbarIconExit');
  expect(child.heard).not.toContain('Sorry, it goes here.');
  expect(child.results).toMatchObject([{ SumPoints: 0 }]);
});

test('a bold word opens its card while the article is read; a mistake is explained', async () => {
  const child = await play(MyKindOfArt, sample);
  await learnWords(child);
  await child.tap('paper');
  // Time for the card to say its lines, among them the kind of word.
  await child.pass(12_000);
  expect(child.heard).toContain('It is a noun.');
  // The corner must stay closed as long as the card is open.
  expect(child.open).not.toContain(CORNER);
  await child.tap('closeBtn');
  for (let i = 0; i < 2; i++) await child.tap(CORNER);
  const [first, ...others] = cards;
  // The first card, "paper", belongs on the left, so this drop is the mistake and the next one
  // puts it right.
  await child.drag(first.text, PLACES.right);
  await child.drag(first.text, PLACES.left);
  for (const { text, target } of others) await child.drag(text, PLACES[target]);
  await child.tap('toolbarIconExit');
  expect(child.heard).toContain('then it goes into the middle.');
});
