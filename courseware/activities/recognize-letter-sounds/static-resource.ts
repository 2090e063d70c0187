/*
 * Holds the sounds, pictures and films of the letter sound game, together with the layout of its
 * board. The game names entries of `soundObj` and `imgObj` by their keys when it speaks or draws,
 * while faces, noises and cells are lists that it walks through. Introductions are built from the
 * same sound keys, so a key has to be renamed in the game and here together.
 */
import { clip, effect, picture, say } from '#framework/media';
import { praise } from '../praise';

/**
 * Each colour leads to three pictures by its name. The order also decides where a face stands on
 * the picking screen, three to a row.
 */
const COLOURS = ['green', 'blue', 'purple', 'orange', 'pink', 'yellow'];

/**
 * The keys are what the game passes as plain strings when it says something. Effects stand among
 * the sentences and are used the same way. The length of `bgMusic` decides how long the child can
 * play on the board, because the board closes when it ends.
 */
const soundObj = {
  bgMusic: effect('dance'),
  youPlayCrazyGame: say("Let's play a crazy game!"),
  theMoreTheMore: say('The more sounds you know, the more fun you have.'),
  soHereWeGo: say('So here we go!'),
  thisGameMakesYouLaugh: say('This game makes you laugh.'),
  letsSeeWhatComesUpToday: say("Let's see what comes up today."),
  itsTimeToFindOut: say("It's time to find out."),
  areYouReady: say('Are you ready?'),
  oKLetsGetStarted: say("OK, let's get started!"),
  pickTheFaceYouWant: say('Pick the face that you want.'),
  iWillTellYouALetterAndYouFind: say(
    'You see a letter, and you find its sound. Click the buttons to hear them.',
  ),
  theMoreYouRightTheMore: say('The more you get right, the more sounds you can play with later.'),
  letsGetStarted: say("Let's get started!"),
  moveTheCorrectLetterToTheSound: say('Which sound does this letter make? Drag it into the mouth.'),
  moveTheCorrectLettersTo: say('Which sound do these letters make? Drag it into the mouth.'),
  great0: say('Great!'),
  great1: say('Well done!'),
  great2: say('Super!'),
  great3: say('You got it!'),
  thisLetterMixTheSound: say('This letter makes the sound'),
  theseLettersMakeTheSound: say('These letters make the sound'),
  letsTryAnotherOne: say("Let's try another one."),
  wrong: effect('wrong'),
  chooseThisOne: say('This is the right one. Drag it into the mouth.'),
  itTimeToMixCoolSounds: say("It's time to mix cool sounds!"),
  whatCoolSoundYouWantToMake: say('What cool sound do you want to make?'),
  iCanWait: say("I can't wait to hear your sounds!"),
  clickTheBtnToRead: say('Click a picture or a letter, and your face makes the sound.'),
  youCanClick: say('You can click as many as you like, until the music ends.'),
  youAreReallyGreatInLetterSound: say('You are really great with letter sounds!'),
  playAgain: say('Do you want to play again? Click the round arrow.'),
  clickLetsGoToMoveOn: say("Or click the big arrow. Let's go!"),
  clickLetsGo: say("Great! Click the arrow. Let's go!"),
};
/**
 * Ties the introductions below to the keys above, so a misspelled name does not compile.
 */
type Prompt = keyof typeof soundObj;

/**
 * Puts the common beginning before the endings: with "letsSeeWhatComesUpToday" and "areYouReady"
 * it gives five keys, to be said in this order.
 */
const intro = (...last: Prompt[]): Prompt[] => ['youPlayCrazyGame', 'theMoreTheMore', 'soHereWeGo', ...last];

/**
 * The lists have to fit each other. There are as many noises as cells, so the board is full even
 * for a lesson without free letters. In a cell, `frame` is an upper left corner and `content` a
 * middle: the frame picture is 84 wide, so in the first cell 78 + 42 = 120 is the height of both
 * middles.
 */
export default {
  soundObj,
  beginSoundArr: [
    intro('thisGameMakesYouLaugh', 'itsTimeToFindOut'),
    intro('thisGameMakesYouLaugh', 'areYouReady'),
    intro('thisGameMakesYouLaugh', 'oKLetsGetStarted'),
    intro('letsSeeWhatComesUpToday', 'areYouReady'),
    intro('letsSeeWhatComesUpToday', 'oKLetsGetStarted'),
    intro('letsSeeWhatComesUpToday', 'itsTimeToFindOut'),
  ],
  replaySound: ['letsSeeWhatComesUpToday', 'itsTimeToFindOut'] satisfies Prompt[],
  imgObj: {
    bg: picture('purpleBg', 800, 600),
    lbClick1: picture('orangeVoiceBtn', 260, 260),
    lbClick3: picture('yellowVoiceBtn', 260, 260),
    bg2: picture('tealBg', 800, 600),
    btnsBg: picture('bluePanel', 262, 410),
    letterBg: picture('whitePanel', 189, 108),
    faceImg: picture('squeezed quiet mouth', 280, 240),
    border: picture('yellowFrame', 132, 132),
    eightBtn: picture('bluePanel', 216, 446),
    soundBtn: picture('yellowFrame', 84, 84),
    praise: praise('You know your sounds!', 256, 440),
  },
  /** A face to be picked, the same when it is pressed, and the large one with a hole for its mouth. */
  faces: COLOURS.map((colour) => ({
    btn: picture(`${colour}Singer`, 200, 200),
    pressed: picture(`${colour}SingerPressed`, 200, 200),
    mask: picture(`${colour}Mask`, 540, 540),
  })),
  /** Noises that fill the board beside the letters. */
  coolSound: [
    ['bell', 'doorbell'],
    ['trumpet', 'trombone'],
    ['drum', 'gong'],
    ['glass', 'glass'],
    ['rabbit', 'spring'],
    ['postal horn', 'horn'],
    ['dolphin', 'dolphin'],
    ['ambulance', 'ambulance'],
  ].map(([thing, noise]) => ({ pic: picture(thing, 62, 62), video: clip(`mouth noise ${noise}`) })),
  /** The board has two cells in a row: its frame's upper left and the middle of what it shows. */
  cells: [
    { frame: [49.2, 78], content: [90.8, 120] },
    { frame: [141.6, 78], content: [184, 120] },
    { frame: [41.84, 196.8], content: [85.76, 235.2] },
    { frame: [145.6, 192], content: [189.6, 234] },
    { frame: [44, 307.2], content: [86.64, 351.6] },
    { frame: [154.4, 307.2], content: [195.84, 349.8] },
    { frame: [46.4, 432], content: [89.36, 471.36] },
    { frame: [153.6, 433.2], content: [196.8, 471.6] },
  ],
};
