/*
 * Supplies a short rhyme as a lesson: a spoken opening, the film of the song and a picture to go
 * with it.
 */
import { clip, poster, say } from '#framework/media';

export default {
  sound: say('Rain, rain, go away! Come again another day!'),
  song: {
    sound: clip(
      'Rain, rain, go away! Come again another day! Little children want to play! Rain, rain, go away!',
    ),
  },
  bg: {
    image: poster({
      title: 'Rain, rain, go away!',
      line: '',
      things: ['umbrella', 'girl', 'boy'],
      place: 'rain',
      width: 800,
      height: 600,
    }),
  },
};
