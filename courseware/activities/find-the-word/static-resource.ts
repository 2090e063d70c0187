/*
 * Pictures and spoken lines shared by all lessons; the activity speaks the lines by their keys, so
 * renaming a key means changing the activity too.
 */
import { picture, say } from '#framework/media';
import { praise } from '../praise';

export default {
  tipPic: picture('yellowBg', 800, 600),
  praise: praise('Great reading!', 440, 190),
  sounds: {
    letsseeifyoucanfound: say("Let's see if you can find the words."),
    find: say('Find'),
    ithasthewordpart: say('It has the word part'),
    word: say('in the word'),
    word1: say('Here is a picture of it.'),
    clickhere: say('Click it here.'),
    clickletsgo: say("Click the arrow. Let's go!"),
  },
};
