/*
 * Plays the activity and its shorter variant as a child would, with the first sample page only.
 * One run goes through both worked examples and a right answer; the others skip the examples and
 * use up all tries. What was heard, and the colour of an answer, show which help was given.
 */
import { expect, test } from 'vitest';
import type { Text } from '#stage';
import { type Child, play } from '#flow/testing';
import ContextCluesCopy from '../context-clues-copy/context-clues-copy';
import ContextClues from './context-clues';
import sample from './sample-lesson';

const pages = sample.pages.slice(0, 1);

/** So that the lens lies over a word. */
async function lookAt(child: Child, word: string) {
  // Both the word and the magnifier must be there before a drag can count.
  while (!child.find(word).length || !child.open.includes('magnifier')) await child.pass(500);
  const { x, y } = child.placeOf(word);
  // The lens lies 22 left of and above the magnifier's middle, so adding 22 to both coordinates
  // puts it over the word.
  await child.drag('magnifier', { x: x + 22, y: y + 22 });
}

async function answer(child: Child, word: string) {
  await child.tap(word);
  await child.tap('checkBtn');
}

test('the child finds the clues of both examples, and the meaning of a word', async () => {
  const child = await play(ContextClues, { ...sample, pages });
  // No clue word, so the task stays open and its prompt is the last thing heard.
  await lookAt(child, 'door');
  await child.pass(1000);
  expect(child.heard.at(-1)).toContain('Drag the magnifying glass');
  await lookAt(child, 'big');
  await lookAt(child, 'run');
  await lookAt(child, 'asleep');
  await child.tap('very hungry');
  // The right answer lights up 1000 ms after the choice, so 1500 is enough to see it.
  await child.pass(1500);
  expect((child.find('very tired')[0] as Text).fill).toBe('#FFA500');
  await child.tap('toolbarIconNext');
  await child.tap('toolbarIconNext');
  await answer(child, 'easy to break');
  await child.tap('toolbarIconNext');
  await child.tap('toolbarIconExit');
  expect(child.results).toMatchObject([{ SumPoints: 0 }]);
});

// There is one wrong word for each help: three in the full activity, two in the shorter one, which
// leaves out the return to the text.
test.each([
  [ContextClues, ['very old', 'full of tea', 'cheap'], 'Look at what stands before and after'],
  [ContextCluesCopy, ['very old', 'cheap'], 'These are the context clues.'],
])('wrong answers bring help, the last one the answer', async (Activity, words, help) => {
  const child = await play(Activity, { pages });
  await child.tap('toolbarIconNext');
  for (const word of words) await answer(child, word);
  await child.tap('toolbarIconNext');
  expect(child.heard).toContain(help);
  const means = child.heard.lastIndexOf('means');
  expect(child.heard.slice(means - 1, means + 2)).toEqual(['fragile', 'means', 'easy to break']);
  await child.tap('toolbarIconExit');
  expect(child.results).toHaveLength(1);
});
