/*
 * Builds, once when the module loads, the table of film, sounds and pictures for a matching game
 * with animals. Small helpers keep related entries alike: an animal name becomes a pair of
 * pictures, and a place becomes a backdrop with its spoken line. The result is a plain object, so
 * its keys and the order of its lists are what other code has to go by.
 */
import { clip, effect, picture, say } from '#framework/media';

/**
 * Built once and used for both choose2 and choose3, so a change to the words reaches both.
 */
const choose = say('Choose an animal to play with.');
/**
 * The plain picture comes first and the yellow one second: 'cat' gives 'cat' and 'yellow cat'.
 */
const animal = (name: string) => [picture(name, 180, 180), picture(`yellow ${name}`, 180, 180)];
/**
 * where has to complete the spoken sentence: 'at the beach' gives 'Look! Your animal is at the
 * beach.'
 */
const scene = (name: string, where: string) => ({
  pic: picture(`${name}Bg`, 800, 600),
  sound: say(`Look! Your animal is ${where}.`),
});

export default {
  video: clip('Silly animals! Find the two pictures that match.', 'fecc0b683283acb4763285fddf311ff4'),
  soundObj: {
    matchThe: say('Match the pictures.'),
    twoOfThesePicturesMatch: say('Two of these pictures match the word'),
    moveThePictureThatMatches: say('Move a picture that matches the word'),
    moveTheOtherPictureThatMatches: say('Move the other picture that matches the word'),
    here: say('here.'),
    rightSound: effect('right'),
    right0: say('Great!'),
    right1: say('Super!'),
    right2: say('You got it!'),
    right3: say('Well done!'),
    right4: say("That's right!"),
    wrongSound: effect('wrong'),
    inThisPicture: say('This picture shows'),
    twoOfTheseMatch: say('These two match the word'),
    moveThisOne: say('Move this one.'),
    choose1: say('Click the animal to play with it.'),
    choose2: choose,
    choose3: choose,
    whenYouDoneClickLetsGo: say("Move the animal around. When you're done, click the arrow."),
    letsGoToMoveOn: say("Click the arrow. Let's go!"),
    particeHardSoNextTime: say('Practice hard, so that you win an animal next time!'),
  },
  imageObj: {
    bg: picture('meadowBg', 800, 600),
    topBar1: picture('bluePanel', 420, 70),
    topBar2: picture('bluePanelLight', 420, 70),
    blankTop: picture('whitePanel', 150, 150),
    blank1: picture('whitePanel', 130, 130),
    blank2: picture('yellowPanelLight', 150, 150),
    btnBg1: picture('bluePanel', 150, 150),
    btnBg2: picture('bluePanelLight', 150, 150),
    chooseBg: picture('meadowBg', 800, 600),
    chooseOne: picture('Which animal do you want? card', 300, 58),
  },
  dragGame: [
    scene('beach', 'at the beach'),
    scene('forest', 'in the forest'),
    scene('snow', 'in the snow'),
    scene('space', 'in space'),
  ],
  animals: [
    'cat',
    'dog',
    'pig',
    'cow',
    'fox',
    'bear',
    'lion',
    'frog',
    'duck',
    'rabbit',
    'mouse',
    'horse',
  ].map(animal),
};
