/*
 * Plays the whole activity with the sample lesson, once without a mistake and once with a mistake
 * at each stage. Both tests tap, drag and let time pass, then compare what was heard and the
 * points reported. Texts on the stage serve as handles: `______.` with its full stop is the first
 * blank, while plain `______` fits the second and the third, so an index tells those two apart.
 */
import { expect, test } from 'vitest';
import { type Child, play } from '#flow/testing';
import FixUp from './fix-up';
import sample from './sample-lesson';

/** Drags a word into a blank of the text. */
const put = async (child: Child, word: string, blank: string, nth = 0) => {
  await child.drag(word, child.placeOf(blank, nth));
  await child.pass(500);
};
/**
 * Picks the four words that can take `ful`, as many as the sample asks for, then lets time run in
 * steps of 500 ms until the cards are there. Nothing else ends the loop.
 */
const chopAndPick = async (child: Child) => {
  await child.tap('chop point');
  await child.tap('ful');
  for (const word of ['care___', 'thank___', 'beauty___', 'colour___']) await child.tap(word);
  while (!child.open.includes('helpful')) await child.pass(500);
};

test('the affix is chopped off, added and used', async () => {
  const child = await play(FixUp, sample);
  await chopAndPick(child);
  await put(child, 'helpful', '______.');
  await put(child, 'careful', '______');
  await put(child, 'thankful', '______', 1);
  expect(child.find('helpful.')).toHaveLength(1); // with the mark of its blank
  await child.tap('submit');
  await child.tap('toolbarIconExit');
  expect(child.heard).toContain('Great job! You fixed it!');
  expect(child.results).toMatchObject([{ CorrectPoints: 2, SumPoints: 2 }]);
});

test('wrong chops, picks and words are explained; wrong words go back', async () => {
  const child = await play(FixUp, sample);
  await child.tap('silverPanel');
  await child.tap('chop point');
  await child.tap('ful');
  await child.tap('dog___');
  for (const word of ['care___', 'thank___', 'beauty___', 'colour___']) await child.tap(word);
  while (!child.open.includes('helpful')) await child.pass(500);

  // `colourful` has answer 9 and the blanks are 0 to 2, so it is the one card that comes back
  // after the check.
  await put(child, 'colourful', '______.');
  await put(child, 'careful', '______');
  await put(child, 'thankful', '______', 1);
  await child.tap('submit');
  while (!child.open.includes('colourful')) await child.pass(500);
  // One blank is empty again, which keeps the button closed until it is filled.
  expect(child.open).not.toContain('submit');
  await put(child, 'helpful', '______.');
  await child.tap('submit');
  await child.tap('toolbarIconExit');
  expect(child.heard).toContain('Ouch! Not there!');
  expect(child.results).toMatchObject([{ CorrectPoints: 0, SubCorrectPoints: 2, SumPoints: 2 }]);
});
