/*
 * Gathers what the review activity shows and plays: title poster, praise, spoken lines, effects
 * and a list of themes. The default export is one plain table, built once when the module loads,
 * with the themes under themeArr. A theme bundles the backdrop, plate, column marker and music
 * that belong together, so a reader should take them from the same entry.
 */
import { cutout, effect, picture, poster, say } from '#framework/media';
import { praise } from '../praise';

export interface Theme {
  bg?: string;
  /** A cut-out animation before the background. */
  animate?: string;
  position?: { x: number };
  plate: string;
  /** Stands for a right plate in the column at the edge. */
  fish: string;
  /** Fractions of the stage: the foot of the column, and how far apart its markers stand. */
  progress: { x: number; y: number; add: number };
  music: string;
}

/**
 * The backdrop varies: the first theme has only bg, the second only animate, the third both, with
 * a position. On a stage 600 high, add 0.0415 sets the markers 24.9 pixels apart, and y 1.01 puts
 * the foot of the column at 606, just below the edge.
 */
const themeArr: Theme[] = [
  {
    bg: picture('underwaterBg', 800, 600),
    plate: picture('bubblePoint', 126, 126),
    fish: picture('starfish', 30, 28),
    progress: { x: 0.933, y: 1.01, add: 0.0415 },
    music: effect('underwaterSong'),
  },
  {
    animate: cutout('spaceBg', 800, 600, 60),
    plate: picture('bubblePoint', 126, 126),
    fish: picture('star', 30, 28),
    progress: { x: 0.933, y: 1.01, add: 0.0415 },
    music: effect('spaceSong'),
  },
  {
    bg: picture('meadowBg', 800, 600),
    animate: cutout('balloon', 280, 320, 90),
    position: { x: 140 },
    plate: picture('whitePanel', 126, 126),
    fish: picture('butterfly', 38, 24),
    progress: { x: 0.93, y: 0.93, add: 0.036 },
    music: effect('meadowSong'),
  },
];

export default {
  imgObj: {
    tbg: poster({
      title: 'My Word Book',
      line: 'Review',
      things: ['open book', 'pencil', 'star'],
      place: 'meadow',
      width: 800,
      height: 600,
    }),
    praise: praise('You know your words!', 420, 200),
  },
  soundObj: {
    myWordBook: say('My Word Book'),
    itsTimeToReview: say("It's time to review your words."),
    clickThePictureOfTheWordYouHere: say('Click the pictures of the word that you hear.'),
    theWordIs: say('The word is'),
    rightSound: effect('right'),
    wrongSound: effect('wrong'),
    clickLetsGo: say("Click the arrow. Let's go!"),
  },
  themeArr,
};
