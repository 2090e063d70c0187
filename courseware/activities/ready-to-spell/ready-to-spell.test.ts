/*
 * Plays short lessons cut from the sample by tapping letters and buttons, then checks what was
 * heard, what is sounding and where the tiles stand. A lesson passed without `isShowDemo` starts
 * directly with its first word.
 */
import { expect, test } from 'vitest';
import { play } from '#flow/testing';
import ReadyToSpell from './ready-to-spell';
import sample from './sample-lesson';

test('wrong letters go back; after a second miss only the right ones are left', async () => {
  const child = await play(ReadyToSpell, { pages: [[sample.pages[1][0]]] });
  const { image } = (await import('./static-resource')).default.pageImages.btn;
  // The word is "fish" with "f" and "i" missing. In the first round "f" is right and stays while
  // "o" goes back, so "a" alone fills the word again for the second miss.
  for (const letters of ['fo', 'a']) {
    for (const letter of letters) await child.tap(letter);
    await child.tap(image);
  }
  await child.pass(20_000);
  expect(child.heard).toContain("No, that's not it, either.");
  await child.tap('i');
  await child.tap(image);
  await child.tap('toolbarIconExit');
  expect(child.heard).toContain('Nice work! You spelled');
  expect(child.results).toMatchObject([{ SumPoints: 0 }]);
});

test('the demonstration leads through all moves', async () => {
  const child = await play(ReadyToSpell, { ...sample, pages: [[sample.pages[0][0]]] });
  const { image } = (await import('./static-resource')).default.pageImages.btn;
  // The first three taps spell "cat", the next "t" takes the last letter out, and the last "t"
  // puts it back.
  for (const letter of 'cattt') await child.tap(letter);
  await child.tap(image);
  await child.tap('toolbarIconNext');
  await child.tap('e');
  await child.tap(image);
  await child.tap('toolbarIconExit');
  expect(child.results).toHaveLength(1);
});

test('a new page begins with the change of the word; the voice button tells the next move', async () => {
  const [[hen], [fish]] = sample.pages;
  // The words stand on two pages, so "fish" is the first of its page and its change is said in
  // full before the task.
  const child = await play(ReadyToSpell, { pages: [[hen], [fish]] });
  const { image } = (await import('./static-resource')).default.pageImages.btn;
  await child.tap('e');
  await child.tap('toolbarIconVoice');
  expect(child.sounding).toEqual(['Click the check button.']);
  await child.tap(image);
  await child.tap('f');
  expect(child.heard.slice(-6)).toEqual([
    'Change',
    'hen',
    'to',
    'fish',
    expect.stringMatching('Fill in'),
    'fish',
  ]);
});

test('when a letter is taken back, the voice button tells which word becomes which', async () => {
  const [[hen, pen]] = sample.pages;
  const child = await play(ReadyToSpell, { pages: [[hen, pen]] });
  const { image } = (await import('./static-resource')).default.pageImages.btn;
  // "t" is the miss. The first "b" fills the line again and the second one takes it back, which
  // sets the prompt to the change of the word, not to the spelled letters.
  for (const name of ['e', image, 't', image, 'b', 'b', 'toolbarIconVoice']) await child.tap(name);
  expect(child.sounding).toEqual(['Change']);
});

test.each(['penguin', 'elephant'])('%s stays off the spell button', async (letter) => {
  const [[hen]] = sample.pages;
  // Gives all letters but the last, so one tap fills the word. That tap also gives the button the
  // look by which it is found below.
  const blank = [...letter].map((_, i) => i < letter.length - 1);
  const letterAll = [letter.at(-1)!];
  const child = await play(ReadyToSpell, { pages: [[{ ...hen, letter, blank, letterAll, letterArr: [0] }]] });
  await child.tap(letterAll[0]);
  const { btn } = (await import('./static-resource')).default.pageImages;
  const tiles = child.find('whitePanel').concat(child.find('yellowPanel'));
  const [button] = child.find(btn.image);
  expect(tiles).toHaveLength(letter.length);
  for (const tile of tiles) expect(tile.x + tile.width).toBeLessThan(button.x);
});
