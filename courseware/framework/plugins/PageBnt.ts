/*
 * Shows the state of each page as a point and reports sideways swipes through two signals. It
 * turns no page and changes no point by itself: whoever listens does that and then calls
 * `setPointState`. Swipes are taken from the game's whole input, not from the row, so they outlive
 * the row unless `destroy` is called.
 */
import { type Group, type Pointer, Signal, type Sprite } from '#stage';
import type { Courseware } from '../core/Courseware';
import { createRow, gameOf, pointAt, type RowPlace } from './IndicatorBnt';

/** 0 not seen, 1 shown now, 2 done. */
export type PointState = 0 | 1 | 2;
export interface PagePoint extends Sprite {
  state?: PointState;
}

/**
 * The order must match `PointState`, which is used as the index.
 */
const LOOKS = ['normalPoint', 'currentPoint', 'completePoint'];
/** A swipe is longer than this. */
const SWIPE = 250;

/** One point for each page, and the swipes that turn them. */
export class PageBnt {
  readonly onMoveLeft = new Signal<[PageBnt]>();
  readonly onMoveRight = new Signal<[PageBnt]>();
  readonly bntGroup: Group;
  readonly #game: Courseware;
  #pressed?: number;

  constructor(
    owner: Courseware | { game: Courseware },
    readonly num: number,
    place: RowPlace = {},
  ) {
    this.#game = gameOf(owner);
    this.bntGroup = createRow(this.#game, Array<string>(num).fill(LOOKS[0]), place);
    this.#game.input.onDown.add(this.#press);
    this.#game.input.onUp.add(this.#release);
  }

  setPointState(index: number, state: PointState): void {
    const point = this.getPointState(index);
    if (!point) return;
    point.state = state;
    point.loadTexture(LOOKS[state]);
  }

  /**
   * Gives the point itself; its `state` is unset until `setPointState` has run.
   */
  getPointState(index: number): PagePoint | undefined {
    return pointAt(this.bntGroup, index);
  }

  destroy(): void {
    this.#game.input.onDown.remove(this.#press);
    this.#game.input.onUp.remove(this.#release);
    this.bntGroup.destroy();
  }

  readonly #press = ({ x }: Pointer) => void (this.#pressed = x);

  readonly #release = ({ x }: Pointer) => {
    // Pressing at 600 and releasing at 300 gives -300, a move to the left; exactly 250 is no
    // swipe. A release without a press counts as 0.
    const moved = this.#pressed === undefined ? 0 : x - this.#pressed;
    this.#pressed = undefined;
    if (moved > SWIPE) this.onMoveRight.dispatch(this);
    else if (moved < -SWIPE) this.onMoveLeft.dispatch(this);
  };
}
