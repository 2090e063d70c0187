/*
 * Builds a lesson with all 26 letters in rows of seven.
 */
import { clip, picture, say } from '#framework/media';

const letters = [...'ABCDEFGHIJKLMNOPQRSTUVWXYZ'];
/**
 * The last five start two places in: V, at index 21, gets x 0.38 and y 0.7.
 */
const PER_ROW = 7;

export default {
  background: picture('circusBg', 800, 600),
  video: clip('A, B, C, D, E, F, G! Come and sing the ABC with me!'),
  word: letters.map((letter, i) => ({
    img: picture(`${letter} yellow card`, 84, 84),
    greyImg: picture(`${letter} gray card`, 84, 84),
    sound: say(letter),
    x: 0.14 + 0.12 * (i < 21 ? i % PER_ROW : (i % PER_ROW) + 2), // beside the tent
    y: 0.16 + 0.18 * Math.floor(i / PER_ROW),
  })),
};
