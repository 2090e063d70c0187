/*
 * A sample lesson for the recorder's tests: one rhyme as four films, with and without voices, each
 * fast and slow. The slow text has full stops for commas.
 */
import { clip, poster } from '#framework/media';

const rhyme =
  'Rain, rain, go away! Come again another day! All the children want to play! Rain, rain, go away!';
const slowly = rhyme.replaceAll(',', '.');

export default {
  titleScreen: poster({
    title: 'Rain, rain, go away!',
    line: '',
    things: ['cloud-with-rain', 'umbrella', 'boy'],
    place: 'meadow',
    width: 430,
    height: 325,
  }),
  chant: { video: clip(rhyme) },
  chantSlow: { video: clip(slowly) },
  chantMinusTrack: { video: clip(`music: ${rhyme}`) },
  chantSlowMinusTrack: { video: clip(`music: ${slowly}`) },
};
