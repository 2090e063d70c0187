/*
 * Supplies the pictures, sounds and places for building a monster or a robot out of legs, body,
 * arms and head. Both figures have one shape, so code that reads one can read the other. Their
 * lists run in parallel: the first index picks the part, in the order legs, body, arms, head, and
 * the second picks the colour. A change to that order in one list has to be made in the others and
 * in the spoken instructions too.
 */
import { picture, say } from '#framework/media';
import { praise } from '../praise';

type Point = [x: number, y: number];

/** A piece of a body; it lies beside the figure at 1 / `scale` of its size. */
export interface Piece {
  /**
   * The full-size picture, as it looks once it is part of the figure.
   */
  img: string;
  /**
   * At 2.2, legs 180 wide lie beside the figure about 82 wide.
   */
  scale: number;
}

/** Places are fractions of the stage. The four parts are legs, body, arms and head. */
export interface Figure {
  /**
   * First by part, then by colour: `wholeBody[3][1]` is the blue head.
   */
  wholeBody: Piece[][];
  letterPositions: Point[];
  /**
   * Same indexes as `wholeBody`, so each piece finds its place under its own two numbers.
   */
  bodyPositions: Point[][];
  /** Where the chosen pieces come together. */
  skellPositions: Point[];
}

/**
 * Five colours go with the five points in each list of places; a sixth would have no place to lie.
 */
const COLOURS = ['green', 'blue', 'purple', 'orange', 'pink'];
/**
 * `as const` keeps each row a tuple, so that width and height arrive as numbers and not as a mix
 * of string and number.
 */
const pieces = (kind: string): Piece[][] =>
  (
    [
      ['legs', 180, 160],
      ['body', 200, 200],
      ['arms', 330, 170],
      ['head', 190, 190],
    ] as const
  ).map(([part, width, height]) =>
    COLOURS.map((colour) => ({ img: picture(`${colour} ${kind} ${part}`, width, height), scale: 2.2 })),
  );

/**
 * One array serves three parts of the monster, so changing a point in place would move the pieces
 * of all three.
 */
const scattered: Point[] = [
  [0.13, 0.385],
  [0.25, 0.27],
  [0.255, 0.5],
  [0.13, 0.615],
  [0.26, 0.73],
];
/**
 * All the points share x, so the pieces stand in one upright line.
 */
const column: Point[] = [0.2, 0.35, 0.5, 0.65, 0.8].map((y) => [0.135, y]);

/**
 * The arms, the widest part at 330, get a nearly upright row of their own in place of the
 * scattered points.
 */
const monster: Figure = {
  wholeBody: pieces('monster'),
  letterPositions: [
    [0.13, 0.3],
    [0.25, 0.3],
    [0.2, 0.5],
    [0.15, 0.7],
    [0.27, 0.7],
  ],
  bodyPositions: [
    scattered,
    scattered,
    [
      [0.182, 0.22],
      [0.184, 0.36],
      [0.186, 0.5],
      [0.188, 0.66],
      [0.19, 0.78],
    ],
    scattered,
  ],
  skellPositions: [
    [0.7, 0.73],
    [0.69, 0.47],
    [0.7, 0.45],
    [0.7, 0.19],
  ],
};
const robot: Figure = {
  wholeBody: pieces('robot'),
  letterPositions: column,
  bodyPositions: [column, column, column, column],
  skellPositions: [
    [0.67, 0.7],
    [0.67, 0.47],
    [0.67, 0.45],
    [0.67, 0.21],
  ],
};

/**
 * Keyed by the letter as written: 'ab' gives an object with the keys `a` and `b`.
 */
const lettersFrom = (letters: string) =>
  Object.fromEntries([...letters].map((letter) => [letter, say(letter)]));

export default {
  monster,
  robot,
  /** What each letter is called. */
  letterSounds: {
    uppercase: lettersFrom('ABCDEFGHIJKLMNOPQRSTUVWXYZ'),
    lowercase: lettersFrom('abcdefghijklmnopqrstuvwxyz'),
  },
  images: {
    bg1: picture('purpleBg', 800, 600),
    bg2: picture('calmBg', 800, 600),
    bg3: picture('spaceBg', 800, 600),
    robotBorder: picture('silverFrame', 800, 600),
    monster1: picture('glad green monster', 240, 240),
    monster2: picture('openGreenMonsterPressed', 240, 240),
    robotBtn1: picture('calm blue robot', 240, 240),
    robotBtn2: picture('openBlueRobotPressed', 240, 240),
    praise: praise('What a great friend!', 300, 420),
  },
  sounds: {
    areYouReadyToBuild: say('Are you ready to build something?'),
    youCanBuildAMonster: say('You can build a monster,'),
    orARobot: say('or a robot!'),
    clickOneYouWantToBuild: say('Click the one that you want to build.'),
    click: say('Click'),
    thisIs: say('This is'),
    yes: say('Yes, this is'),
    clickHere: say('Click it here.'),
    clickHereToPlayAgain: say('Click the round arrow to build another one, or'),
    letsGo: say('the big arrow to go on.'),
  },
  /** One for each part. */
  dragBodySounds: [
    say('Now drag the legs that you like to the right.'),
    say('Now drag the body that you like onto the legs.'),
    say('Now drag the arms that you like to the body.'),
    say('Now drag the head that you like to the top.'),
  ],
};
