/*
 * Draws backgrounds for a field of 800 × 600 as strings of SVG. `scene` tries its words in a fixed
 * order: rooms, paper and the universe, then a colour, then a landscape, with the meadow when
 * nothing fits. A landscape is put together from a `Scene` and may get a river, a ballpark or a
 * scoreboard on top. The exported constants are fronts with a hole to look through, cut by the
 * even-odd rule. No string has an `svg` element around it, so whoever uses one must supply the
 * element and the field.
 */
import { css, type Colour } from './colours';
import { pick } from './words';

/**
 * What makes one landscape differ from another; the shapes of the hills are the same for all and
 * stand in `scene`.
 */
interface Scene {
  /** What a background is called that shows it. */
  words: string;
  sky: [top: string, bottom: string];
  /**
   * In the order of painting: each hill covers part of the one before.
   */
  hills: [far: string, middle: string, near: string];
  /**
   * Markup painted between the sky and the hills, so the hills hide whatever hangs too low. It may
   * be empty.
   */
  above: string;
}

const clouds = `<g fill="#fff" fill-opacity=".85">
<path d="M96 102c0-18 16-27 27-24c4-14 22-18 33-8c10-26 50-20 52 8c12 2 16 12 16 24c0 18-26 27-64 27s-64-9-64-27z"/>
<path d="M432 60c0-13 11-20 20-18c3-11 17-13 25-6c7-20 37-15 39 6c9 1 12 9 12 18c0 13-19 20-48 20s-48-7-48-20z"/>
</g>`;
/**
 * The radius goes round with the index: 2, 3.5, 5 and then 2 again.
 */
const stars = [
  [90, 60],
  [190, 150],
  [280, 50],
  [370, 190],
  [450, 90],
  [540, 40],
  [560, 210],
  [620, 140],
  [740, 230],
  [60, 250],
  [760, 40],
]
  .map(([x, y], i) => `<circle cx="${x}" cy="${y}" r="${2 + (i % 3) * 1.5}" fill="#fff8d6"/>`)
  .join('');
/**
 * Each entry is x, y and radius. Most of them keep to the sides and leave the middle free.
 */
const bubbles = [
  [90, 300, 16],
  [130, 210, 10],
  [110, 120, 7],
  [660, 330, 20],
  [700, 220, 12],
  [680, 130, 8],
  [420, 90, 9],
]
  .map(
    ([x, y, r]) =>
      `<circle cx="${x}" cy="${y}" r="${r}" fill="#fff" fill-opacity=".25" stroke="#fff" stroke-opacity=".6" stroke-width="2"/>`,
  )
  .join('');
const sun = '<circle cx="696" cy="84" r="42" fill="#ffd95a"/>';

/**
 * The first entry that shares a word with the request wins, so the order matters: "sea" together
 * with "beach" gives the sea. Words are compared whole, which is why both "star" and "stars" are
 * listed. In space the second, dark disc covers part of the moon and leaves a crescent.
 */
const scenes: Scene[] = [
  {
    words: 'space night galaxy galactic planet alien aliens rocket star stars moon dark',
    sky: ['#1d1b4f', '#6a4fa3'],
    hills: ['#4c3f86', '#3f3474', '#322960'],
    above: `${stars}<circle cx="696" cy="90" r="40" fill="#fdf3c4"/><circle cx="714" cy="78" r="34" fill="#2a2560"/>`,
  },
  {
    words: 'sea ocean underwater water reef fish diving',
    sky: ['#5fd0e8', '#1a7fc0'],
    hills: ['#2b8fb8', '#d9bf86', '#ecd7a2'],
    above: bubbles,
  },
  {
    words: 'snow winter ice arctic',
    sky: ['#a9d3f2', '#eaf6fd'],
    hills: ['#d3e6f5', '#e6f1fa', '#fbfdff'],
    above: clouds,
  },
  {
    words: 'desert western sand beach cave',
    sky: ['#8fd0f4', '#fdeccb'],
    hills: ['#e8b878', '#eec88d', '#f4d9a6'],
    above: `${clouds}${sun}`,
  },
];
/** Runs from the hills to the front, with a bank on either side. */
const river = `<path d="M214 446Q200 530 120 600H716Q640 530 628 446Q420 418 214 446z" fill="#4fb4e8"/>
<path d="M300 470h70M480 462h60M230 545h60M400 570h90M580 540h50" stroke="#fff" stroke-opacity=".6" stroke-width="5" stroke-linecap="round"/>`;
/** Where baseball is played. */
const ballpark = `<path d="M0 486Q400 446 800 486V600H0z" fill="#d9a066"/><path d="M0 498Q400 458 800 498" fill="none" stroke="#fff" stroke-width="4"/>`;
/** It has a board for the bases and the time, on the minute. */
const scores = `<rect x="96" y="78" width="608" height="206" rx="20" fill="#fffdf3" stroke="#3f6fb5" stroke-width="10"/>
<circle cx="232" cy="240" r="26" fill="#fff" stroke="#e2473c" stroke-width="6"/><path d="M232 224v17l11 7" fill="none" stroke="#26395a" stroke-width="4" stroke-linecap="round"/>
<g fill="#26395a"><circle cx="402" cy="228" r="5"/><circle cx="402" cy="250" r="5"/></g>`;
/** Nothing that letters would have to stand on. */
const calm: Scene = {
  words: 'calm',
  sky: ['#bfe3fa', '#eef8fe'],
  hills: ['#c3e8b4', '#a5dba0', '#8ed08f'],
  above: '',
};
/**
 * The fallback. It has no words because it isn't among the entries that are searched.
 */
