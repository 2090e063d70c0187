/*
 * Plays the sample lesson as a child would and checks what is heard, what can be pressed and which
 * points come out. The helpers look up answers in the lesson itself, so the tests follow its
 * wording but depend on the order of its questions.
 */
import { expect, test } from 'vitest';
import { type Child, play } from '#flow/testing';
import sample from './sample-lesson';
import UnderstandWhatIReadA from './understand-what-i-read-a';

const { questionArr } = sample.pages;

async function choose(child: Child, question: number, isRight: boolean) {
  await child.pass(30_000);
  const letters = questionArr[question].option.filter(({ isTrue }) => isTrue === isRight);
  // The letter before an answer is not known here, so each text is tried with all three: "A. water
  // and sun", "B. water and sun", "C. water and sun".
  const labels = letters.flatMap(({ letter }) => ['A', 'B', 'C'].map((name) => `${name}. ${letter}`));
  // Takes the first label whose parent accepts presses, so a second wrong try can land on another
  // wrong answer.
  await child.tap(labels.find((label) => child.find(label)[0]?.parent?.inputEnabled) ?? labels[0]);
}
async function answer(child: Child, question: number, isRight: boolean) {
  await choose(child, question, isRight);
  await child.tap('greenCheckBtn');
}

test('right at once, at the second try, and after the pages were read', async () => {
  const child = await play(UnderstandWhatIReadA, sample);
  await answer(child, 0, true);
  await answer(child, 1, false);
  await answer(child, 1, true);
  await answer(child, 2, false);
  await child.pass(500);
  expect(child.heard).toContain('Where do new sunflowers come from? Look at the last page.');
  await answer(child, 2, false);
  await choose(child, 2, true);
  expect(child.heard.slice(-6)).toEqual(expect.arrayContaining(['Some seeds fall down.']));
  await child.tap('toolbarIconExit');
  // One question right at once, one at the second try; the third had two misses and counts only in
  // the sum.
  expect(child.results).toMatchObject([{ CorrectPoints: 1, SubCorrectPoints: 1, SumPoints: 3 }]);
});

test('a page can be seen large, and its words explain themselves', async () => {
  const child = await play(UnderstandWhatIReadA, sample);
  await child.pass(20_000);
  const { x, y } = child.placeOf('2');
  expect(y).toBeLessThan(150);
  await child.drag('rightBtn', { x, y });
  await child.pass(500);
  // The number hangs on its page picture, whose key is what the child taps to enlarge the page.
  const { key } = child.find('4')[0].parent as never;
  await child.tap(key);
  await child.tap('oil');
  await child.pass(10_000);
  expect(child.heard).toContain('Oil from the seeds of sunflowers. We cook with it.');
  // The first cross closes the word card, the second the large page beneath it.
  await child.tap('closeBtn');
  await child.tap('closeBtn');
  await answer(child, 0, true);
  expect(child.heard).toContain('right');
});
