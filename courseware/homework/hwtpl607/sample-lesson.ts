import { say } from '#framework/media';
import { firstAudio } from '../looks';

export default {
  firstAudio,
  isRandom: true,
  pages: [
    { sentence: 'The sun is ___.', items: ['hot', 'cold', 'wet'], isHorizontal: true },
    {
      sentence: 'A rabbit has long ___.',
      sound: say('A rabbit has long ears.'),
      items: ['ears', 'horns', 'wings'],
    },
    { sentence: 'We ___ soup with a spoon.', items: ['eat', 'read', 'wear'], isHorizontal: true },
  ],
};
