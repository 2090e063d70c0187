/*
 * Keeps drawn shapes as plain data and turns them into Pixi drawings only when these are asked
 * for. Each shape is recorded with the brushes of that moment and marks both drawings, the visible
 * one and the mask, as outdated; each is then rebuilt in full at its next use. Presses and bounds
 * are worked out from the same records, without Pixi. A line made point by point grows one record
 * until a new start, style or shape ends it.
 */
import { type Container, GraphicsContext, Graphics as PixiGraphics } from 'pixi.js';
import { DisplayObject } from './display';
import { Box, inPolygon, inRect, type Rect } from './geometry';

interface Brush {
  colour: number;
  alpha: number;
}

type Outline =
  | ({ kind: 'rect'; radius: number } & Rect)
  | { kind: 'ellipse'; x: number; y: number; halfWidth: number; halfHeight: number }
  | { kind: 'polygon'; points: number[]; isClosed: boolean };

/**
 * A brush of null paints nothing, while one of alpha 0 is still a fill and lets the shape be
 * pressed.
 */
interface Shape {
  outline: Outline;
  fill: Brush | null;
  line: (Brush & { width: number }) | null;
}

/** An arc is drawn as lines over this angle. */
const ARC_STEP = 0.1;

/** Draws shapes, each with the line and the fill that are set when it is drawn. */
export class Graphics extends DisplayObject {
  #shapes: Shape[] = [];
  #fill: Shape['fill'] = null;
  #line: Shape['line'] = null;
  /** The polygon that `lineTo` goes on with. */
  #path: Shape | null = null;
  /**
   * The open line, x and y in turn. The polygon in `#path` holds this very array, so a push
   * lengthens what is drawn; a new line therefore needs a new array.
   */
  #points: number[] = [];
  #node: PixiGraphics | null = null;
  #mask: GraphicsContext | null = null;
  #isStale = true;
  /**
   * Kept apart from `#isStale`, as node and mask are refreshed at different times: with one flag,
   * the first to be rebuilt would leave the other outdated.
   */
  #isMaskStale = true;

  /** Without a width: no line. */
  lineStyle(width = 0, colour = 0, alpha = 1): this {
    this.#line = width > 0 ? { width, colour, alpha } : null;
    return this.#leavePath();
  }

  beginFill(colour = 0, alpha = 1): this {
    this.#fill = { colour, alpha };
    return this.#leavePath();
  }

  endFill(): this {
    this.#fill = null;
    return this.#leavePath();
  }

  clear(): this {
    this.#shapes = [];
    this.#fill = null;
    this.#line = null;
    this.#path = null;
    this.#points = [];
    return this.#changed();
  }

  drawRect(x: number, y: number, width: number, height: number): this {
    return this.drawRoundedRect(x, y, width, height, 0);
  }

  drawRoundedRect(x: number, y: number, width: number, height: number, radius: number): this {
    return this.#add({ kind: 'rect', x, y, width, height, radius });
  }

  drawCircle(x: number, y: number, diameter: number): this {
    return this.drawEllipse(x, y, diameter / 2, diameter / 2);
  }

  drawEllipse(x: number, y: number, halfWidth: number, halfHeight: number): this {
    return this.#add({ kind: 'ellipse', x, y, halfWidth, halfHeight });
  }

  /** A closed polygon with the corners x0, y0, x1, y1, … */
  drawPolygon(points: readonly number[]): this {
    return this.#add({ kind: 'polygon', points: [...points], isClosed: true });
  }

  /** Begins a new line. */
  moveTo(x: number, y: number): this {
    this.#path = null;
    this.#points = [x, y];
    return this;
  }