const meadow: Scene = {
  words: '',
  sky: ['#85c6f5', '#cfebfc'],
  hills: ['#93d687', '#6bc96d', '#50b861'],
  above: `${clouds}${sun}`,
};

/**
 * Each of these gives the same room; only the thing on its wall can change.
 */
const rooms =
  'room kitchen classroom studio shop store warehouse library lab office stage bedroom hall theater cinema museum bathroom';
/**
 * A white square of 170 with four panes of 65 on it. What stays uncovered is the frame: 14 at the
 * rim and 12 between the panes.
 */
const panes = `<rect x="560" y="60" width="170" height="170" rx="12" fill="#fff"/>
<path d="M574 74h65v65h-65zM651 74h65v65h-65zM574 151h65v65h-65zM651 151h65v65h-65z" fill="#a6d8f7"/>`;
/** Hangs on the wall of a living room. */
const television = `<rect x="513" y="33" width="254" height="184" rx="14" fill="#2f3a4f"/>
<rect x="527" y="47" width="226" height="148" rx="6" fill="#6fb4e6"/>
<path d="M560 47h60l-80 148h-13V108zM650 47h26l-80 148h-26z" fill="#fff" fill-opacity=".25"/>
<circle cx="640" cy="206" r="4" fill="#7ed957"/>`;
/**
 * The wallpaper has a stripe of 40 in every 80 and ends at 440, where the floor begins. The white
 * skirting board is painted after the floor, from 430 to 448, to cover the joint.
 */
const roomWith = (onWall: string) => `<rect width="800" height="600" fill="#fdebc8"/>
<path d="M0 0h40v440H0zM80 0h40v440H80zM160 0h40v440h-40zM240 0h40v440h-40zM320 0h40v440h-40zM400 0h40v440h-40zM480 0h40v440h-40zM560 0h40v440h-40zM640 0h40v440h-40zM720 0h40v440h-40z" fill="#fbe3b5"/>
${onWall}
<rect y="440" width="800" height="160" fill="#d99e63"/><rect y="430" width="800" height="18" fill="#fff"/>
<path d="M0 490h800M0 545h800" stroke="#c98d52" stroke-width="4"/>`;

/** A page of a notebook with a line below each row of words. */
const paper = `<rect width="800" height="600" fill="#fffdf3"/>
<path d="${Array.from({ length: 16 }, (_, i) => `M0 ${22 + 38 * i}h800`).join('')}" stroke="#b9d6ee" stroke-width="2"/>
<path d="M64 0v600" stroke="#f2a0a0" stroke-width="3"/><path d="M0 592h800v8H0z" fill="#d9cfb4"/>
<g fill="#c9d3dd"><circle cx="30" cy="98" r="12"/><circle cx="30" cy="300" r="12"/><circle cx="30" cy="502" r="12"/></g>`;

