import type { DisplayObject } from './display';
import type { Point } from './geometry';
import { Group } from './group';
import { Keys } from './keys';
import { Signal } from './signal';

/** The finger or the mouse, in the coordinates of the stage. */
export interface Pointer extends Point {
  isDown: boolean;
  /** Where it went down last. */
  positionDown: Point;
  /** The object that it holds down. */
  target: DisplayObject | null;
}

/** Finds what the pointer meets and tells it. Only one pointer acts at a time. */
export class Input {
  readonly pointer: Pointer = { x: 0, y: 0, isDown: false, positionDown: { x: 0, y: 0 }, target: null };
  readonly keys = new Keys();
  /** Anywhere on the stage, before the objects hear of it. */
  readonly onDown = new Signal<[Pointer]>();
  readonly onUp = new Signal<[Pointer]>();
  readonly onMove = new Signal<[Pointer]>();
  /** Called when the wheel is turned over the stage; `distance` is how far a page would scroll down. */
  wheelCallback: ((up: boolean, pointer: Pointer, distance: number) => void) | null = null;

  #stage: DisplayObject;
  #over: DisplayObject | null = null;
  /** What is dragged, and how far its place is from the pointer. */
  #dragged: { object: DisplayObject; distance: Point } | null = null;

  constructor(stage: DisplayObject) {
    this.#stage = stage;
  }

  press(x: number, y: number): void {
    const { pointer } = this;
    this.#place(x, y);
    pointer.isDown = true;
    pointer.positionDown = { x, y };
    this.onDown.dispatch(pointer);

    const target = this.#stage.pressedAt(x, y);
    this.#hover(target);
    pointer.target = target;
    if (!target) return;
    target.events.onInputDown.dispatch(target, pointer);
    if (target.parent instanceof Group) target.parent.onChildInputDown.dispatch(target, pointer);
    if (canBeDragged(target)) this.#take(target);
  }

  move(x: number, y: number): void {
    const { pointer } = this;
    this.#place(x, y);
    this.onMove.dispatch(pointer);
    this.step();
    if (this.#dragged) {
      const { object, distance } = this.#dragged;
      follow(object, x + distance.x, y + distance.y);
      object.events.onDragUpdate.dispatch(object, pointer);
    }
    this.#hover(this.#stage.pressedAt(x, y));
  }

  /** `leaves`: a finger is over nothing once it is lifted, a mouse is. */
  release(x: number, y: number, leaves = false): void {
    const { pointer } = this;
    this.#place(x, y);
    pointer.isDown = false;
    this.onUp.dispatch(pointer);
    this.#drop();

    const { target } = pointer;
    if (target?.game) {
      const isOver = target.covers(x, y);
      const group = target.parent;
      target.events.onInputUp.dispatch(target, pointer, isOver);
      if (group instanceof Group) group.onChildInputUp.dispatch(target, pointer, isOver);
    }
    pointer.target = null;
    if (leaves) this.leave();
  }

  /** The pointer is no longer over the stage. */
  leave(): void {
    this.#hover(null);
  }

  /** Lets go of an object that may no longer be dragged. */
  step(): void {
    if (this.#dragged && !canBeDragged(this.#dragged.object)) this.#drop();
  }

  /** Follows the pointers, the wheel and the keys of the page. `size` is that of the stage. */
  listen(canvas: HTMLCanvasElement, size: { width: number; height: number }, signal: AbortSignal): void {
    let active: number | null = null;
    const place = ({ clientX, clientY }: MouseEvent): [number, number] => {
      const { left, top, width, height } = canvas.getBoundingClientRect();
      return [((clientX - left) * size.width) / width, ((clientY - top) * size.height) / height];
    };
    const lift = (event: PointerEvent) => {
      if (event.pointerId !== active) return;
      active = null;
      this.release(...place(event), event.pointerType !== 'mouse');
    };

    canvas.addEventListener(
      'pointerdown',
      (event) => {
        if (active !== null || event.button !== 0) return;
        active = event.pointerId;
        this.press(...place(event));
      },
      { signal },
    );
    window.addEventListener(
      'pointermove',
      (event) => {
        if (active === event.pointerId || (active === null && event.target === canvas))
          this.move(...place(event));
        else if (active === null) this.leave();
      },
      { signal },
    );
    window.addEventListener('pointerup', lift, { signal });
    window.addEventListener('pointercancel', lift, { signal });
    canvas.addEventListener(
      'wheel',
      (event) => {
        if (!this.wheelCallback) return;
        event.preventDefault();
        this.#place(...place(event));
        this.wheelCallback(event.deltaY < 0, this.pointer, event.deltaY);
      },
      { signal, passive: false },
    );
    this.keys.listen(signal);
  }

  #place(x: number, y: number): void {
    this.pointer.x = x;
    this.pointer.y = y;
  }

  #hover(object: DisplayObject | null): void {
    const before = this.#over;
    if (object === before) return;
    this.#over = object;
    if (before?.game) before.events.onInputOut.dispatch(before, this.pointer);
    object?.events.onInputOver.dispatch(object, this.pointer);
  }

  #take(object: DisplayObject): void {
    const { pointer } = this;
    const place = object.toStage(0, 0);
    const bounds = object.getBounds();
    const grip = object.drag?.byCentre
      ? { x: bounds.x + bounds.width / 2, y: bounds.y + bounds.height / 2 }
      : pointer;
    const distance = { x: place.x - grip.x, y: place.y - grip.y };
    this.#dragged = { object, distance };
    if (object.drag?.toTop) object.bringToTop();
    follow(object, pointer.x + distance.x, pointer.y + distance.y);
    object.events.onDragStart.dispatch(object, pointer);
  }

  #drop(): void {
    const object = this.#dragged?.object;
    this.#dragged = null;
    if (object?.game) object.events.onDragStop.dispatch(object, this.pointer);
  }
}

const canBeDragged = (object: DisplayObject): boolean =>
  object.game !== null && object.inputEnabled && object.drag !== null;

/** Brings a dragged object to a point of the stage, as far as its rule lets it. */
function follow(object: DisplayObject, x: number, y: number): void {
  const { parent, drag } = object;
  if (!parent || !drag) return;
  const place = parent.toLocal(x, y);
  if (drag.horizontal !== false) object.x = place.x;
  if (drag.vertical !== false) object.y = place.y;
  if (!drag.bounds) return;

  const { x: left, y: top, width, height } = object.getBounds();
  const begin = parent.toLocal(left, top);
  const end = parent.toLocal(left + width, top + height);
  const { bounds } = drag;
  object.x += inside(begin.x, end.x, bounds.x, bounds.x + bounds.width);
  object.y += inside(begin.y, end.y, bounds.y, bounds.y + bounds.height);
}

/** How far a stretch has to move to lie within limits. */
function inside(begin: number, end: number, from: number, to: number): number {
  if (begin < from) return from - begin;
  return end > to ? Math.max(to - end, from - begin) : 0;
}
