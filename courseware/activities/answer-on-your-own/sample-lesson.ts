/*
 * Supplies a full lesson of three spreads and four questions for the activity. `spread` and `ask`
 * fill in the layout that their entries share, so the data below mostly names pictures, texts and
 * choices. `question`, `questionSound` and `answerTips` go together by index, so a question added
 * to one belongs in the others at the same place.
 */
import { picture, say } from '#framework/media';
import type { Lesson } from './answer-on-your-own';

const said = (text: string) => ({ sound: say(text) });
const LEFT = { x: 54, y: 370 };
/**
 * Lies past x = 400, the mark by which the book tells whether the last spread has text on its
 * right page and so gets the right page number.
 */
const RIGHT = { x: 440, y: 370 };

/** Two pages, each with a picture over its text. */
const spread = (left: [thing: string, text: string], right: [thing: string, text: string]) => ({
  images: [left, right].map(([thing]) => picture(thing, 240, 240)),
  imagePosition: [
    { x: 95, y: 105 },
    { x: 465, y: 105 },
  ],
  setScale: [1, 1],
  text: [left[1], right[1]],
  position: [LEFT, RIGHT],
  fontSize: ['22px', '22px'],
});
/** The first choice is the right one. */
const ask = (str: string, ...choices: [string, string, string]) => ({
  str,
  textPosition: { x: 56, y: 215 },
  fontSize: '26px',
  choices: choices.map((text, i) => ({
    text,
    answerCheckedNum: i + 1,
    position: { x: 100, y: 296 },
    fontSize: '24px',
  })),
  group: { position: { x: 0, y: 0 } },
  picId: 1,
});

/**
 * A tip counts words through the left text and on into the right one: on page 1, 0 to 5 are "Bees
 * fly from flower to flower." An empty `indexs` lights the page's first picture instead, which is
 * why the first spread has `lightImages`. The last question has `picId` 0, so a miss doesn't open
 * the book, yet its tip is still needed: page -1 brings up the cover when the question starts. The
 * third tip names two pages, and the child has to reach the second before the book can be closed.
 */
export default {
  blueBookCon: {
    text: ['Busy Bees'],
    position: [{ x: 270, y: 110 }],
    fontSize: ['52px'],
    symbol: picture('honeybee', 250, 250),
    symbolPosition: { x: 275, y: 230 },
  },
  bookPages: [
    {
      ...spread(
        ['beehive', 'Bees live in a beehive.\nIn summer there are\nthousands of bees in it.'],
        ['crown', 'One big bee is the queen.\nShe lays all the eggs.'],
      ),
      lightImages: [picture('beehive lit', 240, 240)],
    },
    spread(
      ['sunflower', 'Bees fly from flower to flower.\nThey drink the sweet nectar.'],
      ['honey pot', 'At home they make honey\nfrom the nectar.'],
    ),
    spread(
      ['snowflake', 'In winter there are no flowers.\nThe bees eat their honey.'],
      ['honeybee', 'They sit close together.\nSo they all keep warm.'],
    ),
  ],
  question: [
    ask('Where do bees live?', 'in a beehive', 'in a nest on the ground', 'in a pond'),
    ask('What do bees make honey from?', 'from nectar', 'from eggs', 'from snow'),
    ask(
      'What do bees do in winter?',
      'They eat their honey and sit close together.',
      'They fly from flower to flower.',
      'They turn into beautiful caterpillars.',
    ),
    { ...ask('What is this book about?', 'bees', 'bears', 'trees'), picId: 0 },
  ],
  questionSound: [
    said('Where do bees live?'),
    said('What do bees make honey from?'),
    said('What do bees do in winter?'),
    said('What is this book about?'),
  ],
  answerTips: [
    { sounds: [say('Look at this picture. Who lives here?')], flags: [{ pageNum: 0, indexs: [] }] },
    {
      sounds: [say('This page tells us about honey.')],
      flags: [{ pageNum: 1, indexs: [13, 14, 15, 16, 17, 18, 19, 20] }],
    },
    {
      sounds: [say('These pages tell us about flowers and about winter.')],
      flags: [
        { pageNum: 1, indexs: [0, 1, 2, 3, 4, 5] },
        { pageNum: 2, indexs: [7, 8, 9, 10, 11, 12, 13, 14, 15, 16] },
      ],
    },
    { sounds: [say('Look at the front of the book.')], flags: [{ pageNum: -1, indexs: [1] }] },
  ],
  clickAnswer: said('Click the best answer. Then click the check button.'),
  clickeHere: said('Click here!'),
  correct: said("That's right! You found the answer."),
  no: said('No, that is not it.'),
  noLong: said('No. The right answer is this one.'),
  nextquestion: said('Here is the next question.'),
  letsTryAnother: said("Let's try another one."),
  letsGo: said("You can find answers on your own. Great! Click the arrow. Let's go!"),
} satisfies Lesson;
