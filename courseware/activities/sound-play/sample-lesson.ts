/*
 * Supplies five words of two to five sounds, the last one using all five buttons of the machine.
 */
import { letterSound, picture, say } from '#framework/media';

const word = (text: string, ...sounds: string[]) => ({
  image: picture(text, 240, 240),
  sound: say(text),
  sounds: sounds.map((letters) => letterSound(letters)),
});

export default {
  infos: [
    word('cat', 'c', 'a', 't'),
    word('key', 'k', 'ee'),
    word('fish', 'f', 'i', 'sh'),
    word('spoon', 's', 'p', 'oo', 'n'),
    word('skunk', 's', 'k', 'u', 'n', 'k'),
  ],
};
