/*
 * Builds the lesson data for a word game: each word with its sound and picture, and a sentence
 * with a gap where the word belongs.
 */
import { picture, say } from '#framework/media';

const question = (word: string, before: string, after: string) => {
  // The parts bring their own spaces: 'The ', 'wind' and ' blows hard today.' make five words, so
  // time gets five entries of 380.
  const sentence = `${before}${word}${after}`;
  return {
    word,
    sound: say(word),
    question2: {
      image: picture(`${word} card`, 360, 250),
      sentence: { text: `${before}____${after}`, sound: say(sentence) },
      time: sentence.split(' ').map(() => 380),
    },
  };
};

const questions = [
  question('wind', 'The ', ' blows hard today.'),
  question('cloud', 'I see a white ', ' in the sky.'),
  question('umbrella', 'Take your ', ' with you when it rains.'),
];

export default { questions };

/** Can be solved by chance: two short words. */
export const easy = {
  questions: [question('sun', 'The ', ' is warm today.'), question('sea', 'The ', ' is cold today.')],
};
