import { clip, letterSound, picture, say } from '#framework/media';

const vowels: [letter: string, ...words: [string, string, string]][] = [
  ['a', 'apple', 'ant', 'axe'],
  ['e', 'egg', 'elephant', 'elbow'],
  ['i', 'insect', 'igloo', 'ink'],
  ['o', 'octopus', 'ox', 'olive'],
  ['u', 'umbrella', 'up arrow', 'uncle'],
];
const letters = vowels.map(([letter]) => letter);
const perWord = <T>(make: (word: string) => T) => vowels.map(([, ...words]) => words.map(make));

export default {
  isMixed: false,
  firstBg: { image: picture('Presenting: the vowels! bg', 800, 600) },
  firstBg2: { image: picture('theaterBg', 800, 600) },
  presentingVowels: { sound: say('Presenting: the vowels!') },
  vowels: { sound: say('A, E, I, O, U.') },
  presentingVideo: { video: clip('Every word needs a vowel.') },
  word: { image: letters.map((letter) => picture(`${letter} card`, 66, 80)) },
  wordYellow: { image: letters.map((letter) => picture(`${letter} yellow card`, 66, 80)) },
  learntThatAEIOU: { sound: say('A, E, I, O and U are vowels.') },
  say: { sound: letters.map((letter) => say(`Hello! I am ${letter.toUpperCase()}.`)) },
  clickon: { sound: say('Click the pictures to hear words that begin with') },
  aeiou: { sound: letters.map((letter) => letterSound(letter)) },
  imageAeiou: perWord((word) => picture(word, 480, 480)).map((images) => ({ images })),
  wordAeiou: perWord((word) => picture(`${word.replace(' arrow', '')}! blue card`, 214, 110)).map(
    (images) => ({ images }),
  ),
  soundAeiou: perWord((word) => say(word.replace(' arrow', ''))).map((sounds) => ({ sounds })),
  imSay: { sound: letters.map((letter) => say(`Goodbye from ${letter.toUpperCase()}!`)) },
};
