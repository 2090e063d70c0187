import { cutout, picture, say } from '#framework/media';

/** The first word of a page is the one that is asked for. */
const page = (...words: string[]) =>
  words.map((word) => ({ sound: say(word), pic: picture(word, 134, 134) }));

export default [
  page('popcorn', 'balloon', 'hat'),
  page('ticket', 'kite', 'ball'),
  [
    {
      sound: say('rabbit'),
      pic: picture('rabbit', 134, 134),
      json: cutout('rabbit', 150, 150),
      x: 60,
      y: 60,
      scale: 1,
    },
    ...page('monkey', 'elephant'),
  ],
  page('roller coaster', 'Ferris wheel', 'clown'),
  page('ice cream', 'pizza', 'lemon'),
];
