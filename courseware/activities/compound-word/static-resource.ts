/*
 * Holds the sounds, pictures and films of the compound word activity in one table, which the
 * activity also hands over as media to load. Entries wrap their file as an object with an image,
 * sound or video field, and the activity picks them by key.
 */
import { clip, cutout, effect, picture, say } from '#framework/media';
import { praise } from '../praise';

/**
 * Width and height are the size of the picture in pixels of the 800 by 600 screen.
 */
const image = (name: string, width: number, height: number) => ({ image: picture(name, width, height) });
const sound = (text: string) => ({ sound: say(text) });

/**
 * Keys are used as they are spelled, readTheSetenceThanMoveOn among them, so a key can only be
 * changed together with its uses. The test depends on values too: it drags 'redLine', taps
 * 'checkBtn' and waits in a loop until 'Choose this one.' is heard, so another wording there would
 * keep it waiting. The tall bg has room for three screens of 600, and both split bars stand 20
 * higher than the panel behind them.
 */
export default {
  startSound: sound('Some long words are made of two short words. They are called compound words.'),
  selectTheCompoundWord: sound('Which word is made of two words? Click it.'),
  nowSelectHereToCheckYourAnswer: sound('Now click here to check your answer.'),
  rightSound: { sound: effect('right') },
  greatJob: sound('Great job!'),
  isTheCompoundWord: sound('is the compound word.'),
  wrong: { sound: effect('wrong') },
  thatsNotCompoundWord: sound('That is not a compound word.'),
  rememberACompound: sound('Remember: a compound word has two words in it.'),
  chooseThisOne: sound('Choose this one.'),
  splitTheCompoundIntoTwoWords: sound('Now split it into its two words.'),
  dragTheBarToSplitTheWord: sound('Drag the bar to the place where the second word begins.'),
  pixiuoSound: { sound: effect('whoosh') },
  sisisiSound: { sound: effect('wrong') },
  notQuite: sound('Not quite.'),
  tryAgain: sound('Try again!'),
  theseAreTheTwoWordsThatMakeCompound: sound('These are the two words.'),
  readThisWord: sound('Read this word.'),
  nowReadThisWord: sound('Now read this word.'),
  listenToEachPartOfTheWordToGetTheMeaning: sound('The two words help you. Listen!'),
  tryUsingContext: sound('The sentence helps you, too. Listen!'),
  readTheSetenceThanMoveOn: sound('Read the sentence. Then click the arrow.'),
  clickLetsGo: sound("Click the arrow. Let's go!"),

  bg0: image('calmBg', 800, 600),
  bg: image('calmBg', 800, 1800),
  cloud: image('whitePanel', 640, 170),
  /** While nothing is chosen. */
  submit0: image('checkBtnGray', 130, 60),
  submit1: image('checkBtn', 130, 60),
  submit2: image('checkBtnLight', 130, 60),
  splitBarBg: image('yellowPanel', 660, 130),
  splitBar: image('redLine', 14, 150),
  splitBar2: image('orangeLine', 14, 150),
  choiceContainerBg: image('whitePanel', 680, 380),
  choiceBg1: image('bluePanel', 600, 56),
  choiceBg2: image('silverPanel', 600, 56),
  choiceBg3: image('litPanel', 600, 56),
  grass: image('greenLine', 800, 14),
  praise: { image: praise('Two words in one!', 480, 320) },
  knife: cutout('scissors', 60, 150),
  last: {
    video: clip(
      'Rainbow, snowman, sunflower! Two words make a new word! How many do you know? Look for them in your books!',
    ),
  },
};
