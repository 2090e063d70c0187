import { isLineEnd, lineEnd, type Run } from './markup';

export interface WrapRules {
  /** No line is longer, but for a single word; without it none is broken. */
  maxwidth?: number;
  /** Every word and every blank between words becomes a run of its own. */
  wordByWord: boolean;
  /** Width of one character in the style of its run. */
  measure(character: string, run: Run): number;
}

const BLANK = 0;

/** Breaks runs into lines. The result always ends with a line end. */
export function wrapRuns(
  runs: readonly Run[],
  { maxwidth = Infinity, wordByWord, measure }: WrapRules,
): Run[] {
  const tokens: { text: string; run: Run; id: number }[] = [];
  const END = { text: '\n', run: lineEnd(), id: -1 };
  /** For each character of the whole text the run that holds it. */
  const holders = runs.flatMap((run, i) =>
    Array.from({ length: run.text.length }, () => ({ run, id: i + 1 })),
  );
  let position = 0;

  for (const paragraph of runs
    .map(({ text }) => text)
    .join('')
    .split('\n')) {
    let lineWidth = 0;
    const words = paragraph.split(' ');
    for (const [i, word] of words.entries()) {
      const holderOf = (offset: number) => holders[position + offset];
      const letters = word.split('').map((text, offset) => ({ text, ...holderOf(offset) }));
      const wordWidth = letters.reduce((sum, { text, run }) => sum + measure(text, run), 0);
      const blank = i < words.length - 1 ? holderOf(word.length) : undefined;
      const blankWidth = blank ? measure(' ', blank.run) : 0;

      if (lineWidth + wordWidth > maxwidth) {
        if (tokens.at(-1)?.text === ' ') tokens.pop();
        tokens.push(END);
        lineWidth = 0;
      }
      lineWidth += wordWidth + blankWidth;
      tokens.push(...letters);
      if (blank && wordByWord) tokens.push({ text: ' ', run: { ...blank.run, data: {} }, id: BLANK });
      else if (blank) tokens.push({ text: ' ', ...blank });
      position += word.length + 1;
    }
    tokens.push(END);
  }

  const wrapped: Run[] = [];
  for (const { text, run, id } of tokens) {
    const last = wrapped.at(-1);
    if (id === END.id) wrapped.push(lineEnd());
    else if (last && !isLineEnd(last) && last.indexflag === id) last.text += text;
    else wrapped.push({ ...run, text, indexflag: id });
  }
  return wrapped;
}
