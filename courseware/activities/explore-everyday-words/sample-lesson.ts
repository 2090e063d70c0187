/*
 * Builds the data of a lesson on farm animals: five words, each with a picture, its spoken name
 * and two scales.
 */
import { picture, say } from '#framework/media';

const word = (name: string, size: number) => ({
  pic: picture(name, 160, 160),
  sound: say(name),
  scale1: 0.55,
  scale2: size,
});

export default {
  bg: picture('farmBg', 800, 600),
  type: say('animals on a farm.'),
  picNum: 3,
  words: [word('cow', 1), word('duck', 0.6), word('horse', 1.1), word('sheep', 0.8), word('hen', 0.6)],
};
