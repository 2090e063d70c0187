import { type Area, lettering } from './lettering';
import { numberWords } from './thingNames';

const WOOD = { plank: '#d9a05b', line: '#b57a38', edge: '#8a5826', light: '#ffc83d' };

/** Where the crates of a warehouse stand on a field of 800 × 600. */
const places: Record<string, Area> = {
  left: { x: 40, y: 0, width: 300, height: 480 },
  right: { x: 430, y: 140, width: 300, height: 340 },
};

function crate({ x, y, width, height }: Area, isLit: boolean): string {
  const planks = Math.round(height / 68);
  const lines = Array.from({ length: planks - 1 }, (_, i) => {
    const at = y + ((i + 1) * height) / planks;
    return `<path d="M${x + 12} ${at}h${width - 24}"/>`;
  });
  const edge = isLit ? WOOD.light : WOOD.edge;
  return `<rect x="${x + 8}" y="${y + 8}" width="${width - 16}" height="${height - 16}" rx="6" fill="${WOOD.plank}" stroke="${edge}" stroke-width="16"/>
<g stroke="${WOOD.line}" stroke-width="4">${lines.join('')}</g>
<rect x="${x + 22}" y="${y + height / 2 - 44}" width="${width - 44}" height="88" rx="10" fill="${isLit ? '#fff3c0' : '#fffdf5'}" stroke="${edge}" stroke-width="4"/>`;
}

/** How far its front has gone down: from 0 to 1. */
function opened({ x, y, width, height }: Area, part: number): string {
  const front = height * (1 - part);
  return `<rect x="${x + 8}" y="${y + 8}" width="${width - 16}" height="${height - 16}" rx="6" fill="#fff3c0" stroke="${WOOD.edge}" stroke-width="16"/>
${front > 30 ? `<rect x="${x + 8}" y="${y + height - front}" width="${width - 16}" height="${front - 8}" fill="${WOOD.plank}" stroke="${WOOD.line}" stroke-width="6"/>` : ''}`;
}

/** A wooden crate with room for a word, or with a number on it; one that opens stands in its warehouse. */
export function drawCrate(words: string[], isLit: boolean, { width, height }: Area): string {
  const place = places[words.find((word) => word in places) ?? ''];
  const part = ['ajar', 'half', 'open'].findIndex((state) => words.includes(state));
  const number = words.map((word) => numberWords.indexOf(word)).find((found) => found > 0);
  if (!place && number) {
    const label = { x: 30, y: height / 2 - 36, width: width - 60, height: 72 };
    return crate({ x: 0, y: 0, width, height }, isLit) + lettering(String(number), label, '#26395a');
  }
  if (!place) return crate({ x: 0, y: 0, width, height }, isLit);
  return part < 0 ? crate(place, isLit) : opened(place, (part + 1) / 3);
}

/** A hall with shelves and a belt above a row of wheels. */
export const warehouse = `<rect width="800" height="600" fill="#cfe0ee"/><path d="M0 0h800v150H0z" fill="#bcd3e6"/>
<g fill="#8398b3"><path d="M0 150h800v10H0zM0 320h800v10H0z"/></g>
<g fill="#e3b47a" stroke="#c98d52" stroke-width="4"><path d="M744 84h50v64h-50zM360 90h56v58h-56zM2 262h34v56H2zM742 250h56v68h-56z"/></g>
<path fill="#5b6a80" d="M0 516h800v84H0z"/><path fill="#26303f" d="M0 480h800v40H0z"/><path fill="#3d4a5e" d="M0 480h800v8H0z"/>`;
