/*
 * A sample lesson for the studio's tests: one counting rhyme as four films, with and without
 * voices. Full stops for commas mark the slow ones, which a test looks for as 'One. two.'.
 */
import { clip, poster } from '#framework/media';

const rhyme =
  'One, two, buckle my shoe! Three, four, open the door! Five, six, pick up sticks! Seven, eight, lay them straight! Nine, ten, a big fat hen!';
const slowly = rhyme.replaceAll(',', '.');

export default {
  titleScreen: poster({
    title: 'One, two, buckle my shoe',
    line: '',
    things: ['running-shoe', 'door', 'hen'],
    place: 'meadow',
    width: 430,
    height: 325,
  }),
  chant: { video: clip(rhyme) },
  chantSlow: { video: clip(slowly) },
  chantMinusTrack: { video: clip(`music: ${rhyme}`) },
  chantSlowMinusTrack: { video: clip(`music: ${slowly}`) },
};
