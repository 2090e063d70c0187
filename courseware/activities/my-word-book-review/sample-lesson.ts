/*
 * A short sample lesson: six words, each with a 90 by 90 picture and its spoken sound.
 */
import { picture, say } from '#framework/media';

const words = ['umbrella', 'butterfly', 'hippopotamus', 'violin', 'glasses', 'volcano'];

export default {
  words: words.map((word) => ({ pic: picture(word, 90, 90), sound: say(word), scale: 1 })),
  duration: 1500,
  rightTimes: 3,
  wholeRightTimes: 15,
  takeNumber: 5,
};
