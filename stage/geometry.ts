export interface Point {
  x: number;
  y: number;
}

export interface Rect extends Point {
  width: number;
  height: number;
}

/** Two numbers of an object that belong together, such as its place or its scale. */
export class Pair implements Point {
  constructor(
    public x: number,
    public y: number,
    /** Whose numbers they are: a tween on them ends with it. */
    readonly owner: object,
  ) {}

  /** One number sets both. */
  set(x: number, y = x): void {
    this.x = x;
    this.y = y;
  }
}

/** Takes a point (x, y) to (a·x + c·y + tx, b·x + d·y + ty). */
export interface Matrix {
  a: number;
  b: number;
  c: number;
  d: number;
  tx: number;
  ty: number;
}

export const UNCHANGED: Matrix = { a: 1, b: 0, c: 0, d: 1, tx: 0, ty: 0 };

/** Scales, then turns, then moves. */
export function matrixOf(place: Point, scale: Point, rotation: number): Matrix {
  const cos = Math.cos(rotation);
  const sin = Math.sin(rotation);
  return {
    a: cos * scale.x,
    b: sin * scale.x,
    c: -sin * scale.y,
    d: cos * scale.y,
    tx: place.x,
    ty: place.y,
  };
}

/** First `inner`, then `outer`. */
export function joined(outer: Matrix, inner: Matrix): Matrix {
  const { x: tx, y: ty } = moved(outer, inner.tx, inner.ty);
  return {
    a: outer.a * inner.a + outer.c * inner.b,
    b: outer.b * inner.a + outer.d * inner.b,
    c: outer.a * inner.c + outer.c * inner.d,
    d: outer.b * inner.c + outer.d * inner.d,
    tx,
    ty,
  };
}

/** The way back. What is scaled to nothing has none: all its numbers are infinite or not numbers. */
export function inverted({ a, b, c, d, tx, ty }: Matrix): Matrix {
  const size = a * d - b * c;
  return {
    a: d / size,
    b: -b / size,
    c: -c / size,
    d: a / size,
    tx: (c * ty - d * tx) / size,
    ty: (b * tx - a * ty) / size,
  };
}

export function moved({ a, b, c, d, tx, ty }: Matrix, x: number, y: number): Point {
  return { x: a * x + c * y + tx, y: b * x + d * y + ty };
}

/** Grows around all that is put into it. */
export class Box {
  #left = Infinity;
  #top = Infinity;
  #right = -Infinity;
  #bottom = -Infinity;

  add({ x, y, width, height }: Rect, matrix: Matrix = UNCHANGED): void {
    for (const corner of [
      moved(matrix, x, y),
      moved(matrix, x + width, y),
      moved(matrix, x, y + height),
      moved(matrix, x + width, y + height),
    ]) {
      this.#left = Math.min(this.#left, corner.x);
      this.#top = Math.min(this.#top, corner.y);
      this.#right = Math.max(this.#right, corner.x);
      this.#bottom = Math.max(this.#bottom, corner.y);
    }
  }

  /** Null while nothing is in it. */
  get rect(): Rect | null {
    if (this.#right < this.#left) return null;
    return {
      x: this.#left,
      y: this.#top,
      width: this.#right - this.#left,
      height: this.#bottom - this.#top,
    };
  }
}

export const inRect = ({ x, y, width, height }: Rect, px: number, py: number): boolean =>
  px >= x && py >= y && px < x + width && py < y + height;

/** Whether a point lies inside the polygon with the corners x0, y0, x1, y1, … */
export function inPolygon(corners: readonly number[], x: number, y: number): boolean {
  let inside = false;
  for (let i = 0, last = corners.length - 2; i < corners.length; last = i, i += 2) {
    const [x1, y1, x2, y2] = [corners[i], corners[i + 1], corners[last], corners[last + 1]];
    if (y1 > y !== y2 > y && x < x1 + ((y - y1) / (y2 - y1)) * (x2 - x1)) inside = !inside;
  }
  return inside;
}
