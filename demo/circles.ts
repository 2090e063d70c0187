import { css, type Colour } from './colours';
import type { Area } from './lettering';

/** Two circles that overlap, on a field of 818 × 600: from tip to tip of what they share. */
const [TOP, BOTTOM] = ['408 83', '408 417'];
const leftEdge = { small: `A250 192 0 0 1 ${TOP}`, large: `A250 192 0 1 0 ${BOTTOM}` };
const rightEdge = { small: `A250 192 0 0 1 ${BOTTOM}`, large: `A250 192 0 1 0 ${TOP}` };
const parts: Record<string, { path: string; x: number; y: number; colour: Colour }> = {
  left: { path: `M${TOP}${leftEdge.large}${leftEdge.small}z`, x: 222, y: 250, colour: [207, 80, 62] },
  middle: { path: `M${TOP}${rightEdge.small}${leftEdge.small}z`, x: 408, y: 251, colour: [265, 70, 70] },
  right: { path: `M${TOP}${rightEdge.small}${rightEdge.large}z`, x: 595, y: 250, colour: [338, 78, 68] },
};

/** One of the three parts: what belongs to one circle alone, or to both. */
export function drawCirclePart(words: string[], isLit: boolean, { width, height }: Area): string {
  const { path, x, y, colour } = parts[words[0]] ?? parts.middle;
  const fill = isLit ? '#ffe27a' : css(colour, 12);
  return `<g transform="translate(${width / 2 - x} ${height / 2 - y})"><path d="${path}" fill="${fill}" stroke="${css(colour, -12)}" stroke-width="5" stroke-linejoin="round"/></g>`;
}
