/*
 * Supplies the sample lesson for the small letter b with the word "bear". The strokes come from
 * the same table of letters whose field sets the size of the letter's pictures.
 */
import { clip, letterSound, picture, say } from '#framework/media';
import { letters } from './letters';

/**
 * Must keep the 300 × 400 of the stroke field, or the traced line would miss the drawn letter.
 */
const letter = (name: string) => picture(`${name} traceletter`, 300, 400);

export default {
  rightAnswer: 'b',
  lowercase: { uppercasePic: letter('B') },
  bg: picture('calmBg', 800, 600),
  bg2: picture('tealBg', 800, 600),
  bigPic: letter('b'),
  bigPic2: letter('b lit'),
  wordPic: picture('bear plain wordscene', 800, 600),
  wordPic2: picture('bear whole wordscene', 800, 600),
  wordPic3: picture('bear first wordscene', 800, 600),
  letterSound: say('b'),
  lettersSound: say("b's"),
  pronounce: letterSound('b'),
  word: say('bear'),
  video: clip('b, b, b! Bear, ball, banana!'),
  letterArr: ['b', 'd', 'p'].map((name) => ({ pic: picture(name, 110, 110), sound: say(name) })),
  letterTrace: letters.b,
  leftTop: { x: 295, y: 420 },
  rightBottom: { x: 395, y: 560 },
};
