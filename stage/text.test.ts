/*
 * Compares the sizes of texts with one another, so that no pixel widths of a particular font are
 * written down here. `sizeOf` adds a text to the current test's game and reads its size, which
 * needs no frame to be drawn.
 */
import { beforeEach, expect, test } from 'vitest';
import { Game, type TextStyle } from './index';
import { quietPage } from './testing';

let game: Game;

beforeEach(() => {
  quietPage();
  game = new Game();
});

const sizeOf = (text: string, style: TextStyle = {}) => {
  const { width, height } = game.add.text(0, 0, text, style);
  return { width, height };
};

test('letters are measured at once, blanks at the end included', () => {
  const word = sizeOf('word');
  expect(sizeOf('word ').width).toBeGreaterThan(word.width);
  // The last wrapped part runs to the end of the line, not of the last word, so the blank stays.
  expect(sizeOf('word ', { wordWrap: true, wordWrapWidth: 500 })).toEqual(sizeOf('word '));
  expect(sizeOf('').width).toBe(0);
  expect(sizeOf('').height).toBe(word.height);
  expect(sizeOf('word', { fontWeight: 'bold' }).width).toBeGreaterThan(word.width);
});

test('bold letters stand on the line of the others', () => {
  expect(sizeOf('word', { fontWeight: 'bold' }).height).toBe(sizeOf('word').height);
});

test('a text is aligned in its box, and takes presses there', () => {
  const style = { boundsAlignH: 'center', boundsAlignV: 'bottom' } as const;
  const text = game.add.text(100, 50, 'word', style).setTextBounds(20, 10, 300, 200);
  const { width, height } = text;
  // The box begins at 100 + 20 = 120 and its lower edge is at 50 + 10 + 200 = 260.
  expect(text.getBounds()).toEqual({ x: 120 + (300 - width) / 2, y: 260 - height, width, height });
  expect(text.covers(270, 250)).toBe(true);
  expect(text.covers(110, 60)).toBe(false);
});

// 15pt are 20px, a bare number means pixels, and `fontSize` wins over a size within `font`.
test.each<[TextStyle, TextStyle]>([
  [{ fontSize: '15pt' }, { fontSize: 20 }],
  [{ font: '20px Century Gothic' }, { fontSize: '20px' }],
  [{ font: 'bold 15pt Century Gothic' }, { fontSize: '20', fontWeight: 'bold' }],
  [
    { font: '12px Century Gothic', fontSize: 30 },
    { font: 'Century Gothic', fontSize: 30 },
  ],
  [{}, { fontSize: 26 }],
])('%o is as large as %o', (style, same) => {
  expect(sizeOf('How wide?', style)).toEqual(sizeOf('How wide?', same));
});

test('lines break between words and stand as far apart as asked', () => {
  const { height } = sizeOf('one');
  const wrapWidth = sizeOf('one two').width;
  const wrapped = { wordWrap: true, wordWrapWidth: wrapWidth };
  // Only a width above the limit breaks a line, so `one two` just fits.
  expect(sizeOf('one two six ten', wrapped).height).toBe(2 * height);
  // Two lines have one gap, so the -10 counts once.
  expect(sizeOf('one two\nsix ten', { lineSpacing: -10 }).height).toBe(2 * height - 10);
  expect(sizeOf('unbreakable', { wordWrap: true, wordWrapWidth: 10 })).toEqual(sizeOf('unbreakable'));
});
