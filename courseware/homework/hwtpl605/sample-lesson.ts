import { picture } from '#framework/media';
import { firstAudio } from '../looks';

const page = (sentence: string, thing: string, ...items: string[]) => ({
  sentence,
  pic: { image: picture(thing, 230, 230) },
  items,
});

export default {
  firstAudio,
  isRandom: true,
  pages: [
    page('What is this?', 'umbrella', 'an umbrella', 'a balloon', 'a hat'),
    page('What does it do?', 'bee', 'It makes honey.', 'It gives milk.', 'It lays eggs.'),
    page('When do we see it?', 'moon', 'at night', 'at noon'),
  ],
};
