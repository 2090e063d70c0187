/*
 * Builds the pictures, sounds and sliding wall pieces for a rhyming game about windows that hide a
 * treasure. One helper, `cut`, does the geometry for both kinds of piece: it divides an opening
 * into a grid and gives each piece a start and an end. Covers start in place and slide out, while
 * the gold decorations start outside and slide in. Everything is computed once when the module
 * loads, so the exports are plain data.
 */
import { effect, picture, poster, say } from '#framework/media';

/**
 * Serves two units: a pixel offset inside an opening for `from` and `to`, and a direction in whole
 * openings for the ways, so [-1, 0] is one full width to the left.
 */
type Place = readonly [x: number, y: number];
/** Pieces that slide behind an opening of the wall. */
export interface Sliding {
  x: number;
  y: number;
  width: number;
  height: number;
  /**
   * `from` and `to` are counted from the opening's own x and y, so the first piece rests at [0, 0]
   * wherever the opening is.
   */
  pieces: { image: string; from: Place; to: Place }[];
}

/** An opening that is cut into equal pieces. At rest they fill it; each comes or goes its own way. */
function cut(
  look: string,
  [x, y, width, height]: [number, number, number, number],
  [columns, rows]: [number, number],
  ways: Place[],
  goes: boolean,
): Sliding {
  const size = { width: width / columns, height: height / rows };
  const image = picture(look, size.width, size.height);
  // One piece is made per way, so the ways must number columns times rows, listed row by row; a
  // [4, 2] grid needs eight. With fewer, part of the opening would stay bare.
  const pieces = ways.map(([right, down], i) => {
    const home: Place = [(i % columns) * size.width, Math.floor(i / columns) * size.height];
    // The shift is the whole opening, not one piece, so each piece ends fully outside. For a 120
    // wide window in two columns, the right piece rests at 60 and leaves to 180, and the left one
    // goes from 0 to -120.
    const away: Place = [home[0] + right * width, home[1] + down * height];
    return { image, from: goes ? home : away, to: goes ? away : home };
  });
  return { x, y, width, height, pieces };
}

const WINDOW = 120;
const LEFT: Place = [-1, 0];
const RIGHT: Place = [1, 0];
const UP: Place = [0, -1];
const DOWN: Place = [0, 1];
const cover = (x: number, y: number, grid: [number, number], ...ways: Place[]) =>
  cut('redCard', [x, y, WINDOW, WINDOW], grid, ways, true);
/**
 * Passing false swaps the ends: four rows in a height of 132 that all use UP start at -132, -99,
 * -66 and -33 and come to rest at 0, 33, 66 and 99.
 */
const gold = (place: [number, number, number, number], grid: [number, number], ...ways: Place[]) =>
  cut('yellowCard', place, grid, ways, false);

const end = (title: string, ...things: string[]) => ({
  image: poster({ title, line: '', things, place: 'violet', width: 800, height: 600 }),
});

/** Close the windows; they go when a window opens. */
export const covers = [
  cover(211, 48, [2, 1], LEFT, RIGHT),
  cover(441, 80, [4, 2], [-1, -1], UP, UP, [1, -1], [-1, 1], DOWN, DOWN, [1, 1]),
  cover(256, 241, [1, 2], UP, DOWN),
  cover(210, 429, [1, 2], UP, DOWN),
  cover(440, 401, [2, 2], UP, RIGHT, LEFT, DOWN),
];

/** Slide into the wall when a window opens: the first two with the first one, then one with each. */
export const decorations = [
  gold([370, 65, 41, 121], [2, 1], LEFT, RIGHT),
  gold([382, 26, 170, 22], [1, 1], LEFT),
  gold([170, 206, 54, 190], [1, 2], UP, DOWN),
  gold([411, 235, 166, 132], [1, 4], UP, UP, UP, UP),
  gold([370, 415, 41, 121], [2, 1], LEFT, RIGHT),
  gold([406, 552, 170, 23], [1, 1], RIGHT),
];

export const images = {
  bg: picture('wall treasuregate', 800, 600),
  bg1: picture('grass treasuregate', 800, 600),
  border: picture('orangePanel', 134, 132),
};

/** Behind the wall lies one of them. */
export const treasures = [
  end('You did it!', 'treasure-chest', 'crown', 'party-popper'),
  end('You found the gold!', 'gold-heap', 'gem-stone', 'trophy'),
];

export const sounds = {
  itsTime: say("It's time to rhyme!"),
  whatTreasure: say('What treasure lies behind the windows? Let us find out!'),
  noise1: effect('open'),
  noise: effect('whoosh'),
  clickHereAndDrawALine: say('Press the picture that rhymes. Draw a line from it to this picture:'),
  amazing: say('Amazing!'),
  excellent: say('Excellent!'),
  super: say('Super!'),
  exactly: say('Exactly!'),
  yes: say('Yes!'),
  youAreGreat: say('You are great!'),
  theyBothHaveTheSameLastPart: say('They both have the same last part:'),
  theyRhy: say('They rhyme!'),
  listen: say('Listen:'),
  theLastPart: say('The last parts are not the same.'),
  tryAgain: say('Try again!'),
  youDidIt: say('You did it! The treasure is yours!'),
  noise3: effect('applause'),
  letsgo: say("Click the arrow. Let's go!"),
};
