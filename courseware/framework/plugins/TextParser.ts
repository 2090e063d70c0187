import { CommonRegex } from '../util/CommonRegex';

/** Letters, digits, "_" and "-", with an apostrophe inside: "don't", "well-known". */
const CORE = /[\w-]+(?:'\w+)?/;
/** Runs of marks and of everything else. */
const MARKS = /[.,:;!?…()[\]{}<>"“”‘’'`~@#$%^&*+=|\\/–—，。：；！？、（）《》]/;

export interface ParsedWord {
  wordWithOutPunctuation: string;
  /** The last piece ends with a blank. */
  wordArr: string[];
}

/** Cuts words into their core and their punctuation. */
export class TextParser {
  static ParseSymbol(word: string): ParsedWord {
    const trimmed = word.trim();
    const whole = { wordWithOutPunctuation: trimmed, wordArr: [`${word} `] };
    if (word.includes('—')) {
      const parts = word.split(/(—)/).filter(Boolean);
      return { wordWithOutPunctuation: trimmed, wordArr: withBlank(parts) };
    }
    const core = CORE.exec(word)?.[0];
    if (!core || trimmed.length === 1 || /^\d+([:.,]\d+)+$/.test(trimmed)) return whole;

    const pieces: string[] = [];
    let rest = word;
    while (rest) {
      // The core comes whole, each mark by itself, and what follows the core is kept as well.
      const piece = rest.startsWith(core)
        ? core
        : MARKS.test(rest[0])
          ? rest[0]
          : (/^[^]+?(?=$|[.,:;!?…()[\]{}<>"“”])/.exec(rest)?.[0] ?? rest);
      pieces.push(piece);
      rest = rest.slice(piece.length);
    }
    return { wordWithOutPunctuation: core, wordArr: withBlank(pieces) };
  }

  /** With `needSingle` an apostrophe is a piece of its own: "it's" gives "it", "'", "s". */
  static ParseWordBySingle(word: string, needSingle = false): string[] {
    return needSingle ? word.split(/(')/).filter(Boolean) : [word];
  }
}

const withBlank = (pieces: string[]) => pieces.with(-1, `${pieces.at(-1)} `);

export const hasPunctuation = (word: string) => CommonRegex.textFilter.test(word) || MARKS.test(word);
