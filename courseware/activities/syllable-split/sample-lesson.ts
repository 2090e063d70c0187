/*
 * Sample data for three pages, each with a word to split and a sentence with a gap. The text
 * around the "_" becomes separate sounds, and parts without a letter or digit, such as a lone full
 * stop, are dropped.
 */
import { say } from '#framework/media';

/** The right word comes first; `example` has "_" for it. */
const sentence = (words: [string, string, string], example: string) => ({
  options: words.map((word) => ({ word, sound: say(word) })),
  example,
  sounds: example
    .split('_')
    .map((part) => part.trim())
    .filter((part) => /\w/.test(part))
    .map((part) => say(part)),
});

/**
 * The indexes give rab-bit, ti-ger and break-fast; in each case the word to split is also the
 * first option.
 */
export default {
  pages: [
    {
      syllableInfo: {
        word: 'rabbit',
        correctIndex: 2,
        soundType: 1,
        HighlightLetter: [
          [2, 3],
          [2, 3],
        ],
      },
      sentence: sentence(['rabbit', 'robot', 'ribbon'], 'The _ has soft fur.'),
    },
    {
      syllableInfo: { word: 'tiger', correctIndex: 1, soundType: 2, HighlightLetter: [[2], [2]] },
      sentence: sentence(['tiger', 'teacher', 'tractor'], 'The _ is a wild cat.'),
    },
    {
      syllableInfo: {
        word: 'breakfast',
        correctIndex: 4,
        soundType: 6,
        HighlightLetter: [
          [0, 1, 2, 3, 4],
          [5, 6, 7, 8],
        ],
      },
      sentence: sentence(['breakfast', 'birthday', 'basket'], 'I eat my _ at seven.'),
    },
  ],
};
