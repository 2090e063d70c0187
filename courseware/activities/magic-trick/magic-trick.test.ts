/*
 * Plays the story activity from start to end in three ways: with one miss, with two misses on a
 * question, and with a single question. A shared helper answers the questions, and the tests turn
 * the pages between them. Where a test needs another story, it copies the sample and replaces only
 * the changed fields.
 */
import { expect, test } from 'vitest';
import { type Child, play } from '#flow/testing';
import MagicTrick from './magic-trick';
import sample from './sample-lesson';

const { questionArr } = sample.pages;

/** Chooses the right option, or a wrong one, and checks it. */
async function answer(child: Child, question: number, isRight = true) {
  // Keeps the right options or the wrong ones, as asked.
  const letters = questionArr[question].option.filter(({ isTrue }) => isTrue === isRight);
  // Lets time pass first, so that speech before the choice can end.
  await child.pass(30_000);
  // The letter shown before an option is not taken for granted, so each text is tried as A, B and
  // C: two wrong options give six labels.
  const open = letters.flatMap(({ letter }) => ['A', 'B', 'C'].map((name) => `${name}. ${letter}`));
  // Takes the first label whose parent accepts input. This is how a second wrong answer to the
  // same question finds an option that is still open.
  const shown = open.find((label) => child.find(label)[0]?.parent?.inputEnabled);
  await child.tap(shown ?? open[0]);
  await child.tap('greenCheckBtn');
}

test('the child guesses, reads, opens a card, and answers both questions', async () => {
  const child = await play(MagicTrick, sample);
  await child.tap('questionMark');
  await child.pass(60_000);
  expect(child.heard).toContain('Click a speaker to hear it again.');
  await answer(child, 0, false);
  await child.tap('empty');
  await child.tap('closeBtn');
  await child.tap('nextBtn');
  await child.tap('word');
  expect(child.heard).toContain("Good idea! Let's read and see.");
  await child.pass(1000);
  expect(child.heard).toContain('This word belongs to:');
  await child.tap('closeBtn');
  await child.tap('questionMark');
  await answer(child, 1);
  for (let page = 2; page < 4; page++) await child.tap('nextBtn');
  await child.tap('questionMark');
  await answer(child, 2);
  await child.tap('toolbarIconExit');
  expect(child.heard).toContain("That's right!");
  expect(child.results).toMatchObject([{ SumPoints: 0 }]);
});

test('after two misses the passages are read and only the right option is left', async () => {
  // The inner spread keeps the other pages data; only the break points are replaced, while the
  // sample itself stays unchanged for the other tests.
  const child = await play(MagicTrick, { ...sample, pages: { ...sample.pages, storyBreakPoint: [0] } });
  await child.tap('questionMark');
  await answer(child, 0);
  await child.tap('questionMark');
  await answer(child, 1, false);
  // After one miss the word must not be red yet; the passages are expected only after the second.
  expect(child.find('over').some((word) => 'fill' in word && word.fill === '#FF4500')).toBe(false);
  await answer(child, 1, false);
  await child.pass(15_000);
  expect(child.heard).toContain('Ben puts a red scarf over the hat.');
  expect(child.open.filter((name) => name.includes('panel'))).toHaveLength(1);
  // The length check above has already proved that one panel is open, so the empty string only
  // satisfies the type.
  await child.tap(child.open.find((name) => name.includes('panel')) ?? '');
  await child.pass(3000);
  expect(child.heard).toContain("Listen! Let's read on.");
});

test('a story with one question is read to its end', async () => {
  const pages = { ...sample.pages, questionArr: questionArr.slice(0, 1) };
  const child = await play(MagicTrick, { ...sample, pages });
  await child.tap('questionMark');
  await answer(child, 0);
  // One tap for each story page; the page itself is not needed, only the count.
  for (const _ of pages.storyPages) await child.tap('nextBtn');
  await child.tap('toolbarIconExit');
  expect(child.results).toHaveLength(1);
});
