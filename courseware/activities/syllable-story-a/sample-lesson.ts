/*
 * One lesson with the word bas-ket; places count from 0, so the vowels are a and e, the consonants
 * s and k.
 */
import { poster } from '#framework/media';

export default {
  sentenceArray: 'Look at this!\nRosie has\nher basket.\nIt is full.',
  people: {
    image: poster({
      title: '',
      line: '',
      things: ['rabbit', 'basket'],
      place: 'meadow',
      width: 300,
      height: 280,
    }),
  },
  word: [...'basket'],
  colorWord: [1, 4],
  bettewWord: [2, 3],
};
