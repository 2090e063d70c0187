/*
 * Builds a ready lesson: one helper turns a split word into its picture, normal and slow sounds
 * and one sound per syllable.
 */
import { picture, say } from '#framework/media';

const word = (...sword: string[]) => {
  const text = sword.join('');
  return {
    img: picture(text, 240, 240),
    sound: say(text),
    slowSound: say(sword.join(', ')),
    sounds: sword.map((syllable) => say(syllable)),
    sword,
  };
};

export default {
  example: word('rab', 'bit'),
  info: [word('dog'), word('ti', 'ger'), word('ba', 'na', 'na'), word('hip', 'po', 'pot', 'a', 'mus')],
};
