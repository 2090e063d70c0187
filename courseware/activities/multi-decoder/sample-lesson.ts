import { say } from '#framework/media';

/** The first reading is the right one. */
const page = (split: string[], ...others: [string, string, string]) => ({
  split,
  sounds: [split.join(''), ...others].map((reading) => say(reading)),
});

const pages = [
  page(['c', 'a', 't'], 'cap', 'cut', 'bat'),
  page(['sh', 'i', 'p'], 'chip', 'shop', 'sheep'),
  page(['f', 'r', 'o', 'g'], 'fog', 'flag', 'from'),
  page(['s', 't', 'r', 'aw', 'b', 'err', 'y'], 'blueberry', 'raspberry', 'story'),
];

export default { pages };
/** By chance a robot seldom gets into the ring. */
export const easy = { pages: pages.slice(0, 1) };
