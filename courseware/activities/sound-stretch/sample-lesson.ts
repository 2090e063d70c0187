/*
 * Supplies five pages in the first theme, each with its slow sound before the fast one, as the
 * activity reads them by position.
 */
import { letterSound, picture, say } from '#framework/media';
import type { Lesson } from './sound-stretch';

const page = (word: string, slow: string, thing = word) => ({
  image: picture(thing, 200, 160),
  word,
  sounds: [letterSound(slow), say(word)],
});

export default {
  type: 0,
  pages: [
    page('sun', 'sssuuunnn'),
    page('map', 'mmmaaaap', 'world-map'),
    page('fish', 'fffiiishshsh'),
    page('lamp', 'lllaaammmp'),
    page('lemon', 'lllemmmonnn'),
  ],
} satisfies Lesson;
