/*
 * A lesson about a busy sister, in which the order of the phrases matters: the metaphor comes
 * first, the simile second.
 */
import { say } from '#framework/media';

const words = [
  'is a busy bee',
  'is like a busy bee',
  'has two brothers',
  'plays in the garden',
  'is eight years old',
];

export default {
  similes: 'Similes',
  metaphors: 'Metaphors',
  like: 'like',
  as: 'as',
  is: 'is',
  wordText: ['Make a simile', 'Make a metaphor'],
  wordList: words,
  wordSoundList: words.map((word) => ({ sound: say(word) })),
  theCar: 'My sister ________.',
};
