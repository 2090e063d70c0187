import { BitmapData, Group, type Pointer, type Sprite } from '#stage';
import type { Courseware } from '../core/Courseware';
import { getDistance, type Point } from '../util/geometry';

export class Pen {
  readonly color: number;
  readonly thickness: number;

  constructor(color?: number, thickness?: number) {
    this.color = color || 0;
    this.thickness = thickness || 10;
  }
}

/** A sheet over the board that holds ink. It can be moved, scaled and put elsewhere with what was drawn. */
export class Ink extends Group {
  /** The ink itself: the cost of a frame doesn't grow with what was drawn. */
  #drawn?: BitmapData;
  readonly #board: Sprite;

  constructor(courseware: Courseware, board: Sprite, { x, y }: Point) {
    super(courseware, x, y);
    this.#board = board;
    courseware.world.add(this);
  }

  /**
   * Draws a line with round ends, in the coordinates of the sheet. `before` is where the stroke came from: it is bent
   * there, as a finger turns, and has no corners.
   */
  line(from: Point, to: Point, { color, thickness }: Pen, before = from): void {
    const { ctx } = this.#paper();
    const reach = getDistance(from, to) / 3 / (getDistance(before, from) || 1);
    ctx.strokeStyle = `#${color.toString(16).padStart(6, '0')}`;
    ctx.lineWidth = thickness;
    ctx.beginPath();
    ctx.moveTo(from.x, from.y);
    ctx.bezierCurveTo(
      from.x + (from.x - before.x) * reach,
      from.y + (from.y - before.y) * reach,
      to.x + (from.x - to.x) / 3,
      to.y + (from.y - to.y) / 3,
      to.x + 0.01, // a line of no length would not be a dot in every browser
      to.y,
    );
    ctx.stroke();
    this.#drawn?.changed();
  }

  clear(): void {
    this.clean();
    this.#drawn?.destroy();
    this.#drawn = undefined;
  }

  override destroy(): void {
    this.clear();
    super.destroy();
  }

  /** Made with the first line, when the board stands where the child sees it. */
  #paper(): BitmapData {
    if (this.#drawn) return this.#drawn;
    const { x, y, width, height } = this.#board.getBounds();
    const corner = this.toLocal(x, y);
    const paper = new BitmapData(width, height);
    paper.ctx.translate(-corner.x, -corner.y);
    paper.ctx.lineCap = 'round';
    this.game?.add.sprite(corner.x, corner.y, paper, 0, this);
    this.#drawn = paper;
    return paper;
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
  readonly graphicArr: Ink[] = [];
  readonly pen: Pen;
  isDown = false;
  /** Where the stroke has got to, in the coordinates of the layer. */
  oldPoint?: Point;
  #before?: Point;
  /** Pixels drawn since the activity last set it to 0. */
  drawLength = 0;

  constructor(
    readonly courseware: Courseware,
    picture: string,
    { x = 0, y = 0, color, thickness }: BoardOptions = { thickness: 20 },
  ) {
    this.backImage = courseware.createSprite(x, y, picture);
    this.graphicArr.push(new Ink(courseware, this.backImage, { x, y }));
    this.pen = new Pen(color, thickness);
    const { events } = this.backImage;
    events.onInputDown.add((_, pointer) => this.begin(this.graphic.toLocal(pointer.x, pointer.y)));
    events.onInputUp.add(() => this.end());
    courseware.input.onMove.add(this.#draw);
  }

  /** The layer that is drawn on. */
  get graphic(): Ink {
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
  addNewGraphic(): void {
    this.graphicArr.push(new Ink(this.courseware, this.backImage, this.graphic));
  }

  /** Begins a stroke with a dot; from there it follows the pointer. */
  begin(point: Point): void {
    this.isDown = true;
    this.oldPoint = point;
    this.#before = undefined;
    this.graphic.line(point, point, this.pen);
  }

  end(): void {
    this.isDown = false;
    this.oldPoint = undefined;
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

  readonly #draw = ({ x, y }: Pointer) => {
    if (!this.isDown || !this.oldPoint) return;
    const point = this.graphic.toLocal(x, y);
    this.graphic.line(this.oldPoint, point, this.pen, this.#before);
    this.drawLength += getDistance(this.oldPoint, point);
    this.#before = this.oldPoint;
    this.oldPoint = point;
    if (this.backImage.covers(x, y)) return;
    this.onDrawOut();
    this.end();
  };
}
