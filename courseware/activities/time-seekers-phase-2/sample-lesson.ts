/*
 * Sample lesson about words for one thing and for more than one. Most of it is worked out from one
 * small list of word pairs: the table, its pictures on both sides, and the words of the last page.
 * The letters to be coloured are found by comparing the two words of a pair, so a new pair needs
 * no counting by hand.
 */
import { looks, picture, say } from '#framework/media';

const names = ['Low', 'Middle', 'High'].map((place) => `green${place}SignCardmonster`);
/**
 * The lowest look stands twice, at the start, before the sign goes on to the middle and the high
 * one.
 */
const sign = looks([names[0], names[0], names[1], names[2]], 550, 700);

/**
 * Each row holds the word for one thing, the word for more, and the name of the picture.
 */
const pairs = [
  ['cat', 'cats', 'cat'],
  ['fox', 'foxes', 'fox'],
  ['baby', 'babies', 'baby'],
  ['leaf', 'leaves', 'maple-leaf'],
] as const;
/** Letters that one form has and the other one hasn't. */
const ending = (word: string, other: string): [number, number] => {
  // Finds the first letter that differs. For 'leaves' against 'leaf' that is 3, which gives [3,
  // 6]. When 'fox' is compared with 'foxes' no letter differs, so the result is [3, 3] and nothing
  // is coloured.
  const same = [...word].findIndex((letter, i) => letter !== other[i]);
  return [same < 0 ? word.length : same, word.length];
};
const marked = (word: string, other: string) => ({ word, highIndex: ending(word, other), sound: say(word) });
const spoken = (text: string) => ({ text, sound: say(text) });

/**
 * Some lists depend on their order. In `wordsList` each pair gives the left word and then the
 * right one, the first of `answerList` is the right answer, and `letter`, `wordS.sounds` and
 * `coord` belong together by index.
 */
export default {
  genericPurpleSign: { jsonImage: { json: sign, image: sign } },
  singular: 'One and many',
  titleSound: { sound: say('One thing, and many things!') },
  exampleWordList: [
    { text: 'one cat', img: { image: picture('cat', 95, 95) }, sound: say('one cat') },
    { text: 'two cats', img: { image: picture('two cats', 95, 95) }, sound: say('two cats') },
  ],
  singularOne: { sound: say('That is only one.') },
  followMe: { sound: say('Now there are more. The word ends with s.') },
  wordsList: pairs.flatMap(([one, many]) => [marked(one, many), marked(many, one)]),
  wordsImage: pairs.map(([, , thing], i) => ({ image: picture(`three ${thing}`, 87, 87), y: 102 + 110 * i })),
  wordsImageLeft: pairs.map(([, , thing]) => ({ image: picture(thing, 87, 87) })),
  introduceSound: { sounds: [say('Look what happens at the end of these words.')] },
  cross: true,
  question: 'Which sentence tells about more than one fox?',
  questionSound: { sound: say('Which sentence tells about more than one fox?') },
  questionWord: 'more',
  questionWord1: 'than',
  questionWord2: 'one',
  answerList: [
    'The foxes sleep in their den.',
    'The fox sleeps in its den.',
    'The foxs sleep in their den.',
  ].map(spoken),
  plural1: 'foxes',
  singularAndPlural: 'x + es = xes',
  topic: { sound: say('After x, the word gets e, s.') },
  hooray: ['Hooray!', 'Super!', 'Yes!'],
  wordsList1Introduce: [say("Let's look at some words again.")],
  blueBox: true,
  letter: ['fox', 'es'],
  wordS: { sounds: [say('fox'), say('e, s')] },
  coord: [
    { x: 380, y: 200 },
    { x: 412, y: 200 },
  ],
  finallySound: { sound: say('foxes') },
  wordsList1: pairs
    .slice(1)
    .map(([one, many, thing]) => ({ ...marked(many, one), image: picture(`three ${thing}`, 95, 95) })),
};
