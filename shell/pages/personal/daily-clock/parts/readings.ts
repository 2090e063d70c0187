import type { SpeechScore } from '#shell/lib/api/clockin';
import type { Sentence } from '#shell/lib/api/dubbing';
import { wordColour, wordTokens } from '#shell/lib/speech';

/** A sentence of the day, and how the child has read it. */
export interface Reading {
  readonly sentence: Sentence;
  readonly tokens: string[];
  take?: { path: string; seconds: number };
  /** The last score. It stays until a newer take has one. */
  score?: SpeechScore;
  /** Path of the take that has this score. */
  scored?: string;
}

export const readingOf = (sentence: Sentence): Reading => ({
  sentence,
  tokens: wordTokens(sentence.sentenceContent),
});

/** The words of a sentence with their colours. Equal words take their scores in the order in which they were read. */
export function colouredWords({ tokens, take, score, scored }: Reading): { word: string; color?: string }[] {
  const left = take && take.path === scored ? [...(score?.EngineResult.lines[0]?.words ?? [])] : [];
  return tokens.map((word) => {
    const index = word ? left.findIndex(({ text }) => text === word) : -1;
    return index < 0 ? { word } : { word, color: wordColour(left.splice(index, 1)[0].score, [3, 6]) };
  });
}
