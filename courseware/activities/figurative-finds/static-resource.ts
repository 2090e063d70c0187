/*
 * Holds the pictures, prompts and sounds that the lessons of this activity share. The helpers wrap
 * each one as an object with an image or a sound, the same form that the lesson data uses, so both
 * can be passed on alike. Where order matters it is read by position: the closed check button
 * comes before the open one, and a picture's parts run left, middle, right.
 */
import { clip, effect, picture, say } from '#framework/media';

const image = (name: string, width: number, height: number) => ({ image: picture(name, width, height) });
const said = (text: string) => ({ sound: say(text) });
/**
 * Gives the plain look at 0 and the lit one at 1, such as leftTreeSticker and leftTreeLitSticker.
 * Both have the full 800 by 600, so parts laid at 0, 0 make up one picture.
 */
const piece = (side: string, thing: string) => ({
  images: [`${side}${thing}Sticker`, `${side}${thing}LitSticker`].map((name) => picture(name, 800, 600)),
});
/**
 * The three sets share this same object as their left part.
 */
const FIRST = piece('left', 'Tree');
const findSimele = said('Find the simile. Click on it.');
/**
 * One object under three keys below, so a change to it shows in each of them.
 */
const tipSound = {
  sounds: [say('Here is a poem.'), say('Look for a simile.')],
};
/**
 * Stands apart because its sound also closes the list in tipEnd.
 */
const whenYouAreFinish = said('When you are finished, click the arrow.');

export default {
  beginVideo: {
    video: clip('A simile compares two things: as fast as the wind, or like a lion. Let us find some!'),
  },
  panel: image('calmBg', 800, 600),
  passage: image('whitePanel', 600, 390),
  greenHorn: image('greenSpeakerBtn', 110, 110),
  blueHorn: image('blueSpeakerBtn', 110, 110),
  redHorn: image('redSpeakerBtn', 110, 110),
  purpleHorn: image('purpleSpeakerBtn', 110, 110),
  check: { images: ['grayCheckBtn', 'greenCheckBtn'].map((name) => picture(name, 90, 90)) },
  flagpole: image('blueLine', 700, 6),
  choice: image('bluePanel', 700, 46),
  pieceBg: image('fieldBg', 800, 600),
  arrow: image('rightBtn', 70, 70),
  pieces: [
    [FIRST, piece('middle', 'Horse'), piece('right', 'Sun')],
    [FIRST, piece('middle', 'Lion'), piece('right', 'Moon')],
    [FIRST, piece('middle', 'Rabbit'), piece('right', 'Star')],
  ],
  tipSound,
  isTimeFind: tipSound,
  rememberCreate: tipSound,
  chooseBanner: said('To hear it, click the speaker.'),
  whenYouFinish: said('When you finish reading, click the check button.'),
  by: said('by'),
  findLanguage: said('Which words compare two things?'),
  chooseSimele: said('Click on the blue words that do.'),
  findSimele,
  clickSentence: { sound: effect('click') },
  clickSubmit: said('Now click the check button.'),
  correct: { sound: effect('right') },
  greatJob: said('Great job!'),
  incorrect: { sound: effect('wrong') },
  isSimele: said('is a simile.'),
  chooseThisOne: said('This is the simile. Click on it.'),
  simeleQues: said('What does the simile mean?'),
  chooseMeanSimele: said('Choose the meaning of the simile.'),
  selectHere: said('Then click the check button.'),
  remember: said('Remember the simile:'),
  comparing: said('It compares'),
  selectBestAnswer: said('Now select the best answer.'),
  means: said('means:'),
  chooseWhichPart: said('Well done! Take a part of the picture.'),
  selectFinalSection: said('Well done! Take the last part of the picture.'),
  tipEnd: {
    sounds: [
      say('You found all the similes!'),
      say('Here is the whole text.'),
      say('Read it once more.'),
      whenYouAreFinish.sound,
    ],
  },
  whenYouAreFinish,
  letsGo: said("Let's go!"),
};
