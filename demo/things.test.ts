/*
 * Holds the word tables against the drawings they lead to, first from the side of the tables, then
 * from that of a caller who draws a name.
 */
import { expect, test } from 'vitest';
import { draw } from './pictures';
import { otherWords, things } from './thingNames';
import { drawing, thing } from './things';

test('each picture that the tables name is there, and each word shows the one that it stands at', () => {
  expect(Object.keys({ ...things, ...otherWords }).filter((picture) => !drawing(picture))).toEqual([]);
  const wrong = Object.entries(things).flatMap(([picture, words]) =>
    words.split(' ').filter((word) => thing([word]) !== drawing(picture)),
  );
  expect(wrong).toEqual([]);
});

test('a word shows its picture, a number its figure; what has none is written', () => {
  const figure = draw('three', 80, 80);
  expect(figure).toBe(draw('3', 80, 80));
  // Two copies of the cat cut the text into three pieces, so the number word makes two cats and no
  // figure.
  expect(draw('two cats', 80, 80).split(drawing('cat'))).toHaveLength(3);
  expect(draw('Windy', 80, 80)).toContain(drawing('wind-face'));
  expect(draw('it is windy card', 80, 80)).not.toContain(drawing('wind-face'));
});
