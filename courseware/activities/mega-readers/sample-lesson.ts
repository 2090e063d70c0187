import { letterSound, say } from '#framework/media';

/** A word in its sounds, and two words that it is easily taken for. */
const page = (letters: string[], ...others: [string, string]) => {
  const word = letters.join('');
  return {
    word,
    sounds: [word, ...others].map((reading) => say(reading)),
    sound: say(word),
    wordConfig: letters.map((part) => ({ time: 700, step: part.length, sound: letterSound(part) })),
  };
};

const pages = [
  page(['b', 'u', 's'], 'bug', 'boss'),
  page(['d', 'u', 'ck'], 'dock', 'truck'),
  page(['t', 'r', 'ai', 'n'], 'tree', 'rain'),
  page(['b', 'u', 'tt', 'er', 'f', 'l', 'y'], 'butter', 'dragonfly'),
];

export default { pages };
/** By chance a reader seldom gets into the circle. */
export const easy = { pages: pages.slice(0, 2) };
