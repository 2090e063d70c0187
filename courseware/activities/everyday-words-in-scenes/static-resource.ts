/*
 * Holds the box, praise, prompts and word places for the scene. The number of places in
 * positionArr also limits how many entries a lesson may have.
 */
import { effect, picture, say } from '#framework/media';
import { praise } from '../praise';

/**
 * The places are written as fractions and turned into pixels: the fifth, 0.785 and 0.815, becomes
 * 628 and 489, midway between the two columns above it.
 */
export default {
  imageObj: { box: picture('whitePanel', 330, 600), praise: praise('Great work!', 400, 170) },
  soundObj: {
    letsLearnAbout: say("Let's learn about"),
    eachOfThesePicturesAre: say('They all belong to'),
    thatsOneOfThese: say('Here are their shadows.'),
    clickAPictureToHereToItsName: say('Click a picture to hear its name.'),
    nowMoveThePicture: say('Move each picture to its shadow.'),
    say: say('Say'),
    youLearnSomeNewWords: say('You learned some new words!'),
    popIn: effect('whoosh'),
    popOut: effect('whoosh out'),
    sayTheseWordsWithMe: say('Say these words with me.'),
    clickLetsGo: say("Click the arrow. Let's go!"),
  },
  positionArr: [
    [0.68, 0.16],
    [0.89, 0.16],
    [0.68, 0.49],
    [0.89, 0.49],
    [0.785, 0.815],
  ].map(([x, y]) => ({ x: x * 800, y: y * 600 })),
};
