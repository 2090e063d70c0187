/*
 * Builds a lesson about emperor penguins: a title page, five text pages and three questions with
 * their tips. Words are addressed by number, counted from 0 across all lines of a page, and the
 * helpers turn short arguments into those number lists, sounds and pictures. Any word added to a
 * page shifts the numbers after it, in its key words as well as in the passages that are read
 * again.
 */
import { picture, say } from '#framework/media';
import { scene } from '../magic-trick/sample-parts';

const BLUE = '#2F6FB5';

/** Pages of a text; key words are given with what explains them. */
const page = (
  things: string[],
  lines: string[],
  keyWords: {
    /**
     * Numbers on the page, with punctuation marks counted because they stand apart: in "The
     * emperor penguin lives in the Antarctic ." the word Antarctic is 6 and the full stop 7.
     */
    wordIndex: number[];
    wordInfo: { text: string; color?: string; sound: string[] }[];
    image: string;
  }[] = [],
) => ({
  ...scene('snow', 800, 600, ...things),
  text: lines.map((words, i) => ({ words, x: 50, y: 36 + 40 * i, lineHeight: 34 })),
  fontSize: '19pt',
  fill: '#123A5E',
  underline: [],
  wordIndex: keyWords.map(({ wordIndex }) => wordIndex),
  keyWords,
});
/**
 * The three entries fill the first three places of the panel in order. The silent middle one keeps
 * the second place taken, so that the meaning lands on the third, at x 70, y 145. Line breaks
 * serve the print only and become spaces for the voice.
 */
const info = (wordIndex: number[], word: string, meaning: string, thing: string) => ({
  wordIndex,
  wordInfo: [
    { text: word, sound: [say(word)] },
    { text: '', sound: [] },
    { text: meaning, color: BLUE, sound: [say(meaning.replaceAll('\n', ' '))] },
  ],
  image: picture(thing, 180, 180),
});
/**
 * Sizes the picture so that it ends at y 590 and is twice as wide as high: y 440 gives 300 by 150,
 * y 506 gives 168 by 84. The question with four answers uses the lower start, as its list reaches
 * further down.
 */
const tip = (text: string, y: number, thing: string) => ({
  tipImg: { ...scene('snow', 2 * (590 - y), 590 - y, thing), y },
  tipSound: { sound: say(text) },
});
/**
 * Includes both ends, hence the + 1: read(3, 17, 26, ...) gives the ten numbers from 17 to 26,
 * which are "The father keeps the egg warm on his feet ." on page three.
 */
const read = (popIndex: number, from: number, to: number, text: string) => ({
  popIndex,
  readIndex: Array.from({ length: to - from + 1 }, (_, i) => from + i),
  sound: [say(text)],
});

/**
 * The title page takes index 0 of graphic, so popIndex 3 is also the page that the spoken tip
 * calls page three. Numbers in tipIndex count the words of the question instead: 4, 5 and 6 are
 * "stand close together".
 */
export default {
  graphic: [
    {
      ...scene('snow', 800, 600, 'penguin', 'snowflake', 'egg'),
      title: true,
      text: [{ x: 170, y: 40, image: picture('written The Emperor Penguin card', 460, 110) }],
      fill: '#123A5E',
    },
    page(
      ['penguin', 'fish', 'ice'],
      ['The emperor penguin lives in the Antarctic .', 'It is a bird , but it cannot fly .'],
      [info([6], 'Antarctic', 'The land around\nthe South Pole.\nIt is very cold there.', 'snowflake')],
    ),
    page(
      ['penguin', 'fish', 'fish'],
      ['It swims very well . It dives deep into the sea', 'and catches fish .'],
    ),
    page(
      ['penguin', 'egg'],
      [
        'In winter the mother lays one egg .',
        'Then she goes to the sea to eat .',
        'The father keeps the egg warm on his feet .',
      ],
      [info([4], 'lays', 'An egg comes out\nof her body.', 'nest-with-eggs')],
    ),
    page(
      ['penguin', 'penguin', 'penguin'],
      [
        'It is colder than in a freezer . The wind is strong .',
        'The fathers stand close together .',
        'So they keep each other warm .',
      ],
    ),
    page(
      ['penguin', 'baby-chick'],
      ['After two months the chick comes out of its egg .', 'And the mother comes back with food !'],
    ),
  ],
  questions: [
    {
      question: 'Who keeps the egg warm?',
      options: [{ words: 'the father', isRight: true }, { words: 'the mother' }, { words: 'the wind' }],
      tipIndex: [0],
      ...tip('Where is the egg? Look at page three.', 440, 'egg'),
      secondTipPop: [read(3, 17, 26, 'The father keeps the egg warm on his feet.')],
    },
    {
      question: 'Why do the fathers stand close together?',
      underlineWordIndex: [4, 5, 6],
      options: [
        { words: 'They keep each other warm.', isRight: true },
        { words: 'They want to catch a fish.' },
        { words: 'They are waiting for a bus to the South Pole.' },
        { words: 'They cannot swim.' },
      ],
      tipIndex: [4, 5, 6],
      ...tip('Is it warm or cold there? Look at page four.', 506, 'snowflake'),
      secondTipPop: [read(4, 13, 25, 'The fathers stand close together. So they keep each other warm.')],
      firstKeyWords: {
        keyWord: [
          { text: 'close together', sound: [say('close together')] },
          { text: '', sound: [] },
          {
            text: 'There is no room\nbetween them.',
            color: BLUE,
            sound: [say('There is no room between them.')],
          },
        ],
        pic: picture('penguin', 180, 180),
      },
    },
    {
      question: 'What can the emperor penguin not do?',
      options: [{ words: 'fly', isRight: true }, { words: 'swim' }, { words: 'dive' }],
      tipIndex: [5],
      ...tip('It is a bird. But what can it not do? Look at page one.', 440, 'penguin'),
      secondTipPop: [read(1, 8, 17, 'It is a bird, but it cannot fly.')],
    },
  ],
};

/** What a child that presses anything finds sooner than among all pages and words. */
export const knows = ['greenCheckBtn', 'closeBtn'];
