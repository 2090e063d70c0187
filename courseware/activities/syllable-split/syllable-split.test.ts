/*
 * Plays the activity as a child would, once without a mistake and once with every split wrong. The
 * helpers press, move and release on the stage, and the tests then look at what was heard and at
 * the points. One page is enough, which makes two points at most.
 */
import { expect, test } from 'vitest';
import { type Child, play } from '#flow/testing';
import sample from './sample-lesson';
import SyllableSplit from './syllable-split';

const lesson = { pages: sample.pages.slice(0, 1) };

/** Brings the tip of the ball onto the first half of a letter. */
async function split(child: Child, letter: string, nth = 0) {
  // The ball can't be dragged before its prompt is over.
  while (!child.open.includes('high voltage')) await child.pass(100);
  const ball = child.find('high voltage')[0].getBounds();
  const { x, width } = child.find(letter)[nth].getBounds();
  // The tip is a quarter of the ball's width left of its middle, so the middle goes that much
  // further than 20% into the letter.
  const to = x + 0.2 * width + ball.width / 4;
  const from = { x: ball.x + ball.width / 2, y: ball.y + ball.height / 2 };
  child.game.input.press(from.x, from.y);
  // Small steps, so that the tip passes over the letters one after the other as in a real drag.
  for (let at = from.x; at < to; at += 5) child.game.input.move(at, from.y);
  child.game.input.move(to, from.y);
  child.game.input.release(to, from.y, true);
  await child.tap('checkBtn');
}

const choose = async (child: Child, word: string) => {
  await child.tap(word);
  await child.tap('checkBtn');
};

test('the word splits at once, and makes sense', async () => {
  const child = await play(SyllableSplit, lesson);
  await split(child, 'b');
  await choose(child, 'rabbit');
  await child.tap('yesBtn');
  await child.tap('toolbarIconExit');
  expect(child.results).toMatchObject([{ CorrectPoints: 2, SumPoints: 2 }]);
});

test('wrong splits are explained; a wrong word makes no sense', async () => {
  const child = await play(SyllableSplit, lesson);
  // Two letters in front instead of three; then, with the second b, four.
  await split(child, 'a');
  while (!child.heard.includes('Split the word between the consonants.')) await child.pass(100);
  await split(child, 'b', 1);
  while (!child.heard.includes('Here are the vowels of the word.')) await child.pass(100);
  // Checked without a new drag: the four letters still stand in front, which makes the third miss.
  await child.tap('checkBtn');
  expect(child.heard).not.toContain('This is where you split the word.');
  for (const word of ['robot', 'ribbon']) {
    await choose(child, word);
    await child.tap('noBtn');
  }
  await choose(child, 'rabbit');
  await child.tap('noBtn');
  await child.tap('toolbarIconExit');
  expect(child.heard).toContain('This is where you split the word.');
  expect(child.results).toMatchObject([{ CorrectPoints: 0, SumPoints: 2 }]);
});
