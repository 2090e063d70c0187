/*
 * Builds three sample pages from a sentence, the two parts of its compound word and three
 * meanings, deriving word, sounds, reading times and picture name from them.
 */
import { picture, say } from '#framework/media';

const spoken = (word: string) => ({ word, sound: say(word) });

/**
 * The joined parts must occur in the sentence as a word of their own, or the lesson is refused.
 * Each piece between white space gets 120 ms plus 60 per character: 'We' gets 240, 'snowman' 540
 * and the lone full stop 180.
 */
const page = (sentence: string, parts: [string, string], choices: [right: string, string, string]) => {
  const word = parts.join('');
  return {
    sentence,
    time: sentence.split(/\s/).map((part) => 120 + 60 * part.length),
    sound: say(sentence.replace(/\s(?=\W)/g, '').replace('\n', ' ')),
    compound: { ...spoken(word), split: parts.map(spoken) },
    whatIsIt: { sound: say(`What is a ${word}?`) },
    itIs: { sound: say('It is') },
    choices: choices.map((text) => ({ sentence: text, sound: say(text) })),
    read: { image: picture(`${word}Bg`, 800, 600), x: 90, y: 170 },
  };
};

export default {
  info: [
    page(
      'We make a snowman\nin the garden .',
      ['snow', 'man'],
      ['a man made of snow', 'a man who sells ice', 'a very cold day'],
    ),
    page(
      'The sunflower is\ntaller than Tom !',
      ['sun', 'flower'],
      ['a flower that looks like the sun', 'a hat for sunny days', 'a flower that sleeps'],
    ),
    page(
      'My grandmother has\na friendly smile .',
      ['grand', 'mother'],
      ['the mother of your mother or father', 'a mother with many hats', 'a very large house'],
    ),
  ],
};
