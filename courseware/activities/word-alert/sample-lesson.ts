/*
 * Supplies two words, each with its kind, its meaning and three example sentences that go with a
 * picture and a clip. One helper builds an entry from a few texts, so that the spoken and the
 * written meaning stay side by side.
 */
import { clip, picture, say } from '#framework/media';

const word = (
  word: string,
  y: number,
  {
    type,
    means,
    lines,
    examples,
  }: { type: string; means: string; lines: string; examples: [string, string][] },
) => ({
  word,
  bgPosition: { x: 364, y },
  wordType: type,
  wordMeans: lines,
  wordDes: means,
  sound: [say(word), say('What does it mean?'), say(means)],
  audioImage: examples.map(([thing, sentence]) => ({
    image: picture(`${thing} card`, 660, 375),
    video: clip(sentence),
  })),
});

/**
 * The heights 166 and 366 are the middles of the two text boxes in the activity, so each word sits
 * on its plate.
 */
export default {
  words: [
    word('enormous', 166, {
      type: 'adjective',
      means: 'Enormous means very, very big.',
      lines: 'Enormous means\nvery, very big.',
      examples: [
        ['elephant', 'An elephant is enormous.'],
        ['whale', 'A whale is enormous, too.'],
        ['mountain', 'Look at that enormous mountain!'],
      ],
    }),
    word('underground', 366, {
      type: 'adverb',
      means: 'Underground means in the earth, below our feet.',
      lines: 'Underground means\nin the earth,\nbelow our feet.',
      examples: [
        ['carrot', 'Carrots grow underground.'],
        ['ant', 'Ants live underground.'],
        ['train', 'Some trains go underground.'],
      ],
    }),
  ],
};
