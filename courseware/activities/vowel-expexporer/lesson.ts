import type { Point } from '#stage';

export interface Tile {
  text: string;
  sound?: string;
}
export interface Page {
  fy: 'a' | 'e' | 'i' | 'o' | 'u';
  longOrShort: 'long' | 'short';
  /** The word of a picture. */
  sound?: string;
  image?: string;
  /** The first one is right. */
  chooseItems: Tile[];
}
export interface Lesson {
  pages: Page[];
  bg: string | { image: string };
  /** The tiles are words; else they are the vowels of a picture's word. */
  isChooseWord?: boolean;
  isClickRead?: boolean;
  isNeedTip?: boolean;
  centerImage?: Point & { image: string };
  centerImageDown?: Point & { image: string };
  /** Somebody who walks while something is said. */
  peopleSil1?: { json: string };
  peopleSil2?: { json: string };
  player?: Point;
}
