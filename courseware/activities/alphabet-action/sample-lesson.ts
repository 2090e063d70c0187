/*
 * Builds a lesson for the letter "m" from short strings, with helpers that derive the pictures,
 * sounds and parts.
 */
import { letterSound, picture, say } from '#framework/media';

const image = (name: string, width: number, height = width) => ({ image: picture(name, width, height) });
const sound = (id: string) => ({ sound: id });

/** The letter stands between two blanks: "ca m el". */
const word = (text: string, isLowerCase = true, shown = text.replaceAll(' ', '')) => {
  // "ca m el" gives the parts "ca", "m" and "el" with `clickIndex` 1, and "camel" as sound and
  // picture. Capitals are found too; without an "m" part the index would be -1.
  const words = text.split(' ');
  return {
    ...image(shown, 170),
    ...sound(say(text.replaceAll(' ', ''))),
    words,
    clickIndex: words.findIndex((part) => part.toLowerCase() === 'm'),
    isLowerCase,
  };
};
/**
 * `said` is separate because `text` has a gap in it: "_ax" is spoken as "Max" and shown as "boy".
 */
const writing = (text: string, said: string, isLowerCase = true, shown = said) => ({
  ...image(shown, 230),
  ...sound(say(said)),
  word: text,
  isLowerCase,
});

export default {
  alphabet: {
    letter: 'm',
    uppercase1: image('MCard', 155),
    uppercase2: image('MCardLight', 155),
    lowercase1: image('mCard', 150, 120),
    lowercase2: image('mCardLight', 150, 120),
    sound1: sound(say('m')),
    sound2: sound(say('Every letter has a sound, too.')),
    pronunce: sound(letterSound('m')),
  },
  logo: word('m ou se'),
  words: [word('m oo n'), word('ca m el'), word('M a x', false, 'boy'), word('wa ter m e lon')],
  writing: [writing('_ilk', 'milk'), writing('_ax', 'Max', false, 'boy'), writing('ju_p', 'jump')],
};
