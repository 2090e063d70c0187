/*
 * A lesson with twelve letters, one for each row, so that none has to be drawn again.
 */
import { picture, say } from '#framework/media';

/**
 * Six of each case leave five others for any letter.
 */
const upperLetter = ['A', 'B', 'C', 'D', 'E', 'F'];
const lowerLetter = ['a', 'b', 'c', 'd', 'e', 'f'];

export default {
  letters: ['a', 'B', 'c', 'D', 'e', 'F', 'A', 'b', 'C', 'd', 'E', 'f'],
  upperLetter,
  lowerLetter,
  letterSounds: Object.fromEntries(lowerLetter.map((letter) => [letter, say(letter)])),
  images: Object.fromEntries(
    [...upperLetter, ...lowerLetter].map((letter) => [letter, picture(`${letter} card`, 96, 47)]),
  ),
};
