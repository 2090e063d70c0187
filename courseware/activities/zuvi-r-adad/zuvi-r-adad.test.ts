/*
 * Plays the activity with a simulated child, once with right answers for both words and once with
 * wrong cards and a wrong sentence for a single word. Cards are dragged by name to fixed points,
 * and the checks look at what was heard, what is open and the result.
 */
import { expect, test } from 'vitest';
import { type Child, play } from '#flow/testing';
import sample from './sample-lesson';
import ZuviRAdad from './zuvi-r-adad';

/**
 * The same points as SLOTS in Round, and they must move with them.
 */
const UPPER = { x: 635, y: 328 };
const LOWER = { x: 635, y: 472 };
const press = (child: Child, mode: string) => child.tap(`${mode}Wordmachine`);

test('each word is explained, matched and put into its sentence', async () => {
  const child = await play(ZuviRAdad, sample);
  for (const [right, word] of [
    [['hedgehog', 'bear'], 'hibernate'],
    [['my birthday', 'the holidays'], 'look forward to'],
  ] as const) {
    await press(child, 'define');
    await press(child, 'match');
    await child.drag(right[0], UPPER);
    await child.drag(right[1], LOWER);
    await press(child, 'sentence');
    await child.pass(15_000);
    // The sentences stand in random order, so the right one is found by a word that the other
    // lacks.
    const gap = child.find(word === 'hibernate' ? 'autumn' : 'party')[0].getBounds();
    await child.drag(word, { x: gap.x, y: gap.y });
  }
  await child.tap('toolbarIconExit');
  expect(child.results).toMatchObject([{ SumPoints: 0 }]);
  expect(child.heard).not.toContain("That doesn't make any sense.");
});

test('the first wrong card leads through the meaning again, the second one does not', async () => {
  const child = await play(ZuviRAdad, { ...sample, pages: sample.pages.slice(0, 1) });
  await press(child, 'define');
  await press(child, 'match');
  await child.drag('dolphin', UPPER);
  expect(child.open).not.toContain('hedgehog');
  await press(child, 'match');
  await child.drag('rooster', UPPER);
  await child.drag('hedgehog', LOWER);
  // Leaving and coming back must keep the hedgehog in its slot, so the bear alone completes the
  // match.
  await press(child, 'define');
  await press(child, 'match');
  await child.drag('bear', UPPER);
  await press(child, 'sentence');
  await child.pass(15_000);
  const gap = child.find('summer')[0].getBounds();
  await child.drag('hibernate', { x: gap.x, y: gap.y });
  await child.tap('toolbarIconExit');
  expect(child.heard).toContain("That doesn't make any sense.");
});
