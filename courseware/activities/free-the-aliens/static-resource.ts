/*
 * Builds the table of pictures, sounds and cap places that the activity reads. The caps are
 * written once, as fractions of an 800 by 600 stage, and the pixel places of the windows are
 * derived from them. Those places go into the names of the inside, hull and closed pictures, so
 * that all three agree on where the windows are. One list of aliens likewise yields both the
 * cut-outs and the pairs of letter panel and picture, in the same order.
 */
import { atlas, cutout, effect, looks, picture, say } from '#framework/media';
import { praise } from '../praise';

/** The caps of the spaceship: their middle in fractions of the stage. */
const caps = [
  { x: 0.39, y: 0.561 },
  { x: 0.18, y: 0.298 },
  { x: 0.342, y: 0.346 },
  { x: 0.626, y: 0.185 },
  { x: 0.523, y: 0.479 },
  { x: 0.671, y: 0.331 },
  { x: 0.79, y: 0.467 },
  { x: 0.795, y: 0.227 },
  { x: 0.243, y: 0.074 },
  { x: 0.207, y: 0.446 },
  { x: 0.439, y: 0.101 },
  { x: 0.723, y: 0.566 },
];
/** How far below it its window is. */
const WINDOW = 45;
/**
 * One "x,y" pair for each cap, in pixels and parted by spaces. The first cap gives 800 * 0.39 =
 * 312 and 600 * 0.561 + 45 = 381.6, so "312,382".
 */
const windows = caps.map(({ x, y }) => `${Math.round(800 * x)},${Math.round(600 * y + WINDOW)}`).join(' ');

/**
 * Five colours in two moods make ten monsters, from "open green monster" to "calm pink monster".
 * The colour is kept beside the name because it also picks the panel.
 */
const kinds = ['green', 'blue', 'purple', 'orange', 'pink'].flatMap((colour) =>
  ['open', 'calm'].map((mood) => ({ name: `${mood} ${colour} monster`, colour })),
);
/**
 * With these two there are twelve aliens.
 */
const aliens = [...kinds, { name: 'alien', colour: 'teal' }, { name: 'robot', colour: 'yellow' }];

export default {
  image: {
    bg: picture('universeBg', 800, 600),
    shipInside: picture(`${windows} inside saucer`, 800, 600),
    shipHull: picture(`${windows} hull saucer`, 800, 600),
    allClose: picture(`${windows} closed saucer`, 800, 600),
    light: picture('sunburst', 800, 600),
    black: picture('blackPanel', 322, 84),
    star: picture('star', 24, 24),
    timebg: picture('blackPanel', 146, 64),
    flashTime: picture('yellowFrame', 146, 64),
    clock: picture('timer clock', 34, 34),
    timeLeft: picture('greenLine', 92, 22),
    praise: praise('You freed the aliens!', 420, 190),
  },
  cap: atlas({ 0: 'shut hatch', 1: 'ajar hatch', 2: 'half hatch', 3: 'open hatch' }, 80, 80),
  pointer: looks(
    ['zero', 'one', 'two', 'three', 'four', 'five'].map((level) => `gauge ${level}`),
    96,
    72,
  ),
  lightBottom: looks(['yellowPoint', 'orangePoint'], 34, 34),
  lightTop: looks(['orangePoint', 'yellowPoint'], 34, 34),
  sprite: aliens.map(({ name }) => cutout(name, 110, 150)),
  alien: aliens.map(({ name, colour }) => ({
    board: picture(`${colour}Panel`, 84, 84),
    alien: picture(name, 92, 92),
  })),
  caps,
  windowBelow: WINDOW,
  sound: {
    warning: say('Attention! Attention!'),
    free: say('Free the aliens!'),
    start: effect('whoosh'),
    justClick: say('Click the letter'),
    hurryBeforeTimerStop: say('Hurry, before the time is up!'),
    thereIsNoMuchTime: say("There isn't much time."),
    background: effect('spaceSong'),
    clock: effect('tick'),
    timeOver: effect('fanfare'),
    wrong: effect('wrong'),
    dropDownOne: effect('jump'),
    dropDownTwo: effect('star'),
    terrific: say('Terrific! You found the letter'),
    reStart: say('Click the round arrow to play again,'),
    clickLetsGo: say("or click the other arrow. Let's go!"),
    letsGo: say("Click the arrow. Let's go!"),
  },
};
