/*
 * Offers three words, each with its sentence, picture and reading times from one helper, and a
 * shorter lesson with the first word only.
 */
import { picture, say } from '#framework/media';
import type { Lesson } from './note-this-record';

/**
 * The sentence is cut at spaces and before a full stop: 'The bee flies to a flower.' gives six
 * times 380, then 100.
 */
const question = (word: string, before: string, after: string, rotation = 0) => {
  const sentence = `${before}${word}${after}`;
  return {
    word,
    sound: say(word),
    question2: {
      image: picture(`${word} card`, 360, 250),
      scale: 0.9,
      rotation,
      sentence: { text: `${before}____${after}`, sound: say(sentence) },
      time: sentence.split(/ |(?=\.)/).map((piece) => (piece === '.' ? 100 : 380)),
    },
  };
};

const questions = [
  question('bee', 'The ', ' flies to a flower.', 0.05),
  question('leaf', 'A green ', ' falls from the tree.'),
  question('spider', 'The ', ' has eight legs.', -0.05),
];

export default { questions } satisfies Lesson;

/** Can be solved by chance. */
export const easy = { questions: questions.slice(0, 1) };
