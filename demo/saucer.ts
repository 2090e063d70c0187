import type { Area } from './lettering';

const WINDOW = 38;
const circle = (x: number, y: number, r: number) =>
  `M${x - r} ${y}a${r} ${r} 0 1 0 ${2 * r} 0a${r} ${r} 0 1 0 ${-2 * r} 0z`;

const lid = (x: number, y: number) =>
  `<circle cx="${x}" cy="${y}" r="${WINDOW}" fill="#9fb1c8" stroke="#5d6f87" stroke-width="3"/><path d="M${x - 18} ${y}h36M${x} ${y - 18}v36" stroke="#5d6f87" stroke-width="4" stroke-linecap="round"/>`;

/**
 * A large spaceship on a field of 800 × 600. The name lists its windows: "194,89" is the middle of one. It shows
 * the "inside", the hull with open windows, or all windows "closed".
 */
export function drawSaucer(words: string[], { width, height }: Area): string {
  const windows = words.filter((word) => word.includes(',')).map((word) => word.split(',').map(Number));
  const outline = 'M230 18H570Q756 18 756 200V290Q756 462 570 462H230Q44 462 44 290V200Q44 18 230 18z';
  const hull = `<path fill="#5d6f87" d="M120 440l-50 66h46l70-52zM680 440l50 66h-46l-70-52z"/>
<path fill="#8a62d6" fill-rule="evenodd" d="${outline}${windows.map(([x, y]) => circle(x, y, WINDOW)).join('')}"/>
<path d="${outline}" fill="none" stroke="#5b3b9e" stroke-width="8"/>
${windows.map(([x, y]) => `<circle cx="${x}" cy="${y}" r="${WINDOW + 3}" fill="none" stroke="#ffd95a" stroke-width="6"/>`).join('')}`;
  const shown = words.includes('inside')
    ? `<path fill="#2a2560" d="${outline}"/>`
    : hull + (words.includes('closed') ? windows.map(([x, y]) => lid(x, y)).join('') : '');
  return `<svg width="${width}" height="${height}" viewBox="0 0 800 600">${shown}</svg>`;
}

/** Its lid on a field of its own size, more and more open: the name says "shut", "ajar", "half" or "open". */
export function drawHatch(words: string[], { width, height }: Area): string {
  const left = { shut: 1, ajar: 0.7, half: 0.35, open: 0 }[words.find((word) => word !== 'hatch') ?? 'shut'];
  const middle = -WINDOW * (1 - (left ?? 1));
  return left === 0
    ? ''
    : `<svg width="${width}" height="${height}" viewBox="-40 -40 80 80"><g transform="translate(0 ${middle}) scale(1 ${left})">${lid(0, 0)}</g></svg>`;
}
