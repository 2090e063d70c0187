/*
 * Sample lesson whose song and instrumental films are both made from the same words; change the
 * text once and both follow.
 */
import { clip, poster } from '#framework/media';

const words =
  'Twinkle, twinkle, little star! How I wonder what you are! Up above the world so high, like a diamond in the sky!';

export default {
  song: {
    video: clip(words),
    image: poster({
      title: 'Twinkle, twinkle, little star',
      line: '',
      things: ['star', 'girl'],
      place: 'night',
      width: 800,
      height: 600,
    }),
  },
  instrumental: { video: clip(`music: ${words}`) },
};
