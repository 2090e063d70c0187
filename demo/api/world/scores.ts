const between = (least: number, most: number, seed: number) => least + (seed % (most - least + 1));

/**
 * How a child reads a sentence, in points of 100 for each word: most words well, one of them weakly, and now and then
 * one quite wrong. The same seed gives the same scores.
 */
export function readWords(text: string, seed: number): { word: string; score: number }[] {
  const words = text.match(/[a-z]+(?:[-'][a-z]+)?/gi) ?? [];
  const weak = seed % words.length;
  const wrong = seed % 3 === 0 ? (weak + 1) % words.length : -1;
  return words.map((word, i) => {
    if (i === weak) return { word, score: between(40, 56, seed) };
    if (i === wrong) return { word, score: between(12, 26, seed) };
    return { word, score: between(78, 99, seed + i * 7 + word.length) };
  });
}

export const average = (scores: { score: number }[]): number =>
  Math.round((10 * scores.reduce((sum, { score }) => sum + score, 0)) / Math.max(scores.length, 1)) / 10;
