/*
 * Plays all five windows by dragging from the rhyming picture to the one in the window. One test
 * makes no mistake; the other first misses the window, then tries a wrong picture.
 */
import { expect, test } from 'vitest';
import { type Child, play } from '#flow/testing';
import IdentifyingRhymingWords from './identifying-rhyming-words';
import sample from './sample-lesson';

/**
 * The picture in the window comes first, then the answer that rhymes with it.
 */
const RHYMES = [
  ['cat', 'top-hat'],
  ['goat', 'sailboat'],
  ['fox', 'package'],
  ['snake', 'birthday-cake'],
  ['bear', 'chair'],
];

/** Waits until a window is open and gives its picture and the one that rhymes. */
async function nextPair(child: Child) {
  // Gives up after 600 waits of 100, so a window that stays shut fails the test instead of hanging
  // it.
  for (let i = 0; i < 600; i++) {
    const pair = RHYMES.find(([, rhyme]) => child.open.includes(rhyme));
    if (pair) return pair;
    await child.pass(100);
  }
  throw new Error('no window opened');
}

test('five lines to the pictures that rhyme uncover the treasure', async () => {
  const child = await play(IdentifyingRhymingWords, sample);
  for (let turn = 0; turn < 5; turn++) {
    const [shown, rhyme] = await nextPair(child);
    await child.drag(rhyme, shown);
  }
  await child.tap('toolbarIconExit');
  expect(child.results).toMatchObject([{ CorrectPoints: 5, SumPoints: 5 }]);
});

test('a wrong picture is out; a line into the air counts for nothing', async () => {
  const child = await play(IdentifyingRhymingWords, sample);
  const [shown, rhyme] = await nextPair(child);
  // What is left after the pair and the buttons is one of the two wrong answers.
  const wrong = child.open.find(
    (name) => ![shown, rhyme, 'orangePanel', 'toolbarIconPause', 'toolbarIconVoice'].includes(name),
  );
  await child.drag(wrong ?? '', { x: 700, y: 100 });
  // "Listen:" belongs to the reply to a wrong answer, so its absence shows that the line into the
  // air was not judged.
  expect(child.heard).not.toContain('Listen:');
  await child.drag(wrong ?? '', shown);
  await child.drag(rhyme, shown);
  expect(child.heard).toContain('Listen:');
  for (let turn = 1; turn < 5; turn++) {
    const [picture, other] = await nextPair(child);
    await child.drag(other, picture);
  }
  await child.tap('toolbarIconExit');
  // The window with the mistake is not among the 4 but counts under `SubCorrectPoints`.
  expect(child.results).toMatchObject([{ CorrectPoints: 4, SubCorrectPoints: 1, SumPoints: 5 }]);
});
