/*
 * Plays the kitchen story with clicks at fixed points of the stage, since the evidence is hidden
 * in the picture. Both tests first let time pass until the hint button can be pressed, which shows
 * that the search has begun.
 */
import { expect, test } from 'vitest';
import { play } from '#flow/testing';
import { tap } from '#stage/testing';
import sample from './sample-lesson';
import WhatsYourEvidence from './whats-your-evidence';

const task =
  'Find three things that show that it was Tim, and click them. The orange button shows them to you.';
const [handprint, mother, jacket] = sample.evidence;

test('the child finds all evidence; what the mother says counts once', async () => {
  const child = await play(WhatsYourEvidence, sample);
  while (!child.open.includes('hintBtn')) await child.pass(1000);
  tap(child.game, 60, 330);
  await child.pass(10_000);
  // This point lies in the speech bubble, and 410, 300 further down on the mother herself. Both
  // stand for the same evidence, so the second click must not write her text again.
  tap(child.game, 320, 165);
  await child.pass(10_000);
  tap(child.game, 410, 300);
  await child.pass(1000);
  expect(child.find(mother.text)).toHaveLength(1);
  expect(child.find(jacket.text)[0].y).toBeLessThan(child.find(mother.text)[0].y);
  tap(child.game, 240, 360);
  await child.tap('toolbarIconExit');
  expect(child.heard).toContain(handprint.text.replaceAll('\n', ' '));
  expect(child.results).toMatchObject([{ SumPoints: 0 }]);
});

test('after three clicks beside the evidence the task is told again', async () => {
  const child = await play(WhatsYourEvidence, sample);
  while (!child.open.includes('hintBtn')) await child.pass(1000);
  const told = () => child.heard.filter((said) => said === task).length;
  for (let press = 1; press <= 3; press++) {
    tap(child.game, 150, 420);
    await child.pass(1000);
    // The first telling counts as one; the third miss brings the second.
    expect(told()).toBe(press === 3 ? 2 : 1);
  }
});
