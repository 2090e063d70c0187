/*
 * Builds the SVG text of a pond scene by stacking layers on one 800 by 600 canvas. The words
 * passed in pick the layers, and may also pick a window on the canvas, which then comes back
 * framed.
 */
import type { Area } from './lettering';
import { drawing } from './things';

/**
 * The point is the centre of the left circle; the shape reaches from x - 34 to x + 118, with its
 * flat base at y + 33.
 */
const cloud = (x: number, y: number, colour: string) =>
  `<g fill="${colour}"><circle cx="${x}" cy="${y}" r="34"/><circle cx="${x + 40}" cy="${y - 16}" r="44"/><circle cx="${x + 86}" cy="${y}" r="32"/><rect x="${x - 30}" y="${y}" width="148" height="33" rx="16"/></g>`;
const water = (colour: string) =>
  `<path fill="${colour}" d="M190 600Q250 380 430 362Q640 340 760 400Q810 440 800 600z"/>`;
/**
 * Each row starts 20 further left than the one above: 330, 310, 290, 270. The pairs after "t"
 * mirror the curve before, so crests and troughs alternate.
 */
const waves = [410, 455, 500, 545]
  .map((y, i) => `M${330 - 20 * i} ${y}q28-26 56 0t56 0 56 0 56 0 56 0 56 0 56 0`)
  .join('');

/** What can be seen of a pond by a castle, from back to front. */
const layers: Record<string, string> = {
  pale: '<path fill="#eef1f6" d="M0 0h800v600H0z"/>',
  clear: `<path fill="#7fcdf7" d="M0 0h800v420H0z"/><circle cx="420" cy="92" r="46" fill="#ffe066"/>${cloud(590, 90, '#fff')}`,
  stormy: `<path fill="#5d6b7d" d="M0 0h800v420H0z"/>${cloud(380, 90, '#8593a5')}${cloud(590, 110, '#8593a5')}<path fill="#ffd95a" d="M470 130h40l-18 46h30l-66 84 16-58h-28z"/>`,
  night: `<path fill="#272b66" d="M0 0h800v420H0z"/><circle cx="430" cy="96" r="46" fill="#fff3c0"/><circle cx="452" cy="84" r="40" fill="#272b66"/><g fill="#fff3c0"><circle cx="560" cy="60" r="5"/><circle cx="640" cy="130" r="4"/><circle cx="720" cy="70" r="5"/><circle cx="340" cy="160" r="4"/></g>`,
  shore: '<path fill="#78bd54" d="M0 330Q380 280 800 330V600H0z"/>',
  wavy: `${water('#2b7fb8')}<path fill="none" stroke="#d8f1ff" stroke-width="9" stroke-linecap="round" d="${waves}"/>`,
  muddy: `${water('#8a6a42')}<g fill="#6f5333"><ellipse cx="420" cy="450" rx="60" ry="14"/><ellipse cx="610" cy="500" rx="80" ry="16"/><ellipse cx="400" cy="550" rx="70" ry="14"/></g>`,
  calm: `${water('#a6e0fb')}<circle cx="420" cy="505" r="40" fill="#ffe98f"/><g opacity=".85">${cloud(580, 480, '#fff')}</g>`,
  castle: `<svg x="560" y="170" width="190" height="190" viewBox="0 0 32 32">${drawing('castle')}</svg>
<path fill="#5da83f" d="M0 600V360Q180 350 240 470Q250 560 200 600z"/>`,
};

/**
 * View boxes on the canvas: left, top, width, height.
 */
const parts: Record<string, string> = { sky: '310 20 480 300', water: '300 370 480 220' };

/** The layers that a name tells; with "sky" or "water" only that part, as a picture to choose. */
export function drawPond(words: string[], isLit: boolean, { width, height }: Area): string {
  // The order of the layers counts, not that of the words: "castle calm" still paints the castle
  // over the water. Unknown words draw nothing.
  const drawn = Object.entries(layers).flatMap(([name, layer]) => (words.includes(name) ? layer : []));
  // The first such word wins.
  const part = words.find((word) => Object.hasOwn(parts, word));
  if (!part) return `<svg width="${width}" height="${height}" viewBox="0 0 800 600">${drawn.join('')}</svg>`;
  const edge = isLit ? 8 : 4;
  // "slice" fills the frame and crops the rest. These are two bare elements, so they need an svg
  // around them.
  return `<rect width="${width}" height="${height}" rx="14" fill="${isLit ? '#ff9130' : '#fff'}"/>
<svg x="${edge}" y="${edge}" width="${width - 2 * edge}" height="${height - 2 * edge}" viewBox="${parts[part]}" preserveAspectRatio="xMidYMid slice">${drawn.join('')}</svg>`;
}
