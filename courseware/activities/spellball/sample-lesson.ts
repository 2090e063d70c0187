/*
 * Gives five words with eight letters each, asks for the shared first word, and adds two easy
 * words whose balls repeat two letters.
 */
import { say } from '#framework/media';

const word = (word: string, others: string) => ({ word, letters: [...word, ...others], sound: say(word) });

const lesson = {
  needFirstPage: true,
  words: [
    word('cat', 'ukbmo'),
    word('up', 'abtdin'),
    word('fish', 'vest'),
    word('train', 'ley'),
    word('queen', 'wik'),
  ],
};
export default lesson;

/** The children guess: two letters are found sooner. */
export const easy = { needFirstPage: true, words: [word('up', 'ppuupp'), word('go', 'ogogog')] };
