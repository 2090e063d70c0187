/*
 * A lesson of three pages for a yellow belt, with the film and the help demo, whose pages show a
 * missing ending, a missing beginning and a word with all three parts.
 */
import { say } from '#framework/media';

/**
 * The spoken word is the joined answer unless another is given. 'dance' and 'er' would join to
 * 'danceer', so that page passes 'dancer' itself.
 */
const page = (question: string, answer: string[], chooseItem: string[][], word = answer.join('')) => ({
  question: { sound: say(question) },
  answer,
  chooseItem,
  wordSound: { sound: say(word) },
});

export default {
  isNeedVedio: true,
  isNeedHelp: true,
  helpQuestion: {
    chooseItem: [
      ['un', 're', 'pre'],
      ['read', 'fill', 'play'],
      ['ing', 'able', 'ful'],
    ],
    answer: ['re', 'fill', 'able'],
  },
  level: 1,
  pages: [
    page(
      'If somebody is not happy, what is he?',
      ['un', 'happy', ''],
      [['re', 'un', 'pre'], ['happy', 'angry', 'hungry'], []],
    ),
    {
      ...page(
        'What do you call somebody who dances?',
        ['', 'dance', 'er'],
        [[], ['sing', 'dance', 'run'], ['ing', 'er', 'ful']],
        'dancer',
      ),
      changeText: { position: 4, length: 1, lastWord: 'dancer' },
    },
    page(
      'If somebody is not nice to other people, what is he?',
      ['un', 'friend', 'ly'],
      [
        ['re', 'pre', 'un', 'dis'],
        ['friend', 'help', 'teach', 'play'],
        ['ful', 'ly', 'er', 'ing'],
      ],
    ),
  ],
};
