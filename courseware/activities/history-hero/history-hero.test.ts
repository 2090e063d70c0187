/*
 * Plays the activity from start to end as a child would, once without a mistake and once with
 * missed cards. `answer` finds out which card is shown, since the cards come in random order.
 */
import { expect, test } from 'vitest';
import { type Child, play } from '#flow/testing';
import HistoryHero from './history-hero';
import sample from './sample-lesson';

const { pages, staticResource } = sample;
const groups = staticResource.options.map(({ text }) => text);

/** Answers the card that is shown; `miss` makes it wrong. */
async function answer(child: Child, miss = false) {
  await child.pass(500);
  while (!child.open.includes(groups[0]) && !child.open.includes('blue panel')) await child.pass(500);
  const card = pages.find(({ lightHight }) => child.find(lightHight.text).length);
  // For group 1 without a miss, 1 === 0 is false and the second answer is tapped; with `miss`, 1
  // === 1 holds and the first, wrong one is tapped.
  await child.tap(groups[(card?.paradox ?? 0) === (miss ? 1 : 0) ? 0 : 1]);
  await child.tap('checkBtn');
  return card;
}

test('with each right card the temple grows, until it is finished', async () => {
  const child = await play(HistoryHero, sample);
  for (const _ of pages) await answer(child);
  await child.tap('toolbarIconExit');
  // Four right cards of four give (4 + 1) / (4 + 1), the full size.
  expect(child.find('classical-building')[0].scale.x).toBe(1);
  expect(child.heard).not.toContain("Don't forget:");
  expect(child.results).toMatchObject([{ CorrectPoints: 4, SumPoints: 4 }]);
});

test('missed cards come back once; at the end they are heard again', async () => {
  const child = await play(HistoryHero, { ...sample, pages: pages.slice(0, 2) });
  const missed = await answer(child, true);
  await answer(child);
  // The card missed at first comes again after the other one.
  await answer(child, true);
  await child.tap(missed?.letter ?? '');
  await child.tap('toolbarIconExit');
  expect(child.heard).not.toContain('You did it! The temple is finished!');
  expect(child.results).toMatchObject([{ CorrectPoints: 1, SumPoints: 2 }]);
});
