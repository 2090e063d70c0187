/*
 * Reads the sample book to its end in two ways: with the practice page for a bold word first, and
 * with the story first. Both runs answer through one helper, which finds an option by its text.
 */
import { expect, test } from 'vitest';
import { type Child, play } from '#flow/testing';
import DuringReadingQuestions from './during-reading-questions';
import sample from './sample-lesson';

const { pages } = sample;

/**
 * The letter before an option is not known here, so "a cat" is looked for as "A. a cat", "B. a
 * cat" and "C. a cat".
 */
async function answer(child: Child, letter: string) {
  const labels = ['A', 'B', 'C'].map((name) => `${name}. ${letter}`);
  const isOpen = (label: string) => child.find(label)[0]?.parent?.inputEnabled;
  // Waits until one of the three labels takes input, for at most 90 steps of 1000. If none does,
  // the bare text is tapped below.
  for (let waited = 0; waited < 90 && !labels.some(isOpen); waited++) await child.pass(1000);
  await child.tap(labels.find(isOpen) ?? letter);
  await child.tap('greenCheckBtn');
}

test('the child tries a bold word, then guesses, reads and answers', async () => {
  const child = await play(DuringReadingQuestions, sample);
  await child.tap('entrance');
  await child.tap('closeBtn');
  await child.tap('questionMark');
  await answer(child, 'a cat');
  await child.tap('nextBtn');
  // The first question asks for a guess, so an option that is not marked as true still gets its
  // own reply and the book goes on.
  expect(child.heard).toContain("A cat? That would be bad for a mouse! Let's read.");
  await child.tap('questionMark');
  await answer(child, 'because she is hungry');
  // The answer before this one was wrong and left the question open, so it can be answered again.
  await answer(child, 'because she is wet and cold');
  expect(child.heard).toContain('Does the story say that she is hungry? Look at the first page.');
  await child.tap('nextBtn');
  await child.tap('mice');
  await child.tap('closeBtn');
  // Two cards have been opened by now, for "entrance" and "mice", but the line about the origin
  // belongs to "mice" alone.
  expect(child.heard.filter((text) => text === 'This word comes from:')).toHaveLength(1);
  await child.tap('nextBtn');
  await child.tap('questionMark');
  await answer(child, 'She has eaten, and she wants to hear a story.');
  await child.tap('toolbarIconExit');
  expect(child.results).toMatchObject([{ SumPoints: 0 }]);
});

test('a book may begin with its story', async () => {
  // The leading -1 makes play skip the practice page, so this run never taps "entrance".
  const lesson = { ...sample, pages: { ...pages, goToStory: true, storyBreakPoint: [-1, 0, 1, 2] } };
  const child = await play(DuringReadingQuestions, lesson);
  await child.tap('nextBtn');
  await child.tap('questionMark');
  expect(child.heard).not.toContain("Listen! Let's read on.");
  await answer(child, 'nobody');
  await child.tap('questionMark');
  expect(child.heard).toContain("Listen! Let's read on.");
  await answer(child, 'because she is wet and cold');
  await child.tap('questionMark');
  await answer(child, 'She has eaten, and she wants to hear a story.');
  await child.tap('toolbarIconExit');
  expect(child.results).toHaveLength(1);
});
