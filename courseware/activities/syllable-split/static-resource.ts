/*
 * Holds where things stand and which pictures and sounds are used when a word is split and its
 * sentence is judged. Small helpers wrap each picture or spoken text in an object, and the scenes
 * pass these objects on whole. Some numbers depend on each other: the places in `positions` suit
 * the sizes given in the table below, so a change to one may need a change to the other.
 */
import { clip, cutout, effect, picture, say } from '#framework/media';
import { praise } from '../praise';

/**
 * The size belongs to the entry. A plain picture and its lit one have the same size here, so that
 * a button doesn't jump when one replaces the other.
 */
const image = (name: string, width: number, height: number) => ({ image: picture(name, width, height) });
/**
 * The text is the key to the sound: the tests look for these very sentences among what was heard,
 * so a new wording must be changed there, too.
 */
const sound = (text: string) => ({ sound: say(text) });

/**
 * These two stand outside the table because they are used twice in it: under their own names and
 * in the first entry of `wrongSounds`.
 */
const message12 = sound('Split the word between the consonants.');
const message13 = sound('There are two consonants between the vowels.');

/** Middles, but for `word`: the upper left corner of its first letter. */
export const positions = {
  cloud: { x: 371, y: 305.5 },
  lighting: { x: 249, y: 252 },
  word: { x: 273, y: 218 },
  submitBtn: { x: 400, y: 524 },
  group: { x: -700 },
  leftCloud: { x: 203, y: 305.5 },
  rightCloud: { x: 597, y: 310.5 },
  text1: { x: 210, y: 225 },
  text2: { x: 594.5, y: 225 },
  btnSounds: [
    { x: 169, y: 400 },
    { x: 370, y: 400 },
    { x: 567, y: 400 },
  ],
  textSound: { x: 361, y: 233 },
  sentence: { x: 361, y: 211 },
  yesBtn: { x: 204, y: 399 },
  noBtn: { x: 536, y: 399 },
};

/**
 * `wrongSounds` is read with `soundType - 1`, so its order is part of the lesson format: a new
 * entry belongs at the end. Within an entry, sound i is heard while the letters of
 * `HighlightLetter[i]` are lit, so both need the same order. `sounds` holds the praise from which
 * one is drawn after a right split. The width of 126 in `sil` is tied to the 63, its half, that
 * `SplitWordScene` takes off when it places the lightning.
 */
export default {
  bg: image('calmBg', 800, 600),
  cloud: image('wide cloud', 640, 470),
  lighting: image('high voltage', 72, 72),
  highLighting: image('yellow high voltage', 72, 72),
  leftCloud: image('wide cloud', 380, 420),
  rightCloud: image('wide cloud', 380, 420),
  graySubmitBtn: image('checkBtnGray', 120, 66),
  submitBtn: image('checkBtn', 120, 66),
  sil: { json: cutout('high voltage', 126, 300) },
  soundBtn: image('listenBtn', 96, 96),
  soundBtnHighLight: image('listenBtnLight', 96, 96),
  yes: image('yesBtn', 130, 80),
  litYes: image('yesBtnLight', 130, 80),
  no: image('noBtn', 130, 80),
  litNo: image('noBtnLight', 130, 80),
  praise: { image: praise('Fast as lightning!', 480, 320) },

  syllableSplit: { video: clip('A long word has parts. A flash of lightning can split it!') },
  wind: { sound: effect('whoosh') },
  thunder: { sound: effect('thunder') },
  ding: { sound: effect('right') },
  errorSound: { sound: effect('wrong') },
  sounds: [sound('Well done!'), sound('Super!'), sound('Great thinking!')],

  message9: sound('Drag the ball of lightning to the place where the word splits.'),
  message10: sound('Click here when you are sure.'),
  message5: sound('Drag the ball to another place.'),
  message6: sound('Here are the vowels of the word.'),
  message7: sound('This is where you split the word.'),
  message12,
  message13,
  /** Two consonants; one that goes on, or stays; friends that stay together; -le; two words in one. */
  wrongSounds: [
    [message13, message12],
    [sound('There is one consonant between the vowels.'), sound('Split the word in front of it.')],
    [sound('There is one consonant between the vowels.'), sound('Split the word behind it.')],
    [sound('These consonants stay together.'), sound('Do not split them.')],
    [sound('These three letters stay together.'), sound('Split the word in front of them.')],
    [sound('This is one word,'), sound('and this is another one. Split between them.')],
  ],
  readEachSyllable: sound('Read each part.'),

  message8: sound('Now read the whole word.'),
  message2: sound('Which speaker says this word? Listen to all of them.'),
  chooseThisOne: sound('Choose this one.'),
  message3: sound("Let's see if that word makes sense."),
  isThatWordMakeSence: sound('Does that make sense?'),
  chooseYes: sound('Click yes,'),
  orNo: sound('or no.'),
  actually: sound('Look again:'),
  yourAreRight: sound('You are right:'),
  message1: sound('makes sense in this sentence.'),
  message4: sound('does not make sense in this sentence.'),
  letsTryAgain: sound("Let's try again."),
  readTheWholeWord: sound('Read the whole word.'),
  clickLetGo: sound("Well done! Click the arrow. Let's go!"),
};
