/*
 * Two lessons for the falling-box activity, built as plain data when the module loads. Each starts
 * from a small table keyed by vowel, and the lists for the plane, the boxes and the cues are
 * mapped from that table in one order. So an index finds the sound that belongs to a word, and a
 * vowel links a box to its cue.
 */
import { letterSound, picture, say } from '#framework/media';
import type { Lesson } from './vowel-drop';

/**
 * The first word of a list is the example that stands on the plane and is named in the cue.
 */
const WORDS = {
  a: ['cat', 'hat', 'lamp', 'apple'],
  e: ['bed', 'egg', 'leg', 'elephant'],
  i: ['fish', 'milk', 'six', 'pig'],
  o: ['fox', 'dog', 'box', 'octopus'],
};
const vowels = Object.entries(WORDS);

/**
 * Words longer than five letters get the smaller type: "octopus" has 7 and gets 32, "apple" has 5
 * and keeps 46.
 */
export default {
  isShort: true,
  word: vowels.map(([, [word]]) => word),
  wordLongSound: vowels.map(([vowel]) => ({ sound: letterSound(vowel) })),
  wordSound: vowels.map(([, [word]]) => ({ sound: say(word) })),
  box: vowels.flatMap(([name, words]) =>
    words.map((word) => ({ name, sound: say(word), word, fontSize: word.length > 5 ? 32 : 46 })),
  ),
  cue: vowels.map(([id, [word]]) => ({ id, sound: say(`Click the words with the vowel of ${word}!`) })),
} satisfies Lesson;

/** The same with pictures, and with fewer vowels. */
const THINGS = [
  ['a', 'snake', 'cake'],
  ['e', 'tree', 'bee'],
  ['o', 'goat', 'boat'],
];
/**
 * `box` goes through column 1 before column 2, so it begins with snake, tree and goat. These are
 * the things on the plane, and the introduction finds their sounds by index.
 */
export const pictures = {
  order: true,
  word: THINGS.map(([, thing]) => ({ image: picture(thing, 400, 400) })),
  wordLongSound: [letterSound('ay'), letterSound('ee'), letterSound('oa')].map((sound) => ({ sound })),
  box: [1, 2].flatMap((i) =>
    THINGS.map((entry) => ({
      name: entry[0],
      sound: say(entry[i]),
      image: picture(
        entry[i] === 'cake' ? 'birthday-cake' : entry[i] === 'boat' ? 'sailboat' : entry[i],
        400,
        400,
      ),
    })),
  ),
  cue: THINGS.map(([id, thing]) => ({ id, sound: say(`Click the pictures with the vowel of ${thing}!`) })),
} satisfies Lesson;
