/*
 * Plays the text types activity with full and shortened lessons. Books are tapped by their
 * picture, but boards have no picture of their own, so they are tapped by their place on the
 * stage.
 */
import { expect, test } from 'vitest';
import { type Child, play } from '#flow/testing';
import { tap } from '#stage/testing';
import sample from './sample-lesson';
import TextTypes from './text-types';

/**
 * The long pass covers the film or the speech that follows the last press, so that the first
 * question is open afterwards.
 */
async function readBooks(child: Child, books: typeof sample.books) {
  for (const { pic } of books) await child.tap(pic.images[0]);
  await child.tap('toolbarIconNext');
  await child.pass(20_000);
}

test('each book is watched, and each question has its shelf', async () => {
  const child = await play(TextTypes, sample);
  await readBooks(child, sample.books);
  // The upper board ends at 58 + 266 = 324 and the lower one begins at 334, so 330 hits neither
  // and must not count as a miss.
  tap(child.game, 400, 330); // between the boards
  tap(child.game, 400, 200);
  await child.pass(20_000);
  tap(child.game, 400, 450);
  await child.tap('toolbarIconExit');
  expect(child.results).toMatchObject([{ CorrectPoints: 2, SumPoints: 2 }]);
});

test('a miss is explained once; every one counts', async () => {
  const { books, questions } = sample;
  const child = await play(TextTypes, { books: books.slice(0, 2), questions: questions.slice(0, 1) });
  await readBooks(child, books.slice(0, 2));
  // With two books the loop never gets to the third, before which this film is shown.
  expect(child.heard).not.toContain('Now look at the lower shelf!');
  for (let miss = 0; miss < 2; miss++) {
    tap(child.game, 400, 450);
    await child.pass(8000);
  }
  expect(child.heard.filter((said) => said.startsWith('These books tell facts'))).toHaveLength(1);
  tap(child.game, 400, 200);
  await child.tap('toolbarIconExit');
  expect(child.results).toMatchObject([{ CorrectPoints: 0, SubCorrectPoints: 0, SumPoints: 1 }]);
});
