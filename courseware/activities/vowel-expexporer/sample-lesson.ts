/*
 * Two lessons for the vowel explorer, one of each kind: finding the vowel of a picture, and
 * finding the word with a sound. Two small builders make the pages. Both put the right tile first,
 * because the activity takes the first one as the answer and shuffles the tiles later.
 */
import { cutout, letterSound, picture, say } from '#framework/media';
import type { Lesson, Page } from './lesson';

const VOWELS = ['a', 'e', 'i', 'o', 'u'] as const;
/**
 * Moves the right vowel to the front before cutting to four, so it can't get lost: "i" gives i, a,
 * e, o. `thing` is for a picture whose name differs from the word, as with "cup".
 */
const pictureOf = (word: string, fy: Page['fy'], thing = word): Page => ({
  fy,
  longOrShort: 'short',
  sound: say(word),
  image: picture(thing, 400, 400),
  chooseItems: [fy, ...VOWELS.filter((vowel) => vowel !== fy)]
    .slice(0, 4)
    .map((text) => ({ text, sound: letterSound(text) })),
});
/** The first word is the right one. */
const wordsWith = (fy: Page['fy'], longOrShort: Page['longOrShort'], ...words: string[]): Page => ({
  fy,
  longOrShort,
  chooseItems: words.map((text) => ({ text, sound: say(text) })),
});

/**
 * Without `isChooseWord` the activity takes `pictureManner`.
 */
export default {
  bg: { image: picture('calmBg', 800, 600) },
  isClickRead: true,
  isNeedTip: true,
  pages: [
    pictureOf('cat', 'a'),
    pictureOf('bed', 'e'),
    pictureOf('fish', 'i'),
    pictureOf('fox', 'o'),
    pictureOf('cup', 'u', 'hot-beverage'),
  ],
} satisfies Lesson;

/** The other kind of lesson. */
export const words = {
  bg: { image: picture('calmBg', 800, 600) },
  isChooseWord: true,
  isClickRead: true,
  centerImage: { x: 318, y: 158, image: picture('ear', 150, 150) },
  peopleSil1: { json: cutout('girl', 180, 220) },
  peopleSil2: { json: cutout('boy', 180, 220) },
  player: { x: 30, y: 120 },
  pages: [
    wordsWith('a', 'long', 'cake', 'cat', 'car'),
    wordsWith('i', 'short', 'fish', 'kite', 'bird'),
    wordsWith('o', 'long', 'telephone', 'octopus', 'moon'),
    wordsWith('u', 'short', 'duck', 'music', 'blue'),
  ],
} satisfies Lesson;
