/*
 * Draws the parts of a comic as SVG markup: a speech balloon, a frame or a child. drawComic picks
 * one by its words, testing for the balloon first, then the frame, and taking a child for anything
 * else. Balloon and frame are computed from the area itself, while a child is drawn on a fixed
 * grid and scaled to fit.
 */
import { css, type Colour } from './colours';
import { type Area, lettering } from './lettering';
import { drawing } from './things';

const INK = '#26395a';
const PLAIN: Colour = [207, 80, 54];

/** What somebody in a comic says is written in it. Its lower fifth is the tail, which points to the speaker. */
function balloon(words: string[], isLit: boolean, { width, height }: Area): string {
  const edge = isLit ? 8 : 4;
  const bottom = height * 0.8;
  // Two corners must fit above each other within the body, stroke included. At height 100 the body
  // is 80 high: the radius is 34 normally, but 32 when lit, because the stroke is then 8 wide.
  const radius = Math.min(bottom / 2 - edge, 34);
  // Set in by half the stroke and one more, so that the outline is not cut off at the rim.
  const [left, right, top] = [edge / 2 + 1, width - edge / 2 - 1, edge / 2 + 1];
  const middle = width / 2;
  const path = `M${left + radius} ${top}H${right - radius}q${radius} 0 ${radius} ${radius}V${bottom - radius}q0 ${radius}-${radius} ${radius}H${middle + 24}L${middle} ${height - 4}L${middle - 12} ${bottom}H${left + radius}q-${radius} 0-${radius}-${radius}V${top + radius}q0-${radius} ${radius}-${radius}z`;
  const mark = words.includes('ask')
    ? lettering('?', { x: middle - 40, y: bottom * 0.15, width: 80, height: bottom * 0.7 }, '#e2577d')
    : '';
  return `<path d="${path}" fill="${isLit ? '#fff6c9' : '#fff'}" stroke="${isLit ? '#ffb020' : INK}" stroke-width="${edge}" stroke-linejoin="round"/>${mark}`;
}

const body = (shirt: string, legs: string, shoes: string) =>
  `<path fill="${legs}" d="M32 88h15v34H32zM53 88h15v34H53z"/><path fill="${shoes}" d="M26 130q0-9 10-9h11v9zM53 130v-9h11q10 0 10 9z"/>
<path fill="${shirt}" d="M35 50h30q16 1 19 19l5 26H77l-6-20v17H29V75l-6 20H11l5-26q3-18 19-19z"/>`;

/** A child from head to foot; 'somebody' is one that still has to be chosen. */
function person(words: string[], colour: Colour, isLit: boolean): string {
  // One fill for all of the body makes a silhouette, with a plus sign where the face would be.
  if (words.includes('somebody')) {
    const fill = isLit ? '#ffd95a' : '#9fb1c8';
    const plus = `<path d="M50 16v24M38 28h24" stroke="${isLit ? INK : '#fff'}" stroke-width="7" stroke-linecap="round"/>`;
    return `${body(fill, fill, fill)}<circle cx="50" cy="28" r="25" fill="${fill}"/>${plus}`;
  }
  // The head must be the first word; the default applies only when there are no words.
  const [head = 'girl-medium-light'] = words;
  return `${body(css(colour), '#3d5a8a', INK)}<path fill="#f0b99b" d="M43 42h14v8q-7 8-14 0z"/><svg x="20" y="-6" width="60" height="60" viewBox="0 0 32 32">${drawing(head)}</svg>`;
}

/** Around the whole picture. */
const edge = ({ width, height }: Area, colour: Colour) =>
  `<path fill="${css(colour)}" fill-rule="evenodd" d="M0 0H${width}V${height}H0zM42 18q-24 0-24 24V${height - 42}q0 24 24 24H${width - 42}q24 0 24-24V42q0-24-24-24z"/>`;

/** Parts of a comic: 'comicBalloon', 'comicEdge', 'comic somebody', 'comic boy-medium red'. */
export function drawComic(words: string[], colour = PLAIN, isLit: boolean, area: Area): string {
  if (words.includes('balloon')) return balloon(words, isLit, area);
  if (words.includes('edge')) return edge(area, colour);
  // The grid starts at -6 because the head does, and ends at 131, just below the shoes.
  return `<svg width="${area.width}" height="${area.height}" viewBox="0 -6 100 137">${person(words, colour, isLit)}</svg>`;
}
