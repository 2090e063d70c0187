/*
 * Plays the sample lesson by dragging cards onto table legs, once without a mistake and once with
 * a wrong card. Both tests rely on the sample's order: the first four cards of a question are
 * right, the fifth is wrong.
 */
import { expect, test } from 'vitest';
import { type Child, play } from '#flow/testing';
import PointsAndReasons from './points-and-reasons';
import sample from './sample-lesson';
import table from './static-resource';

const [first, second] = sample.questions.map(({ options }) => options.map(({ word }) => word));

/**
 * A waiting leg is 104 by 44, so adding 50 and 20 to its corner drops the card close to its
 * middle.
 */
const drag = (child: Child, word: string, leg: number) => {
  const { x, y } = table.desklegs[leg];
  return child.drag(word, { x: x + 50, y: y + 20 });
};

test('four reasons carry the point; the first card shows how', async () => {
  const child = await play(PointsAndReasons, sample);
  for (const cards of [first, second])
    for (const [leg, word] of cards.slice(0, 4).entries()) await drag(child, word, leg);
  await child.tap('toolbarIconExit');
  expect(child.heard).not.toContain('This is not a reason for the point. Try another card.');
  expect(child.results).toMatchObject([{ SumPoints: 0 }]);
});

test('a wrong card goes home and stays there', async () => {
  // With a single question the page is both the first and the last, so the way out follows right
  // after it.
  const child = await play(PointsAndReasons, { questions: sample.questions.slice(0, 1) });
  await drag(child, first[0], 0);
  const [home] = child.find(first[4]);
  const { x, y } = home;
  await drag(child, first[4], 1);
  await child.pass(30_000);
  expect(home).toMatchObject({ x, y });
  expect(child.open).not.toContain(first[4]);
  expect(child.heard).toContain('The card does not tell why. Try another one.');
  // Leg 0 already has the example card, and the refused card left leg 1 free.
  for (const leg of [1, 2, 3]) await drag(child, first[leg], leg);
  await child.tap('toolbarIconExit');
  expect(child.results).toHaveLength(1);
});
