import type { Text } from '#stage';
import type { Step } from '#flow';
import { Constant } from '#framework/core/Constant';

interface Said {
  text: string;
  sound: string;
}

export interface SimileLesson {
  video50: { video: string };
  word: string;
  /** Holds the word "white", which leads on to the second text. */
  wordIntroduce: string;
  wordIntroduceTimeList: number[];
  sound: string[];
  /** Its last four words are the simile. */
  wordIntroduce2: string;
  likeAs: string[];
  /** Holds the word "like". */
  wordIntroduce3: string;
  wordIntroduceTime: number[];
  /** With three blanks of eight underscores. */
  MirrorsText: string;
  wordList: string[];
  wordSoundList: { sound: string }[];
  rightWordList: string[];
  wordIntroduce4: string;
  which: string;
  /** Two pairs; the second of each is the simile. */
  iLikeEatTacos: Said;
  iEatLikeABird: Said;
  theMouse: Said;
  walking: Said;
}

export const BLACK = '#000000';
export const BLUE = '#3A8EDD';

export const bold = (fontSize: number) => ({
  font: Constant.DEFAULT_FONT,
  fontWeight: 'bold',
  fontSize,
  fill: BLACK,
});

/** A text with its middle at a place. */
export function print(step: Step, text: string, x: number, y: number, fontSize: number): Text {
  const written = step.own(step.game.add.text(x, y, text, bold(fontSize)));
  written.anchor.set(0.5);
  return written;
}
