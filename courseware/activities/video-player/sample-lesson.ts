import { clip, picture } from '#framework/media';

export default {
  image: picture('forestBg', 800, 600),
  video: clip('The cat runs through the forest.'),
};