  lineTo(x: number, y: number): this {
    if (!this.#points.length) this.moveTo(0, 0);
    this.#points.push(x, y);
    if (this.#path) return this.#changed();
    this.#add({ kind: 'polygon', points: this.#points, isClosed: false });
    // Set after `#add`, which would leave a path already set. Further points go into this shape:
    // `moveTo(0, 0)` and two calls of `lineTo` make one polygon with three corners.
    this.#path = this.#shapes[this.#shapes.length - 1];
    return this;
  }

  /** Goes on along a circle, from one angle to another, in radians. */
  arc(x: number, y: number, radius: number, from: number, to: number): this {
    // A quarter circle, 1.571 / 0.1, gives 16 steps and 17 points. Equal angles give no step but
    // still one point; the 1 in place of 0 below avoids 0 / 0.
    const steps = Math.ceil(Math.abs(to - from) / ARC_STEP);
    for (let i = 0; i <= steps; i++) {
      const angle = from + ((to - from) * i) / (steps || 1);
      const [left, top] = [x + radius * Math.cos(angle), y + radius * Math.sin(angle)];
      if (this.#points.length) this.lineTo(left, top);
      else this.moveTo(left, top);
    }
    return this;
  }

  override destroy(): void {
    super.destroy();
    this.#mask?.destroy();
    this.#mask = null;
    this.#node = null;
  }

  /** Its shapes, for the objects that it masks. */
  outline(): GraphicsContext {
    const mask = (this.#mask ??= new GraphicsContext());
    if (this.#isMaskStale) {
      this.#isMaskStale = false;
      mask.clear();
      mask.rect(0, 0, 0, 0).fill(); // without any shape a mask would hide all on WebGL and nothing on a canvas
      for (const { outline } of this.#shapes) trace(mask, outline).fill();
    }
    return mask;
  }

  protected override ownNode(): Container {
    const node = (this.#node ??= new PixiGraphics());
    if (this.#isStale) {
      this.#isStale = false;
      node.context.clear();
      for (const { outline, fill, line } of this.#shapes) {
        trace(node.context, outline);
        if (fill) node.context.fill({ color: fill.colour, alpha: fill.alpha });
        if (line) node.context.stroke({ width: line.width, color: line.colour, alpha: line.alpha });
      }
    }
    return node;
  }

  protected override isDrawnAt(x: number, y: number): boolean {
    // A line without a fill can't be pressed; for a mask each outline counts, as all of them are
    // filled there.
    return this.#shapes.some(({ outline, fill }) => (fill || this.isMask) && holds(outline, x, y));
  }

  protected override ownBounds(): Rect | null {
    const box = new Box();
    // Half of a line lies outside its edge: a rect of 100 × 50 with a line of 4 takes up 104 × 54.
    for (const { outline, line } of this.#shapes) addTo(box, outline, (line?.width ?? 0) / 2);
    return box.rect;
  }

  #add(outline: Outline): this {
    this.#leavePath();
    // The brushes are shared, not copied: setting a style makes a new object and leaves those of
    // earlier shapes as they were.
    this.#shapes.push({ outline, fill: this.#fill, line: this.#line });
    return this.#changed();
  }

  #changed(): this {
    this.#isStale = true;
    this.#isMaskStale = true;
    return this;
  }

  /** The next `lineTo` goes on from the same point in the new style. */
  #leavePath(): this {
    if (this.#path) this.moveTo(this.#points[this.#points.length - 2], this.#points[this.#points.length - 1]);
    return this;
  }
}

function trace(context: GraphicsContext, outline: Outline): GraphicsContext {
  switch (outline.kind) {
    case 'rect':
      return outline.radius
        ? context.roundRect(outline.x, outline.y, outline.width, outline.height, outline.radius)
        : context.rect(outline.x, outline.y, outline.width, outline.height);
    case 'ellipse':
      return context.ellipse(outline.x, outline.y, outline.halfWidth, outline.halfHeight);
    case 'polygon':
      return context.poly(outline.points, outline.isClosed);
  }
}

function holds(outline: Outline, x: number, y: number): boolean {
  switch (outline.kind) {
    case 'rect':
      return inRect(outline, x, y);
    case 'ellipse':
      // With half sizes of 50 and 20, a point 30 across and 10 down from the centre gives 0.36 +
      // 0.25, so it is inside; the edge, at 1, counts too.
      return ((x - outline.x) / outline.halfWidth) ** 2 + ((y - outline.y) / outline.halfHeight) ** 2 <= 1;
    case 'polygon':
      return inPolygon(outline.points, x, y);
  }
}

function addTo(box: Box, outline: Outline, margin: number): void {
  const around = (x: number, y: number, width: number, height: number) =>
    box.add({ x: x - margin, y: y - margin, width: width + 2 * margin, height: height + 2 * margin });
  switch (outline.kind) {
    case 'rect':
      return around(outline.x, outline.y, outline.width, outline.height);
    case 'ellipse': {
      const { x, y, halfWidth, halfHeight } = outline;
      return around(x - halfWidth, y - halfHeight, 2 * halfWidth, 2 * halfHeight);
    }
    case 'polygon':
      // Each corner is a box without size that the margin widens, so a level line of width 4 has a
      // height of 4, not 0.
      for (let i = 0; i < outline.points.length; i += 2)
        around(outline.points[i], outline.points[i + 1], 0, 0);
  }
}
