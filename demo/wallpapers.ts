/*
 * Fills an area with a colour and lays up to two things over it, in this order: a half-transparent
 * white pattern, and a rim for the chosen one.
 */
import { css, type Colour } from './colours';
import type { Area } from './lettering';

const SILVER: Colour = [210, 12, 72];
/** On a tile of 40 × 40. */
const patterns: Record<string, string> = {
  dots: '<circle cx="10" cy="10" r="6"/><circle cx="30" cy="30" r="6"/>',
  hearts: '<path d="M20 33C2 20 6 8 13 8c4 0 6 2 7 5c1-3 3-5 7-5c7 0 11 12-7 25z"/>',
  stars: '<path d="M20 5l4.4 9.9l10.8 1.1l-8.1 7.2l2.3 10.6l-9.4-5.4l-9.4 5.4l2.3-10.6l-8.1-7.2l10.8-1.1z"/>',
  diamonds: '<path d="M20 3l13 17l-13 17l-13-17z"/>',
  stripes: '<path d="M0 0h20v40H0z"/>',
  plaid: '<path d="M0 0h16v40H0z"/><path d="M0 0h40v16H0z"/><path d="M26 0h3v40h-3zM0 26h40v3H0z"/>',
};

/** A colour, with or without a pattern. The chosen one has a rim. */
export function drawWallpaper(
  words: string[],
  colour: Colour | undefined,
  isLit: boolean,
  area: Area,
): string {
  const { width, height } = area;
  // The first word that names a pattern counts, in capitals or not; without one the ground stays
  // plain.
  const name = words.find((word) => patterns[word.toLowerCase()])?.toLowerCase() ?? '';
  // A tile is 80 wide, which doubles the pattern. An area of 60 gets tiles of 60 and a scale of
  // 1.5, so that a whole tile still fits.
  const tile = Math.min(80, width);
  const ground = `<rect width="${width}" height="${height}" fill="${css(colour ?? SILVER, 14)}"/>`;
  const shown = name
    ? `<pattern id="${name}" width="${tile}" height="${tile}" patternUnits="userSpaceOnUse"><g transform="scale(${tile / 40})" fill="#fff" fill-opacity=".5">${patterns[name]}</g></pattern>
<rect width="${width}" height="${height}" fill="url(#${name})"/>`
    : '';
  // Half of the stroke falls on either side of its line, so the inset of 3 puts the outer edge
  // right on the border.
  const rim = isLit
    ? `<rect x="3" y="3" width="${width - 6}" height="${height - 6}" fill="none" stroke="#26395a" stroke-width="6"/>`
    : '';
  return ground + shown + rim;
}
