/*
 * Plays whole rounds of the activity by tapping what a child would tap, then checks the score or
 * the layout. The first two tests walk through to the exit button, and the third stops at the
 * second question.
 */
import { expect, test } from 'vitest';
import { type Child, play } from '#flow/testing';
import FigurativeFinds from './figurative-finds';
import sample from './sample-lesson';

const [poem, moon] = sample.passages;
const READY = 'greenCheckBtn';

/**
 * A choice takes two taps: the first selects, the second submits it.
 */
const choose = async (child: Child, text: string) => {
  await child.tap(text);
  await child.tap(READY);
};

test('a simile is found and understood; then parts of a picture are taken', async () => {
  const child = await play(FigurativeFinds, { ...sample, passages: [poem, moon] });
  await child.tap('greenSpeakerBtn');
  await choose(child, 'wind');
  await choose(child, 'The horse is very fast.');
  await child.tap('rightSunSticker');
  await child.tap(READY); // the next one is read in silence
  for (const word of ['moon', 'ball']) await choose(child, word);
  await choose(child, 'The moon is a circle.');
  await child.tap('middleHorseSticker');
  await child.tap('toolbarIconExit');
  // Two passages give four points. "moon" was a miss, so finding the second simile earns nothing
  // although "ball" follows.
  expect(child.results).toMatchObject([{ CorrectPoints: 3, SumPoints: 4 }]);
});

test('the answers are shown after two misses', async () => {
  const child = await play(FigurativeFinds, { ...sample, passages: [poem] });
  await child.tap('greenSpeakerBtn');
  for (const word of ['sea', 'My']) await choose(child, word);
  // After the second miss a tap on the shown answer is enough, without the check button.
  await child.tap('wind');
  for (const text of ['The horse is cold.', 'The horse can fly.']) await choose(child, text);
  await child.tap('The horse is very fast.');
  await child.tap('rightSunSticker');
  await child.tap('rightBtn');
  await child.tap('toolbarIconExit');
  expect(child.results).toMatchObject([{ CorrectPoints: 0, SumPoints: 2 }]);
});

test('four meanings leave the check button free', async () => {
  const child = await play(FigurativeFinds, { ...sample, passages: [moon] });
  await child.tap('greenSpeakerBtn');
  await choose(child, 'ball');
  await child.tap('The moon is a circle.');
  const [button] = child.find(READY).map((one) => one.getBounds());
  for (const meaning of child.find('bluePanel')) {
    const { y, height } = meaning.getBounds();
    // Four boxes are 39 high and 42 apart from 340, so the last ends at 505.
    expect(y + height).toBeLessThanOrEqual(button.y);
  }
});
