/*
 * Builds a lesson of two words, each with a film, a picture and three meanings. The sounds of the
 * right answer and of the first option come from the same text, so that comparing them finds the
 * right option. Line breaks shape the shown text and become spaces in the spoken one.
 */
import { clip, picture, say } from '#framework/media';

/** The right meaning stands first. */
const word = (word: string, film: string, meanings: string[]) => ({
  word,
  sound: say(word),
  video: clip(film),
  image: picture(`${word} squeezed`, 640, 400),
  options: meanings.map((meaning) => ({
    word: meaning,
    sound: say(meaning.replaceAll('\n', ' ')),
  })),
  rightAnswer: say(meanings[0].replaceAll('\n', ' ')),
});

export default {
  words: [
    word('volcano', 'A volcano is a mountain. Hot rocks and fire come out of its top.', [
      'a mountain that fire\nand hot rocks\ncan come out of',
      'a very strong wind that turns around',
      'a small hill of sand on the beach',
    ]),
    word(
      'thermometer',
      'A thermometer tells us how hot or cold it is. The red line goes up when it is hot.',
      [
        'a thing that tells you how hot or cold it is',
        'a thing that tells you what time it is',
        'a thing that tells you how long a table is',
      ],
    ),
  ],
};
