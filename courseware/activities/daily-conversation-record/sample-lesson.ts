/*
 * Three short conversations, each with a card and a film of its text, and the sound that completes
 * the prompt to record.
 */
import { clip, picture, say } from '#framework/media';

const talk = (name: string, text: string) => ({ img: picture(`${name} card`, 240, 180), video: clip(text) });

export default {
  titleSound: say('and say hello.'),
  infoArr: [
    talk('sun', 'Good morning, Lily! Good morning, Tom!'),
    talk('apple', 'Would you like an apple? Yes, please!'),
    talk('moon', 'Good night, Lily! Sleep well, Tom!'),
  ],
};
