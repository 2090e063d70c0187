/**
 * Cuts a sentence into words, runs of marks, and every other character by itself; an empty text stands for each blank
 * and at the end.
 */
export const wordTokens = (sentence: string): string[] => [
  ...Array.from(
    sentence.matchAll(/([a-z]+(?:[-'][a-z]+)?|[,."?'!:;()/\d]+|\S)|\s/giu),
    ([, token = '']) => token,
  ),
  '',
];

/** What the child is told about a score of 0 to 100. */
export function remark(score: number): string {
  if (score > 90) return 'Excellent! 你简直太优秀了！';
  if (score > 70) return 'Amazing! 你表现的很棒哦！';
  return score > 50 ? 'Well done~继续努力，你可以说的更好！' : 'Try again~你可以说的更好！';
}

const red = '#F63131';
const orange = '#FF9123';

/** Colour of a word: red below the first limit, orange below the second, else none. */
export const wordColour = (score: number, [wrong, weak]: readonly [number, number]): string | undefined => {
  if (score < wrong) return red;
  return score < weak ? orange : undefined;
};

/** Colour behind a score: green above the first limit, orange above the second, else red. */
export const band = (score: number, [good, fair]: readonly [number, number]): string => {
  if (score > good) return '#30D59B';
  return score > fair ? orange : red;
};

/** The best settings that a recorder offers: its highest rate, and a format that every player knows. */
export const recorderSettings = ({
  rates,
  formats,
}: {
  rates: readonly number[];
  formats: readonly string[];
}) => ({
  sampleRate: String(rates.length ? Math.max(...rates) : 48_000),
  format: ['mp3', 'wav', 'aac'].find((format) => formats.includes(format)),
});
