/*
 * Four sample words for the sound chase, in which each letter group stands for one sound, so 'bee'
 * has two.
 */
import { letterSound, picture, say } from '#framework/media';

/**
 * Both arrays come from the same letter groups, so they match index by index.
 */
const word = (text: string, ...letterArr: string[]) => ({
  img: picture(text, 220, 220),
  sound: say(text),
  soundArr: letterArr.map((letters) => letterSound(letters)),
  letterArr,
});

export default {
  info: [
    word('cat', 'c', 'a', 't'),
    word('bee', 'b', 'ee'),
    word('dog', 'd', 'o', 'g'),
    word('frog', 'f', 'r', 'o', 'g'),
  ],
};
