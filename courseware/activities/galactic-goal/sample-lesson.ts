import { clip, say } from '#framework/media';

const BLANK = '{{word}}';

/** The right word stands first; the letters at the places in `hidePos` have to be remembered. */
const page = (sentence: string, answers: string[], meaning: string, hidePos: number[]) => ({
  sentence,
  answers,
  sentenceSound: {
    sounds: [say(sentence.replace(BLANK, '_____')), say(sentence.replace(BLANK, answers[0]))],
  },
  wordSound: { sound: say(answers[0]) },
  vedio: clip(meaning),
  hidePos,
});

export default {
  isNeedDemo: true,
  pages: [
    page(
      `The ${BLANK} is the star that gives us light.`,
      ['sun', 'moon', 'rocket'],
      'The sun is a star. It shines in the day.',
      [1],
    ),
    page(
      `An ${BLANK} flies to space in a rocket.`,
      ['astronaut', 'umbrella', 'elephant'],
      'An astronaut works in space.',
      [2, 5],
    ),
    page(
      `We live on the planet ${BLANK}.`,
      ['Earth', 'Mars', 'Jupiter'],
      'The Earth is our home. It goes around the sun.',
      [0, 3],
    ),
  ],
};

/** A child that guesses needs long for more. */
export const easy = {
  isNeedDemo: false,
  pages: [page(`The ${BLANK} is a star.`, ['sun', 'moon', 'rocket'], 'The sun is a star.', [1])],
};
