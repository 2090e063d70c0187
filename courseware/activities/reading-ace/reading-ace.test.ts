/*
 * Plays whole lessons through a simulated child that taps, drags and lets time pass, and checks
 * what it hears and what it can still press. The sample lesson has one question of each type, and
 * most tests play it cut down to the one they need. The helpers answer by the words on the page,
 * so the shuffled order doesn't matter.
 */
import { expect, test } from 'vitest';
import type { Text } from '#stage';
import { type Child, play } from '#flow/testing';
import ReadingAce from './reading-ace';
import sample from './sample-lesson';

const [one, several, order] = sample.questions;

/** Presses answers and the check button. */
async function answer(child: Child, ...words: string[]) {
  // Without words only the check button is pressed, with whatever is chosen at that moment.
  for (const word of words) await child.tap(word);
  await child.tap('checkBtn');
  await child.pass(1000);
}

/** Drags the lowest card that lies wrong to its place. */
async function sort(child: Child) {
  const cards = order.options.map(({ words }) => words);
  for (const [place, words] of cards.entries()) {
    // Read anew for each place, since every drop moves other cards too. Places are filled from the
    // top, so later drags start below the cards already sorted.
    const now = cards.toSorted((a, b) => child.placeOf(a).y - child.placeOf(b).y);
    if (now[place] === words) continue;
    await child.drag(words, { ...child.placeOf(words), y: child.placeOf(now[place]).y });
    await child.pass(1000);
  }
}

test('a good reader answers all questions at once', async () => {
  const child = await play(ReadingAce, sample);
  await answer(child, 'on the trunk of the tree');
  expect(child.sounding).toContain('Great job!');
  // The other way round than in the lesson: the order of ticking doesn't count.
  await answer(child, 'sugar', 'milk');
  await child.pass(20_000);
  await sort(child);
  await answer(child);
  await child.tap('toolbarIconExit');
  expect(child.heard).not.toContain("That's not quite correct.");
  expect(child.results).toMatchObject([{ SumPoints: 0 }]);
});

test('a wrong answer goes grey; after the second miss the right one is shown', async () => {
  const child = await play(ReadingAce, { ...sample, questions: [one] });
  await answer(child);
  await child.tap('checkBtn'); // closes the notice
  await answer(child, 'under the ground');
  await child.tap('toolbarIconNext');
  // Nothing new is chosen. The grey answer still counts, so this check is the second miss.
  await answer(child);
  await child.pass(20_000);
  expect(child.heard).toContain("That's still not quite correct.");
  expect((child.find('on the trunk of the tree')[0] as Text).fill).toBe('#FD620A');
  expect(child.open).not.toContain('on thin twigs');
  await answer(child, 'on the trunk of the tree');
  expect(child.sounding).toContain('Good job!');
  await child.tap('toolbarIconExit');
  expect(child.results).toHaveLength(1);
});

test('several answers: too few are no miss yet, and found ones stay', async () => {
  const child = await play(ReadingAce, { ...sample, questions: [several] });
  // One tick where two are wanted brings the tip, not a miss.
  await answer(child, 'milk');
  expect(child.sounding).toEqual(['Count again! There are two right answers.']);
  // Milk is still ticked, so now two are ticked and one is right: a miss with advice.
  await answer(child, 'salt');
  await child.pass(10_000);
  expect(child.heard).toContain('There are more right answers.');
  await child.tap('toolbarIconNext');
  expect(child.open).toContain('sugar');
  expect(child.open).not.toContain('milk');
  await answer(child, 'leaves');
  await child.pass(10_000);
  // Milk has stayed in the answer, so sugar alone completes it.
  await answer(child, 'sugar');
  expect(child.sounding).toContain('Good job!');
});

test('a card that is let go above all others takes the first place', async () => {
  const child = await play(ReadingAce, { ...sample, questions: [order] });
  await child.pass(30_000);
  const topDown = () =>
    order.options.map(({ words }) => words).toSorted((a, b) => child.placeOf(a).y - child.placeOf(b).y);
  const last = topDown().at(-1)!;
  // The first resting place is at 182, so 20 is above the whole column.
  await child.drag(last, { ...child.placeOf(last), y: 20 });
  await child.pass(1000);
  expect(topDown()[0]).toBe(last);
});

test('who ticks everything twice has to choose again', async () => {
  const child = await play(ReadingAce, { ...sample, questions: [several] });
  await answer(child, 'milk', 'sugar', 'salt', 'leaves');
  // All four are still ticked from the first check, which only gave the tip.
  await answer(child);
  expect(child.sounding).toEqual(['Not everything is right. Choose again!']);
  await answer(child, 'milk', 'sugar');
  // Neither check was a miss, so this is still the first pass and gets the greater praise.
  expect(child.sounding).toContain('Great job!');
});
