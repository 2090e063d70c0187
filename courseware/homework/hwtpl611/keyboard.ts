import { picture } from '#framework/media';

export interface Key {
  image: string;
  /** The look while it is held: over the key, or a bubble above it. */
  children: { image: string };
  /** The character that it types, or what it does. */
  key: string;
  keyCode: string;
  /** Width of the key before it. */
  length?: number;
}

const HEIGHT = 60;
const WIDE = 98;

/** A picture and its pressed look; the wide key before it is told by `length`. */
const key = (name: string, sign: string, keyCode: number, width = 70, length?: number): Key => ({
  image: picture(`${sign} keycap`, width, HEIGHT),
  children: { image: picture(`${sign} lit keycap`, width, HEIGHT) },
  key: name,
  keyCode: `${keyCode}`,
  length,
});

const characters = (typed: string, first: number): Key[] =>
  [...typed].map((character, i) => ({
    image: picture(`${character} keycap`, 70, HEIGHT),
    children: { image: picture(`${character} lit keycap`, 130, 80) },
    key: character,
    keyCode: `${first + i}`,
  }));

const layer = (rows: [string, string, string], shift: Key, other: Key) => {
  const [first, ...more] = characters(rows[2], 120);
  return {
    oneline: characters(rows[0], 101),
    twoline: characters(rows[1], 111),
    threeline: [shift, { ...first, length: WIDE }, ...more, key('back', 'cross', 402, WIDE)],
    foreline: [
      other,
      key('left', 'left', 404, 70, WIDE),
      key('right', 'right', 405),
      key('space', 'space', 406, 216),
      key('enter', 'skip', 407, 138, 216),
      key('disapplear', 'down', 408, WIDE, 138),
    ],
  };
};

const toCapitals = key('shiftUpper', 'up', 401, WIDE);
const toLetters = (keyCode: number) => key('shiftLower', 'abc', keyCode, WIDE);
const toSigns = key('number', '123', 403, WIDE);

export default {
  keyboardBg: { image: picture('boardKeycap', 800, 280) },
  lowercase: layer(['qwertyuiop', 'asdfghjkl', 'zxcvbnm'], toCapitals, toSigns),
  uppercase: layer(['QWERTYUIOP', 'ASDFGHJKL', 'ZXCVBNM'], toLetters(401), toSigns),
  spotcase: layer(['1234567890', '.,:;?!-/@', "<>()''&"], toLetters(401), toLetters(403)),
};
