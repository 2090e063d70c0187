/*
 * Plays one passage through a simulated child in two ways: with the right answers, and with enough
 * wrong ones that the activity shows both solutions itself. The ready button confirms each stage,
 * so the taps on it must follow the order of the activity's questions.
 */
import { expect, test } from 'vitest';
import { type Child, play } from '#flow/testing';
import ProveThePoint from './prove-the-point';
import sample from './sample-lesson';

const lesson = { pages: [sample.pages[0]] };
/**
 * A point where a dragged reason is dropped so that it counts as the chosen one.
 */
const AREA = { x: 150, y: 480 };
const READY = 'readyGreenBtn';

const pick = async (child: Child, word: string) => {
  await child.tap(word);
  await child.tap(READY);
};

test('the point and the best reason are found at once', async () => {
  const child = await play(ProveThePoint, lesson);
  await child.tap(READY);
  await child.tap(READY); // nothing is chosen yet
  await pick(child, 'help');
  await child.drag('play', AREA);
  await child.drag('lead', AREA); // takes its place
  await child.tap(READY);
  await child.tap('toolbarIconExit');
  expect(child.heard).toContain('That is a good reason!');
  expect(child.heard).not.toContain('No, that is not the main point.');
  expect(child.find('lead')).toHaveLength(1); // the passage stays, with its reason
  expect(child.results).toMatchObject([{ SumPoints: 0 }]);
});

test('after three wrong sentences and two wrong reasons it helps', async () => {
  const child = await play(ProveThePoint, lesson);
  await child.tap(READY);
  // Three wrong sentences use up the three tries of the question, so the next tap on ready answers
  // the shown solution and not another attempt.
  for (const word of ['snow', 'sheep', 'lost']) await pick(child, word);
  await child.tap(READY); // the point is shown
  for (const word of ['play', 'tail']) {
    await child.drag(word, AREA);
    await child.tap(READY);
  }
  await child.tap(READY); // the best reason is shown
  await child.tap('toolbarIconExit');
  expect(child.heard).toContain('This is the main point.');
  expect(child.heard).toContain('This is the best reason to add to the passage.');
  expect(child.results).toHaveLength(1);
});
