import type { Graphics, Pointer, Sprite } from '#stage';
import type { Courseware } from '../core/Courseware';
import { getDistance, inRectArea, type Point } from '../util/geometry';

export class Pen {
  readonly color: number;
  readonly thickness: number;

  constructor(color?: number, thickness?: number) {
    this.color = color || 0;
    this.thickness = thickness || 10;
  }
}

export interface BoardOptions {
  x?: number;
  y?: number;
  color?: number;
  thickness?: number;
}

/** A picture on which the child draws with a finger. */
export class Drawboard {
  readonly backImage: Sprite;
  readonly graphicArr: Graphics[] = [];
  readonly pen: Pen;
  isDown = false;
  oldPoint?: Point;
  /** Pixels drawn since the activity last set it to 0. */
  drawLength = 0;

  constructor(
    readonly courseware: Courseware,
    picture: string,
    { x = 0, y = 0, color, thickness }: BoardOptions = { thickness: 20 },
  ) {
    this.backImage = courseware.createSprite(x, y, picture);
    this.graphicArr.push(courseware.add.graphics(x, y));
    this.pen = new Pen(color, thickness);
    const { events } = this.backImage;
    events.onInputDown.add((_, pointer) => this.#begin(pointer));
    events.onInputUp.add(this.#end);
    events.onInputOut.add(this.#end);
    courseware.input.onMove.add(this.#draw);
  }

  /** The layer that is drawn on. */
  get graphic(): Graphics {
    return this.graphicArr[this.graphicArr.length - 1];
  }

  setEnabled(on: boolean): void {
    this.backImage.inputEnabled = on;
  }

  putToCenter(): void {
    const { backImage, courseware } = this;
    const x = (courseware.width - backImage.width) / 2;
    const y = (courseware.height - backImage.height) / 2;
    backImage.position.set(x, y);
    this.graphic.position.set(x, y);
  }

  /** What was drawn so far stays. */
  addNewGraphic(courseware: Courseware): void {
    this.graphicArr.push(courseware.add.graphics(this.graphic.x, this.graphic.y));
  }

  clear(): void {
    this.graphic.clear();
  }

  clearAll(): void {
    for (const layer of this.graphicArr) layer.clear();
  }

  /** Replaced by activities: a stroke has left the picture. */
  onDrawOut(): void {}

  destroy(): void {
    this.courseware.input.onMove.remove(this.#draw);
    this.backImage.destroy();
    for (const layer of this.graphicArr) layer.destroy();
  }

  #begin(pointer: Pointer): void {
    this.isDown = true;
    this.oldPoint = this.#placeOf(pointer);
    this.#dot(this.oldPoint);
  }

  readonly #draw = (pointer: Pointer) => {
    if (!this.isDown || !this.oldPoint) return;
    const point = this.#placeOf(pointer);
    const { x, y } = this.oldPoint;
    this.drawLength += getDistance(this.oldPoint, point);
    this.oldPoint = point;
    this.#ink().moveTo(x, y).lineTo(point.x, point.y);
    this.#dot(point); // rounds the joint
    const { width, height } = this.backImage;
    if (!inRectArea(point, { x: 0, y: 0 }, width, height)) this.onDrawOut();
  };

  readonly #end = () => {
    this.isDown = false;
    this.oldPoint = undefined;
  };

  #placeOf({ x, y }: Pointer): Point {
    return { x: x - this.backImage.x, y: y - this.backImage.y };
  }

  #ink(): Graphics {
    return this.graphic.lineStyle(this.pen.thickness, this.pen.color).endFill();
  }

  #dot({ x, y }: Point): void {
    this.graphic.lineStyle().beginFill(this.pen.color).drawCircle(x, y, this.pen.thickness).endFill();
  }
}
