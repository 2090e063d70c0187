/*
 * Turns a short list of mysteries into the pages of a sample lesson. Each entry holds words, three
 * clues and a sentence, and the map at the end makes pictures, a clip and speech of them, so a new
 * page needs just one more entry.
 */
import { clip, picture, say } from '#framework/media';

interface Mystery {
  /** The mystery word stands first. */
  words: string[];
  /** Seen with the first clue. */
  shown: string;
  /**
   * A tuple, because the map takes the clues by place: the first is seen and heard, the second
   * becomes a clip, the third is only heard.
   */
  clues: [string, string, string];
  sentence: string;
}

const mysteries: Mystery[] = [
  {
    words: ['camel', 'penguin', 'kangaroo', 'lizard'],
    shown: 'desert',
    clues: [
      'It lives in a hot and dry place.',
      'It walks for many days. It carries people and bags.',
      'It has one or two humps on its back.',
    ],
    sentence: 'The camel carries us through the desert.',
  },
  {
    words: ['bridge', 'road', 'ladder', 'tunnel'],
    shown: 'car',
    clues: ['People and cars use it.', 'It goes over a river.', 'Boats go under it.'],
    sentence: 'We cross the river on the bridge.',
  },
  {
    words: ['refrigerator', 'washing machine', 'oven', 'cupboard'],
    shown: 'house',
    clues: [
      'You find it in the kitchen.',
      'You open its door to get milk. Then you close it.',
      'It is cold inside.',
    ],
    sentence: 'The milk is in the refrigerator.',
  },
];

export default {
  pages: mysteries.map(({ words, shown, clues: [first, second, third], sentence }) => ({
    clues: [
      { image: picture(shown, 200, 190), sounds: [say(first)] },
      { video: clip(second) },
      { sounds: [say(third)] },
    ],
    choices: words.map((text) => ({ text, sound: say(text) })),
    soundSentence: say(sentence),
  })),
};
