/*
 * Gives five words for the showdown, each with decoy letters that bring its balls to eight, plus
 * two easy ones for guessing.
 */
import { say } from '#framework/media';

const word = (word: string, others: string) => ({ word, letters: [...word, ...others], sound: say(word) });

const lesson = {
  words: [
    word('dog', 'baquk'),
    word('sun', 'omtec'),
    word('duck', 'kgba'),
    word('six', 'kczea'),
    word('mouse', 'wzy'),
  ],
};
export default lesson;

/** The children guess: two letters are found sooner. */
export const easy = { words: [word('no', 'nononn'), word('up', 'ppuupp')] };
