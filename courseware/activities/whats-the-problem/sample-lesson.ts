/*
 * Supplies two lessons for the activity on problems and solutions: a full default one and an easy
 * variant that swaps in a text of two sentences. Small helpers pair a text with its speech, and
 * one of them also works out a time for each sentence, so that text, sound and timing come from
 * one string. Places and font sizes are fractions, which the activity multiplies by the width and
 * height of the stage.
 */
import { picture, say } from '#framework/media';

const signal = (text: string) => ({ text, sound: say(text) });
/**
 * Cuts at white space after a full stop, exclamation or question mark, and the mark stays with its
 * sentence. A time is 400 plus 62 per character: 'It broke.' has 9, which gives 958, and 'We fixed
 * it.' has 12, which gives 1144.
 */
const read = (text: string) => ({
  text,
  splitTime: text.split(/(?<=[.!?])\s/).map((sentence) => 400 + 62 * sentence.length),
  sound: say(text.replaceAll('\n', ' ')),
});

/**
 * Both answers are indexes from 0 into sentenceArr, whose entries follow the sentences of the text
 * in order.
 */
const lesson = {
  problems: [signal('The problem is'), signal('challenge'), signal('difficulty')],
  solutions: [signal('One solution is'), signal('fix'), signal('resolve')],
  readArticle: {
    rightPic: { x: 0.66, y: 0.28, image: picture('bicycle', 200, 200) },
    rightWord: { x: 0.69, y: 0.64, text: 'a flat tyre', fontSize: 0.035 },
    article: {
      ...read(
        `Mia rides her bike to school.
One morning, she has a problem:
the front tyre is flat!
Her father looks at the tyre and
finds a little hole.
He fixes it with a patch.
Then Mia pumps up the tyre.
Now she can ride again!`,
      ),
      x: 0.08,
      y: 0.16,
      fontSize: 0.039,
    },
    articleWidth: {
      ...read(
        `Sea turtles lay their eggs on the beach at night.
The little turtles must find the sea, so they go to the brightest place.
Long ago, that was always the sea.
Many turtles now go to the lamps of a town and get lost!
So some towns turn off the lamps near the beach.
You can see the stars there, too.`,
      ),
      x: 0.07,
      y: 0.09,
      fontSize: 0.034,
      sentenceArr: [
        'Turtles lay eggs\non the beach.',
        'Little turtles go to\nthe brightest place.',
        'The sea was the\nbrightest place.',
        'Turtles go to the lamps\nand get lost.',
        'Turn off the lamps\nnear the beach.',
        'You can see the stars.',
      ],
      problemAnswer: 3,
      solutionAnswer: 4,
    },
  },
  articleHeight: {
    ...signal('There is a lot\nof plastic in\nthe sea.'),
    x: 0.08,
    y: 0.38,
    fontSize: 0.05,
    solutions: [
      { ...signal('Use a bag of cloth.'), x: 0.66, y: 0.365, fontSize: 0.039 },
      { ...signal('Take rubbish home.'), x: 0.66, y: 0.515, fontSize: 0.039 },
      { ...signal('Clean the beach.'), x: 0.66, y: 0.665, fontSize: 0.039 },
    ],
  },
};

export default lesson;

/** With few words, among which chance finds the boxes. */
export const easy = {
  ...lesson,
  readArticle: {
    ...lesson.readArticle,
    articleWidth: {
      ...lesson.readArticle.articleWidth,
      ...read('It broke. We fixed it.'),
      sentenceArr: ['It broke.', 'We fixed it.'],
      problemAnswer: 0,
      solutionAnswer: 1,
    },
  },
};
