/*
 * Holds the pictures and spoken sentences that stay the same whatever lesson data the vowel
 * activity is given, loaded as a second table beside it.
 */
import { picture, say } from '#framework/media';
import { praise } from '../praise';

export default {
  textBox: { image: picture('bluePanel', 560, 110) },
  whiteBox: { image: picture('whitePanel', 210, 160) },
  backGround: { image: picture('gardenBg', 800, 600) },
  praise: { image: praise('You met the vowels!', 480, 300) },
  wantTomeet: { sound: say('Which vowel do you want to meet? Click a bright letter.') },
  letGo: { sound: say("Now you know the vowels. Click the arrow. Let's go!") },
};
