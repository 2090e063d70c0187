/*
 * Holds the sounds, pictures, colours and positions of the activity in one table. Small helpers
 * wrap each item in the shape its users read, such as sound, sounds or image. Several sentences
 * are openings that the code completes with a word or the word part, so their endings matter:
 * "Each time, find the word with" is followed by the part itself.
 */
import { clip, effect, picture, say } from '#framework/media';
import { praise } from '../praise';

const image = (name: string, width: number, height: number) => ({ image: picture(name, width, height) });
/**
 * The wrapped object can be handed to say() as it is, or read through its sound.
 */
const sound = (text: string) => ({ sound: say(text) });
const sounds = (...texts: string[]) => ({ sounds: texts.map((text) => say(text)) });
/**
 * The plain look comes first and the lit one second; Field picks them by index.
 */
const glow = (colour: string) => ({
  images: [picture(`${colour}Btn`, 300, 100), picture(`${colour}BtnLit`, 300, 100)],
});
/**
 * Places on one line. In timePos the digits of a pair are 61 apart, but the pairs are 83 apart
 * (346 to 429), which parts the minutes from the seconds.
 */
const row = (xs: number[], y: number) => xs.map((x) => ({ x, y }));

/**
 * The order inside the lists counts. Of the films, practice takes the first or second and the game
 * the first, third or fourth; of the homeplate pictures, the first is a base not yet earned and
 * the second an earned one. Beyond the nine places of scorePos, placeOfBase() works out more.
 */
export default {
  beginVideo: { video: clip('Welcome to Fireball! Find the right words and run from base to base!') },
  rewardVideo: {
    video: [
      'Home run! That was great!',
      'Good try! You are getting better.',
      'Hooray! You ran to the base!',
      'Well done! The crowd is happy.',
    ].map((text) => clip(text)),
  },
  bgSound: { sound: effect('song') },
  score: image('scoresBallparkBg', 800, 600),
  praise: { image: praise('What a game!', 420, 200) },
  field: image('ballparkBg', 800, 600),
  /** Its hollow is where the word part stands. */
  glove: image('open glove', 300, 580),
  blueGlow: glow('blue'),
  redGlow: glow('red'),
  homeplate: { images: [picture('dark base', 60, 60), picture('bright base', 60, 60)] },
  colors: { black: '#000000', white: '#FFFFFF', yellow: '#FFFF00', gray: '#7F7F7F' },
  scorePos: row([149, 211, 271, 332, 392, 453, 515, 575, 636], 115),
  timePos: row([285, 346, 429, 490], 205),

  readingNewWords: sound("Let's read new words. Look at this word part:"),
  whenYouLearn: sound('When you know the word part'),
  youCanReadTheseWords: sound('you can read these words.'),
  baseTips: sounds('This is a base.', 'Each right word takes you to the next base.'),
  eachTime: sound('Each time, find the word with'),
  selectWord: sound('Click the word with the word part'),
  pageTurn: { sound: effect('page') },
  right: { sound: effect('right') },
  wrong: { sound: effect('wrong') },
  rightSound: sounds('Great!', 'Well done!', 'Super!'),
  hasWordPart: sound('has the word part'),
  tryAnotherOne: sound("Let's try another one. Find the word with"),
  thatsNotRight: sound("That's not right."),
  readingWordWithPart: sound('Now you read more words with'),
  quicklySelect: sound('Quickly click the word that you hear.'),
  hearAgain: sound('To hear it again, click here.'),
  listen: sound('Listen:'),
  nowBaseball: sound("Now let's play baseball!"),
  loadBases: sound('Find the words and get to all the bases.'),
  isYourTurn: sound("It's your turn."),
  selectWordYouHear: sound('Click the word that you hear:'),
  tryAgainLater: sound('You can try this word again later.'),
  tryThisWordAgain: sound('Try this word again:'),
  youSelected: sound('You chose'),
  thisIs: sound('This is'),
  selectThis: sound('Click this word.'),
  youEarnExtraBase: sound('You earn one more base!'),

  checkoutYouDid: sound("Let's see how you did!"),
  lookHowManyBase: sound('Look how many bases you have!'),
  hereIsYouTime: sound('And here is your time.'),
  tryBetter: sound('To try for a better time, click the round arrow,'),
  toMoveOn: sound("or click the other arrow. Let's go!"),
  letsGo: sound("Click the arrow. Let's go!"),
};
