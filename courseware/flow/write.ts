import type { DisplayObject, Point, Text } from '#stage';
import { MultiTextCreate, type WordPiece, type WordStyle } from '../framework/plugins/MultiTextCreate';
import type { Step } from './step';

export interface Written {
  /** Words and marks in reading order. */
  words: WordPiece[];
  /** The last one also without a full stop. */
  sentences: WordPiece[][];
}

/** Writes a text word by word, so that words and sentences can be lit and pressed. It goes with the step. */
export function write(
  step: Step,
  text: string,
  place: Point,
  style: WordStyle,
  into?: DisplayObject,
): Written {
  const { wordTextArr, sentenceArr, sentence } = new MultiTextCreate(step.game, into, text, place, style);
  for (const word of wordTextArr) step.own(word);
  return { words: wordTextArr, sentences: sentence.length ? [...sentenceArr, sentence] : sentenceArr };
}

/** The words that a lesson names by number. Numbers without a word are skipped. */
export const piecesAt = <P extends Text>(words: readonly P[], numbers: readonly number[]): P[] =>
  numbers.flatMap((number) => words[number] ?? []);

const lettersOf = (text: string): string => text.replace(/[\s*]+/g, '');

/** The pieces that show a phrase, for each place where it stands. Blanks, line breaks and asterisks don't count. */
export function phrasesIn<P extends Text>(pieces: readonly P[], phrase: string): P[][] {
  const sought = lettersOf(phrase);
  if (!sought) return [];
  const found: P[][] = [];
  for (let from = 0; from < pieces.length; from++) {
    let letters = '';
    let to = from;
    while (to < pieces.length && letters.length < sought.length) letters += lettersOf(pieces[to++].text);
    if (letters !== sought || !lettersOf(pieces[from].text)) continue;
    found.push(pieces.slice(from, to));
    from = to - 1;
  }
  return found;
}
