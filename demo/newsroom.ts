/*
 * Draws the scenes and the presenter of a show about new words as SVG text, one layer per call.
 * The first word that names an entry of parts picks the layer. Its strings are put together once,
 * when the module loads, so the pieces they use must stand above the table. Scenes, desk, body,
 * hair and faces share one coordinate system, so cut-out layers fit together when each is laid at
 * its own starting point.
 */
import { lettering, type Area } from './lettering';

const INK = '#26395a';
const SKIN = '#f5c9b8';
const HAIR = '#8a4b2a';

/**
 * What is passed as more goes into the tag as it stands. It must not repeat an attribute written
 * here, such as rx, since a doubled attribute is invalid XML.
 */
const box = (x: number, y: number, width: number, height: number, fill: string, more = '') =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="14" fill="${fill}" ${more}/>`;
const wall = `<rect width="800" height="600" fill="#2c3a7a"/><path fill="#35458c" d="M0 0h110L0 260zM250 0h120L120 600H0zM520 0h60L330 600h-60zM800 90v230L690 600H560z"/>`;
/** It turns when there is something new. */
const siren = `<path fill="#7d6a4e" d="M696 210L640 130v150zM696 210l66-80v150z"/>
<path fill="#e2473c" d="M660 250v-42a36 36 0 0 1 72 0v42z"/><path fill="#fff" fill-opacity=".45" d="M672 242v-32q0-18 14-22v54z"/><rect x="648" y="248" width="96" height="24" rx="8" fill="#9fb1c8"/>`;
const sign = lettering('Word alert!', { x: 60, y: 24, width: 680, height: 66 }, '#ffd95a');

/**
 * Open and closed eyes get the same brows in the same place, so a change of face moves nothing but
 * the eyes themselves.
 */
const eyes = (look: string) =>
  `${look}<path d="M222 282q16-9 32 0M286 282q16-9 32 0" stroke="${HAIR}" stroke-width="5" fill="none" stroke-linecap="round"/>`;
const open = eyes(
  `<g fill="#fff"><ellipse cx="239" cy="305" rx="13" ry="14"/><ellipse cx="301" cy="305" rx="13" ry="14"/></g><g fill="${INK}"><circle cx="240" cy="306" r="7"/><circle cx="300" cy="306" r="7"/></g>`,
);
const closed = eyes(
  `<path d="M227 306q12 9 24 0M289 306q12 9 24 0" stroke="${INK}" stroke-width="5" fill="none" stroke-linecap="round"/>`,
);
const smile = `<path d="M246 350q24 17 48 0" stroke="#a3473d" stroke-width="6" fill="none" stroke-linecap="round"/>`;

/** Drawn on a field of 800 × 600; a picture that is smaller begins `at` its place there. */
const parts: Record<string, { at?: [x: number, y: number]; drawn: string }> = {
  words: { drawn: wall + siren + sign },
  meaning: {
    drawn: `${wall}${box(478, 56, 286, 160, '#fff')}${box(498, 312, 266, 112, '#141c42', 'stroke="#6ec3f5" stroke-width="6"')}`,
  },
  examples: { drawn: `${wall}${box(50, 356, 400, 60, '#fff')}${box(46, 446, 708, 116, '#141c42')}` },
  film: {
    drawn: `${wall}${box(58, 63, 684, 399, '#141c42', 'stroke="#fd8ccd" stroke-width="6"')}${box(46, 482, 708, 100, '#141c42')}`,
  },
  presenter: {
    at: [120, 180],
    drawn: `<path fill="#e2577d" d="M120 600V520q6-62 76-76l44-14h60l44 14q70 14 76 76v80z"/><path fill="#fff" d="M232 432l38 74 38-74z"/>
<path fill="#e9b5a2" d="M244 370h52v62q-26 26-52 0z"/><ellipse cx="270" cy="304" rx="78" ry="92" fill="${SKIN}"/>
<path d="M270 312q-9 15 2 17" stroke="#d99a86" stroke-width="4" fill="none" stroke-linecap="round"/>`,
  },
  hair: {
    at: [98, 100],
    drawn: `<path fill="${HAIR}" d="M182 416Q158 344 172 282 188 186 270 184t98 98q14 62-10 134-26 12-44-6 30-44 26-122-54-8-86-38-20 30-54 38-4 78 26 122-18 18-44 6z"/>`,
  },
  quiet: { at: [33, 62], drawn: open + smile },
  blinking: { at: [33, 62], drawn: closed + smile },
  talking: {
    at: [33, 62],
    drawn: `${open}<path d="M246 344h48q-2 30-24 30t-24-30z" fill="#8a2b3c"/><path d="M251 345h38v7h-38z" fill="#fff"/>`,
  },
  desk: {
    drawn: `<path fill="#3f7fd6" d="M0 536q400-28 800 0v64H0z"/><path fill="none" stroke="#ffd95a" stroke-width="6" d="M0 536q400-28 800 0"/>
<path fill="#141c42" fill-rule="evenodd" d="M0 0H800V600H0zM40 14a26 26 0 0 0-26 26V560a26 26 0 0 0 26 26H760a26 26 0 0 0 26-26V40a26 26 0 0 0-26-26z"/>`,
  },
};

/** Where new words are told: its walls, its desk and who sits there. */
export function drawNewsroom(words: string[], { width, height }: Area): string {
  // Without a known word the scene called words is drawn, and a part without a place starts at the
  // corner 0, 0.
  const { at = [0, 0], drawn } = parts[words.find((word) => word in parts) ?? 'words'];
  // The viewBox is as large as the area, so one unit stays one pixel and a smaller area crops
  // instead of shrinking: the quiet face at 300 × 300 shows x from 33 to 333 and y from 62 to 362
  // of the field.
  return `<svg width="${width}" height="${height}" viewBox="${at.join(' ')} ${width} ${height}">${drawn}</svg>`;
}
