/*
 * Offers a sample lesson with a demonstration, and a very short one, both built by a helper that
 * works out the blanks from a pattern.
 */
import { say } from '#framework/media';

/** `given` marks letters with "_" where one is missing. */
const word = (letter: string, given: string, letters: string) => {
  // For "hen", "h_n" and "oaes" the missing letter is "e", so `letterArr` is [2]. Each missing
  // letter must occur in `letters`, or its index becomes -1.
  const missing = [...letter].filter((_, i) => given[i] === '_');
  return {
    letter,
    blank: [...given].map((one) => one !== '_'),
    letterAll: [...letters],
    letterArr: missing.map((one) => letters.indexOf(one)),
    sound: say(letter),
    secoud: { sound: say([...letter].join(', ')) },
  };
};

export default {
  isShowDemo: true,
  demo: {
    data: { word: 'cat', choiceWord: ['t', 'o', 'c', 'a', 'p'], wordIndex: [2, 3, 0], sound: say('cat') },
  },
  pages: [
    [word('hen', 'h_n', 'oaes'), word('pen', '_en', 'ptbm')],
    [word('fish', '__sh', 'fiaod'), word('wish', '_ish', 'wdbm')],
    [word('penguin', 'p_ngu_n', 'aeoirstm')],
  ],
};

/** Can be solved by chance. */
export const easy = { pages: [[word('hen', 'h_n', 'ae')]] };
