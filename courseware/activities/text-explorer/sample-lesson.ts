/*
 * Sample data for the text explorer, a book about penguins, which the tests also play. It follows
 * the child's path: the cover on the shelf, the table of contents, the page with its parts, and
 * the two lists at the end. Pictures and speech are made by the media helpers from short
 * descriptions, and the tests tap those same descriptions and texts.
 */
import { picture, poster, say } from '#framework/media';

/**
 * Line breaks are for print only: 'the largest\npenguin of all' is shown on two lines but spoken
 * as 'the largest penguin of all'.
 */
const entry = (term: string, definition: string) => ({
  text: [term, definition],
  sounds: [say(term), say(definition.replaceAll('\n', ' '))],
});

/**
 * The first row of `sections` is the one that the child has to press, so it names the page that
 * follows. Words between asterisks in `bodyContents` are glossary terms too, and a space keeps the
 * punctuation apart from them.
 */
export default {
  book: {
    image: poster({
      title: 'Penguins',
      line: 'Look and learn',
      things: ['penguin'],
      place: 'snow',
      width: 160,
      height: 190,
    }),
    sound: say('It is called: Penguins.'),
  },
  firstPage: {
    title: 'Penguins',
    sections: [
      ['Birds that swim', '4'],
      ['Eggs and chicks', '8'],
      ['Who eats whom?', '12'],
      ['Glossary', '14'],
      ['Index', '15'],
    ] as [string, string][],
    sound: say('It tells about birds that swim.'),
  },
  mainPage: {
    title: { x: 48, y: 38, text: 'Birds that swim' },
    headings: [
      { x: 48, y: 82, text: 'At home in the sea' },
      { x: 420, y: 50, text: 'How deep can they dive?' },
    ],
    bodyContents: [
      {
        text: 'Penguins are birds , but they\ncannot fly . Their wings are\n*flippers* . They swim with them .',
        x: 48,
        y: 112,
      },
      { text: 'Thick *feathers* and a layer of\nfat keep them warm .', x: 48, y: 330 },
      {
        text: 'Penguins dive for fish and *krill* .\nThe *emperor* penguin dives\ndeeper than all other birds .',
        x: 420,
        y: 80,
      },
    ],
    picContents: [
      { image: picture('squeezed penguin', 184, 120), x: 110, y: 195, text: 'A penguin on the ice' },
      {
        image: picture('Emperor 560 King 340 Adelie 180 barchart', 250, 130),
        imageFrame: picture('orange lit frame', 264, 144),
        x: 460,
        y: 165,
        text: 'How deep penguins dive, in metres',
      },
    ],
    sideBarContents: {
      bg: { image: picture('blue panel', 300, 130), x: 440, y: 350 },
      sideBar: 'Did you know?',
      contents: 'A penguin can drink sea water. It gets rid of the salt through its beak.',
    },
  },
  glossaryContents: [
    entry('emperor', 'the largest\npenguin of all'),
    entry('feathers', 'what keeps a\nbird warm and dry'),
    entry('flippers', 'flat arms that\nare good for swimming'),
    entry('krill', 'very small animals\nin the sea, like shrimps'),
  ],
  indexContents: [
    'chicks 8, 9',
    'diving 5',
    'emperor penguin 5, 9',
    'feathers 4',
    'flippers 4',
    'krill 5, 12',
    'seals 12',
  ],
};
