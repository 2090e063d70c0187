/*
 * Describes a sample lesson that compares two stories: six cards, each with the part of the
 * circles where it belongs, and a page of notes in two columns. Small helpers work out the
 * positions from the index of a card or note.
 */
import { picture, say } from '#framework/media';
import type { CardEntry } from './circles';

const WIDTH = 176;
/**
 * Four cards to a row: card 5 stands at x 104 + 190 = 294, y 474 + 62 = 536. Both rows lie below
 * BOTTOM in circles.ts, where no part is hit.
 */
const card = (i: number, target: CardEntry['target'], text: string): CardEntry => {
  // A single line stands at y 2, two lines at -9 and 13.
  const lines = text.split('\n');
  return {
    x: 104 + 190 * (i % 4),
    y: 474 + 62 * Math.floor(i / 4),
    image: picture('whitePanel', WIDTH, 54),
    highlight: { image: picture('yellowLitPanel', WIDTH, 54) },
    sound: say(text.replace('\n', ' ')),
    target,
    textArr: lines.map((line, k) => ({ text: line, y: 2 + 22 * (k - (lines.length - 1) / 2) })),
  };
};
/**
 * Five notes run from y 130 to 378.
 */
const notes = (x: number, lines: string[]) => lines.map((text, i) => ({ x, y: 130 + 62 * i, text }));

export default {
  leftIco: { image: picture('pig', 62, 56) },
  rightIco: { image: picture('girl', 62, 56) },
  choiceArr: [
    card(0, 'left', 'three brothers'),
    card(1, 'middle', 'a hungry wolf'),
    card(2, 'right', 'a girl'),
    card(3, 'left', 'a strong house\nof bricks'),
    card(4, 'right', 'a grandmother'),
    card(5, 'middle', 'a happy end'),
  ],
  mapBg: { image: picture('whitePanel', 715, 430) },
  mapInfo: [
    { x: 357, y: 60, text: 'My notes' },
    ...notes(190, [
      'The Three Little Pigs',
      'Who: three brothers and a wolf',
      'Where: houses of straw,\nwood and bricks',
      'Problem: The wolf is hungry.',
      'End: The pigs are safe.\nThey are happy.',
    ]),
    ...notes(530, [
      'Little Red Riding Hood',
      'Who: a girl, her grandmother\nand a wolf',
      'Where: a forest',
      'Problem: The wolf is hungry.',
      'End: The girl is safe.\nShe is happy.',
    ]),
  ],
};
