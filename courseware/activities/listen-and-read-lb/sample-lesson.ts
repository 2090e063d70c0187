/*
 * Sample lesson about bees: a cover with one title, four pages, and a dictionary for their bold
 * words. The words named after each text become numbers in `bookPage`; the book later joins the
 * printed words of a group into a name and looks it up in `dictionary`. A name without an entry
 * opens no card, so the two lists have to match.
 */
import { say } from '#framework/media';
import { bookPage, bookTitle, entry, scene } from './sample-page';

/**
 * Kept in one place so that the card shows the same words that are spoken.
 */
const idiom = 'as busy as a bee: always working';

/**
 * Dictionary keys are the words as printed, without braces or marks. "{sweet}" is found under
 * "sweet" and then uses its `adjective` entry. "golden honey" covers two words, numbers 5 and 6 on
 * the last page, and leads to the entry for "gold".
 */
export default {
  cover: scene('garden', 'honey-pot', 'honeybee', 'honeybee'),
  titles: [{ ...bookTitle('Where Does Honey Come From?', 520, 100), x: 140, y: 60 }],
  introSound: { sound: say('This book tells how bees make honey.') },
  textPageFont: { fontSize: '13pt', fontWeight: 'bold', fill: '#17304f' },
  lightColor: '#e0481c',
  pages: [
    bookPage(
      scene('garden', 'beehive', 'honeybee', 'tulip'),
      'Thousands of bees live together in a hive .\nEach bee has its work .',
      'hive',
      'bee',
    ),
    bookPage(
      scene('garden', 'sunflower', 'honeybee', 'hibiscus'),
      'A bee flies from flower to flower .\nIt drinks the {sweet} nectar and carries it home .',
      '{sweet}',
      'nectar',
    ),
    bookPage(
      scene('garden', 'honeybee', 'honeybee', 'honeybee'),
      'In the hive , they put the nectar\ninto little rooms of wax .\nThe nectar is still thin , like water .\nSo the bees beat their wings , and the wind dries it .',
      'wax',
    ),
    bookPage(
      scene('room', 'honey-pot', 'bread', 'bear'),
      'Now it is thick , golden honey !\nThe bees eat it in winter , and we like it , too .',
      'golden honey',
    ),
  ],
  dictionary: {
    hive: entry('hive', 'noun', 'A home for bees.', 'beehive'),
    bee: {
      ...entry('bee', 'noun', 'A small insect\nthat can fly\nand makes honey.', 'honeybee'),
      idiom: { word: idiom, sounds: say(idiom) },
    },
    sweet: {
      ...entry('sweet', 'noun', 'A small thing to eat\nthat has a lot of\nsugar in it.', 'candy'),
      adjective: entry('sweet', 'adjective', 'It tastes like sugar\nor honey.', 'honey-pot'),
    },
    nectar: entry('nectar', 'noun', 'The sweet juice in a flower. Bees and\nbutterflies drink it.'),
    wax: {
      ...entry('wax', 'noun', 'Something soft that\nbees make. People make\ncandles from it.', 'candle'),
    },
    'golden honey': {
      ...entry('gold', 'noun', 'A yellow metal that\nshines. Golden things\nhave its colour.', 'coin'),
      hasComeFrom: true,
    },
  },
};
