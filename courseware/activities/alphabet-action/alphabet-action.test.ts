/*
 * Plays the whole activity as a child would, with the sample lesson or a shortened copy of it.
 * Names given to `tap` and `find` are the names of pictures or the text of word parts, so a button
 * is named after the look it has at that moment. Time moves when `pass` is called, which is why
 * the helper and the first test wait in loops.
 */
import { expect, test } from 'vitest';
import { drag } from '#stage/testing';
import { type Child, play } from '#flow/testing';
import AlphabetAction from './alphabet-action';
import sample from './sample-lesson';

async function write(child: Child) {
  const { x, y } = child.placeOf('whitePanel');
  // The panel opens after the instructions, whose length varies, so this polls in steps of 50 up
  // to a limit of 60,000.
  for (let waited = 0; !child.open.includes('whitePanel') && waited < 60_000; waited += 50)
    await child.pass(50);
  drag(child.game, { x: x - 60, y }, { x: x + 60, y: y + 40 });
  await child.pass(50);
}

test('the letter is found in every word and written into the others', async () => {
  const child = await play(AlphabetAction, sample);
  for (const { words, clickIndex } of [sample.logo, ...sample.words]) {
    await child.tap(words[clickIndex]);
    await child.tap('nextBtn');
  }
  for (const { word } of sample.writing) {
    for (let waited = 0; !child.find(word).length && waited < 60_000; waited += 50) await child.pass(50);
    await write(child);
    await child.tap('checkBtn');
    await child.pass(2000);
  }
  await child.tap('toolbarIconExit');
  // One for the logo word and one for each of the four words, as no tap here misses.
  expect(child.heard.filter((sound) => sound === 'Great job!')).toHaveLength(5);
  expect(child.results).toMatchObject([{ SumPoints: 0 }]);
});

test('a third wrong part shows the letter, which is then the only one', async () => {
  const long = sample.words[3];
  const child = await play(AlphabetAction, { ...sample, words: [long] });
  await child.tap('m');
  await child.tap('nextBtn');
  for (const part of ['wa', 'ter', 'lon']) await child.tap(part);
  await child.pass(10_000);
  // After the third miss neither the picture nor the other parts answer, so `m` is left.
  expect(child.open.filter((name) => !name.startsWith('toolbar'))).toEqual(['m']);
  await child.tap('m');
  await child.pass(10_000);
  // This one comes from the logo word; a word with misses gets no praise.
  expect(child.heard.filter((sound) => sound === 'Great job!')).toHaveLength(1);
});

test('the cross wipes the board, and the tick goes on all the same', async () => {
  const child = await play(AlphabetAction, { ...sample, words: sample.words.slice(0, 1) });
  for (let i = 0; i < 2; i++) {
    await child.tap('m');
    await child.tap('nextBtn');
  }
  await child.pass(12_000);
  // The tick does not answer before the first stroke.
  expect(child.open).not.toContain('checkBtnGray');
  await write(child);
  await child.tap('wrongBtn');
  await child.tap('checkBtnGray');
  expect(child.find('ju_p')).toHaveLength(0);
});
