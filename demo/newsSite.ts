/*
 * Draws the pictures of a news site for children as SVG text: a search page or the head of a page,
 * an editor's stamp, and the button beside an option. Words select the variant and the area gives
 * the final size. The site and the button are drawn on fixed fields and scaled by their viewBox,
 * whereas the stamp's frames and lettering are measured from the area itself.
 */
import { type Area, lettering } from './lettering';
import { thing } from './things';

const BLUE = '#2f6fd0';
const rect = (x: number, y: number, width: number, height: number, fill: string, more = '') =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}" fill="${fill}" ${more}/>`;
/**
 * The nested viewBox scales a drawing of 32 units to the size; when thing yields nothing, the
 * place stays empty.
 */
const globe = (x: number, y: number, size: number) =>
  `<svg x="${x}" y="${y}" width="${size}" height="${size}" viewBox="0 0 32 32">${thing(['globe']) ?? ''}</svg>`;

/** A page to search for news, and the head of a page with its tab, its address and its name. */
const parts = {
  search: () => `${rect(4, 4, 792, 492, '#eef5ff', 'rx="28" stroke="#b9cdec" stroke-width="6"')}
${globe(90, 74, 180)}${lettering('World News', { x: 290, y: 90, width: 420, height: 90 }, BLUE)}
${lettering('for kids', { x: 290, y: 180, width: 420, height: 60 }, '#ec8c29')}
${rect(76, 312, 502, 78, '#fff', `rx="16" stroke="${BLUE}" stroke-width="5"`)}`,
  header:
    () => `${rect(0, 0, 800, 26, '#cfd9e6')}<path fill="#f4f7fb" d="M72 26q8 0 8-8V10q0-8 8-8H300q8 0 8 8v8q0 8 8 8z"/>
${rect(0, 26, 800, 32, '#f4f7fb')}${rect(150, 30, 600, 24, '#fff', 'rx="12" stroke="#cfd9e6"')}
<path d="M30 42h-14l6-6M16 42l6 6M56 42h14l-6-6M70 42l-6 6M118 36a8 8 0 1 0 2 8" fill="none" stroke="#7d8ca3" stroke-width="2.5" stroke-linecap="round"/>
${rect(0, 58, 800, 112, BLUE)}${globe(40, 66, 96)}${lettering('World News', { x: 150, y: 68, width: 400, height: 66 }, '#fff')}
${lettering('for kids', { x: 560, y: 84, width: 190, height: 46 }, '#ffd95a')}${rect(0, 162, 800, 8, '#ffd95a')}`,
};

export function drawNewsSite(words: string[], { width, height }: Area): string {
  const isSearch = words.includes('search');
  const isPage = words.includes('page');
  // Search wins when both words are given. The head ends at 170, so its field of 190 leaves 20
  // units free below; a page gets 600, with a white ground painted before the head.
  const field = isSearch ? 500 : isPage ? 600 : 190;
  const drawn = isSearch ? parts.search() : parts.header();
  return `<svg width="${width}" height="${height}" viewBox="0 0 800 ${field}">${isPage ? rect(0, 0, 800, 600, '#fff') : ''}${drawn}</svg>`;
}

/** What an editor thinks of an article, as its stamp says it; and the stamp itself. */
export function drawInkStamp(words: string[], isLit: boolean, area: Area): string {
  const { width, height } = area;
  if (words.includes('handle'))
    return `<svg width="${width}" height="${height}" viewBox="0 0 240 280"><path fill="#b5713f" d="M86 60a34 34 0 0 1 68 0q0 22-12 44-6 14-4 76h-36q2-62-4-76-12-22-12-44z"/><path fill="#fff" fill-opacity=".3" d="M98 62q0-20 16-24v60q-14-14-16-36z"/>${rect(20, 176, 200, 62, '#8a4b2a', 'rx="16"')}${rect(34, 236, 172, 24, '#26395a', 'rx="6"')}</svg>`;
  const colour = words.includes('approved') ? '#2e9e4f' : '#d63c32';
  // A stroke lies half on either side of its rectangle, hence the inset of edge / 2 for the outer
  // frame: at a height of 100 the line is 6 thick and covers 0 to 6. The inner frame sits at 11.4
  // with a line of 2.
  const edge = height * 0.06;
  const frame = (inset: number, fill: string, line: number) =>
    rect(
      inset,
      inset,
      width - 2 * inset,
      height - 2 * inset,
      fill,
      `rx="${height * 0.14}" stroke="${colour}" stroke-width="${line}"`,
    );
  const face = { x: height * 0.2, y: height * 0.2, width: width - height * 0.4, height: height * 0.6 };
  return `${frame(edge / 2, isLit ? '#ffe98a' : '#fffdf5', edge)}${frame(edge * 1.9, 'none', edge / 3)}${lettering(words.join(' ').toUpperCase(), face, colour)}`;
}

/** A button beside an option: round ones for one answer, square ones for several. */
export function drawChoice(words: string[], isChosen: boolean, { width, height }: Area): string {
  const isRound = words.includes('round');
  const chosen = isRound
    ? `<circle cx="12" cy="12" r="6" fill="${BLUE}"/>`
    : `<path d="M6 12.5l4 4L18 8" fill="none" stroke="${BLUE}" stroke-width="3.4" stroke-linecap="round" stroke-linejoin="round"/>`;
  // A corner radius of 10 on a square of 20 makes a circle, so one rect serves both shapes. The
  // mark comes last, or the white square would cover it.
  return `<svg width="${width}" height="${height}" viewBox="0 0 24 24">${rect(2, 2, 20, 20, '#fff', `rx="${isRound ? 10 : 4}" stroke="${isChosen ? BLUE : '#7d8ca3'}" stroke-width="2.6"`)}${isChosen ? chosen : ''}</svg>`;
}
