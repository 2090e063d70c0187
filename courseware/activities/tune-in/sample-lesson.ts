/*
 * Builds a short lesson about bees for TuneIn, with the spoken text and three pages of questions,
 * and makes each sound from the written line itself so that the two agree.
 */
import { say } from '#framework/media';

const option = (text: string) => ({ text, sound: say(text) });
/** The first answer is right. Each piece of the question has its kind. */
const page = (qesText: string, clickQes: number[], ...answers: string[]) => ({
  qesText,
  qesSound: { sound: say(qesText) },
  chooseItem: answers.map(option),
  clickQes,
});

const TEXT = [
  'Bees help plants.',
  'A bee flies from flower to flower and drinks.',
  'Yellow dust sticks to its legs.',
  'At the next flower some of the dust falls off.',
  'Now the plant can make seeds and fruit.',
  'Without bees we would have few apples.',
].join(' ');

/**
 * The first page keeps the fixed questions on the panel and doesn't read clickQes, so its list is
 * empty. On the later pages the numbers go by position: eight words and the question mark make
 * nine.
 */
export default {
  articleSound: { sound: say(TEXT) },
  pages: [
    page('What is the topic of this text?', [], 'bees', 'apples', 'birds'),
    page(
      'What does the text say most about bees?',
      [-1, -1, -1, 2, 1, 1, -1, 0, -1],
      'They help plants to make fruit.',
      'They are yellow.',
      'They live in apple trees.',
      'They drink water.',
    ),
    page(
      'How does a bee help a flower?',
      [1, -1, -1, 0, 2, -1, 0, -1],
      'It brings yellow dust from another flower.',
      'It eats the apples that have fallen from the tree.',
      'It gives the flower some water.',
    ),
  ],
};
