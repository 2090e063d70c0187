/*
 * Three pages that ask for a word by its meaning, each with a dictionary entry for the tip. A
 * helper derives the positions, the list of bold words and the sounds from the texts, so a page is
 * written down just once.
 */
import { picture, say } from '#framework/media';

/**
 * Its four fields become the texts of the tip in this order, with the kind put in brackets.
 */
interface Entry {
  /** As it stands in a dictionary. */
  word: string;
  kind: string;
  means: string;
  example: string;
}

/**
 * Brackets are shown but not spoken: "(verb)" is read as "verb".
 */
const spoken = (word: string) => ({ word, sound: say(word.replace(/[()]/g, '')) });

/**
 * Texts start 130 apart, at 110 and 240 for two of them. Two bold words with a single space
 * between them count as one phrase, so "*ice* *cream*" is listed as "ice cream", while a bold word
 * on its own is listed alone.
 */
const page = (
  number: number,
  scene: string,
  str: string[],
  [question, answer]: [string, string],
  { word, kind, means, example }: Entry,
  thing: string,
) => ({
  bg: picture(`${scene}Bg`, 800, 600),
  str,
  position: str.map((_, i) => ({ x: 60, y: 110 + 130 * i })),
  style: { fontSize: '28pt', fill: '#000' },
  'correct-word': answer,
  boldword: str.flatMap((text) =>
    [...text.matchAll(/\*(\w+)\*( \*(\w+)\*)?/g)].map(([bold]) => bold.replaceAll('*', '')),
  ),
  clickthewordthatmeans: say(question),
  'correct-word-audio': say(answer),
  'page-num': number,
  sample: { str: [word, `(${kind})`, means, example].map(spoken), pic: picture(thing, 180, 180) },
});

/**
 * The answers "leaped" and "disappeared" differ from their entries, while "ice cream" equals its
 * own, so both ways of opening the tip occur.
 */
export default {
  'total-pages': 3,
  pages: [
    page(
      1,
      'frog',
      ['The *green* frog saw a fly.\nIt *leaped* into the air!', 'The fly was *faster*.'],
      ['Which word means: jumped high?', 'leaped'],
      { word: 'leap', kind: 'verb', means: 'to jump high or far', example: 'Frogs can leap far.' },
      'frog',
    ),
    page(
      2,
      'sun',
      ['It was a *hot* day.\nMia ate *ice* *cream*.', 'Her little *brother*\nhad a *lemon*.'],
      ['Which words mean: a sweet, cold food?', 'ice cream'],
      { word: 'ice cream', kind: 'noun', means: 'a sweet, cold food', example: 'I like ice cream.' },
      'ice cream',
    ),
    page(
      3,
      'snowman',
      ['The *snowman* had a *carrot*\nfor a nose.', 'The sun came out.\nSlowly he *disappeared*.'],
      ['Which word means: went away?', 'disappeared'],
      {
        word: 'disappear',
        kind: 'verb',
        means: 'to go away so that nobody can see you',
        example: 'The snow will disappear in spring.',
      },
      'snowman',
    ),
  ],
};
