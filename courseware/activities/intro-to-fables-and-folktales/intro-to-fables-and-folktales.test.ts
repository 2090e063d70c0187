/*
 * Plays the whole fable activity with the sample lesson, once with a changed mind and once with
 * two misses. The expected number of page turns follows from the length of the text, so adding or
 * removing sample pages also means changing the counts given to `read`.
 */
import { expect, test } from 'vitest';
import { type Child, play } from '#flow/testing';
import IntroToFablesAndFolktales from './intro-to-fables-and-folktales';
import sample from './sample-lesson';

/**
 * Relies on the lesson's order, where the right answer comes first; the screen shows them
 * shuffled, so the tests tap by sentence.
 */
const [right, ...wrong] = sample.answerList.map(({ sentence }) => sentence);

/**
 * Taps once more than `stops`, because the teaching screen also waits for the arrow before the
 * first page.
 */
async function read(child: Child, stops: number) {
  for (let i = 0; i <= stops; i++) await child.tap('toolbarIconNext');
}

test('the fable stops at some pages, and its lesson is found', async () => {
  const child = await play(IntroToFablesAndFolktales, sample);
  await child.tap('written No card');
  await read(child, 3);
  // Choosing again before the check replaces the choice, so this is no miss and the hint to try
  // again must stay unheard.
  await child.tap(wrong[0]);
  await child.tap(right);
  await child.tap('check');
  await child.tap('toolbarIconExit');
  expect(child.heard).toContain('Never mind! You will hear one now.');
  expect(child.heard).not.toContain('Think about the story and try again.');
  expect(child.results).toMatchObject([{ SumPoints: 0 }]);
});

test('a shorter fable stops at its end; two misses leave the right answer alone', async () => {
  const child = await play(IntroToFablesAndFolktales, { ...sample, textArray: sample.textArray.slice(0, 3) });
  await child.tap('written Yes card');
  // Three entries leave pages 1 and 2, and only the last one waits: one stop, and two taps with
  // the teaching screen.
  await read(child, 1);
  for (const answer of wrong.slice(0, 2)) {
    await child.tap(answer);
    await child.tap('check');
  }
  await child.pass(8000);
  // This answer was never tried, yet it is closed too after the second miss.
  expect(child.open).not.toContain(wrong[2]);
  await child.tap(right);
  await child.tap('check');
  await child.tap('toolbarIconExit');
  expect(child.results).toHaveLength(1);
});
