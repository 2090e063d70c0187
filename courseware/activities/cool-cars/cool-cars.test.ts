/*
 * Plays whole lessons by tapping words and the check button, and compares the parts of the car
 * with the points. The pages' first texts are the right answers, wherever the shuffled boxes
 * stand.
 */
import { expect, test } from 'vitest';
import { type Child, play } from '#flow/testing';
import CoolCars from './cool-cars';
import sample from './sample-lesson';

const [first, second] = sample.pages;

/**
 * A tap only selects the word; the check button hands in the answer.
 */
async function choose(child: Child, word: string) {
  await child.tap(word);
  await child.tap('checkBtn');
}

test('each word that is found at once earns a part of the car', async () => {
  const child = await play(CoolCars, sample);
  for (const { texts } of sample.pages) await choose(child, texts[0]);
  const parts = ['bluePaint', 'sunWheels', 'tigerDriver', 'heartDoor', 'blueFlagRoof'];
  for (const part of parts) await child.tap(`${part}Coolcar`);
  await child.tap('toolbarIconExit');
  expect(child.heard).toContain('You earned all five parts');
  // Exactly one of each is left once the car is built.
  for (const part of parts) expect(child.find(`${part}Coolcar`)).toHaveLength(1);
  expect(child.results).toMatchObject([{ CorrectPoints: 5, SubCorrectPoints: 0, SumPoints: 5 }]);
});

test('after a miss films show the words, after the second one the right word flashes; its part is lost', async () => {
  const child = await play(CoolCars, { pages: [first, second] });
  await choose(child, 'taxi');
  await child.tap('playBtn');
  // The boxes are shuffled, so the film may belong to any of the three words.
  expect(child.heard.at(-1)).toMatch(/^(ambulance|taxi|tractor)$/);
  await choose(child, 'tractor');
  await child.pass(10_000);
  await choose(child, 'taxi');
  await choose(child, 'ambulance');
  await choose(child, 'helicopter');
  // The second page was the one found at once, so `found` is [1], and that index stands for the
  // wheels.
  await child.tap('sunWheelsCoolcar');
  await child.tap('toolbarIconExit');
  expect(child.heard).toContain('You earned one part');
  expect(child.results).toMatchObject([{ CorrectPoints: 1, SubCorrectPoints: 0, SumPoints: 2 }]);
});
