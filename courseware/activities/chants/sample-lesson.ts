/*
 * A lesson with the two films that the activity needs, introduction first and chant second, and a
 * poster to stand in while no chant plays.
 */
import { clip, poster } from '#framework/media';

export default {
  videos: [
    clip("Let's chant! A chant is like a song, but we say it. Clap your hands and say it with me!"),
    clip(
      'One potato, two potato, three potato, four! Five potato, six potato, seven potato, more! Now you know how to count!',
    ),
  ],
  videoImg: poster({
    title: 'One potato, two potato',
    line: '',
    things: ['potato', 'potato', 'potato'],
    place: 'sunset',
    width: 800,
    height: 600,
  }),
};
