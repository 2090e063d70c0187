export interface PracticeWord {
  /** Underscores stand for the affix. */
  question: string;
  /** It can't take the affix. */
  no?: boolean;
  word: string;
  sound: string;
  /** Letters that change when the affix is added, and what stands before them. */
  splita?: string;
  splitb?: string;
}

export interface Card {
  text: string;
  /** Number of the blank where it belongs, from 0. */
  answer: number;
}

export interface Article {
  text: string;
  sound: string;
  /** Milliseconds for each word. */
  time: number[];
}

export interface Lesson {
  ffix: { type: 'Preffix' | 'Suffix'; text: string; wholeWord: string[]; sound: string };
  practice: { arr: PracticeWord[]; amount: number };
  reading: {
    image: string;
    choice: Card[];
    /** With blanks; `helpWords` gives a phrase for each of them. */
    questionArticle: Article & { helpWords: string[][] };
    article: Article;
  };
  sentenceOptions?: { text: string; sound: string; position: { y: number } }[];
}

export const BLACK = '#000';
export const textStyle = (fontSize: number, fill = BLACK) => ({
  font: 'Century Gothic',
  fontWeight: 'bolder',
  fontSize,
  fill,
});
