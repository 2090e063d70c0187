/*
 * Holds the pictures and sounds of the word activity, each wrapped as an object with an image or a
 * sound. Lesson words also carry a sound, so the activity can mix both kinds in one list of things
 * to say. The activity hands the whole table over as media together with the lesson.
 */
import { effect, picture, poster, say } from '#framework/media';
import { praise } from '../praise';

/**
 * The spoken scores are built from this list, so they reach twelve. Index 0 is one, and readers
 * must subtract one from a count.
 */
const NUMBERS = 'one two three four five six seven eight nine ten eleven twelve'.split(' ');
/**
 * Gives texts the same shape as a word of the lesson.
 */
const sound = (text: string) => ({ sound: say(text) });

export default {
  background: { image: picture('tealBg', 800, 600) },
  /** Around the films. */
  screen: { image: picture('blackPanel', 500, 305) },
  slot: { image: picture('whitePanel', 232, 92) },
  largeFrameArt: {
    image: poster({
      title: 'Show what you know!',
      line: '',
      things: ['light-bulb'],
      place: 'violet',
      width: 520,
      height: 330,
    }),
  },
  smallFrameArt: { image: picture('purpleCard', 240, 100) },
  largeFrameHi: { image: picture('yellowFrame', 582, 378) },
  smallFrameHi: { image: picture('yellowPanelLight', 240, 100) },
  speaker_frame: { image: picture('whitePoint', 54, 54) },
  speaker: { image: picture('speakerBtn', 44, 44) },
  speaker_hi: { image: picture('speakerBtnLight', 44, 44) },
  praise: { image: praise('', 500, 220) },
  vT_1: sound('Show what you know! A film tells you about a word. Find the word!'),
  vT_3: sound('Listen to the three words.'),
  vT_5: sound('To see the film again, click it.'),
  vT_6: sound('Which word does the film tell about? Click it!'),
  vT_8: sound("That's a different word."),
  vT_13: sound('Click the word'),
  correct: { sound: effect('right') },
  incorrect: { sound: effect('wrong') },
  vT_10a: NUMBERS.map((number) => sound(`You got ${number}`)),
  vT_score: NUMBERS.map((number) => sound(`out of ${number}!`)),
  vT_letsgo: sound("Click the arrow. Let's go!"),
  score: 'Score',
};
