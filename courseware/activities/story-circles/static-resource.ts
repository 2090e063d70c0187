/*
 * Collects the fixed pictures and speech of Story Circles in one table. An entry is an object with
 * the key image or sound, and only rightVoice holds a list, under sounds. The looks of the circles
 * are spread in from circle-looks, which circles.ts reads directly as well, so both work with the
 * same pictures.
 */
import { effect, picture, poster, say } from '#framework/media';
import { praise } from '../praise';
import { circleLooks } from './circle-looks';

/**
 * Wraps the picture in an object, the shape that circleLooks uses too.
 */
const shown = (name: string, width: number, height: number) => ({ image: picture(name, width, height) });
const said = (text: string) => ({ sound: say(text) });

/**
 * Inside this literal, praise still calls the imported function; the key of the same name does not
 * hide it.
 */
export default {
  ...circleLooks,
  black: shown('black', 800, 600),
  bg0: shown('calmBg', 800, 600),
  logo: {
    image: poster({
      title: 'Story Circles',
      line: '',
      things: ['open-book', 'pig', 'wolf'],
      place: 'meadow',
      width: 560,
      height: 360,
    }),
  },
  bg1: shown('calmBg', 800, 600),
  arrowBg: shown('blue', 800, 68),
  arrow: shown('orangeRightBtn', 40, 40),
  arrowYellow: shown('yellowRightBtn', 40, 40),
  praise: { image: praise('Great comparing!', 300, 150) },
  rightVoice: {
    sounds: [
      'Great!',
      'Well done!',
      "That's right!",
      'Perfect!',
      'You remember the stories well!',
      'Super!',
      'Good thinking!',
    ].map((text) => say(text)),
  },
  storyCircles: said('Story circles!'),
  itsTimeToStoryBread: said("Let's compare two stories."),
  dragWordsToCorrectPlace: said('You will drag these words into the circles.'),
  iGoesFirstStoryGoHere: said('What is only in the first story goes here.'),
  iSecoundStoryGoesHere: said('What is only in the second story goes here.'),
  bothStoryFromHere: said('What is in both stories goes into the middle.'),
  ifYouNeedToReviewStoriesClickHere: said('Click here to look at your notes on the stories.'),
  clickWordInTheRightPart: said('Drag the words to the right part of the circles.'),
  dingSound: { sound: effect('ding') },
  wrongSound: { sound: effect('wrong') },
  aoCheckYourNotesAndAnswer: said('Oh! Look at your notes, and try again.'),
  sorryItGoesHere: said('Sorry, it goes here.'),
  youReallyKnowHowToCampare: said('You really know how to compare two stories!'),
  clickLetsGo: said("Click the arrow. Let's go!"),
};
