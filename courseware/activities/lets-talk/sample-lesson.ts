/*
 * Holds the content of one sample lesson as plain data: a spoken phrase, two clips and a picture.
 */
import { clip, picture, say } from '#framework/media';

export default {
  learnWhat: [say('Nice to meet you!')],
  video: [
    clip("Hello, I'm Lily! Hello, I'm Tom! Nice to meet you! Nice to meet you, too!"),
    clip('Now you say it: Nice to meet you!'),
  ],
  picture: picture('friends', 200, 200),
};
