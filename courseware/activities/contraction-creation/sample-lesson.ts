/*
 * Five pages that differ in whether the apostrophe is given, and a one-page lesson with fewer
 * letters to find.
 */
import { say } from '#framework/media';

const page = (words: [string, string], wordDrag: string, isSign: boolean) => ({
  words,
  wordDrag,
  isSign,
  wordVoice: { sound: say(words[0]) },
  not: { sound: say(words[1]) },
  long: { sound: say(words.join(' ')) },
  short: { sound: say(wordDrag) },
});

/**
 * "shouldn't" has nine slots: at 96 each they would need 864 of the 800 pixels, so the row is
 * drawn at 0.9 and takes about 778.
 */
const lesson = {
  pages: [
    page(['do', 'not'], "don't", true),
    page(['is', 'not'], "isn't", true),
    page(['we', 'are'], "we're", false),
    page(['I', 'am'], "I'm", false),
    page(['should', 'not'], "shouldn't", false),
  ],
};
export default lesson;

/** The children guess: one letter is found sooner. */
export const easy = { pages: [page(['I', 'am'], "'m", true)] };
