/*
 * Gives a sprite four margins and passes their changes on to the block around it. Each setter
 * stores its value and then calls the function handed to Margins, which leads to parentReDraw;
 * from there the parent is redrawn only if it is a layout block.
 */
import { BoxSprite } from '../core/BoxSprite';

const SIDES = ['marginTop', 'marginRight', 'marginBottom', 'marginLeft'] as const;
type Side = (typeof SIDES)[number];

/** A sprite with margins, for blocks that lay out what they hold. */
export abstract class basesprite extends BoxSprite {
  readonly layoutStyle = new Margins(() => this.parentReDraw());

  /** Lets a block around it place its parts anew. */
  parentReDraw(): void {
    const { parent } = this;
    if (isLayoutBlock(parent)) parent.redraw();
  }
}

class Margins implements Record<Side, number> {
  readonly #values = [0, 0, 0, 0];
  readonly #changed: () => void;

  constructor(changed: () => void) {
    this.#changed = changed;
  }

  get marginTop(): number {
    return this.#values[0];
  }
  set marginTop(margin: number) {
    this.#put(0, margin);
  }
  get marginRight(): number {
    return this.#values[1];
  }
  set marginRight(margin: number) {
    this.#put(1, margin);
  }
  get marginBottom(): number {
    return this.#values[2];
  }
  set marginBottom(margin: number) {
    this.#put(2, margin);
  }
  get marginLeft(): number {
    return this.#values[3];
  }
  set marginLeft(margin: number) {
    this.#put(3, margin);
  }

  set(top: number, right: number, bottom: number, left: number): void {
    // Replaces the four values in one go, so the block is redrawn once and not four times.
    this.#values.splice(0, 4, top, right, bottom, left);
    this.#changed();
  }

  #put(side: number, margin: number): void {
    this.#values[side] = margin;
    this.#changed();
  }
}

/**
 * Goes by shape, not by class. A sprite without a parent gives false, so its margins can be set
 * before it is placed.
 */
const isLayoutBlock = (parent: object | null): parent is { redraw(): void } =>
  parent !== null && 'redraw' in parent && 'objType' in parent && parent.objType === 'layoutblock';
