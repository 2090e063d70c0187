/*
 * Lesson data for the recording activity; one text feeds both the film with voices and the one
 * without, so their words agree.
 */
import { clip, poster } from '#framework/media';

const words =
  'Row, row, row your boat, gently down the stream! Merrily, merrily, merrily, merrily, life is but a dream!';

export default {
  song: {
    video: clip(words),
    image: poster({
      title: 'Row, row, row your boat',
      line: '',
      things: ['sailboat', 'boy'],
      place: 'sea',
      width: 800,
      height: 600,
    }),
  },
  instrumental: { video: clip(`music: ${words}`) },
};
