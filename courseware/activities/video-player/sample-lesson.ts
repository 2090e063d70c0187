/*
 * Sample lesson for the video player: a poster of a forest scene and its video.
 */
import { clip, poster } from '#framework/media';

export default {
  image: poster({
    title: 'The cat in the forest',
    line: '',
    things: ['cat', 'evergreen tree', 'deciduous tree'],
    place: 'meadow',
    width: 800,
    height: 600,
  }),
  video: clip('The cat runs through the forest.'),
};
