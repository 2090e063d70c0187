/*
 * Builds the table of pictures and sounds that the activity reads by key. Small helpers wrap each
 * one as `{ image }` or `{ sound }`, the shape in which the activity hands them to sprites and to
 * speech. The puzzle, its blue copy and the letters are lists of equal length, and the activity
 * pairs them by index.
 */
import { effect, gliding, picture, say } from '#framework/media';
import { praise } from '../praise';

const sound = (text: string) => ({ sound: say(text) });
/**
 * The default size is that of the canvas, so a picture laid at (0, 0) covers it without any
 * offset.
 */
const image = (name: string, width = 800, height = 600) => ({ image: picture(name, width, height) });
/**
 * Its length sets the number of puzzle pieces and of letters. 'lions' has five letters to match; a
 * sixth piece would get "undefined" in its name.
 */
const PIECES = ['one', 'two', 'three', 'four', 'five'];
/**
 * The index lets a name depend on the place in the list: i = 1 gives "two i jigsaw" for the
 * letters.
 */
const pieces = (nameOf: (piece: string, i: number) => string) =>
  PIECES.map((piece, i) => image(nameOf(piece, i)));

export default {
  background: image('meadowBg'),
  flower: image('flowersJigsaw'),
  parrot: image('parrot', 240, 240),
  putIt: image('Put it card', 250, 100),
  together: image('together! card', 330, 100),
  /** Laid at (0, 0), they make one picture. */
  puzzle: pieces((piece) => `${piece} jigsaw`),
  puzzleBlue: pieces((piece) => `blue ${piece} jigsaw`),
  /** Laid at (0, 0), they make a word. */
  wordBlock: pieces((piece, i) => `${piece} ${'lions'[i]} jigsaw`),
  lionWhite: image('faceJigsaw'),
  lionRun: gliding(
    'lion',
    300,
    300,
    [
      [250, 104],
      [250, 92],
      [250, 104],
    ],
    16,
  ),
  whiteBox: image('boardJigsaw'),
  girl: image('girl', 190, 190),
  beach: image('beach-with-umbrella', 190, 190),
  chair: image('chair', 190, 190),
  praise: { image: praise('Well done!', 640, 200) },

  putTogether: sound("Let's put it together!"),
  rock: { sound: effect('whoosh') },
  rock2: { sound: effect('slide') },
  xiu: { sound: effect('boing') },
  lookPieces: sound('Look, a puzzle! But all its pieces are in the wrong place.'),
  quick: sound('Quick, click a piece to put the puzzle together!'),
  keyPieces: sound('Each piece finds its place.'),
  anFinished: sound('And the picture is finished!'),
  speakEnglish: sound('Words are like a puzzle, too. You put letters together.'),
  youCanunderstand: sound('Then you can read the word and know what it means.'),
  clickFace: sound('Who is that? Click the face!'),
  lion: sound('Lions!'),
  thisWord: sound('This word names animals.'),
  whatIsName: sound('Words that name something are called nouns. What can they name?'),
  people: sound('They name people,'),
  places: sound('and places,'),
  orThings: sound('or things.'),
  onesomebody: sound('Somebody, somewhere, something: they all have a name.'),
  clickHere: sound("Click the arrow. Let's go!"),
};
