import type { DisplayObject, Group } from '#stage';
import type { Courseware } from '../core/Courseware';
import { createRow, gameOf, pointAt, type RowPlace } from './IndicatorBnt';

const Green = Symbol('green');
const White = Symbol('white');
const Pendding = Symbol('pendding');

/** Shows which page of a homework the child has reached; records nothing. One page alone has no row. */
export class IndicatorHwBnt {
  readonly game: Courseware;
  readonly num: number;
  readonly bntGroup?: Group;
  readonly #tags: (string | symbol)[] = [];

  constructor(owner: Courseware | { game: Courseware }, count: number, place: RowPlace = {}) {
    this.game = gameOf(owner);
    this.game.indicatorBnt = this;
    this.num = count;
    if (count === 1) return;
    this.game.initQuestionList(count);
    const images = Array.from({ length: count }, (_, i) => (i === 0 ? 'ringPoint' : 'whitePoint'));
    this.bntGroup = createRow(this.game, images, place);
    this.#tags = Array<string>(count).fill('white');
  }

  /** The question at `index` is the current one now; the one before it is done. */
  changeBtnColor(index: number): void {
    this.bntGroup?.bringToTop();
    this.setBtnColor(index - 1, Green);
    this.setBtnColor(index, Pendding);
  }

  BtnColorFinish(count = 0): void {
    for (let i = 0; i < count; i++) this.changeBtnColor(i);
  }

  setBtnColor(index: number, state: symbol): void {
    if (!this.bntGroup || !(index in this.#tags)) return;
    this.#tags[index] = state;
    const image = state === Pendding ? 'ringPoint' : state === Green ? 'greenPoint' : 'whitePoint';
    pointAt(this.bntGroup, index)?.loadTexture(image);
  }

  getColor(index: number): string | symbol | undefined {
    return this.#tags[index];
  }

  getColorState() {
    return { Green, White, Pendding };
  }

  /** Hides the row while one of these lies over it. */
  setVisible(...objects: DisplayObject[]): void {
    if (!this.bntGroup) return;
    this.bntGroup.visible = true;
    if (objects.some((object) => object.visible && this.checkOverlap(object))) this.bntGroup.visible = false;
  }

  checkOverlap(object: DisplayObject): boolean {
    return this.bntGroup?.children.some((point) => this.game.checkOverlap(object, point)) ?? false;
  }

  destroy(): void {
    this.bntGroup?.destroy();
  }
}
