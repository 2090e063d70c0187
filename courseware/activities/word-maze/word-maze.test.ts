/*
 * Plays whole lessons through simulated drags and checks what was heard and scored.
 */
import { expect, test } from 'vitest';
import { say } from '#framework/media';
import { play } from '#flow/testing';
import sample from './sample-lesson';
import WordMaze from './word-maze';

/**
 * The first word page and the first sentence page.
 */
const [map, , , fish] = sample.pages;
/**
 * The first word counts as right, so the new order makes "boat" the answer; times and picture stay
 * those of the fish page.
 */
const boat = {
  ...fish,
  words: ['boat', 'fish', 'map'],
  sentence: 'We row the _.',
  answerSound: say('We row the boat.'),
};
/**
 * Inside the target, which spans 275 to 525 across and 161 to 291 down.
 */
const MOUTH = { x: 400, y: 220 };

test('words go into the mouth, then into their sentences', async () => {
  const named = { ...fish, answerSound: say('The fish swims in the lake.') }; // by its id alone
  const child = await play(WordMaze, { pages: [map, named, boat] });
  await child.drag('map', { x: 20, y: 300 }); // beside it: nothing happens
  await child.drag('map', MOUTH);
  await child.drag('boat', { x: 280, y: 380 });
  await child.drag('map', { x: 280, y: 380 });
  await child.drag('fish', { x: 280, y: 380 });
  await child.drag('boat', { x: 500, y: 380 });
  await child.tap('toolbarIconExit');
  // Once before the question and once after the right answer.
  expect(child.heard.filter((said) => said === 'The fish swims in the lake.')).toHaveLength(2);
  expect(child.heard).toContain('Look, this is the one:');
  // Two misses on the fish page earn neither a full nor a partial point.
  expect(child.results).toMatchObject([{ CorrectPoints: 2, SubCorrectPoints: 0, SumPoints: 3 }]);
});

test('the monster comes back when words follow a sentence', async () => {
  const child = await play(WordMaze, { pages: [map, boat, map] });
  await child.drag('map', MOUTH);
  await child.drag('boat', { x: 500, y: 380 });
  await child.drag('map', MOUTH);
  await child.tap('toolbarIconExit');
  expect(child.results).toMatchObject([{ CorrectPoints: 3 }]);
});
