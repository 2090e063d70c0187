/*
 * Gives the song activity its background picture and a clip that sings the vowels.
 */
import { clip, poster } from '#framework/media';

export default {
  image: poster({
    title: 'A E I O U',
    line: '',
    things: ['umbrella', 'apple'],
    place: 'meadow',
    width: 800,
    height: 600,
  }),
  song: clip('A, E, I, O, U! These are the vowels. Sing with me: A, E, I, O, U!'),
};
