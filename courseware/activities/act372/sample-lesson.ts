/*
 * Holds two pages about bees, each with a text on a sheet of paper, a picture and sentences to be
 * spoken. `passage` derives the written text and the sentences from the same lines, so that each
 * sentence can be found again among the words of the page.
 */
import { picture, poster, say } from '#framework/media';
import { escapeText } from '#framework/util/escapes';

/**
 * Serves both the wide pictures under the text and the one in the panel, which is made at 480 by
 * 360, the size to which the panel fits it.
 */
const scene = (width: number, height: number, place: string, ...things: string[]) =>
  poster({ title: '', line: '', things, place, width, height });

/** A heading and its lines; sentences may run over a line's end. */
const passage = (heading: string, lines: string[]) => ({
  x: 80,
  y: 80,
  passage: escapeText(`<b>${heading}</b><br><br>${lines.join('<br>')}`),
  sentences: [heading, ...lines.join(' ').split(/(?<=[.!?]) /)].map((text) => ({
    text: escapeText(text),
    sound: say(text),
  })),
});
/** A sheet of paper with a picture below the text. */
const sheet = (place: string, ...things: string[]) => [
  { x: 24, y: 84, image: picture('white panel', 900, 660) },
  { x: 94, y: 440, image: scene(760, 270, place, ...things) },
];

/**
 * Lines are joined before they are split after a full stop, an exclamation or a question mark, so
 * "More than fifty" and "thousand bees can live in one hive!" become one sentence. Pictures are
 * drawn 60 higher than their `y` says: the sheet's 84 becomes 24. The second page has its own
 * colour for lit words.
 */
export default {
  beginSound: {
    sound: say('Listen and read. Click a word to hear its sentence. Click a question mark to learn more.'),
  },
  pages: [
    {
      pictures: sheet('garden', 'honeybee', 'tulip', 'blossom'),
      passages: [
        passage('The Honeybee', [
          'Honeybees live together in a hive. More than fifty',
          'thousand bees can live in one hive!',
          'They fly from flower to flower and collect nectar.',
          'At home they make honey from it.',
        ]),
      ],
      annotations: [
        {
          x: 745,
          y: 197,
          position: 'right' as const,
          image: scene(480, 360, 'meadow', 'sunflower', 'honeybee', 'tulip'),
          text: escapeText('Nectar is a sweet juice. Bees find it in flowers.'),
          sound: say('Nectar is a sweet juice. Bees find it in flowers.'),
        },
      ],
    },
    {
      pictures: sheet('meadow', 'sunflower', 'honeybee', 'honeybee'),
      passages: [
        {
          ...passage('A Dancing Bee', [
            'A bee has found many flowers. She flies home and',
            'dances for the other bees.',
            'Her dance tells them where the flowers are.',
            'Congratulations, little dancer! Now all can find them.',
          ]),
          lightColor: '#d2492a',
        },
      ],
    },
  ],
};
