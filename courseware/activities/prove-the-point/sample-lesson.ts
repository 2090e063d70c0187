/**
 * Sample data for the activity: two short texts, each with its sentence ranges and three candidate
 * reasons. The helpers fill in what the pages share, so a page spells out just its text, counts
 * and reasons. The second export holds the first page alone.
 */
const frame = { startX: 18, startY: 10, width: 440, height: 230, lastwidth: 440, lastheight: 300 };
const reason = (sentence: string) => ({ sentence, position: { width: 285, height: 54 } });

/** Sentences of so many words and marks each. */
function ranges(counts: number[], point: number) {
  // Each range begins where the last one ended, and stop is inclusive. Counts 7, 6, 7, 22, 9, 5
  // with point 5 give 0-6, 7-12, 13-19, 20-41, 42-50 and 51-55, and only the last gets isture.
  let start = 0;
  return counts.map((count, i) => {
    const range = { start, stop: start + count - 1, isture: i === point };
    start += count;
    return range;
  });
}

/**
 * The best reason must stand first in answerList, since the boxes are judged by index and shuffled
 * only for display. allSentence repeats that same reason.
 */
const pages = [
  {
    positionInit: frame,
    article:
      'Dogs help people.\nSome dogs find children\nwho are lost in the snow.\nOther dogs look after sheep.',
    sentence: ranges([4, 10, 6], 0),
    answerList: [
      reason('Some dogs lead people\nwho cannot see.'),
      reason('Many dogs like to play\nwith a red ball.'),
      reason('My dog has a long\nbrown tail.'),
    ],
    allSentence: 'Some dogs lead people\nwho cannot see.',
  },
  {
    positionInit: frame,
    article:
      'Trees give us wood and fruit.\nBirds build nests in them.\nGrasshoppers and caterpillars eat their leaves.\nWhen the sun is hot, we sit in their shade\nand read a book, or play with our friends.\nTheir roots hold the earth when it rains.\nWe all need trees.',
    sentence: ranges([7, 6, 7, 22, 9, 5], 5),
    answerList: [
      reason('Trees keep the air clean.'),
      reason('A tree can be very old.'),
      reason('Leaves fall in autumn.'),
    ],
    allSentence: 'Trees keep the air clean.',
  },
];

export default { pages };

/** Can be solved by chance. */
export const easy = { pages: pages.slice(0, 1) };
