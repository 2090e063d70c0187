/** Marks that are pieces of their own, unless they stand inside a word. */
const MARKS = String.raw`.,:;!?…()[\]"“”‘’'–—，。：；！？、（）`;
const LETTERS = String.raw`[^\s${MARKS}]+`;
/** An abbreviation ("a.m."), or letters with apostrophes and numbers with points among them ("don't", "10:30"). */
const WORD = new RegExp(String.raw`(?:\p{L}\.){2,}|${LETTERS}(?:(?:['’]|[.,:](?=\d))${LETTERS})*`, 'u');
const PIECES = new RegExp(`${WORD.source}|.`, 'gu');

export interface ParsedWord {
  wordWithOutPunctuation: string;
  /** The last piece ends with a blank. */
  wordArr: string[];
}

/** Cuts what stands between two blanks into words and marks. Nothing is left out. */
export class TextParser {
  static ParseSymbol(word: string): ParsedWord {
    const pieces = (TextParser.isWord(word) && word.match(PIECES)) || [word]; // marks alone stay together
    const core = word.includes('—') ? word : WORD.exec(word)?.[0];
    return {
      wordWithOutPunctuation: (core ?? word).trim(),
      wordArr: pieces.with(-1, `${pieces.at(-1)} `),
    };
  }

  /** With `needSingle` an apostrophe is a piece of its own: "it's" gives "it", "'", "s". */
  static ParseWordBySingle(word: string, needSingle = false): string[] {
    return (needSingle && word.match(/['’] *|[^'’]+/g)) || [word];
  }

  /** False for marks alone. */
  static isWord(text: string): boolean {
    return WORD.test(text);
  }
}
