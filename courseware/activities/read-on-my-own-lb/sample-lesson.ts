/*
 * Describes a book of nine pages about the homes of animals, with an example page that is
 * practised before it. Each page names the word that opens a card, and the dictionary holds the
 * matching entry under the same spelling, so the two must be changed together. Between them the
 * entries cover the different cases: a key of two words, a word with two meanings, an idiom, and
 * one entry, "lodge", that names no picture.
 */
import { say } from '#framework/media';
import { bookPage, bookTitle, entry, scene } from '../listen-and-read-lb/sample-page';

/**
 * Titles are placed by parts of the stage, so x 0.24 and y 0.08 mean 192 and 48 on a stage of 800
 * by 600. The underline is added after the pages are built, and only where the index is 1, which
 * is the second page; the others stay as bookPage made them. The page with the hermit crab has two
 * words with cards, and its second one is written in braces both in the text and in the argument,
 * while its dictionary key is plain "light".
 */
export default {
  hasExample: true,
  example: bookPage(
    scene('garden', 'house', 'girl', 'dog'),
    'This is my home . I live here with my dog .',
    'home',
  ),
  cover: scene('meadow', 'nest-with-eggs', 'snail', 'rabbit'),
  titles: [
    { ...bookTitle('The Homes of Animals', 420, 100), x: 0.24, y: 0.08, scale: 1 },
    { ...bookTitle('Who lives where?', 300, 60), x: 0.31, y: 0.27, scale: 1 },
  ],
  introSound: { sound: say('This book is about the homes of animals.') },
  textPageFont: { fontSize: '13pt', fontWeight: 'bold', fill: '#17304f' },
  lightColor: '#e0481c',
  pages: [
    bookPage(scene('garden', 'nest-with-eggs', 'bird', 'deciduous-tree'), 'Birds build a nest .', 'nest'),
    bookPage(
      scene('meadow', 'rabbit', 'hole', 'carrot'),
      'Rabbits live underground , in a burrow .',
      'burrow',
    ),
    bookPage(scene('garden', 'spider-web', 'spider', 'fly'), 'This spider lives in its web .', 'web'),
    bookPage(
      scene('snow', 'bear', 'evergreen-tree', 'evergreen-tree'),
      'In winter , a bear sleeps in its den .',
      'den',
    ),
    bookPage(scene('garden', 'beehive', 'honeybee', 'honeybee'), 'Bees live in a hive .', 'hive'),
    bookPage(scene('meadow', 'beaver', 'wood', 'wood'), 'A beaver builds its lodge in the water .', 'lodge'),
    bookPage(
      scene('garden', 'snail', 'mushroom', 'leafy-green'),
      'A snail carries its home on its back . It is a shell .',
      'shell',
    ),
    bookPage(
      scene('sea', 'crab', 'spiral-shell', 'coral'),
      'A hermit crab has no shell of its own .\nSo it looks for an empty one and moves in .\nThe crab grows , and soon its home is too small .\nThen it has to look for a {light} , larger shell !',
      'hermit crab',
      '{light}',
    ),
    bookPage(scene('meadow', 'house', 'tent', 'hut'), 'Now tell us about the place where you live !', 'live'),
  ].map((page, i) => (i === 1 ? { ...page, underline: [2] } : page)),
  dictionary: {
    home: entry('home', 'noun', 'The place where\nyou live.', 'house'),
    nest: entry(
      'nest',
      'noun',
      'A bird makes it from\ngrass and little sticks.\nIts eggs lie in it.',
      'nest-with-eggs',
    ),
    burrow: entry('burrow', 'noun', 'A hole in the ground\nthat an animal makes.', 'hole'),
    web: entry('web', 'noun', 'A spider makes it from\nthin threads. Flies get\ncaught in it.', 'spider-web'),
    den: entry('den', 'noun', 'The home of a wild\nanimal, such as a bear,\na fox or a wolf.', 'bear'),
    hive: entry('hive', 'noun', 'A home for bees.', 'beehive'),
    lodge: entry(
      'lodge',
      'noun',
      'The home of a beaver. It is made of\nsticks and mud, and its door is under water.',
    ),
    shell: entry('shell', 'noun', 'The hard part outside\na snail or a crab.', 'spiral-shell'),
    'hermit crab': entry(
      'hermit crab',
      'noun',
      'A crab with a soft\nback. It lives in the\nshell of a dead snail.',
      'crab',
    ),
    light: {
      ...entry('light', 'noun', 'It lets us see. It comes\nfrom the sun or a lamp.', 'lamp'),
      adjective: entry('light', 'adjective', 'Easy to carry:\nnot heavy.', 'feather'),
    },
    live: {
      ...entry('live', 'verb', 'To have your home\nsomewhere.', 'house'),
      idiom: { word: 'Home, sweet home!', sounds: say('Home, sweet home!') },
    },
  },
};
