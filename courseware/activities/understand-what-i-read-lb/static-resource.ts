/*
 * Holds the fixed sounds, panels and text places of the activity, beside what the lesson supplies.
 * Most entries are handed to a step as they are; those with a list of sounds are for the activity
 * to draw from. The places in keyWordsPos also set how many lines an explanation can show.
 */
import { effect, picture, say } from '#framework/media';
import { pageImages } from '../magic-trick/looks';
import { praise } from '../praise';

/**
 * Gives a spoken text the { sound } shape that the effects here have too.
 */
const said = (text: string) => ({ sound: say(text) });

/**
 * An explanation puts its lines into keyWordsPos by index and drops those beyond the fourth. A
 * color given here applies only where the line has none of its own. The x values count from the
 * left edge of the panel, and the room left up to its right edge limits the width of a line: a
 * place at x 420 leaves much less than one at x 70.
 */
export default {
  pageImages,
  mainAtlas: { image: picture('schoolBg', 800, 600) },
  titleImg: { image: picture('written Do you understand what you read? card', 640, 190) },
  /** For explanations with a picture and without one. */
  wordPanel1: { image: picture('white panel', 620, 440) },
  wordPanel2: { image: picture('white panel', 620, 440) },
  childPic: { image: picture('girl', 70, 70) },
  /** Of the lines of an explanation. */
  keyWordsPos: [
    { x: 70, y: 80, color: '#000000' },
    { x: 420, y: 80, color: '#75D8B5' },
    { x: 70, y: 145, color: '#75D8B5' },
    { x: 190, y: 380, color: '#000000' },
  ],
  understandwhatiread: said('Do you understand what you read?'),
  tipQuestion: said('You can look at the pages at any time. Just click one.'),
  hereIsQuestion: said('Here is your question. Read it.'),
  clickRightAnswer: said('Click the right answer.'),
  clickHereToCheckYourAnswer: said('Click the green tick to check your answer.'),
  checkWrong: { sound: effect('wrong') },
  letsReadTogether: said("No, that's not it. Let's read together."),
  checkRight: { sounds: [effect('right'), effect('star')] },
  thatsRight: {
    sounds: [
      "That's right!",
      "That's it!",
      'Right!',
      'Well done!',
      'Great!',
      'Yes, you found it!',
      'Good reading!',
      'Excellent!',
    ].map((text) => say(text)),
  },
  tryAnother: said("Let's try another question."),
  clickHere: said('Click here. This is the right answer.'),
  clickToClose: said('Click the red X to close it.'),
  thiscomesfrom: said('This word comes from:'),
  clickLetsGo: said("You understand what you read! Click the arrow. Let's go!"),
  praise: { image: praise('Well read!', 440, 190) },
};
