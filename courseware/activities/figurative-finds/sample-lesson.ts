/*
 * Supplies two passages that take different paths through the activity. The horse poem has a
 * title, an author and three meanings; the moon text has no headings and four meanings, which need
 * flatter boxes. The sentences of the moon text are shared between its passage and the second
 * preview page, so they have to be changed in one place only.
 */
import { picture, say } from '#framework/media';

/**
 * Keeps the written and the spoken text the same.
 */
const heard = (text: string) => ({ text, sound: say(text) });
/**
 * Both ends are included: range(3, 6) gives 3, 4, 5, 6.
 */
const range = (from: number, to: number) => Array.from({ length: to - from + 1 }, (_, i) => from + i);

/** A full page. */
const NIGHT = [
  'At night I look up at the sky.',
  'The moon is as round as a ball.',
  'The grasshoppers sing in the grass.',
  'A little owl sits in the tree.',
  'It sings for me, too.',
];

/**
 * Word numbers start at 0 in each passage, and a punctuation mark has a number of its own. In the
 * poem "run like the wind" is 3 to 6 and the full stop is 7, so the second sentence starts at 8.
 * The compared words are 1, "horse", and 6, "wind". If a word is added or removed, readIndex,
 * optionIndex and comparingIndex must be counted again from there on. The choices keep the order
 * of optionIndex, and rightChoiceIndex 1 points to the second entry in both.
 */
export default {
  passages: [
    {
      horn: { image: picture('horse', 170, 170) },
      hasTitle: true,
      sentences: [
        heard('My Horse'),
        heard('Tom Lee'),
        heard('My horse can run like the wind.'),
        heard('We ride to the sea.'),
      ],
      text: [
        { words: 'My horse can run like the wind.', x: 150, y: 190 },
        { words: 'We ride to the sea.', x: 150, y: 230 },
      ],
      beginSound: { sound: say('This poem is about a horse.') },
      // My horse can run like the wind . We ride to the sea .
      readIndex: [range(0, 7), range(8, 13)],
      optionIndex: [range(0, 1), range(3, 6), range(10, 12)],
      choices: [
        { ...heard('My horse'), isRight: false },
        { ...heard('run like the wind'), isRight: true },
        { ...heard('to the sea'), isRight: false },
      ],
      rightChoiceIndex: 1,
      rightChoice: { sound: say('run like the wind') },
      wrongChoice: {
        sounds: [say('No, these words compare nothing.')],
        btn: { sounds: [say('Look for the word like.')] },
      },
      options: [
        { ...heard('The horse is very fast.'), isRight: true },
        { ...heard('The horse is cold.'), isRight: false },
        { ...heard('The horse can fly.'), isRight: false },
      ],
      comparingIndex: [[1], [6]],
      comparingTo: { sound: say('to') },
    },
    {
      horn: { image: picture('full moon', 170, 170) },
      hasTitle: false,
      sentences: NIGHT.map(heard),
      text: NIGHT.map((words, i) => ({ words, x: 150, y: 70 + 40 * i })),
      beginSound: { sound: say('This is about the moon.') },
      // … 9 The moon is as round as a ball . 18 The grasshoppers sing in the grass . …
      readIndex: [range(0, 8), range(9, 17), range(18, 24), range(25, 32), range(33, 39)],
      optionIndex: [range(9, 10), range(12, 16), range(19, 23)],
      choices: [
        { ...heard('The moon'), isRight: false },
        { ...heard('as round as a ball'), isRight: true },
        { ...heard('grasshoppers sing in the grass'), isRight: false },
      ],
      rightChoiceIndex: 1,
      rightChoice: { sound: say('as round as a ball') },
      wrongChoice: {
        sounds: [say('No, these words compare nothing. Look for the word as.')],
        btn: { sounds: [] },
      },
      options: [
        { ...heard('The moon is a circle.'), isRight: true },
        { ...heard('We can play with the moon.'), isRight: false },
        { ...heard('The moon is very small.'), isRight: false },
        { ...heard('The moon looks like a grasshopper.'), isRight: false },
      ],
      comparingIndex: [[10], [16]],
      comparingTo: { sound: say('to') },
    },
  ],
  preview: [
    {
      title: 'My Horse',
      subTitle: 'Tom Lee',
      sectionImage: { animal: 0, type: [0, 0, 0] },
      text: [{ x: 150, y: 150, words: 'My horse can run like the wind.\nWe ride to the sea.' }],
      arrowPos: { x: 200, y: 500 },
    },
    {
      text: [{ x: 150, y: 100, words: NIGHT.join('\n') }],
      arrowPos: { x: 200, y: 500 },
    },
  ],
};
