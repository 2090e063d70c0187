/*
 * Builds three pages whose words split into two, three and four parts, one for each supported
 * number of stones.
 */
import { letterSound, picture, say } from '#framework/media';

const food = (name: string) => ({ image: picture(name, 110, 110), sound: say(name) });

/**
 * The joined word leads `words`, the place of the right food.
 */
const page = (letters: string[], ...others: string[]) => {
  const word = letters.join('');
  return {
    words: [word, ...others].map(food),
    sounds: letters.map((sound) => letterSound(sound)),
    letters,
    sound: say(word),
  };
};

export default {
  info: [
    page(['e', 'gg'], 'corn', 'pie'),
    page(['ch', 'ee', 'se'], 'egg', 'corn'),
    page(['m', 'i', 'l', 'k'], 'cheese', 'pie'),
  ],
};
