/*
 * Makes four sample pages whose right answer is worked out from the number of syllables.
 */
import { picture, say } from '#framework/media';

/**
 * `answer` is a position, not a count: three syllables with [3, 1, 2] give 0.
 */
const page = (syllables: string[], syllablesOption: [number, number, number]) => ({
  image: picture(syllables.join(''), 200, 200),
  sound: [say(syllables.join('')), say(syllables.join(', '))],
  syllablesOption,
  answer: syllablesOption.indexOf(syllables.length),
});

export default {
  info: [
    page(['rab', 'bit'], [1, 2, 3]),
    page(['ba', 'na', 'na'], [3, 1, 2]),
    page(['dog'], [2, 3, 1]),
    page(['wa', 'ter', 'mel', 'on'], [2, 4, 3]),
  ],
};
