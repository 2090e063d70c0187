/*
 * Keeps the measures and colours of one shape and draws them with a child `Graphics`. Each setter
 * hands its value to `#change`, which stores it, draws the whole shape anew and then calls
 * `parentReDraw`, so that a parent can follow the new size. The constructor draws too, but without
 * that call.
 */
import type { DisplayObject, Game, Graphics } from '#stage';
import { FilterFactory } from '../core/bitmapFilter';
import { basesprite } from './basesprite';

/** 0 rectangle, 1 circle, 2 ellipse, 3 triangle. */
export type ShapeType = 0 | 1 | 2 | 3;

interface Shape {
  sharpWidth: number;
  sharpHeight: number;
  sharpColor: number | string;
  sharpRadius: number;
  sharptype: ShapeType;
  border: number;
  bordercolor: string;
}

/** A filled shape: the stuff of speech bubbles. */
export class EditGraphics extends basesprite {
  /**
   * The single store behind the accessors. Writing to it directly would leave the drawing and the
   * sprite's size as they were.
   */
  readonly #shape: Shape;
  readonly #drawing: Graphics;

  constructor(
    game: Game,
    x: number,
    y: number,
    sharpWidth: number,
    sharpHeight: number,
    sharpColor: number | string,
    sharpRadius = 0,
    sharptype: ShapeType = 0,
  ) {
    super(game, x, y);
    this.#drawing = game.add.graphics(0, 0, this);
    const border = { border: 0, bordercolor: '#ffffff' };
    // A new shape has no border; its width and colour are set afterwards through the properties.
    this.#shape = { sharpWidth, sharpHeight, sharpColor, sharpRadius, sharptype, ...border };
    this.redraw();
  }

  get sharpWidth(): number {
    return this.#shape.sharpWidth;
  }
  set sharpWidth(sharpWidth: number) {
    this.#change({ sharpWidth });
  }
  get sharpHeight(): number {
    return this.#shape.sharpHeight;
  }
  set sharpHeight(sharpHeight: number) {
    this.#change({ sharpHeight });
  }
  get sharpColor(): number | string {
    return this.#shape.sharpColor;
  }
  set sharpColor(sharpColor: number | string) {
    this.#change({ sharpColor });
  }
  get sharpRadius(): number {
    return this.#shape.sharpRadius;
  }
  set sharpRadius(sharpRadius: number) {
    this.#change({ sharpRadius });
  }
  get sharptype(): ShapeType {
    return this.#shape.sharptype;
  }
  set sharptype(sharptype: ShapeType) {
    this.#change({ sharptype });
  }
  get border(): number {
    return this.#shape.border;
  }
  set border(border: number) {
    this.#change({ border });
  }
  get bordercolor(): string {
    return this.#shape.bordercolor;
  }
  set bordercolor(bordercolor: string) {
    this.#change({ bordercolor });
  }

  override redraw(): void {
    if (!this.game) return;
    const { sharpWidth: w, sharpHeight: h, sharpRadius, sharptype, border } = this.#shape;
    // An outline lies half outside its shape, so the shape moves in by half the border. With
    // anchor 0, width 100 and border 4 it starts at 2, and the outline reaches from 0 to 104.
    const x = -w * this.anchor.x + border / 2;
    const y = -h * this.anchor.y + border / 2;
    // The same `Graphics` is used again, so the former shape has to be cleared or both would show.
    const drawing = this.#drawing.clear();
    drawing.lineStyle(border, colourOf(this.bordercolor)).beginFill(colourOf(this.sharpColor));
    if (sharptype === 0) drawing.drawRoundedRect(x, y, w, h, sharpRadius);
    else if (sharptype === 1) drawing.drawCircle(x + w / 2, y + w / 2, w);
    else if (sharptype === 2) drawing.drawEllipse(x + (w + border) / 2, y + (h + border) / 2, w / 2, h / 2);
    else if (sharptype === 3) {
      // The height follows from the width alone: a width of 100 gives about 86.6. `sharpHeight`
      // places the base, so with 100 the tip lies about 13.4 below `y`.
      const top = y + h - Math.sqrt(w ** 2 - (w / 2) ** 2); // its sides are of one length
      drawing.drawPolygon([x, y + h, x + w, y + h, x + w / 2, top]);
    }
    drawing.endFill();
    // The border adds its width once in each direction, half for either side: 100 with border 4
    // makes 104.
    this.resize(w + border, h + border);
  }

  /**
   * The values must be stored before `redraw` reads them, and the parent comes last, when the new
   * size is known.
   */
  #change(changes: Partial<Shape>): void {
    Object.assign(this.#shape, changes);
    this.redraw();
    this.parentReDraw();
  }
}

/**
 * Numbers pass unchanged and '#ff8000' becomes 0xff8000. A text that doesn't begin with a
 * hexadecimal digit, such as 'red', gives NaN and so 0, black.
 */
const colourOf = (colour: number | string): number =>
  typeof colour === 'number' ? colour : parseInt(colour.replace('#', ''), 16) || 0;

declare module '../core/bitmapFilter' {
  interface FilterFactory {
    editgraphics(
      x: number,
      y: number,
      width: number,
      height: number,
      colour: number | string,
      radius?: number,
      type?: ShapeType,
      into?: DisplayObject,
    ): EditGraphics;
  }
}
// The border isn't among the parameters; `into` goes to `place` and not to the shape.
FilterFactory.prototype.editgraphics = function (x, y, width, height, colour, radius, type, into) {
  return this.place((game) => new EditGraphics(game, x, y, width, height, colour, radius, type), into);
};
