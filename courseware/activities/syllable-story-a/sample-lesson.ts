import { picture } from '#framework/media';

export default {
  sentenceArray: 'Look at this!\nRosie has\nher basket.\nIt is full.',
  people: { image: picture('rabbit', 240, 240) },
  word: [...'basket'],
  colorWord: [1, 4],
  bettewWord: [2, 3],
};
