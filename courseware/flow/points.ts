import type { Courseware } from '../framework/core/Courseware';
import { IndicatorBnt, type RowPlace } from '../framework/plugins/IndicatorBnt';

/**
 * How a row paints its points. "By count" means green without a miss, yellow after one, red after more.
 *
 * | rule       | a miss              | the right answer                                     |
 * | ---------- | ------------------- | ---------------------------------------------------- |
 * | `red`      | red                 | green, or yellow after one miss; after two nothing   |
 * | `paint`    | red                 | by count                                             |
 * | `firstRed` | red, only the first | by count                                             |
 * | `count`    | by count            | by count                                             |
 * | `end`      | nothing             | by count                                             |
 * | `green`    | red                 | green without a miss, else nothing                   |
 */
export type PointRule = 'red' | 'paint' | 'firstRed' | 'count' | 'end' | 'green';

const byCount = (misses: number) => ['green', 'yellow'][misses] ?? 'red';

/** The row of points that shows and records how each question went. */
export class Points {
  readonly row: IndicatorBnt;
  readonly #rule: PointRule;

  constructor(game: Courseware, count: number, rule: PointRule = 'red', place?: RowPlace) {
    this.row = new IndicatorBnt(game, count, place);
    this.#rule = rule;
  }

  /** `misses` counts those before this answer. */
  mark(index: number, misses: number, right: boolean, rule = this.#rule): void {
    const colour = right ? forRight(rule, misses) : forMiss(rule, misses);
    if (colour) this.row.set(index, colour);
  }
}

function forMiss(rule: PointRule, misses: number): string | undefined {
  if (rule === 'end' || (rule === 'firstRed' && misses > 0)) return undefined;
  return rule === 'count' ? byCount(misses + 1) : 'red';
}

function forRight(rule: PointRule, misses: number): string | undefined {
  if ((rule === 'red' && misses > 1) || (rule === 'green' && misses > 0)) return undefined;
  return byCount(misses);
}
