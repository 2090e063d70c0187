import { clip, picture } from '#framework/media';

export default {
  image: picture('gardenBg', 800, 600),
  song: clip('A, E, I, O, U! These are the vowels. Sing with me: A, E, I, O, U!'),
};
