/*
 * A lesson of three pages, two with three texts and one with four, all with a picture.
 */
import { picture, say } from '#framework/media';

/**
 * Whatever follows the picture's name becomes the options, and the first of them has to be the
 * right one.
 */
const page = (sentence: string, thing: string, ...items: string[]) => ({
  sentence,
  pic: { image: picture(thing, 230, 230) },
  items,
});

export default {
  firstAudio: { sound: say('What is this? Click the right word.') },
  isRandom: true,
  pages: [
    page('What is this?', 'umbrella', 'an umbrella', 'a balloon', 'a hat'),
    page('What does it do?', 'bee', 'It makes honey.', 'It gives milk.', 'It lays eggs.'),
    page(
      'Which animal is this?',
      'hippopotamus',
      'a hippopotamus',
      'a grasshopper',
      'a caterpillar',
      'an elephant',
    ),
  ],
};
