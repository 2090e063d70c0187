/*
 * Plays the reading quiz from start to exit by tapping like a child, then checks what was heard
 * and which points came out. `choose` does the waiting, so the tests need not know how long the
 * spoken parts last.
 */
import { expect, test } from 'vitest';
import { type Child, play } from '#flow/testing';
import sample from './sample-lesson';
import UnderstandWhatIRead from './understand-what-i-read';

/**
 * The cast turns off the type check, so a field that is missing in the sample shows only when a
 * test runs.
 */
const lesson = sample as unknown as ConstructorParameters<typeof UnderstandWhatIRead>[0];
const answersOf = (page: number) => lesson.pages[page].sels.map((answer) => answer.split('|')[0]);

async function choose(child: Child, answer: string) {
  // Gives up after 90 waits of 1000 each.
  for (let waited = 0; waited < 90; waited++) {
    // The letter in front of an answer isn't known here, so all three are tried.
    const label = ['A', 'B', 'C'].map((name) => `${name}. ${answer}`).find((name) => child.find(name)[0]);
    if (label && child.find(label)[0].parent?.inputEnabled) return child.tap(label);
    await child.pass(1000);
  }
  throw new Error(`${answer} can't be chosen`);
}

test('right answers, and one after the tips', async () => {
  const child = await play(UnderstandWhatIRead, lesson);
  for (const page of [0, 1, 2]) {
    const [right, wrong] = answersOf(page);
    if (page === 1) {
      await choose(child, wrong);
      await child.tap('greenCheckBtn');
    }
    await choose(child, right);
    await child.tap('greenCheckBtn');
  }
  await child.tap('toolbarIconExit');
  expect(child.heard).toContain('It has to come up and take a breath of air.');
  // Of three questions the second was missed once: 2 full points and 1 lesser one.
  expect(child.results).toMatchObject([{ CorrectPoints: 2, SubCorrectPoints: 1, SumPoints: 3 }]);
});

test('with two answers the child closes the tip; checked again, the refused one is wrong again', async () => {
  const [first] = lesson.pages;
  const child = await play(UnderstandWhatIRead, {
    ...lesson,
    pages: [{ ...first, sels: first.sels.slice(0, 2) }],
  });
  const [right, wrong] = answersOf(0);
  await choose(child, wrong);
  await child.tap('greenCheckBtn');
  await child.tap('closeBtn');
  // The refused answer is still chosen, so this counts as the second miss. The right one is then
  // pointed out and needs only a tap, with no check after it.
  await child.tap('greenCheckBtn');
  await choose(child, right);
  await child.tap('toolbarIconExit');
  expect(child.heard).toContain("No, that's not right.");
  expect(child.results).toMatchObject([{ CorrectPoints: 0, SubCorrectPoints: 0, SumPoints: 1 }]);
});
