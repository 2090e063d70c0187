/*
 * Four sample words for the sound check with two to five sounds each, the longest filling every
 * button.
 */
import { letterSound, picture, say } from '#framework/media';

const word = (text: string, ...sounds: string[]) => ({
  img: picture(text, 210, 210),
  sound: say(text),
  ssound: sounds.map((letters) => letterSound(letters)),
});

export default {
  info: [
    word('sun', 's', 'u', 'n'),
    word('bee', 'b', 'ee'),
    word('ship', 'sh', 'i', 'p'),
    word('plant', 'p', 'l', 'a', 'n', 't'),
  ],
};
