/*
 * Builds the sample data of the vowel lesson from one table of letters and words. The letter lists
 * and the word lists are all mapped from that table, so they share its order, which the activity
 * relies on when it uses one index for all of them.
 */
import { clip, letterSound, picture, say } from '#framework/media';

/**
 * An entry is the word alone, or word=thing when the picture is called something else:
 * insect=cricket is spoken and written as insect but drawn as a cricket.
 */
const vowels: [letter: string, ...words: [string, string, string]][] = [
  ['a', 'apple', 'ant', 'axe'],
  ['e', 'egg', 'elephant', 'elf'],
  ['i', 'igloo', 'insect=cricket', 'inchworm=worm'],
  ['o', 'octopus', 'ox', 'olive'],
  ['u', 'umbrella', 'up=up arrow', 'uncle=man'],
];
const letters = vowels.map(([letter]) => letter);
/** What the word says comes first, then what its picture shows. */
const perWord = <T>(make: (word: string, thing: string) => T) =>
  vowels.map(([, ...words]) =>
    words.map((both) => {
      // Without an equals sign the split gives one part, and the picture takes the word's own
      // name: ant gives ant for both.
      const [word, thing = word] = both.split('=');
      return make(word, thing);
    }),
  );

export default {
  isMixed: false,
  firstBg: { image: picture('Presenting: the vowels! bg', 800, 600) },
  firstBg2: { image: picture('theaterBg', 800, 600) },
  presentingVowels: { sound: say('Presenting: the vowels!') },
  vowels: { sound: say('A, E, I, O, U.') },
  presentingVideo: { video: clip('Every word needs a vowel.') },
  word: { image: letters.map((letter) => picture(`${letter} card`, 66, 80)) },
  wordYellow: { image: letters.map((letter) => picture(`${letter} lit card`, 66, 80)) },
  learntThatAEIOU: { sound: say('A, E, I, O and U are vowels.') },
  say: { sound: letters.map((letter) => say(`Hello! I am ${letter.toUpperCase()}.`)) },
  clickon: { sound: say('Click the pictures to hear words that begin with') },
  aeiou: { sound: letters.map((letter) => letterSound(letter)) },
  imageAeiou: perWord((_, thing) => picture(thing, 480, 480)).map((images) => ({ images })),
  wordAeiou: perWord((word) => picture(`written ${word} card`, 228, 110)).map((images) => ({ images })),
  soundAeiou: perWord((word) => say(word)).map((sounds) => ({ sounds })),
  imSay: { sound: letters.map((letter) => say(`Goodbye from ${letter.toUpperCase()}!`)) },
};
