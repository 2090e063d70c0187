/*
 * Turns four riddles into the three parallel lists that the word activity reads: the words, the
 * asking films and the answering films. Index n in each list belongs to the same riddle, so the
 * lists must keep the same order.
 */
import { clip, say } from '#framework/media';

/** The right word stands first. */
const items: { words: string[]; asks: string; answers: string }[] = [
  {
    words: ['octopus', 'whale', 'crab'],
    asks: 'It lives in the sea. It has eight arms.',
    answers: 'Yes! An octopus has eight arms.',
  },
  {
    words: ['umbrella', 'boots', 'coat'],
    asks: 'You hold it over your head. It keeps the rain away.',
    answers: 'Yes! An umbrella keeps your head dry.',
  },
  {
    words: ['hippopotamus', 'giraffe', 'kangaroo'],
    asks: 'It has short legs and a very big mouth. It stays in the water all day.',
    answers: 'Yes! A hippopotamus stays in the water all day.',
  },
  {
    words: ['baker', 'farmer', 'doctor'],
    asks: 'This man gets up very early. He makes bread for us.',
    answers: 'Yes! The baker makes our bread.',
  },
];

/**
 * Each word gets its own sound here; asks and answers become films.
 */
export default {
  theText: items.map(({ words }) => words.map((text) => ({ text, sound: say(text) }))),
  cloze1: items.map(({ asks }) => ({ video: clip(asks) })),
  clozeAnswer1: items.map(({ answers }) => ({ video: clip(answers) })),
};
