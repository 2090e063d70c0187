/*
 * Draws one part of a jungle treasure scene as SVG text for each call. The parts are put together
 * when the module loads, so the drawings they borrow are read from disk at that moment, and a call
 * merely picks a finished string and sets it in an svg of the asked size. Parts share one field
 * unless `fields` gives them their own, so those of equal size fit on top of each other. The
 * gate's slab serves both for the halves of that field and for two separate doors.
 */
import { css, type Colour } from './colours';
import { type Area, lettering } from './lettering';
import { drawing } from './things';

/**
 * The inner svg scales a drawing from its 32 units to `size`: 240 makes the chest 7.5 times as
 * large. A name without a drawing leaves the place empty.
 */
const put = (name: string, x: number, y: number, size: number) =>
  `<svg x="${x}" y="${y}" width="${size}" height="${size}" viewBox="0 0 32 32">${drawing(name)}</svg>`;

/** The left half of a stone gate; the right one is the same, turned. */
const slab = `<path fill="#a39b8b" d="M0 0h400v600H0z"/><path fill="#8d8576" d="M388 0h12v600h-12z"/>
<path fill="none" stroke="#857d6e" stroke-width="5" d="M0 118h388M0 242h388M0 366h388M130 0v118M270 118v124M120 242v124M290 366v234"/>
<g fill="none" stroke="#6f685b" stroke-width="9" stroke-linecap="round"><path d="M200 180a34 34 0 1 0-34 34 24 24 0 0 0 20-36"/><path d="M310 36v46M287 59h46"/><path d="M44 300q22-34 44 0t44 0"/></g>
<path fill="#5a9c4a" d="M0 0h250q-14 46-40 14-12 60-42 8-18 88-50 4-26 54-52 4-24 110-66 30z"/>`;
/**
 * A leaf rises 150 from its root and turns around it. The root lies at 610, ten below the field,
 * which keeps the pointed lower end out of sight.
 */
const leaf = (x: number, turn: number) =>
  `<path d="M0 0Q-34-70 0-150 34-70 0 0z" transform="translate(${x} 610) rotate(${turn})"/>`;
/**
 * Four roots with four turns each give sixteen leaves, and the middle stays free. A second bush in
 * another green needs a `shift`, or it would cover the first one exactly.
 */
const bushes = (colour: string, shift: number) =>
  `<g fill="${colour}">${[20, 110, 690, 780].flatMap((x) => [-48, -16, 18, 50].map((turn) => leaf(x + shift, turn))).join('')}</g>`;

/**
 * Upper left corners of the holes, on the field of the wall.
 */
const windows = [
  [211, 48],
  [441, 80],
  [256, 241],
  [210, 429],
  [440, 401],
];
/**
 * The first window becomes 'M211 48h120v120h-120z'. The wall uses this path twice: the even-odd
 * rule makes the squares holes that show what lies behind, and a stroke along them makes the
 * frames.
 */
const openings = windows.map(([x, y]) => `M${x} ${y}h120v120h-120z`).join('');

/** Fields that are not 800 × 600. */
const fields: Record<string, string | undefined> = { dragon: '300 400', west: '400 600', east: '400 600' };

/**
 * The right half turns x into 800 − x, so the slab's edge at 400 stays where the halves meet;
 * `east` takes 400 − x, as its field is 400 wide. The grass presses the bushes to .34 of their
 * height, and the shift of 396 brings their roots to 396 + 207.4 = 603.4, still just below the
 * field.
 */
