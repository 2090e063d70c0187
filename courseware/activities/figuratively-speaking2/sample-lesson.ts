/*
 * A small lesson about one text of three sentences, with the simile in the middle one.
 */
import { clip, say } from '#framework/media';

const lines = [
  'My brother never sits still.\n',
  'At breakfast he is like\na monkey in a tree.\n',
  'Then he goes to school.',
];

/** Words and marks of each sentence, numbered through the whole text. */
let count = 0;
/**
 * Counts on from one sentence to the next: the first gets 0 to 5, with its full stop as 5, the
 * second 6 to 16 and the third 17 to 22. The lines must be mapped in reading order, since they
 * share count.
 */
const sentenceIndex = lines.map((line) => (line.match(/\w+|[.,!?]/g) ?? []).map(() => count++));

export default {
  playVideo: {
    splashScreen: { video: clip('Some words paint pictures. Can you find them?') },
    end: { video: clip('You know what a simile is, and what it means. Hooray!') },
  },
  fontFamily: { blackFont: '#000000', redFont: '#2f7fd6', gragFont: '#a3a3a3' },
  playSound: {
    everySound: lines.map((line) => ({ sound: say(line.trim().replaceAll('\n', ' ')) })),
    simileMean: { sound: say('What does this simile mean?') },
    then: { sound: say('Click the answer. Then click the green button.') },
    kindAandPeaceful: { sound: say('he jumps and climbs all the time.') },
  },
  pages: {
    sentence: lines,
    sentenceIndex,
    sentenceRightIndex: 1,
    singleChangeColor: [4, 5, 6, 7, 8, 9],
    subTitle: 'What does this simile mean?',
    title: 'like a monkey in a tree',
    optionText: [
      'He eats bananas.',
      'He lives in the forest.',
      'He jumps and climbs all the time.',
      'He has a long tail.',
    ],
    optionRightIndex: 2,
  },
};
