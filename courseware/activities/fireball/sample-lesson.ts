/*
 * Builds a lesson for the word part ar: a row to read, then practice groups and questions that
 * list their right word first, as the cards are shuffled when shown.
 */
import { say } from '#framework/media';

const PART = 'ar';

/**
 * A count of 3 gives x = 40, 120 and 200.
 */
const row = (count: number) => Array.from({ length: count }, (_, i) => ({ x: 40 + 80 * i, y: 508 }));
/** Only the first word has the part. */
const group = ([right, ...others]: string[]) => [
  { word: right, sound: say(right), startIndex: right.indexOf(PART) },
  ...others.map((word) => ({ word })),
];
const question = (words: string[]) => words.map((word, i) => ({ word, sound: say(word), isRight: i === 0 }));

/**
 * Seven questions need six places, since the first one is the example and earns no base.
 */
const lesson = {
  keys: { word: PART, sound: say('are'), length: PART.length },
  words: [
    ['car', 'star', 'farm'].map((word) => ({ word, sound: say(word) })),
    group(['shark', 'shell', 'sheep']),
    group(['garden', 'green', 'ground']),
    group(['card', 'cold', 'cute']),
  ],
  egPlates: row(3),
  questions: [
    ['barn', 'burn', 'born'],
    ['park', 'pork', 'pack'],
    ['cart', 'cut', 'court'],
    ['hard', 'heard', 'had'],
    ['far', 'fur', 'four'],
    ['remarkable', 'reliable', 'comfortable'],
    ['yarn', 'yawn', 'young'],
  ].map(question),
  questionPos: row(6),
};
export default lesson;