const parts: Record<string, string> = {
  inside: `<path fill="#3a2c4f" d="M0 0h800v600H0z"/><path fill="#4c3b66" d="M0 0h800L690 90 600 30 520 120 400 40 300 130 190 30 90 110z"/><path fill="#5f4a3c" d="M0 470q400-70 800 0v130H0z"/>
<g fill="#ffd95a" fill-opacity=".16"><circle cx="400" cy="290" r="270"/><circle cx="400" cy="290" r="190"/></g>`,
  treasure: `${put('gold-heap', 150, 130, 270)}${put('gold-heap', 390, 130, 270)}${put('treasure-chest', 280, 130, 240)}${put('crown', 180, 290, 110)}${put('gem-stone', 520, 300, 90)}`,
  /** It has five windows. */
  wall: `<path fill="#b98a56" fill-rule="evenodd" d="M0 0h800v600H0z${openings}"/><path fill="#8a5a34" d="M0 0h158v600H0zM600 0h16v600h-16z"/>
<path stroke="#a37544" stroke-width="4" d="M158 22h442M158 206h50M400 206h200M158 385h250M400 385h200M158 572h442M616 150h184M616 300h184M616 450h184"/>
<g transform="translate(708 300)"><circle r="70" fill="#8a5a34"/><path fill="#ffd95a" d="M0-44l13 27 30 4-22 21 6 30L0 24l-27 14 6-30-22-21 30-4z"/></g>
<path fill="none" stroke="#ffd95a" stroke-width="8" stroke-linejoin="round" d="${openings}"/>`,
  left: slab,
  right: `<g transform="matrix(-1 0 0 1 800 0)">${slab}</g>`,
  /** The same halves, each as a door of its own. */
  west: slab,
  east: `<g transform="matrix(-1 0 0 1 400 0)">${slab}</g>`,
  /** Low ones. */
  grass: `<g transform="translate(0 396) scale(1 .34)">${bushes('#2f7d3c', 0)}${bushes('#47a552', 34)}</g>`,
  plants: bushes('#2f7d3c', 0) + bushes('#47a552', 34),
  dragon: `<path fill="#4fae5b" d="M84 400q-6-150 22-240l90-14q34 110 24 254z"/><path fill="#d9f0a8" d="M122 400q-8-120 14-220h40q20 110 12 220z"/>
<path fill="#ffb02e" d="M98 60L80 8l48 30zM196 60l20-52-50 30z"/><path fill="#4fae5b" d="M148 26c56 0 82 32 82 72 0 46-40 74-82 74s-82-28-82-74c0-40 26-72 82-72z"/>
<ellipse cx="148" cy="130" rx="56" ry="32" fill="#7ed081"/><g fill="#2f6b3a"><circle cx="130" cy="116" r="5"/><circle cx="166" cy="116" r="5"/></g>
<g fill="#fff"><circle cx="116" cy="76" r="19"/><circle cx="180" cy="76" r="19"/></g><g fill="#26395a"><circle cx="119" cy="79" r="10"/><circle cx="177" cy="79" r="10"/></g>
<path d="M118 138q30 20 60 0" fill="none" stroke="#8a2b3c" stroke-width="6" stroke-linecap="round"/>`,
  board: `<path fill="#7a4526" d="M0 362h800v238H0z"/><path fill="#c98d52" d="M0 368h800v8H0z"/><rect x="12" y="384" width="776" height="168" rx="22" fill="#fff6df"/>`,
  title: `<path stroke="#7a4526" stroke-width="8" d="M250 0v90M550 0v90"/><rect x="150" y="70" width="500" height="130" rx="26" fill="#a5643a" stroke="#7a4526" stroke-width="8"/>
${lettering('Listen up!', { x: 180, y: 84, width: 440, height: 102 }, '#fff6df')}`,
};

/** A treasure behind a gate in the jungle: the name says which part of it. */
export function drawTreasure(words: string[], colour: Colour | undefined, { width, height }: Area): string {
  const name = words.find((word) => word in parts);
  const field = (name && fields[name]) ?? '800 600';
  // Without a word for a part this gem is drawn. It is the one picture here that takes the colour.
  const gem = `<g transform="translate(400 200)"><circle r="74" fill="#6f685b"/><path fill="${css(colour ?? [44, 96, 55])}" stroke="#fff" stroke-width="5" stroke-linejoin="round" d="M-30-42h60l26 32L0 52-56-10z"/>
<path fill="#fff" fill-opacity=".4" d="M-30-42h60l-14 32h-32z"/></g>`;
  return `<svg width="${width}" height="${height}" viewBox="0 0 ${field}">${name ? parts[name] : gem}</svg>`;
}
