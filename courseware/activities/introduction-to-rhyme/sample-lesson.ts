/*
 * Builds a lesson of three pages with three rhyming words each. A helper turns a rhyme, a place
 * and pairs of word and thing into sounds, small pictures, lit pictures and a poster as the scene.
 */
import { picture, poster, say } from '#framework/media';
import type { Lesson } from './introduction-to-rhyme';

/** Where a poster's things stand: the middle of each and its size. */
const PLACES = [
  { x: 400, y: 366, size: 372 },
  { x: 128, y: 490, size: 171 },
  { x: 680, y: 446, size: 164 },
];

const page = (rhy: string, place: string, words: [word: string, thing: string][]) => ({
  rhy: say(rhy),
  words: words.map(([word, thing], i) => {
    // Words take their places by index, so a page can have at most three.
    const { x, y, size } = PLACES[i];
    // The lit picture is larger than the thing but shares its centre. For size 372 it is 489, so
    // its left edge is 400 - 244.5 = 155.5, stored as 155.5 / 800, about 0.194.
    const glow = Math.round(size / 0.76);
    return {
      pic: picture(thing, 200, 200),
      sound: say(word),
      url: picture(`${thing} lit`, glow, glow),
      position: { x: (x - glow / 2) / 800, y: (y - glow / 2) / 600 },
    };
  }),
  bg: poster({
    title: '',
    line: '',
    things: words.map(([, thing]) => thing),
    place,
    width: 800,
    height: 600,
  }),
});

export default {
  pages: [
    page('at', 'meadow', [
      ['cat', 'cat'],
      ['hat', 'top-hat'],
      ['bat', 'bat'],
    ]),
    page('air', 'room', [
      ['bear', 'bear'],
      ['chair', 'chair'],
      ['pear', 'pear'],
    ]),
    page('are', 'night', [
      ['guitar', 'guitar'],
      ['star', 'star'],
      ['car', 'automobile'],
    ]),
  ],
} satisfies Lesson;
