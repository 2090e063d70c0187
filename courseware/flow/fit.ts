import type { DisplayObject } from '#stage';

/**
 * Makes a text of a lesson smaller until it fits its place; several ones are the pieces of a line. What fits stays
 * as it is.
 */
export function fit<T extends DisplayObject | readonly DisplayObject[]>(
  text: T,
  width: number,
  height = Infinity,
): T {
  const pieces: readonly DisplayObject[] = [text].flat();
  const whole = pieces.reduce((sum, piece) => sum + piece.width, 0);
  const tallest = Math.max(...pieces.map((piece) => piece.height));
  const factor = Math.min(1, width / whole, height / tallest);
  if (factor < 1) for (const { scale } of pieces) scale.set(scale.x * factor, scale.y * factor);
  return text;
}
