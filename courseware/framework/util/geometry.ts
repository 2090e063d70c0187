import type { DisplayObject, Pair } from '#stage';

export interface Point {
  x: number;
  y: number;
}

/** x0, y0, x1, y1, … as points. */
export const numArrToXYArr = (numbers: readonly number[]): Point[] =>
  numbers.flatMap((x, i) => (i % 2 === 0 ? [{ x, y: numbers[i + 1] }] : []));

export const getDistance = (a: Point, b: Point): number => Math.hypot(a.x - b.x, a.y - b.y);

/** Direction in radians, from -π up to but without π; it turns clockwise on the screen. */
export function getVectorAngle({ x, y }: Point): number {
  const lean = Math.asin(x / Math.hypot(x, y));
  return y > 0 ? Math.PI / 2 - lean : lean - Math.PI / 2;
}

export const inCircleArea = (point: Point, centre: Point, radius: number): boolean =>
  getDistance(point, centre) <= radius;

/** The edges belong to the rectangle. */
export const inRectArea = (point: Point, corner: Point, width: number, height: number): boolean =>
  corner.x <= point.x && point.x <= corner.x + width && corner.y <= point.y && point.y <= corner.y + height;

/** The point counts in the coordinates of the picture's parent. */
export function inPictureArea(point: Point, picture: DisplayObject & { anchor: Pair }): boolean {
  const { position, anchor, width, height } = picture;
  const corner = { x: position.x - anchor.x * width, y: position.y - anchor.y * height };
  return inRectArea(point, corner, width, height);
}
