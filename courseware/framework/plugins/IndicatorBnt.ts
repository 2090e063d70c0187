/*
 * Keeps a row of points that mirrors how each question was answered. The constructor registers the
 * object as the game's `indicatorBnt`, sets up the question list and draws the row, so points and
 * questions share one index. Every later change runs through one private method that updates tag,
 * picture and recorded answer together. The row helpers at the end hold no state and also serve
 * the other rows of points.
 */
import type { Group, Sprite } from '#stage';
import type { Courseware } from '../core/Courseware';

export interface RowPlace {
  /** Pixels from one point to the next. */
  distance?: number;
  /** The row's middle. */
  width?: number;
  height?: number;
}

const Green = Symbol('green');
const White = Symbol('white');
const Yellow = Symbol('yellow');
const Red = Symbol('red');

/**
 * White has no entry, so it falls back to `whitepoint` with `right` undefined, and no answer is
 * recorded. Yellow counts as not right, like red.
 */
const MARKS = new Map<string | symbol, { image: string; right?: boolean }>([
  ['green', { image: 'greenpoint', right: true }],
  ['yellow', { image: 'yellowpoint', right: false }],
  ['red', { image: 'redpoint', right: false }],
  [Green, { image: 'greenpoint', right: true }],
  [Yellow, { image: 'yellowpoint', right: false }],
  [Red, { image: 'redpoint', right: false }],
]);

/**
 * One point for each question: green when right at once, yellow when right later, red when wrong. What a
 * point shows is recorded for the result.
 */
export class IndicatorBnt {
  static readonly getColorState = { Green, White, Yellow, Red };

  readonly game: Courseware;
  readonly num: number;
  readonly bntGroup: Group;
  readonly #tags: (string | symbol)[];

  constructor(owner: Courseware | { game: Courseware }, count: number, place: RowPlace = {}) {
    this.game = gameOf(owner);
    this.game.indicatorBnt = this;
    this.num = count;
    this.game.initQuestionList(count);
    // `place` is spread last, so a caller's distance replaces the 30.
    this.bntGroup = createRow(this.game, Array<string>(count).fill('whitepoint'), { distance: 30, ...place });
    this.#tags = Array<string>(count).fill('white');
  }

  set(index: number, word: string): void {
    this.#mark(index, word);
  }

  setBtnColor(index: number, state: symbol): void {
    this.#mark(index, state);
  }

  /** What the point was last set to. */
  getColor(index: number): string | symbol | undefined {
    return this.#tags[index];
  }

  /**
   * Depends on the tag left by earlier calls: a wrong answer first makes it red, so the right one
   * after it gives yellow.
   */
  answerRight(index: number): void {
    this.set(index, this.getColor(index) === 'white' ? 'green' : 'yellow');
  }

  answerWrong(index: number): void {
    this.set(index, 'red');
  }

  destroy(): void {
    this.bntGroup.destroy();
  }

  #mark(index: number, tag: string | symbol): void {
    // With 3 points, -1 and 3 are ignored.
    if (!(index in this.#tags)) return;
    const { image, right } = MARKS.get(tag) ?? { image: 'whitepoint' };
    this.#tags[index] = tag;
    pointAt(this.bntGroup, index)?.loadTexture(image);
    if (right !== undefined) this.game.answerQuestion(index, right);
  }
}

export const gameOf = (owner: Courseware | { game: Courseware }): Courseware =>
  'util' in owner ? owner : owner.game;

export const pointAt = (row: Group, index: number) => row.children[index] as Sprite | undefined;

/** A row of points with its middle at the given place. */
export function createRow(
  game: Courseware,
  images: string[],
  { distance = 20, width = 400, height = 580 }: RowPlace,
): Group {
  const row = game.add.group();
  images.forEach((image, i) => {
    const point = game.add.sprite(distance * i, height, image, undefined, row);
    point.anchor.set(0.5);
  });
  // Five points 30 apart around 400 start at 400 - 120 / 2 = 340 and end at 460.
  row.x = width - (distance * (images.length - 1)) / 2;
  return row;
}
