/*
 * Holds a lesson of three pages, each with a sentence and a sound, so that no page opens its
 * options before it was heard. Two pages set their options in a row, the middle one in a column.
 */
import { say } from '#framework/media';

export default {
  firstAudio: { sound: say('Click the speaker and listen.') },
  isRandom: true,
  pages: [
    {
      sentence: 'The sun is ___.',
      sound: say('How is the sun? Is it hot, cold, or wet?'),
      items: ['hot', 'cold', 'wet'],
      isHorizontal: true,
    },
    {
      sentence: 'A rabbit has long ___.',
      sound: say('A rabbit has long ears.'),
      items: ['ears', 'horns', 'wings'],
    },
    {
      sentence: 'Of these three animals, the biggest one is the ___.',
      sound: say('Which animal is the biggest? The hippopotamus, the caterpillar, or the grasshopper?'),
      items: ['hippopotamus', 'caterpillar', 'grasshopper'],
      isHorizontal: true,
    },
  ],
};
