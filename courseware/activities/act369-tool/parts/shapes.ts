import type { EditGraphics, ShapeType } from '#framework/phaserplugins/EditGraphics';

/** A shape of a speech bubble as the lesson keeps it. */
export interface ShapeRecord {
  /** Its middle. */
  x: number;
  y: number;
  type: ShapeType;
  /** Last values of the sliders; the size below has them in it. */
  scale?: number;
  rotateValue?: number;
  width?: number;
  height?: number;
  color?: string;
  alpha?: number;
  rotation?: number;
}

export interface Shape extends EditGraphics {
  scaleValue: number;
  rotateValue?: number;
}

export const TRIANGLE = 3;

export const PALETTE = [
  { color: '#ffffff', alpha: 0.2 },
  { color: '#ffffff', alpha: 1 },
  { color: '#F8D006', alpha: 1 },
];

export const SIZES: Record<ShapeType, [width: number, height: number]> = {
  0: [200, 56],
  1: [90, 45],
  2: [90, 45],
  3: [32, 28],
};

export const recordOf = (shape: Shape): ShapeRecord => ({
  x: shape.x,
  y: shape.y,
  type: shape.sharptype,
  scale: shape.scaleValue,
  width: shape.width,
  height: shape.height,
  color: `${shape.sharpColor}`,
  alpha: shape.alpha,
  rotation: shape.angle,
  rotateValue: shape.rotateValue,
});
