import { cutout, picture, say } from '#framework/media';

const place = (x: number, y: number) => ({ x, y });
const worm = (x: number, y: number) => ({ img: picture('worm', 80, 80), x, y });

/** Places are fractions of the stage. */
export default {
  positionArr: [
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
  ],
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
  ].map(([x, y]) => worm(x, y)),
  butterflyJSONArr: Array.from({ length: 9 }, (_, i) => cutout('butterfly', 80 + 4 * i, 80 + 4 * i)),
  images: {
    bg0: picture('blueBg', 800, 600),
    bg: picture('meadowBg', 800, 600),
    whiteDot: picture('whitePoint', 20, 20),
    redDot: picture('redPoint', 20, 20),
    greenDot: picture('greenPoint', 20, 20),
  },
  sounds: {
    youHaveLearnAll: say('You have learned all these letters!'),
    letsPlayGameWithThese: say("Let's play a game with these letters."),
    clickAllThe: say('Click all the'),
    clickLetsGo: say("Click the arrow. Let's go!", 'c55f8a31c5ad467ea6a60526714df878'),
  },
};
