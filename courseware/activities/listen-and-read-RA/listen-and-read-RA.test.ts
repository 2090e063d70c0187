/*
 * Plays shortened lessons as a child would, by tapping and letting time pass, and checks what
 * sounds, what can be pressed and how things look.
 */
import { expect, test } from 'vitest';
import { play } from '#flow/testing';
import ListenAndReadRA from './listen-and-read-RA';
import sample from './sample-lesson';
import table from './static-resource';

/**
 * Two pages are enough to have one that is turned and one that closes the story.
 */
const short = { ...sample, book: sample.book.slice(0, 2) };

test('the story is heard once more when the child wants to; then it leads out', async () => {
  const child = await play(ListenAndReadRA, short);
  await child.tap('toolbarIconNext');
  await child.tap('The lion and the mouse card');
  expect(child.sounding).toEqual(['The lion and the mouse']);
  await child.tap('nextBtn');
  expect(child.open).not.toContain('nextBtn');
  await child.tap('mouse');
  // The name fits both the printed word and the picture; `pixelPerfect` is set on the picture
  // parts, so this keeps the picture, which must be lit.
  const mouse = child.find('mouse').filter(({ pixelPerfect }) => pixelPerfect);
  expect(mouse.map(({ alpha }) => alpha)).toEqual([1]);
  expect(child.sounding).toEqual(['mouse']);
  await child.tap('nextBtn');
  await child.tap('toolbarIconReplay');

  await child.tap('nextBtn');
  expect(child.heard).toContain('Why does the mouse help the lion?');
  await child.tap('nextBtn');
  await child.tap('toolbarIconExit');
  expect(child.open).not.toContain('toolbarIconReplay');
  expect(child.results).toMatchObject([{ SumPoints: 0 }]);
  // The cover is read once in each of the two rounds, and tapping the title card does not repeat
  // this prompt.
  expect(child.heard.filter((said) => said === 'Written by')).toHaveLength(2);
});

test('a word without a sound says nothing; prompts that the other voice lacks are left out', async () => {
  const child = await play(ListenAndReadRA, {
    ...short,
    dubbing: true,
    book: [{ ...short.book[0], wordSoundDictionary: short.book[0].wordSoundDictionary.slice(0, 1) }],
  });
  await child.tap('toolbarIconNext');
  await child.tap('nextBtn');
  await child.tap('The');
  expect(child.open).not.toContain('sleeps');
  expect([...child.missing]).toEqual([]);
  expect(child.heard).not.toContain(table.sound2.writtenBy);
});

test('several texts of a page keep their places and colours when they have been read', async () => {
  const [page] = short.book;
  const [first, second] = [page.font, { ...page.font, fill: '#800080' }];
  // Position and font are matched to the texts by index: 'sleeps' is second and gets x 80, y 120
  // and the purple style.
  const texts = { line: ['The lion', 'sleeps'], x: [60, 80], y: [40, 120], font: [first, second] };
  const child = await play(ListenAndReadRA, { ...short, book: [{ ...page, ...texts }] });
  await child.tap('toolbarIconNext');
  await child.tap('nextBtn');
  // Lets the reading finish, since the colours are to be checked after the light has passed over
  // the words.
  await child.pass(5000);
  expect(child.find('The')).toMatchObject([{ y: 40, fill: first.fill }]);
  expect(child.find('sleeps')).toMatchObject([{ x: 80, y: 120, fill: '#800080' }]);
});
