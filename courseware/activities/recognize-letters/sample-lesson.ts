/*
 * A small lesson with three letters to find and five others to mix in.
 */
import { say } from '#framework/media';

const page = (letter: string) => ({ letter, letterSound: say(letter), lettersSound: say(`${letter}'s`) });

export default {
  pages: ['S', 'A', 't'].map(page),
  letters: ['M', 'o', 'B', 'e', 'P'].map(page),
};