/** A machine that fills a field of 800 × 600, with a window and a desk for its buttons. */
export const machine = `<path fill="#5a8fd6" fill-rule="evenodd" d="M0 0H800V600H0zM184 28a24 24 0 0 0-24 24V322a24 24 0 0 0 24 24H616a24 24 0 0 0 24-24V52a24 24 0 0 0-24-24z"/>
<rect x="154" y="22" width="492" height="330" rx="30" fill="none" stroke="#ffd95a" stroke-width="12"/>
<rect x="110" y="356" width="580" height="112" rx="36" fill="#3f6fb5"/>
<g fill="#3f6fb5"><path d="M40 60h80v16H40zM40 96h80v16H40zM40 132h80v16H40zM680 60h80v16h-80zM680 96h80v16h-80zM680 132h80v16h-80z"/></g>
<circle cx="80" cy="240" r="34" fill="#ff9130"/><circle cx="720" cy="240" r="34" fill="#7ed957"/><circle cx="70" cy="230" r="9" fill="#fff" fill-opacity=".6"/><circle cx="710" cy="230" r="9" fill="#fff" fill-opacity=".6"/>`;

/** A wall that fills a field of 800 × 600, with a wide window along its top. */
export const cinema = `<path fill="#cfe6f8" fill-rule="evenodd" d="M0 0H800V600H0zM38 12a24 24 0 0 0-24 24V190a24 24 0 0 0 24 24H762a24 24 0 0 0 24-24V36a24 24 0 0 0-24-24z"/>
<rect x="11" y="9" width="778" height="208" rx="27" fill="none" stroke="#3f6fb5" stroke-width="8"/>`;

/** The edge of a window into space, with a slot for a bar at the left. */
export const cockpit = `<path fill="#33417a" fill-rule="evenodd" d="M0 0H800V600H0zM40 14a26 26 0 0 0-26 26V560a26 26 0 0 0 26 26H760a26 26 0 0 0 26-26V40a26 26 0 0 0-26-26z"/>
<rect x="11" y="11" width="778" height="578" rx="29" fill="none" stroke="#6ec3f5" stroke-width="5"/>
<rect x="17" y="73" width="28" height="492" rx="14" fill="#0d0b2e" stroke="#6ec3f5" stroke-width="3"/>`;

/** A background on a field of 800 × 600: a place that one of the words names, else a meadow. */
export function scene(words: string[], colour?: Colour): string {
  // True if at least one of the listed words is among the words asked for. `rooms` is a plain
  // string, so it is wrapped in an object to pass through the same test.
  const shows = ({ words: called }: { words: string }) =>
    called.split(' ').some((word) => words.includes(word));
  // "living" isn't a room by itself: "living room" shows the television, but "living" alone goes
  // on to the tests below.
  if (shows({ words: rooms })) return roomWith(words.includes('living') ? television : panes);
  if (words.includes('paper')) return paper;
  if (words.includes('universe')) return fading('#0d0b2e', '#3b2a78');
  // A colour beats any landscape, so "sea" with a colour is just a fade. Rooms, paper and the
  // universe have already returned and ignore it.
  if (colour) return fading(css(colour, 8), css(colour, 28));
  // `calm` is searched first and so wins over every other landscape named beside it.
  const { sky, hills, above } = [calm, ...scenes].find(shows) ?? meadow;
  // The extras are independent of the landscape and of each other, so "snow river" is a river in
  // the snow. They come after the hills because they lie on them, and the branches above return
  // without them.
  return `${fading(...sky)}${above}
<path d="M0 433Q250 390 560 500V600H0z" fill="${hills[0]}"/>
<path d="M240 555Q500 430 800 462V600H240z" fill="${hills[1]}"/>
<path d="M0 556Q400 486 800 556V600H0z" fill="${hills[2]}"/>${words.includes('river') ? river : ''}${words.includes('ballpark') ? ballpark : ''}${words.includes('scores') ? scores : ''}`;
}

/** The whole field from one colour above to another below. */
function fading(top: string, bottom: string): string {
  // Ids count for a whole page when drawings are put straight into it. One made from both colours
  // keeps backgrounds of different colours from easily taking each other's gradient, and with
  // equal colours a shared id does no harm.
  const id = `sky${pick(top + bottom, 9999)}`;
  return `<linearGradient id="${id}" x2="0" y2="1"><stop stop-color="${top}"/><stop offset="1" stop-color="${bottom}"/></linearGradient><rect width="800" height="600" fill="url(#${id})"/>`;
}
