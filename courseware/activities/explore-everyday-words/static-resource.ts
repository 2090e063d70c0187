/*
 * Gathers the pictures and sounds that do not depend on the lesson. Some prompts are halves of a
 * sentence, so another sound has to follow: "Look at these pictures of" runs on into "animals on a
 * farm." from the sample lesson. A prompt reworded here must still join up with the lesson's
 * words.
 */
import { effect, picture, poster, say } from '#framework/media';
import { praise } from '../praise';

export default {
  imgSource: {
    title: poster({
      title: 'Explore everyday words',
      line: '',
      things: ['tree', 'house', 'cat'],
      place: 'meadow',
      width: 800,
      height: 600,
    }),
    eraser: picture('eraser', 70, 70),
    /** Behind the words. */
    panel: picture('whitePanel', 140, 600),
    praise: praise('What a picture!', 420, 150),
  },
  soundSource: {
    exploreEverydayWords: say('Explore everyday words!'),
    lookAtThesePicturesOf: say('Look at these pictures of'),
    moveThe: say('Move this into the picture:'),
    nowMoveThe: say('Now move the'),
    intoYourScene: say('into your picture.'),
    intoTheScene: say('into the picture.'),
    rightSound: effect('right'),
    wrongSound: effect('wrong'),
    nowYouCanPutMorePictureOf: say('Now you can put in more'),
    clickHereToDragPictureIntoTheScene: say('Click the eraser to begin again.'),
    clearSound: effect('whoosh'),
    clickLetsGo: say("Click the arrow. Let's go!"),
    bg: effect('song'),
  },
};
