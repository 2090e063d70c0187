/*
 * Holds the activity's own film, sounds and pictures, which are the same for every letter. The
 * activity registers this table as media next to the lesson, and its steps refer to the entries by
 * key.
 */
import { clip, effect, picture, say } from '#framework/media';
import { praise } from '../praise';

/**
 * Wraps a spoken text in the same shape as the sounds of a lesson, so both can stand in one list
 * given to `say`.
 */
const sound = (text: string) => ({ sound: say(text) });

/**
 * Many sentences are fragments that are completed by a sound from the lesson: "This is the letter"
 * is followed by the letter's name, so a change of wording must still fit what comes after. `bg`
 * is 750 high and the frame 600, which leaves 150 for the slide of the plane. Of the cross and the
 * tick, look 1 is for an empty board, and 2 and 3 alternate when the button flashes.
 */
export default {
  video: clip('Alphabet action! Here comes a letter.', '6e1149bd48b3596227daa811b6fe3f49'),

  letsMeet: sound("Let's meet a letter!"),
  lookAndListen: sound('Look and listen.'),
  thisIsTheLetter: sound('This is the letter'),
  capital: sound('capital'),
  small: sound('small'),
  itsSoundIs: sound('It says'),
  findItHere: sound('You hear the letter in this word:'),
  listenAgain: sound('Listen again:'),
  clickThe: sound('Click the'),
  nowMoreWords: sound('Now find the letter in more words. Click the arrow!'),
  lookAtTheWord: sound('Look at this word:'),
  clickHere: sound('Click here!'),
  right: { sound: effect('right') },
  greatJob: sound('Great job!'),
  wrong: { sound: effect('wrong') },
  notThisOne: sound('Not this one.'),
  nowWrite: sound('Now you can write! The word needs the letter'),
  writeThe: sound('Write the'),
  likeThis: sound('Make it look like this one!'),
  clickTheCross: sound('To begin again, click the cross.'),
  clickTheTick: sound("When you're done, click the tick."),
  clickLetsGo: sound("Great work! Click the arrow. Let's go!"),

  bg: { image: picture('universeBg', 800, 750) },
  border: { image: picture('purpleFrame', 800, 600) },
  btnBorder: { image: picture('yellowFrame', 196, 196) },
  arrow1: { image: picture('nextBtn', 84, 84) },
  arrow2: { image: picture('nextBtnLight', 84, 84) },
  whiteDot: { image: picture('yellowPoint', 14, 14) },
  greyDot: { image: picture('grayPoint', 14, 14) },

  bg1: { image: picture('calmBg', 800, 600) },
  drawbg: { image: picture('whitePanel', 420, 300) },
  cross1: { image: picture('wrongBtnGray', 76, 76) },
  cross2: { image: picture('wrongBtn', 76, 76) },
  cross3: { image: picture('wrongBtnLight', 76, 76) },
  tick1: { image: picture('checkBtnGray', 76, 76) },
  tick2: { image: picture('checkBtn', 76, 76) },
  tick3: { image: picture('checkBtnLight', 76, 76) },
  letterBg: { image: picture('bluePanel', 220, 220) },
  wordBg: { image: praise('You know the letter!', 560, 300) },
};
