import { type Container, Graphics as PixiGraphics, Matrix as PixiMatrix } from 'pixi.js';
import type { Game } from './game';
import {
  Box,
  inverted,
  joined,
  type Matrix,
  matrixOf,
  moved,
  Pair,
  type Point,
  type Rect,
  UNCHANGED,
} from './geometry';
import type { Graphics } from './graphics';
import type { Pointer } from './input';
import { Signal } from './signal';

/** How an object follows the pointer that holds it. */
export interface DragRule {
  /** Its middle jumps to the pointer; else it keeps the distance with which it was taken. */
  byCentre?: boolean;
  /** It comes before its neighbours when it is taken. */
  toTop?: boolean;
  /** Where it has to stay, in the coordinates of its parent. */
  bounds?: Rect;
  /** False: it does not move in this direction. */
  horizontal?: boolean;
  vertical?: boolean;
}

/** What the pointer does to an object with input. */
export class Events<T = DisplayObject> {
  readonly onInputDown = new Signal<[T, Pointer]>();
  /** Comes to the object that was pressed, wherever the pointer is by now. */
  readonly onInputUp = new Signal<[T, Pointer, isOver: boolean]>();
  readonly onInputOver = new Signal<[T, Pointer]>();
  readonly onInputOut = new Signal<[T, Pointer]>();
  readonly onDragStart = new Signal<[T, Pointer]>();
  readonly onDragUpdate = new Signal<[T, Pointer]>();
  readonly onDragStop = new Signal<[T, Pointer]>();
}

/**
 * The PixiJS side of an object with all that it shows, brought up to date. Only the renderer asks for it,
 * once a frame: so a game without a canvas has none, and whatever happened since the last frame is settled.
 */
export let nodeOf: (object: DisplayObject) => Container;

/** Anything that stands on the stage. It holds others, which move, turn, grow and fade with it. */
export abstract class DisplayObject {
  name = '';
  /** For the activity's own notes. */
  data: Record<string, unknown> = {};
  readonly position: Pair;
  readonly scale: Pair;
  /** In radians, clockwise. */
  rotation = 0;
  alpha = 1;
  visible = true;
  tint = 0xffffff;

  /** Takes presses. Objects without input let them through. */
  inputEnabled = false;
  /** Only pixels that can be seen take presses. */
  pixelPerfect = false;
  /** Nothing inside it takes presses. */
  ignoreChildInput = false;
  /** Takes presses instead of what is drawn, in the object's own coordinates. */
  hitArea: { contains(x: number, y: number): boolean } | null = null;
  drag: DragRule | null = null;

  #game: Game | null;
  #isAlive = true;
  #parent: DisplayObject | null = null;
  #children: DisplayObject[] = [];
  #events: Events<this> | null = null;
  #mask: Graphics | null = null;
  #masked = new Set<DisplayObject>();
  #node: Container | null = null;
  #cutter: PixiGraphics | null = null;

  static {
    nodeOf = (object) => object.#draw();
  }

  constructor(game: Game, x = 0, y = 0) {
    this.#game = game;
    this.position = new Pair(x, y, this);
    this.scale = new Pair(1, 1, this);
  }

  /** Null once it is destroyed. */
  get game(): Game | null {
    return this.#game;
  }

  /** False once it is killed or destroyed. */
  get alive(): boolean {
    return this.#isAlive;
  }

