/*
 * Builds two pages of phrases and reasons, with the right phrase first on each.
 */
import { say } from '#framework/media';

/**
 * Line breaks are for the box alone; the voice gets spaces instead, so 'Cats are\nlovely pets' is
 * spoken as 'Cats are lovely pets'.
 */
const spoken = (word: string) => ({ word, sound: say(word.replaceAll('\n', ' ')) });
const page = (words: string[], so: string, answer: string) => ({
  words: words.map(spoken),
  so: spoken(so),
  answer,
});

export default {
  pages: [
    page(
      ['You should wear\na helmet', 'You should eat\nbreakfast', 'You should read\nevery day'],
      'because it\nkeeps your head\nsafe on a bike.',
      'You should wear a helmet, because it\nkeeps your head safe on a bike.',
    ),
    page(
      ['Trees are\nimportant', 'Cats are\nlovely pets', 'Rain is\na problem'],
      'because they\nclean the air\nthat we breathe.',
      'Trees are important, because they\nclean the air that we breathe.',
    ),
  ],
  position: {
    words: [
      [0, 0],
      [0, 0],
      [0, 0],
    ],
  },
};
