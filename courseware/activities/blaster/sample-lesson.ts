import { say } from '#framework/media';

const words = ['what', 'when', 'where', 'were', 'want', 'went', 'there', 'everywhere'];

export default {
  words: words.map((text) => ({ text, sound: say(text) })),
  rightAmount: 12,
  /** From so many right words on the stones show the next list, in another light. */
  levelUpArr: { 4: 0x9966ff, 8: 0xff66cc },
  list0: [...words, 'cat', 'sun', 'big'],
  list1: [...words, 'that', 'then', 'here', 'wish'],
  list2: [...words, 'wait', 'wear', 'wet', 'anywhere', 'whale'],
};
