/*
 * Sample lesson data: a background, an opening clip and the 26 letters in rows of seven, each with
 * its cut-out looks and its sound.
 */
import { clip, looks, picture, say } from '#framework/media';

const letters = [...'ABCDEFGHIJKLMNOPQRSTUVWXYZ'];
const PER_ROW = 7;

export default {
  bg: picture('westernHorseBg', 800, 600),
  video: clip('A, B, C, D, E, F, G! Ride along and sing with me!'),
  letters: letters.map((letter, i) => {
    const shown = [
      `${letter} card`,
      `${letter} yellow card`,
      `${letter} orange card`,
      `${letter} yellow card`,
    ];
    // V, the 22nd letter, starts the last row two columns in: x = 62 + 96 * 2 = 254, y = 54 + 108
    // * 3 = 378.
    return {
      json: looks([...shown, ...shown, `${letter} gray card`], 84, 84),
      sound: say(letter),
      x: 62 + 96 * (i < 21 ? i % PER_ROW : (i % PER_ROW) + 2), // beside the horse
      y: 54 + 108 * Math.floor(i / PER_ROW),
    };
  }),
};
