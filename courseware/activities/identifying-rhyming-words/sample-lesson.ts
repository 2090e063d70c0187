import { picture, say } from '#framework/media';
import type { Lesson } from './identifying-rhyming-words';

/** A thing, its word, and the last part of that, written as it is said. */
const word = ([name, end, thing = name]: [string, string, string?]) => ({
  img: picture(thing, 104, 104),
  sound: say(name),
  rhy: say(end),
});
type Entry = Parameters<typeof word>[0];
/** The first option is the one that rhymes. */
const page = (shown: Entry, ...options: [Entry, Entry, Entry]) => ({
  ...word(shown),
  options: options.map(word),
});

const images = [
  page(['cat', 'at'], ['hat', 'at', 'top-hat'], ['ant', 'ant'], ['cup', 'up', 'hot-beverage']),
  page(['goat', 'oat'], ['boat', 'oat', 'sailboat'], ['gift', 'ift', 'wrapped-gift'], ['bus', 'us']),
  page(['fox', 'ox'], ['box', 'ox', 'package'], ['fish', 'ish'], ['leg', 'egg']),
  page(
    ['snake', 'ache'],
    ['cake', 'ache', 'birthday-cake'],
    ['snail', 'ale'],
    ['ball', 'all', 'soccer-ball'],
  ),
  page(['bear', 'air'], ['chair', 'air'], ['bee', 'ee', 'honeybee'], ['pie', 'eye']),
];

export default { images } satisfies Lesson;

/** Can be solved by chance: all three pictures rhyme. */
export const easy = {
  images: images.map((page) => ({ ...page, options: page.options.map(() => page.options[0]) })),
} satisfies Lesson;
