/*
 * Lists the pictures and sounds that stay the same from lesson to lesson, in one flat table. Many
 * phrases are only parts of sentences, which the screens join with a lesson's own sounds: "Click
 * all the" and "b's" make one instruction.
 */
import { effect, picture, say } from '#framework/media';
import { praise } from '../praise';

/**
 * Wraps a spoken text the way pictures are wrapped below, so that the key `image` or `sound` tells
 * what an entry holds.
 */
const sound = (text: string) => ({ sound: say(text) });

/**
 * Changing the wording of a part affects each sentence it is used in; "capital" occurs in several.
 */
export default {
  btn1: { image: picture('whitePanel', 150, 150) },
  btn3: { image: picture('greenPanelLight', 150, 150) },
  btn4: { image: picture('redPanelLight', 150, 150) },
  arrow: { image: picture('rightArrow', 60, 60) },
  startPoint: { image: picture('greenPoint', 48, 48) },
  endPoint: { image: picture('redPoint', 34, 34) },
  praise: { image: praise('Amazing!', 520, 280) },

  capital: sound('capital'),
  say: sound('Say'),
  remember: sound('Remember'),
  eachLetterIsWrittenIntoTwoWays: sound('Each letter is written in two ways.'),
  thisIsSmall: sound('This is small'),
  itHasSameSoundAs: sound('It has the same sound as'),
  clickHere: sound('Click here!'),
  trace: sound('Put your finger on the green point and trace'),
  andSay: sound('and say'),
  rightSound: { sound: effect('right') },
  wrongSound: { sound: effect('wrong') },
  clickHereToTraceTheLetterAgain: sound('Trace the letter again!'),
  orClickMoveOn: sound('Or click the green arrow to move on.'),
  thisIsTheWord: sound('This is the word'),
  beginsWith: sound('begins with'),
  clickAllThe: sound('Click all the'),
  thisIs: sound('This is'),
  click: sound('Click'),
  amazing: sound('Amazing!'),
  clickLetsGo: sound("Click the arrow. Let's go!"),
};
