/*
 * Returns SVG shapes for a beach story, without an svg element around them, so the caller's field
 * decides their scale. The first word that names a part selects it, and the beach is the fallback.
 * The big scenes use fixed places on a field of 800 × 600; the tide and the checklist take their
 * size from the area. Backgrounds are put together once on loading and reused.
 */
import { lettering, type Area } from './lettering';
import { drawing } from './things';

const INK = '#26395a';
/**
 * Shared by the bottle and its glowing outline, so that the outline fits exactly over the drawn
 * bottle.
 */
const BOTTLE = 'M300 65L226 250 183 270 115 465 268 465 310 310 296 264 345 80Z';

const beach = `<rect width="800" height="600" fill="#8fd0f4"/><circle cx="690" cy="80" r="42" fill="#ffd95a"/>
<path fill="#2f9fd0" d="M0 130h800v150H0z"/><path d="M40 160h90M220 190h120M470 156h80M610 200h130" stroke="#fff" stroke-opacity=".6" stroke-width="5" stroke-linecap="round"/>
<path fill="#bfe9f7" d="M0 236q100-26 200 0t200 0 200 0 200 0v60H0z"/><path fill="#f4d9a6" d="M0 250q100-22 200 0t200 0 200 0 200 0v350H0z"/>
<g fill="#e0bf86"><circle cx="430" cy="520" r="5"/><circle cx="520" cy="420" r="4"/><circle cx="90" cy="380" r="4"/><circle cx="700" cy="360" r="5"/><circle cx="640" cy="540" r="4"/><circle cx="60" cy="540" r="5"/></g>
<svg x="600" y="430" width="90" height="90" viewBox="0 0 32 32">${drawing('spiral-shell')}</svg>`;
/**
 * Has no background of its own: it is laid over the beach, and its shadow comes first to lie
 * beneath the glass.
 */
const bottle = `<ellipse cx="210" cy="470" rx="120" ry="16" fill="#d9b677"/><path d="${BOTTLE}" fill="#7fd0a8" fill-opacity=".8" stroke="#3f9d76" stroke-width="8" stroke-linejoin="round"/>
<path fill="#fdf3d6" stroke="#c98d52" stroke-width="4" d="M206 296l70 12-32 132-78-14z"/><path stroke="#c98d52" stroke-width="5" d="M212 326l46 8M204 354l46 8M196 382l46 8"/>
<path fill="#a5643a" d="M300 68l12-38 40 12-10 40z"/>`;

/**
 * A sign 208 wide with its border, hanging over x to x + 208. The post starts at 150, hidden
 * behind the sign's lower edge at 154.
 */
const board = (x: number, word: string, colour: string) =>
  `<path d="M${x + 104} 150v60" stroke="#a5643a" stroke-width="12"/><rect x="${x + 4}" y="24" width="200" height="130" rx="22" fill="${colour}" stroke="#fff" stroke-width="8"/>
${lettering(word, { x: x + 24, y: 42, width: 160, height: 94 }, '#fff')}`;
const crab = (x: number, y: number, size: number) =>
  `<svg x="${x}" y="${y}" width="${size}" height="${size}" viewBox="0 0 32 32">${drawing('crab')}</svg>`;

/**
 * The numbers are the middles of the boxes: 60 gives a box from 49 to 71. They stay put whatever
 * size the checklist has.
 */
const checkBoxes = [60, 90, 120]
  .map(
    (y) =>
      `<rect x="79" y="${y - 11}" width="22" height="22" rx="5" fill="#fff" stroke="${INK}" stroke-width="3"/>`,
  )
  .join('');

/**
 * Functions, so that a part can use the area and is put together when it is asked for.
 */
const parts: Record<string, (area: Area) => string> = {
  beach: () => beach,
  bottle: () => beach + bottle,
  outline: () =>
    `<path d="${BOTTLE}" fill="#ffd95a" fill-opacity=".35" stroke="#ffd95a" stroke-width="16" stroke-linejoin="round"/>`,
  paper: () =>
    `<rect width="800" height="600" fill="#7a5a34"/><path fill="#b88f5c" d="M26 30q90-14 180 0t190 0 190 0 188 0v536q-90 14-188 0t-190 0-190 0-180 0z"/>`,
  // The posts stand at 114 and 349, and the crab, from 152 to 312, sits between them.
  asking: () => board(10, 'Yes', '#3f9d45') + board(245, 'No', '#e2473c') + crab(152, 130, 160),
  tide: ({ width, height }) => {
    const w = width / 4;
    // One half wave. Both control points lie at half its width, so it starts and ends level and
    // joins the next without a kink.
    const swell = (y: number) => `c${w / 2} 0 ${w / 2} ${y} ${w} ${y}`;
    // Four half waves of a quarter width end at the height where they began: with a width of 800
    // the points are 0 10, 200 70, 400 10, 600 70 and 800 10.
    const crest = `M0 10${swell(60)}${swell(-60)}${swell(60)}${swell(-60)}`;
    // The crest is drawn a second time as an open line, so the foam doesn't run down the sides.
    // Starting at 10 leaves room for the upper half of its stroke.
    return `<path fill="#2f9fd0" d="${crest}V${height}H0z"/><path d="${crest}" fill="none" stroke="#fff" stroke-width="18"/>`;
  },
  checklist: ({ width, height }) =>
    `<rect x="3" y="3" width="${width - 6}" height="${height - 6}" rx="16" fill="#fff0c2" stroke="#ffb02e" stroke-width="6"/>${checkBoxes}`,
};

/** A beach, what the sea brings to it, and the crab that lives there. */
export const drawIsland = (words: string[], area: Area): string =>
  parts[words.find((word) => word in parts) ?? 'beach'](area);
