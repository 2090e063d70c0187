/*
 * Plays two pages of the sample, for "t" and "sh", through picking a face, feeding it and leaving
 * or playing again. Buttons lie in random slots, so they are found by their sound.
 */
import { expect, test } from 'vitest';
import { type Child, play } from '#flow/testing';
import { drag } from '#stage/testing';
import RecognizeLetterSounds from './recognize-letter-sounds';
import sample from './sample-lesson';

const lesson = { ...sample, pages: sample.pages.slice(1, 3) };

/** Listens to the buttons in their slots until one makes the sound, and puts that one into the mouth. */
async function choose(child: Child, sound: string) {
  // These are the heights of the three slots in the game.
  for (const y of [219, 357, 495]) {
    while (!child.open.includes('lbClick1')) await child.pass(200);
    const button = { x: 144, y };
    // A drag that ends where it began makes the button sound without feeding it to the mouth.
    drag(child.game, button, button);
    const heard = child.heard.at(-1);
    await child.pass(1000);
    if (heard === sound) return drag(child.game, button, child.placeOf('faceImg'));
  }
  throw new Error(`No button makes ${sound}`);
}

test('sounds that were known can be played with, then it begins once more', async () => {
  const child = await play(RecognizeLetterSounds, lesson);
  await child.tap('blueSinger');
  await choose(child, 't');
  // "ch" and "l" are both wrong for "sh", so this page goes wrong and costs one cell of the board.
  await choose(child, 'ch');
  await choose(child, 'l');
  await choose(child, 'sh');
  await child.tap('sh');
  expect(child.open).not.toContain('doorbell');
  await child.tap('toolbarIconReplay');

  await child.tap('pinkSinger');
  await choose(child, 't');
  await choose(child, 'sh');
  await child.tap('toolbarIconExit');
  // The second round starts a new list of questions, so the misses of the first one do not show.
  expect(child.results).toMatchObject([{ CorrectPoints: 2, SumPoints: 2 }]);
});

test('a letter that needed a second try counts once', async () => {
  const child = await play(RecognizeLetterSounds, lesson);
  await child.tap('greenSinger');
  await choose(child, 'f');
  await choose(child, 't');
  await choose(child, 'sh');
  await child.tap('toolbarIconExit');
  expect(child.results).toMatchObject([{ CorrectPoints: 1, SubCorrectPoints: 1, SumPoints: 2 }]);
});
