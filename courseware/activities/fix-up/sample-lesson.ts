/*
 * Builds a complete lesson about the suffix `ful`, and an easier one derived from it. The text
 * with blanks is made from the full text, so the two can't drift apart, and the reading times are
 * computed from the words. Card answers follow the order of the blanks in the text.
 */
import { picture, say } from '#framework/media';
import type { Lesson } from './lesson';

/**
 * Longer words get more time: `A` gives 130 + 60 = 190 ms and `helpful.` gives 130 + 480 = 610 ms.
 * Punctuation counts as a letter.
 */
const timesOf = (text: string) => text.split(' ').map((word) => 130 + 60 * word.length);
const SENSE =
  'A guide dog is very helpful. It leads people who cannot see. It is careful on the street. People are thankful for its work.';
/**
 * Blanks have six underscores whatever the word's length, and the punctuation stays: `helpful.`
 * becomes `______.`.
 */
const GAPS = SENSE.replace(/helpful|careful|thankful/g, '______');
/**
 * `care` gives `care___` and `careful`; a base whose spelling changes, like `beauty`, needs its
 * written form passed in.
 */
const word = (base: string, written = `${base}ful`) => ({
  question: `${base}___`,
  word: written,
  sound: say(written),
});

/**
 * Four of the six words can take the suffix and `amount` is 4, so the child has to find all of
 * them.
 */
const lesson: Lesson = {
  ffix: {
    type: 'Suffix',
    text: 'ful',
    wholeWord: ['help', 'ful'],
    sound: say('Ful means full of something. A helpful friend gives a lot of help.'),
  },
  practice: {
    amount: 4,
    arr: [
      word('care'),
      word('thank'),
      { ...word('beauty', 'beautiful'), splita: 'beaut', splitb: 'y' },
      word('colour'),
      { ...word('dog'), no: true },
      { ...word('chair'), no: true },
    ],
  },
  reading: {
    image: picture('guide dog', 200, 200),
    choice: [
      { text: 'helpful', answer: 0 },
      { text: 'careful', answer: 1 },
      { text: 'thankful', answer: 2 },
      { text: 'colourful', answer: 9 },
    ],
    questionArticle: {
      text: GAPS,
      sound: say(GAPS),
      time: timesOf(GAPS),
      helpWords: [['leads people'], ['on the street'], ['for its work']],
    },
    article: { text: SENSE, sound: say(SENSE), time: timesOf(SENSE) },
  },
  sentenceOptions: [
    { text: 'Be careful on the street!', sound: say('Be careful on the street!'), position: { y: 50 } },
    { text: 'This is a beautiful day.', sound: say('This is a beautiful day.'), position: { y: 110 } },
  ],
};
export default lesson;

/** Can be solved by chance. */
const [HELPFUL, HELP] = ['Dogs are helpful.', 'Dogs are ______.'];
/**
 * The spread is shallow, so `reading` is spread again to keep its picture. One blank is left, with
 * the one card whose answer is 0.
 */
export const easy: Lesson = {
  ...lesson,
  reading: {
    ...lesson.reading,
    choice: lesson.reading.choice.slice(0, 1),
    questionArticle: { text: HELP, sound: say(HELP), time: timesOf(HELP), helpWords: [['Dogs']] },
    article: { text: HELPFUL, sound: say(HELPFUL), time: timesOf(HELPFUL) },
  },
};
