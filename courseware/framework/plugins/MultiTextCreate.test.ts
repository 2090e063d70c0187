/*
 * Checks how text is cut into pieces, laid out, grouped into sentences and made pressable. The
 * first two tests call the parser alone; the others build a whole text in a quiet game and read
 * its piece and sentence lists. Those lists hold the same piece objects, so positions, weights and
 * numbers can all be read from them.
 */
import { expect, test } from 'vitest';
import { tap } from '#stage/testing';
import { startQuietly } from '../testing';
import { CommonRegex } from '../util/CommonRegex';
import { MultiTextCreate } from './MultiTextCreate';
import { TextParser } from './TextParser';

// The last piece carries the space that parts it from the next word, so even an empty word yields
// one space. Dots are cut one by one, while "?!" stays whole.
test.each([
  ['dog.', 'dog|. '],
  ['(a)', '(|a|) '],
  ['“Wait...”', '“|Wait|.|.|.|” '],
  ['don’t', 'don’t '],
  ['well-known;', 'well-known|; '],
  ['well—done', 'well|—|done '],
  ['10:30,', '10:30|, '],
  ['$3.50', '$3.50 '],
  ['a.m.', 'a.m. '],
  ['apple,pear', 'apple|,|pear '],
  ['café!', 'café|! '],
  ['?!', '?! '],
  ['', ' '],
])('"%s" is cut into "%s"', (word, pieces) => {
  const { wordArr } = TextParser.ParseSymbol(word);
  expect(wordArr.join('|')).toBe(pieces);
  const marks = wordArr.map((piece) => piece.trim()).filter((piece) => piece && !TextParser.isWord(piece));
  expect(marks.filter((mark) => !CommonRegex.textFilter.test(mark))).toEqual([]); // the lighting skips them
});

test('an apostrophe can be a piece of its own', () => {
  const cut = (word: string) => TextParser.ParseWordBySingle(word, true).join('|');
  expect(['it’s ', "dogs' ", 'cat '].map(cut)).toEqual(['it|’|s ', "dogs|' ", 'cat ']);
});

// The empty middle line still yields a piece holding one space, which the destructuring skips. It
// also counts as a line: "It" stands at 10 + 2 * 40 = 90.
test('words stand in a row, lines one below the other, and sentences are known', async () => {
  const { game } = await startQuietly();
  const style = { fontSize: 20, lineHeight: 40 };
  const text = 'Note: a *cat*.\n\nIt is *big*';
  const { wordTextArr, sentenceArr } = new MultiTextCreate(game, undefined, text, { x: 50, y: 10 }, style);

  const [note, colon, a, cat, mark, , it] = wordTextArr;
  expect(colon.x).toBe(note.x + note.width + 3.5);
  expect(a.x).toBe(colon.x + colon.width);
  expect([note.y, it.x, it.y]).toEqual([10, 50, 90]);
  expect([cat, mark, wordTextArr.at(-1)].map((piece) => piece?.fontWeight)).toEqual([
    'bold',
    'normal',
    'bold',
  ]);
  expect(sentenceArr.map((sentence) => sentence.map((piece) => piece.text).join(''))).toEqual([
    'Note: a cat. ',
  ]);
  // Five pieces up to the full stop belong to sentence 0. The blank piece and the three words
  // after it get 1, though that sentence never ends and so is not in `sentenceArr`.
  expect(wordTextArr.map(({ index }) => index).join('')).toBe('000001111');
});

// "Go.Then" has no space, yet the sentence ends at the dot because a word follows it. "Then stop"
// has no end mark and stays out.
test('a sentence holds all marks at its end', async () => {
  const { game } = await startQuietly();
  const text = 'He said, “Wait...” Now?! Go.Then stop';
  const { sentenceArr } = new MultiTextCreate(game, undefined, text, { x: 0, y: 0 });
  const sentences = sentenceArr.map((sentence) => sentence.map((piece) => piece.text).join(''));
  expect(sentences).toEqual(['He said, “Wait...” ', 'Now?! ', 'Go.']);
});

test('words that can be pressed are numbered', async () => {
  const { game } = await startQuietly();
  const pressed: string[] = [];
  const words = new MultiTextCreate(
    game,
    game.add.group(),
    'A cat. A dog.',
    { x: 0, y: 0 },
    {},
    false,
    (piece) => pressed.push(`${piece.index} ${piece.text}`),
  );
  const press = (index: number) => {
    const { x, y, width, height } = words.wordTextArr[index].getBounds();
    tap(game, x + width / 2, y + height / 2);
  };
  // The pieces are "A ", "cat", ". ", "A ", "dog", ". ", so 4 is "dog". With a press handler, this
  // running number replaces the sentence number.
  press(4);
  // `reCreate` leaves the old pieces standing, so they must be destroyed first.
  words.destroy();
  words.reCreate('Two birds', 100, 100);
  press(1);
  expect(pressed).toEqual(['4 dog', '1 birds ']);
});
