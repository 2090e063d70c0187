/*
 * Holds a small lesson about seahorses: the texts for the map, and four turns whose spoken
 * question is built from the written one.
 */
import { say } from '#framework/media';

/**
 * The first gap is filled with the keyword and the first line break becomes a space, so "What is
 * the __________ of a text?" is spoken as "What is the big point of a text?".
 */
const turn = (question: string, keyword: string, ...answers: [string, string]) => ({
  question,
  options: answers.map((text) => ({ text })),
  keyword,
  sound: say(question.replace(/_+/, keyword).replace('\n', ' ')),
});

export default {
  whatGoes: 'What goes in the empty box?',
  seahorses: 'Seahorses are in danger.',
  thereAre: 'They are sold as medicine.',
  arr: [
    turn(
      'What is this article _____________?',
      'mostly about',
      'It is about seahorses in danger.',
      'It is about a long tail.',
    ),
    turn(
      'Tell us the __________ in one sentence.',
      'main idea',
      'Seahorses are in danger.',
      'They live in the sea.',
    ),
    turn(
      'What is the __________ of a text?',
      'big point',
      'It is what the writer wants to say.',
      'It is one little detail.',
    ),
    turn(
      'What is the _________ for that text,\n“Horses” or “Seahorses”?',
      'best title',
      'A title tells what a text is about.',
      '“Seahorses” is the best title.',
    ),
  ],
};
