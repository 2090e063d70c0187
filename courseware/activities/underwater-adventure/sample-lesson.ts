/*
 * Sample lesson for the bubble game: five vowels to listen for, with consonants mixed in.
 */
import { letterSound } from '#framework/media';

const letters = ['a', 'e', 'i', 'o', 'u'];

export default {
  letters,
  letterSounds: letters.map((letter) => letterSound(letter)),
  allLetters: ['a', 'e', 'i', 'o', 'u', 'b', 'm', 's', 't'],
  maxScore: 20,
  time: 120_000,
};
