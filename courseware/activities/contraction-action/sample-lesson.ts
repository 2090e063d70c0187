/*
 * One clip, given by its spoken text, and one poster of 800 by 600; `satisfies` checks both
 * against `Lesson`.
 */
import { clip, poster } from '#framework/media';
import type { Lesson } from './contraction-action';

export default {
  learn: {
    video: clip(
      "I am happy. I'm happy! It is a dog. It's a dog! We put two words together, and a letter goes.",
    ),
    image: poster({
      title: "It is = It's",
      line: "I am = I'm",
      things: ['dog', 'party-popper'],
      place: 'violet',
      width: 800,
      height: 600,
    }),
  },
} satisfies Lesson;
