/*
 * Holds the pictures, sounds and places of the letter game. Letters and worms are paired by index,
 * so entry `i` of both position lists belongs together, and the picture of a worm is worked out
 * from the distance between the two.
 */
import { cutout, picture, say } from '#framework/media';
import { praise } from '../praise';

const place = (x: number, y: number) => ({ x, y });
const letterPlaces = [
  place(0.134, 0.204),
  place(0.33, 0.256),
  place(0.549, 0.144),
  place(0.709, 0.325),
  place(0.897, 0.182),
  place(0.162, 0.467),
  place(0.475, 0.489),
  place(0.712, 0.602),
  place(0.111, 0.816),
  place(0.304, 0.711),
  place(0.542, 0.833),
  place(0.89, 0.748),
];
/** A caterpillar around (x, y), with the letter on its back. */
const worm = (x: number, y: number, i: number) => {
  // The worm at (0.211, 0.101) has its letter at (0.134, 0.204), so `left` is -61.6 and `top` is
  // 61.8. That gives a `left lower carrier` of 223 by 224 pixels.
  const left = 800 * (letterPlaces[i].x - x);
  const top = 600 * (letterPlaces[i].y - y);
  const name = `${left < 0 ? 'left' : 'right'} ${top < 0 ? 'upper' : 'lower'} carrier`;
  // Twice the distance, because the game anchors the worm at its middle and the picture has to
  // reach as far as the letter on one side. The extra 100 leaves 50 pixels beyond the letter's
  // centre.
  const size = (away: number) => Math.round(2 * Math.abs(away)) + 100;
  return { img: picture(name, size(left), size(top)), x, y };
};

/** Places are fractions of the stage. */
export default {
  positionArr: letterPlaces,
  positionArr2: [
    [0.211, 0.101],
    [0.423, 0.19],
    [0.655, 0.15],
    [0.75, 0.242],
    [0.89, 0.095],
    [0.122, 0.42],
    [0.565, 0.478],
    [0.782, 0.562],
    [0.112, 0.75],
    [0.251, 0.69],
    [0.61, 0.78],
    [0.93, 0.67],
  ].map(([x, y], i) => worm(x, y, i)),
  butterflyJSONArr: Array.from({ length: 9 }, (_, i) => cutout('butterfly', 80 + 4 * i, 80 + 4 * i)),
  images: {
    bg0: picture('blueBg', 800, 600),
    bg: picture('meadowBg', 800, 600),
    whiteDot: picture('whitePoint', 20, 20),
    redDot: picture('redPoint', 20, 20),
    greenDot: picture('greenPoint', 20, 20),
    praise: praise('Great job!', 480, 230),
  },
  sounds: {
    youHaveLearnAll: say('You have learned all these letters!'),
    letsPlayGameWithThese: say("Let's play a game with these letters."),
    clickAllThe: say('Click all the'),
    clickLetsGo: say("Click the arrow. Let's go!", 'c55f8a31c5ad467ea6a60526714df878'),
  },
};