  get events(): Events<this> {
    return (this.#events ??= new Events<this>());
  }

  get parent(): DisplayObject | null {
    return this.#parent;
  }

  /** From the one at the back to the one in front. */
  get children(): readonly DisplayObject[] {
    return this.#children;
  }

  get x(): number {
    return this.position.x;
  }
  set x(value: number) {
    this.position.x = value;
  }

  get y(): number {
    return this.position.y;
  }
  set y(value: number) {
    this.position.y = value;
  }

  /** In degrees, read within −180 to 180. */
  get angle(): number {
    const degrees = (this.rotation * 180) / Math.PI;
    return degrees - 360 * Math.round(degrees / 360);
  }
  set angle(degrees: number) {
    this.rotation = (degrees * Math.PI) / 180;
  }

  /** Size as scaled; less than 0 when mirrored. */
  get width(): number {
    return this.scale.x * this.fullSize().width;
  }
  set width(value: number) {
    const { width } = this.fullSize();
    if (width) this.scale.x = value / width;
  }

  get height(): number {
    return this.scale.y * this.fullSize().height;
  }
  set height(value: number) {
    const { height } = this.fullSize();
    if (height) this.scale.y = value / height;
  }

  /** Only what lies inside this shape is seen and takes presses. The shape itself is not seen meanwhile. */
  get mask(): Graphics | null {
    return this.#mask;
  }
  set mask(shape: Graphics | null) {
    if (this.#mask) this.#mask.#masked.delete(this);
    this.#mask = shape?.game ? shape : null;
    if (this.#mask) this.#mask.#masked.add(this);
  }

  add<T extends DisplayObject>(child: T): T {
    return this.addChild(child);
  }

  /** Takes a child over from wherever it is; without an index it stands in front. */
  addChild<T extends DisplayObject>(child: T, index = Infinity): T {
    if (!this.#game || !child.game) return child;
    child.parent?.removeChild(child);
    child.#parent = this;
    this.#children.splice(index, 0, child);
    return child;
  }

  removeChild<T extends DisplayObject>(child: T): T {
    const index = this.#children.indexOf(child);
    if (index >= 0) this.removeChildren(index, index + 1);
    return child;
  }

  /** Takes out the children from `begin` up to `end`; they stay alive. */
  removeChildren(begin = 0, end = this.#children.length): DisplayObject[] {
    const count = end - begin;
    if (count === 0 && this.#children.length === 0) return [];
    if (count <= 0 || count > end) {
      throw new RangeError('removeChildren: Range Error, numeric values are outside the acceptable range');
    }
    const removed = this.#children.splice(begin, count);
    for (const child of removed) child.#parent = null;
    return removed;
  }

  setIndex(child: DisplayObject, index: number): void {
    if (child.parent === this) this.addChild(child, index);
  }

  bringToTop(): this {
    this.#parent?.setIndex(this, Infinity);
    return this;
  }

  sendToBack(): this {
    this.#parent?.setIndex(this, 0);
    return this;
  }

  /** Takes it out of the game until it is revived. */
  kill(): this {
    this.#isAlive = false;
    this.visible = false;
    return this;
  }

  revive(): this {
    this.#isAlive = this.#game !== null;
    this.visible = true;
    return this;
  }

  /** Takes it off the stage for good, with all that it holds. What is written to it later has no effect. */
  destroy(): void {
    if (!this.#game) return;
    this.#game = null;
    this.#isAlive = false;
    this.#parent?.removeChild(this);
    for (const child of [...this.#children]) child.destroy();
    this.mask = null;
    for (const object of this.#masked) object.mask = null;
    this.#node?.destroy();
    this.#cutter?.destroy();
    this.#node = null;
    this.#cutter = null;
  }

  /** What it covers on the stage, with all that it holds and that is not hidden. */
  getBounds(): Rect {
    return this.#boundsIn(this.#toStage());
  }

  /** The same in its own coordinates. */
  getLocalBounds(): Rect {
    return this.#boundsIn(UNCHANGED);
  }

  /** A point of the stage in its own coordinates. */
  toLocal(x: number, y: number): Point {
    return moved(inverted(this.#toStage()), x, y);
  }

  /** A point in its own coordinates on the stage. */
  toStage(x: number, y: number): Point {
    return moved(this.#toStage(), x, y);
  }

  /** Whether a point of the stage lies on what it shows itself, whatever stands before it. */
  covers(x: number, y: number): boolean {
    const point = this.toLocal(x, y);
    return this.hitArea ? this.hitArea.contains(point.x, point.y) : this.isDrawnAt(point.x, point.y);
  }

  /** The object in front, of this one and all that it holds, that takes a press at this point of the stage. */
  pressedAt(x: number, y: number): DisplayObject | null {
    if (!this.visible || this.#mask?.covers(x, y) === false) return null;
    if (!this.ignoreChildInput) {
      for (let i = this.#children.length - 1; i >= 0; i--) {
        const found = this.#children[i].pressedAt(x, y);
        if (found) return found;
      }
    }
    return this.inputEnabled && this.covers(x, y) ? this : null;
  }

  /** Its PixiJS object, showing what it should. */
  protected abstract ownNode(): Container;

  /** Whether it shows something itself at a point in its own coordinates. */
  protected isDrawnAt(_x: number, _y: number): boolean {
    return false;
  }

  /** What it shows itself, in its own coordinates. */
  protected ownBounds(): Rect | null {
    return null;
  }

  /** The size that `width` and `height` scale. */
  protected fullSize(): { width: number; height: number } {
    return this.getLocalBounds();
  }

  /** Whether it only serves to cut others. */
  protected get isMask(): boolean {
    return this.#masked.size > 0;
  }

  #matrix(): Matrix {
    return matrixOf(this.position, this.scale, this.rotation);
  }

  #toStage(): Matrix {
    const matrix = this.#matrix();
    return this.#parent ? joined(this.#parent.#toStage(), matrix) : matrix;
  }

  #boundsIn(matrix: Matrix): Rect {
    const box = new Box();
    this.#fill(box, matrix);
    return box.rect ?? { x: matrix.tx, y: matrix.ty, width: 0, height: 0 };
  }

  #fill(box: Box, matrix: Matrix): void {
    const own = this.ownBounds();
    if (own) box.add(own, matrix);
    for (const child of this.#children) {
      if (child.visible && !child.isMask) child.#fill(box, joined(matrix, child.#matrix()));
    }
  }

  #draw(): Container {
    const node = (this.#node = this.ownNode());
    node.position.set(this.position.x, this.position.y);
    node.scale.set(this.scale.x, this.scale.y);
    node.rotation = this.rotation;
    node.alpha = this.alpha;
    node.tint = this.tint;
    node.allowChildren = true;

    const inside = this.#children
      .filter((child) => child.visible && !child.isMask)
      .map((child) => child.#draw());
    if (this.#mask) inside.push(this.#cut(node, this.#mask));
    else this.#uncut(node);
    inside.forEach((child, i) => {
      if (node.children[i] !== child) node.addChildAt(child, i);
    });
    if (node.children.length > inside.length) node.removeChildren(inside.length);
    return node;
  }

  /**
   * Cuts the node with a copy of the mask's shape, which lies inside the node. PixiJS could take the shape
   * itself, but then the picture breaks when that is hidden, moved away or destroyed.
   */
  #cut(node: Container, mask: Graphics): PixiGraphics {
    const cutter = (this.#cutter ??= new PixiGraphics());
    const { a, b, c, d, tx, ty } = joined(inverted(this.#toStage()), mask.#toStage());
    cutter.context = mask.outline();
    cutter.setFromMatrix(new PixiMatrix(a, b, c, d, tx, ty));
    node.mask = cutter;
    return cutter;
  }

  #uncut(node: Container): void {
    if (!this.#cutter) return;
    node.mask = null;
    this.#cutter.destroy();
    this.#cutter = null;
  }
}
