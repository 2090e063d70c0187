import { clip, picture, poster, say } from '#framework/media';

const said = (text: string) => ({ sound: say(text) });
const card = (things: string, x: number, y: number, width: number, height: number) => ({
  image: picture(`${things}Storycard`, width, height),
  x,
  y,
});
const paragraph = (y: number, text: string) => ({
  text,
  posistion: { x: 50, y },
  sounds: text
    .replaceAll('\n', ' ')
    .split(/(?<=[.!?]) /)
    .map((sentence) => say(sentence)),
});
const option = (y: number, text: string) => ({
  x: 120,
  y,
  image: picture(`${text} card`, 560, 50),
  yellowImg: { image: picture(`${text} lit card`, 560, 50) },
  sound: say(text),
});
const statement = (y: number, name: string, text: string, [x, top]: [number, number], innerText = text) => ({
  alertText: text,
  alterPosition: { x: 110, y },
  sound: say(text),
  innerText,
  innerPosition: { x, y: top },
  chooseBoxSound: said(`Which words tell the ${name}?`),
  rightSound: said(`Yes! You have found the ${name}.`),
  remeberSound: said(`Remember the ${name}: ${text}`),
});

const lesson = {
  boxGroup: {
    characters: card('antDove', 80, 36, 110, 72),
    setting: card('riverTree', 80, 36, 110, 72),
    problem: card('antRiver', 155, 31, 90, 54),
    plot: card('doveLeaf', 256, 38, 110, 80),
    solution: card('antLeaf', 155, 31, 90, 54),
  },
  alertImage: {
    characters: card('antDove', 192, 95, 320, 240),
    setting: card('riverTree', 192, 95, 320, 240),
    problem: card('antRiver', 222, 75, 260, 195),
    plot: card('doveLeaf', 222, 75, 260, 195),
    solution: card('antLeaf', 222, 75, 260, 195),
  },
  stopMapVideo: { video: clip('A story map helps you to remember a story.') },
  readingText: {
    readingTextImg: {
      image: poster({
        title: '',
        line: '',
        things: ['dove', 'ant', 'leaf'],
        place: 'meadow',
        width: 180,
        height: 170,
      }),
      x: 575,
      y: 95,
    },
    article: [
      { ...paragraph(45, 'The Ant and the Dove') },
      paragraph(85, 'A little ant is thirsty, so she\ngoes to the river.'),
      {
        ...paragraph(
          147,
          'But she falls into the water!\nA dove sees her from a tree.\nShe drops a leaf into the river.',
        ),
        lineHeight: true,
      },
      paragraph(235, 'The ant climbs on the leaf.\nNow she is safe.'),
    ],
    questionAndAnswer: {
      answerAndQuestion: [
        option(310, 'The ant is very little.'),
        option(368, 'The ant falls into the water.'),
        option(426, 'The dove sits in a tree.'),
      ],
    },
  },
  sotryMapBoxAnswer: {
    problem: statement(100, 'problem', 'The ant falls into the water.', [262, 262]),
    characters: statement(164, 'characters', 'an ant and a dove', [180, 145]),
    /** Belongs into no box. */
    other: statement(228, 'end', 'The ant and the dove fly away.', [0, 0]),
    solution: statement(292, 'solution', 'The leaf carries the ant to the land.', [230, 505]),
    setting: statement(356, 'setting', 'by a river', [510, 145]),
    plot: statement(
      420,
      'plot',
      'An ant is thirsty and falls into a river.\nA dove sees her and drops a leaf.',
      [200, 372],
    ),
  },
};

export default lesson;

/** Sentences of one word: each word takes presses. */
export const easy = {
  ...lesson,
  sotryMapBoxAnswer: Object.fromEntries(
    Object.entries(lesson.sotryMapBoxAnswer).map(([name, answer]) => [name, { ...answer, alertText: name }]),
  ),
};
