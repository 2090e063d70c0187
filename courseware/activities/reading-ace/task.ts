import type { Sounds, Step } from '#flow';

export interface Option {
  words: string;
  isRight?: boolean;
  /** The place in the right order, from 0. */
  sequence?: number;
}

export interface Question {
  /** One answer, several ones, or an order. */
  type: number;
  words: string;
  options: Option[];
  optionY: number;
  /** Help that the child can ask for. */
  tipBtn: { sounds: string[] };
  /** Said when the first check finds too few or too many answers. */
  fisrtWrongTips?: { sounds: string[] };
}

/** Right, a miss, or not judged: the child hears something and goes on. */
export type Verdict = 'right' | 'miss' | { say: Sounds };

/** What the child does to answer a question. */
export interface Task {
  /** Lets the child answer until the step ends. */
  open(answering: Step): void;
  /** There is nothing to judge. */
  readonly isEmpty: boolean;
  judge(isSecondPass: boolean): Verdict;
  /** Shows what is right and what is wrong. */
  mark(): void;
  /** Follows the marks of the first pass. */
  readonly advice: Sounds;
  /** Takes away what was wrong. */
  clear(): void;
  /** Shows what is still to be done, and gives what is said to it. */
  reveal(): Sounds;
}
