/*
 * Draws one part of a cartoon man as an SVG string, picked by a list of words. The table of parts
 * is filled once, while the module loads: body and brows build the markup that several entries
 * share, and the rest is written out. drawShowman then only looks up an entry and fits it to the
 * area.
 */
import type { Area } from './lettering';

/**
 * Both colours must stand above the table, because its entries call body and brows during loading
 * and those read them at once.
 */
const SKIN = '#f5c9b8';
const INK = '#3b2a20';

/** The host of a show, in parts that can change: his face is put on his head. */
const parts: Record<string, { size: [width: number, height: number]; drawn: string }> = {
  body: { size: [220, 330], drawn: body('M150 215Q205 235 196 300') },
  wave: { size: [220, 330], drawn: body('M150 215Q205 205 204 140') },
  quiet: {
    size: [156, 130],
    drawn: `<path d="M56 100q22 12 44 0" stroke="#a3473d" stroke-width="6" fill="none" stroke-linecap="round"/>`,
  },
  talking: {
    size: [156, 130],
    drawn: `<path d="M56 94h44q-2 28-22 28t-22-28z" fill="#8a2b3c"/><path d="M61 95h34v7H61z" fill="#fff"/>`,
  },
  calm: { size: [120, 20], drawn: brows('M18 12q14-8 28 0', 'M74 12q14-8 28 0') },
  left: { size: [120, 20], drawn: brows('M18 7q14-8 28 0', 'M74 15q14-5 28 0') },
  right: { size: [120, 20], drawn: brows('M18 15q14-5 28 0', 'M74 7q14-8 28 0') },
  looking: {
    size: [120, 36],
    drawn: `<g fill="#fff"><ellipse cx="32" cy="18" rx="13" ry="15"/><ellipse cx="88" cy="18" rx="13" ry="15"/></g><g fill="${INK}"><circle cx="35" cy="20" r="7"/><circle cx="91" cy="20" r="7"/></g>`,
  },
  blinking: { size: [120, 36], drawn: brows('M20 20q12 9 24 0', 'M76 20q12 9 24 0') },
};

/**
 * The strokes become one path, so each must begin with its own M to start apart from the one
 * before.
 */
function brows(...paths: string[]): string {
  return `<path d="${paths.join('')}" stroke="${INK}" stroke-width="6" fill="none" stroke-linecap="round"/>`;
}

/**
 * The arm comes first so that the jacket, painted later, hides its upper end at (150, 215).
 */
function body(arm: string): string {
  return `<path d="${arm}" stroke="#e2473c" stroke-width="34" fill="none" stroke-linecap="round"/>
<path d="M30 330V236Q34 186 86 182H134Q186 186 190 236V330z" fill="#e2473c"/><path d="M84 180L110 262L136 180z" fill="#fff"/>
<path d="M110 190l-26-14v30zM110 190l26-14v30z" fill="#26395a"/><circle cx="110" cy="190" r="7" fill="#4f8fe0"/>
<ellipse cx="110" cy="98" rx="66" ry="74" fill="${SKIN}"/><g fill="${SKIN}"><circle cx="44" cy="104" r="13"/><circle cx="176" cy="104" r="13"/></g>
<path d="M42 92Q38 14 112 14T178 92Q168 50 128 48Q76 52 58 58Q48 70 42 92z" fill="#7a4526"/><path d="M110 104q-10 16 2 17" stroke="#d99a86" stroke-width="4" fill="none" stroke-linecap="round"/>`;
}

export function drawShowman(words: string[], { width, height }: Area): string {
  // The first word that names a part wins and other words are passed over; with none, the man
  // stands with his arm down.
  const part = parts[words.find((word) => word in parts) ?? 'body'];
  // The viewBox is the part's own size, so a body of 220 × 330 in an area of 110 × 165 is drawn at
  // half size.
  return `<svg width="${width}" height="${height}" viewBox="0 0 ${part.size.join(' ')}">${part.drawn}</svg>`;
}
