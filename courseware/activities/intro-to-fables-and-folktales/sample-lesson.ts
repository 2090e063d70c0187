/*
 * Supplies a short fable of a teaching sentence and eight pages, with a question and four answers.
 * The order carries meaning: the teaching sentence and the right answer each come first in their
 * list.
 */
import { poster, say } from '#framework/media';

/**
 * Word times are estimated from length, 140 plus 55 per character with punctuation counted:
 * "Rabbit is fast." gives 470, 250 and 415. Splitting on any white space makes a line break part
 * words as a space does, and the break is replaced by a space before the sentence is spoken.
 */
const entry = (sentence: string, place = '', ...things: string[]) => ({
  image: place && poster({ title: '', line: '', things, place, width: 800, height: 600 }),
  sentence,
  x: 0.06,
  y: 0.05,
  sound: say(sentence.replaceAll('\n', ' ')),
  spendTime: sentence.split(/\s+/).map((word) => 140 + 55 * word.length),
});

/**
 * With nine entries the last index is 8, so the activity's three stops at 3, 6 and 8 are all used.
 */
export default {
  textArray: [
    entry('A fable teaches a lesson.\nWhat lesson did the animal learn?'),
    entry('Rabbit is fast. Turtle is slow.\n"You are so slow!" says Rabbit.', 'meadow', 'rabbit', 'turtle'),
    entry('"Let\'s have a race," says Turtle.\n"I will win!" laughs Rabbit.', 'meadow', 'turtle', 'rabbit'),
    entry('They start. Rabbit runs and runs.\nSoon he is far away.', 'meadow', 'rabbit', 'deciduous-tree'),
    entry('"I have so much time," he says.\nHe sleeps under a tree.', 'garden', 'deciduous-tree', 'rabbit'),
    entry('Turtle walks and walks.\nShe does not stop.', 'garden', 'turtle'),
    entry(
      'She walks past the tree.\nRabbit is still sleeping.',
      'garden',
      'turtle',
      'deciduous-tree',
      'rabbit',
    ),
    entry(
      'Rabbit wakes up and runs as fast\nas he can. But it is too late!',
      'sunset',
      'rabbit',
      'deciduous-tree',
    ),
    entry(
      'Turtle has won the race!\n"I should not have stopped," says Rabbit.',
      'sunset',
      'turtle',
      'trophy',
      'rabbit',
    ),
  ],
  question: 'What lesson did the rabbit learn?',
  answerList: [
    'Go on until you reach the end.',
    'Run as fast as you can.',
    'Sleep when you are tired.',
    'Never race against a turtle in the summer.',
  ].map((sentence) => ({ sentence, sound: say(sentence) })),
};
