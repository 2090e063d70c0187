/*
 * Three short talks for trying the activity. The picture name gets " card" added, so "sun" becomes
 * "sun card", which the test taps.
 */
import { clip, picture, say } from '#framework/media';

const talk = (name: string, text: string) => ({ img: picture(`${name} card`, 272, 170), video: clip(text) });

export default {
  titleSound: say('and say it, too.'),
  infoArr: [
    talk('sun', 'Good morning, Tom! Good morning, Lily!'),
    talk('apple', 'Would you like an apple? Yes, please!'),
    talk('moon', 'Good night, Tom! Sleep well, Lily!'),
  ],
};
