import { clip, picture } from '#framework/media';

export default {
  image: picture('A, E, I, O, U! bg', 800, 600),
  song: clip('A, E, I, O, U! These are the vowels. Sing with me: A, E, I, O, U!'),
};
