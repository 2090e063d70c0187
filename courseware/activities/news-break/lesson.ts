interface Place {
  x: number;
  y: number;
}

/** A text of the front page or of the article. */
export interface Passage extends Place {
  text: string;
  fontSize?: string;
  fontWeight?: string;
  sound?: string;
  lineSpacing?: number;
}

/** A picture of another piece of news. */
export interface News extends Place {
  image: string;
  /** Else it is 80 high. */
  scale?: number;
  sound?: string;
  text: string;
  /** The text begins at the left edge of the picture, not below its middle. */
  align?: unknown;
}

export interface Option {
  text: string;
  isRight?: boolean;
  /** Where it belongs, when the options are put in order. */
  y?: number;
}

interface Tip {
  image: string;
  sound?: string;
}

export interface Question {
  question: string;
  questionHead?: string;
  /** Numbers of its words that are bold. */
  questionHeadBold?: number[];
  /** Smaller, and not bold. */
  sizeTitle?: unknown;
  sound?: string;
  /** Exactly two options have to be ticked. */
  chooseMany?: boolean;
  /** The options have to be put in order. */
  dragSort?: boolean;
  options: Option[];
  firstTip?: Tip;
  secondTip?: { sound: string };
  rightSound?: { sound: string };
  tipRightSound?: { sound: string };
}

export interface Lesson {
  /** The child looks for the article first. */
  needIntro?: boolean;
  /** What is looked for. */
  title?: string;
  info?: {
    parts: Passage[];
    news?: News[];
    /** A heading and the links below it. */
    mls?: (Place & { text: string; fontSize?: string })[];
    submitPos: Place;
  };
  pageTitle: string;
  website: string;
  article: { passages: Passage[]; questions: Question[] };
}

export function isAnswerable({ dragSort, chooseMany, options }: Question): boolean {
  if (dragSort) return options.length > 1 && options.every(({ y }) => y !== undefined);
  return options.filter(({ isRight }) => isRight).length >= (chooseMany ? 2 : 1);
}
