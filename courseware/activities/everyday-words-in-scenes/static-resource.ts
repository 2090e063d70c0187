import { effect, picture, say } from '#framework/media';

export default {
  imageObj: { box: picture('whitePanel', 330, 600) },
  soundObj: {
    letsLearnAbout: say("Let's learn about"),
    eachOfThesePicturesAre: say('Each of these pictures belongs to'),
    thatsOneOfThese: say('And here are their shadows.'),
    clickAPictureToHereToItsName: say('Click a picture to hear its name.'),
    nowMoveThePicture: say('Now move each picture to its shadow.'),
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
