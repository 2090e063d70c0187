/*
 * Builds a four-page book about the desert in which each page has one bold word with a card. The
 * helper page takes a passage with the word between stars and derives from it the speech, the
 * place of the word and the length of the take. The dictionary is then gathered from the finished
 * pages, so the words of the text can be heard without being listed by hand.
 */
import { picture, poster, say } from '#framework/media';

const scene = (place: string, ...things: string[]) =>
  poster({ title: '', line: '', things, place, width: 640, height: 480 });

/**
 * Stars and line breaks serve the printed page; without this they would go into the text to be
 * spoken.
 */
const spoken = (text: string) => text.replaceAll('*', '').replaceAll('\n', ' ');

const front = (x: number, y: number, name: string, width: number, height: number, text: string) => ({
  x,
  y,
  images: [picture(`${name} card`, width, height), picture(`${name} lit card`, width, height)] as [
    string,
    string,
  ],
  sound: say(text),
});

/** A text whose bold word has a card. */
const page = (
  image: string,
  passage: string,
  [word, type, explain]: [string, string, string],
  { thing, example, fill = '#17304f' }: { thing?: string; example?: string; fill?: string } = {},
) => {
  // The star belongs to the word, so a marked word stays one piece. "It is hot in the *desert*."
  // has it at place 5, after five words. The whole first page has 13 pieces, marks included, and
  // so allows 1200 + 13 * 450 = 7050 ms for a take.
  const pieces = passage.match(/[*\w']+|[.,!?]/g) ?? [];
  // The example is the optional fourth line; without it the card has three.
  const lines = [word, type, explain, ...(example ? [example] : [])];
  return {
    image,
    passages: [passage],
    position: [{ x: 56, y: 44 }],
    fontSize: '19pt',
    fillColor: fill,
    lineHeight: 36,
    sounds: [say(spoken(passage))],
    keyWords: [
      {
        wordIndexs: [pieces.findIndex((piece) => piece.startsWith('*'))],
        infos: lines.map((text) => ({ text, sound: say(spoken(text)) })),
        color: '#266d76',
        image: thing && picture(thing, 230, 230),
      },
    ],
    times: 1200 + 450 * pieces.length,
  };
};

/**
 * Between them the pages show both kinds of card: three lines beside a picture, and, for "stem",
 * four lines without one.
 */
const pages = [
  page(
    scene('sunset', 'desert', 'sun', 'cactus'),
    'It is hot in the *desert*.\nThere is very little rain.',
    ['desert', 'noun', 'A place where almost\nno rain falls.'],
    { thing: 'desert' },
  ),
  page(
    scene('sunset', 'two-hump-camel', 'cactus', 'camel'),
    'A *camel* can go for many days\nwithout a drink.',
    ['camel', 'noun', 'A large animal with\none hump or two. It\ncan carry people.'],
    { thing: 'camel' },
  ),
  page(
    scene('sunset', 'cactus', 'cactus', 'lizard'),
    'A cactus has a thick *stem*.\nIt is full of water.',
    ['stem', 'noun', 'The long part of a plant. Leaves and\nflowers grow on it.'],
    { example: 'A tulip has a thin, green stem.' },
  ),
  page(
    scene('night', 'fox', 'scorpion', 'lizard'),
    'Many desert animals are\n*nocturnal*. They sleep in the day,\nwhen it is hot. At night it is cool,\nand they find food.',
    ['nocturnal', 'adjective', 'Awake at night\nand asleep in\nthe day.'],
    { thing: 'owl', fill: '#ffffff' },
  ),
];

/**
 * The pattern leaves out stars, so a bold word is listed under its bare name, the form in which
 * the activity looks it up. Being listed is also what keeps a bold word coloured once its card has
 * been opened.
 */
const words = new Set(pages.flatMap(({ passages }) => passages[0].match(/[\w']+/g) ?? []));

export default {
  home: {
    image: scene('sunset', 'camel', 'desert', 'cactus'),
    pictures: [front(95, 60, 'Life in the desert!', 600, 130, 'Life in the desert!')],
  },
  totalNum: pages.length,
  pages,
  dictionary: Object.fromEntries([...words].map((word) => [word, { sound: say(word) }])),
};
