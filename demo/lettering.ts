/*
 * Turns text into SVG outlines that need no font. A text is reduced to plain characters, wrapped
 * and shrunk until it fits its area, then placed glyph by glyph. Widths count in thousandths of an
 * em, so they hold for any size.
 */
import glyphs from './glyphs.json';

/** Advance and outline of each printable character, 1000 units to the em. An image can't use the page's fonts. */
const outlines = new Map(
  Object.entries(glyphs).map(([character, [width, path]]) => [
    character,
    { width: Number(width), path: String(path) },
  ]),
);
const LINE = 1150;
/**
 * Splits accented letters and drops the marks, so "é" is drawn as "e".
 */
const plain = (text: string) =>
  text.replace(/[’‘]/g, "'").replace(/[“”]/g, '"').normalize('NFD').replace(/\p{M}/gu, '');
const widthOf = (text: string) => [...text].reduce((sum, c) => sum + (outlines.get(c)?.width ?? 0), 0);

export interface Area {
  x: number;
  y: number;
  width: number;
  height: number;
}

/** Writes a text into the middle of an area, as large as it fits, in as many lines as that takes. */
export function lettering(text: string, area: Area, colour: string): string {
  const words = plain(text).split(/\s+/);
  // A height of 100 starts at 90, where one line needs 103.5; the first step to 84.6 needs 97.3
  // and fits. At 5 or less the shrinking ends, even if the text still runs over.
  let size = area.height * 0.9;
  let lines = wrap(words, area.width / size);
  while (
    size > 5 &&
    (lines.length * LINE * size > area.height * 1000 || isTooWide(lines, area.width / size))
  ) {
    size *= 0.94;
    lines = wrap(words, area.width / size);
  }
  const scale = size / 1000;
  const top = area.y + (area.height - lines.length * LINE * scale) / 2;
  const drawn = lines.map((line, i) => {
    let x = area.x + (area.width - widthOf(line) * scale) / 2;
    const baseline = top + (i * LINE + 860) * scale;
    return [...line]
      .map((character) => {
        const glyph = outlines.get(character);
        const at = `${round(x)} ${round(baseline)}`;
        x += (glyph?.width ?? 0) * scale;
        // Two digits would be too coarse for the scale: 0.0243 would become 0.02.
        return glyph?.path
          ? `<path transform="translate(${at}) scale(${round(scale, 4)})" d="${glyph.path}"/>`
          : '';
      })
      .join('');
  });
  return `<g fill="${colour}">${drawn.join('')}</g>`;
}

/**
 * Needed because wrap leaves a word that is too wide on a line of its own.
 */
const isTooWide = (lines: string[], ems: number) => lines.some((line) => widthOf(line) > ems * 1000);

function wrap(words: string[], ems: number): string[] {
  const lines: string[] = [];
  for (const word of words) {
    const longer = `${lines.at(-1)} ${word}`;
    if (lines.length && widthOf(longer) <= ems * 1000) lines[lines.length - 1] = longer;
    else lines.push(word);
  }
  return lines;
}

const round = (value: number, digits = 2) => Number(value.toFixed(digits));
