/*
 * Draws story maps, story cards, table pieces, two overlapping circles and the views of a time
 * machine, all as SVG strings. Where words choose the picture, they are tested in a fixed order,
 * the first match wins and the last case serves for everything else. Some results are an svg
 * element of their own, fitted to the area or cut out of a larger field; others are bare elements
 * for the caller to embed, and several of these keep fixed coordinates whatever the area. Nothing
 * is kept between calls.
 */
import { css, type Colour } from './colours';
import { type Area, lettering } from './lettering';
import { thing } from './things';

const INK = '#26395a';
const GLOW = '#ffd95a';
const BLUE: Colour = [207, 80, 54];

/** A box of a story map: its name stands above the field that is to be filled. */
export function drawMapBox(words: string[], colour: Colour = BLUE, isLit: boolean, area: Area): string {
  const { width, height } = area;
  if (words.includes('lines'))
    return `<path d="M${width * 0.05} 0V${height}M${width * 0.95} 0V${height}M${width / 2} ${height * 0.3}V${height}" stroke="${css(colour, -14)}" stroke-width="8"/>`;
  if (words.includes('flow'))
    return `<path d="M252 180L400 260L546 180M400 340V430" fill="none" stroke="${css(colour, -14)}" stroke-width="8"/>`;
  if (words.includes('compare')) return drawToldStory(colour);
  // The border is 5% of the height but at most 6: a height of 100 gives 5, and 130 gives 6.
  const edge = Math.min(6, height * 0.05);
  // The name keeps at least 28 units, which matters for boxes lower than about 127.
  const head = Math.max(28, height * 0.22);
  // "who: the girl" gives the name "who" and the text "the girl". Without a colon and blank the
  // whole is the name and the field stays empty.
  const [name, text = ''] = words.join(' ').split(': ');
  const title = { x: width * 0.08, y: edge, width: width * 0.84, height: head - edge * 1.2 };
  // A stroke lies half on each side of its outline, so the box is moved in by half the edge and
  // its border ends exactly at the area.
  return `<rect x="${edge / 2}" y="${edge / 2}" width="${width - edge}" height="${height - edge}" rx="14" fill="${css(colour)}" stroke="${isLit ? GLOW : css(colour, -14)}" stroke-width="${edge}"/>
<rect x="${edge * 2}" y="${head}" width="${width - edge * 4}" height="${height - head - edge * 2}" rx="8" fill="${isLit ? '#fff6c9' : '#fff'}"/>
${name ? lettering(name[0].toUpperCase() + name.slice(1), title, '#fff') : ''}
${text ? lettering(text, { x: width * 0.1, y: head + edge, width: width * 0.8, height: height - head - edge * 4 }, INK) : ''}`;
}

/** The boxes of a story that is told already, left of the middle. */
function drawToldStory(colour: Colour): string {
  // The numbers place the boxes: x is the middle of a box, y a point 10 below its middle.
  const boxes = Object.entries({
    who: [133, 152],
    where: [300, 152],
    'what happens': [220, 316],
    'the end': [222, 492],
  }).map(([name, [x, y]]) => {
    // None of these names is one of the special words, so drawMapBox draws a plain box here and
    // does not come back to this function.
    const box = drawMapBox([name], colour, false, { x: 0, y: 0, width: 162, height: 130 });
    // "who" at (133, 152) begins at (52, 77) and ends at (214, 207), which leaves 5 units before
    // "where" at 219.
    return `<g transform="translate(${x - 81} ${y - 75})">${box}</g>`;
  });
  return `<rect x="52" y="18" width="332" height="52" rx="14" fill="#fff"/><path d="M408 20V580" stroke="#fff" stroke-width="6"/>${boxes.join('')}`;
}

/**
 * Crossing strands every 18 units, as long as they begin left of 200: from 24 there are ten pairs,
 * from 140 only four.
 */
const net = (from: number) =>
  `<g stroke="#8a5a34" stroke-width="2.5" stroke-linecap="round">${[...Array(12).keys()]
    .map((i) => i * 18 + from)
    .filter((x) => x < 200)
    .map((x) => `<path d="M${x} 8l-24 104M${x - 24} 8l24 104"/>`)
    .join('')}</g>`;

/** A moment of a story: what its name tells stands side by side in the open. */
export function drawStoryCard(words: string[], isLit: boolean, { width, height }: Area): string {
  // These three words have drawings of their own below. A word without a thing adds nothing, so it
  // takes up no place in the row either.
  const things = words.flatMap((word) =>
    ['net', 'torn', 'river'].includes(word) ? [] : (thing([word]) ?? []),
  );
  // One or two things are 84 wide, three are 60, so that the row fits the card's width of 200.
  // With no things the division gives infinity and 84 is left, which nothing uses.
  const size = Math.min(84, 180 / things.length);
  const shown = things.map((drawn, i) => {
    // The row is centred on 100 with gaps of 4: three things begin at 6, 70 and 134.
    const x = 100 + (i - (things.length - 1) / 2) * (size + 4) - size / 2;
    // The lower edges of the things all lie at 108, whatever their size.
    return `<svg x="${x}" y="${108 - size}" width="${size}" height="${size}" viewBox="0 0 32 32">${drawn}</svg>`;
  });
  // A torn net begins further right and leaves the things on the left uncovered.
  const front = words.includes('net') ? net(words.includes('torn') ? 140 : 24) : '';
  // The picture is stretched to the area even if that changes its proportions. The order of
  // painting is sky, ground, river, things, net, so the net lies over the things.
  return `<svg width="${width}" height="${height}" viewBox="0 0 200 120" preserveAspectRatio="none"><clipPath id="card"><rect x="4" y="4" width="192" height="112" rx="12"/></clipPath>
<g clip-path="url(#card)"><rect width="200" height="120" fill="#cfeeff"/><path fill="#f0cf7a" d="M0 78Q100 62 200 80V120H0z"/>${words.includes('river') ? '<path fill="#4aa3e0" d="M0 88q25-8 50 0t50 0 50 0 50 0v32H0z"/>' : ''}${shown.join('')}${front}</g>
<rect x="4" y="4" width="192" height="112" rx="12" fill="none" stroke="${isLit ? '#ff9a1f' : INK}" stroke-width="${isLit ? 8 : 3}"/></svg>`;
}

const WOOD = '#b5713f';

/** Seen from the front, with room for a sentence. */
export const drawTableTop = ({ width, height }: Area): string =>
  `<rect y="${height * 0.86}" x="${width * 0.06}" width="${width * 0.88}" height="${height * 0.14}" fill="#8a4b2a"/>
<rect width="${width}" height="${height * 0.9}" rx="14" fill="${WOOD}"/><rect x="10" y="9" width="${width - 20}" height="${height * 0.9 - 18}" rx="8" fill="#ffe9c7"/>`;

/** It lies on its side. */
export const drawTableLeg = ({ width, height }: Area): string =>
  `<path fill="${WOOD}" stroke="#8a4b2a" stroke-width="3" d="M3 ${height * 0.12}L${width - 3} ${height * 0.24}V${height * 0.76}L3 ${height * 0.88}z"/>
<path stroke="#fff" stroke-opacity=".35" stroke-width="5" stroke-linecap="round" d="M12 ${height * 0.3}L${width - 12} ${height * 0.38}"/>`;

/** Two circles that share a part, on a field of 800 × 600; each part begins `at` its place there. */
const circles = {
  green: { at: [24, 28], colour: '#8fd694', lit: '#c9f5a0' },
  blue: { at: [398, 28], colour: '#8cc4f5', lit: '#c4ecff' },
  both: { at: [270, 48], colour: '#f7d774', lit: '#fff3a8' },
};
/**
 * This ellipse spans x from 28 to 526 and the right one from 275 to 773, so they share the strip
 * from 275 to 526.
 */
const LEFT = '<ellipse cx="277" cy="219" rx="249" ry="191"/>';
const RIGHT = '<ellipse cx="524" cy="219" rx="249" ry="191"/>';

/** Land on one side of a lake, with a meadow in front. */
const drawLakeside = (isMirrored: boolean) =>
  `<clipPath id="photo"><rect x="4" y="4" width="342" height="462" rx="16"/></clipPath><g clip-path="url(#photo)"><g${isMirrored ? ' transform="matrix(-1 0 0 1 350 0)"' : ''}>
<path fill="#bfe8ff" d="M0 0h350v470H0z"/><path fill="#4fb4e8" d="M120 172h230v80H120z"/><path fill="#a5dd7c" d="M0 190Q100 178 172 204 240 232 350 222V470H0z"/><path fill="#8fd06c" d="M0 350Q170 310 350 350V470H0z"/></g></g>
<rect x="4" y="4" width="342" height="462" rx="16" fill="none" stroke="#fff" stroke-width="8"/>`;

export function drawVenn(words: string[], isLit: boolean, { width, height }: Area): string {
  if (words.includes('photo')) return drawLakeside(words.includes('mirrored'));
  if (words.includes('tab'))
    return `<path fill="${GLOW}" stroke="#d9762b" stroke-width="4" d="M2 2h22q18 0 18 18v${height - 40}q0 18-18 18H2z"/>${lettering('?', { x: 4, y: height / 2 - 30, width: 34, height: 60 }, INK)}`;
  if (words.includes('review')) {
    // The pictures stand 152 apart, at 62, 214, 366 and 518; four of them fit the panel, which
    // ends at 654.
    const row = (y: number, title: string, names: string[]) =>
      `<rect x="24" y="${y}" width="630" height="180" rx="18" fill="#fff"/>${lettering(title, { x: 40, y: y + 8, width: 598, height: 40 }, INK)}${names
        .map(
          (name, i) =>
            `<svg x="${62 + i * 152}" y="${y + 66}" width="96" height="96" viewBox="0 0 32 32">${thing([name]) ?? ''}</svg>`,
        )
        .join('')}`;
    // The last 44 units of the width are kept for the tab. The inner call asks for "tab" alone,
    // which is answered before "review" is tested, so it goes no deeper.
    return `<rect x="2" y="2" width="${width - 44}" height="${height - 4}" rx="22" fill="#f7d774" stroke="#d9762b" stroke-width="4"/>
<svg x="${width - 44}" y="130" width="44" height="160">${drawVenn(['tab'], false, { x: 0, y: 0, width: 44, height: 160 })}</svg>
${row(18, 'The first story', ['coat', 'lamp', 'green door', 'monster'])}${row(218, 'The second story', ['coat', 'lamp', 'blue door', 'gift'])}`;
  }
  // "green" is tested before "blue"; with neither word it is the shared part.
  const name = words.includes('green') ? 'green' : words.includes('blue') ? 'blue' : 'both';
  const { at, colour, lit } = circles[name];
  // The own ellipse is the one that gets painted, the other one only cuts it. For the shared part
  // either could be painted; the left one is.
  const [own, other] = name === 'blue' ? [RIGHT, LEFT] : [LEFT, RIGHT];
  // White in a mask shows and black hides. For a single colour the field is white and the other
  // ellipse black, so the own one loses the overlap. For both it is the reverse, and only the
  // overlap is left.
  const cut = `<mask id="cut"><rect width="800" height="600" fill="${name === 'both' ? '#000' : '#fff'}"/><g fill="${name === 'both' ? '#fff' : '#000'}">${other}</g></mask>`;
  const edge = isLit ? 'stroke="#ff9a1f" stroke-width="12"' : 'stroke="#fff" stroke-width="6"';
  /** The part for both has an edge of each circle. */
  const farEdge =
    name === 'both'
      ? `<mask id="own"><g fill="#fff">${own}</g></mask><g mask="url(#own)"><g fill="none" ${edge}>${other}</g></g>`
      : '';
  // The viewBox is as large as the area and begins at the part's place, so nothing is scaled and
  // the ellipses keep their coordinates on the field of 800 × 600. A change to a place in circles
  // moves the cut-out, not the drawing.
  return `<svg width="${width}" height="${height}" viewBox="${at.join(' ')} ${width} ${height}">${cut}<g mask="url(#cut)"><g fill="${isLit ? lit : colour}" ${edge}>${own}</g></g>${farEdge}</svg>`;
}

/** What somebody sees who travels in time: the machine's lower edge, its screen, and the way itself. */
export function drawTimeMachine(words: string[], { width, height }: Area): string {
  if (words.includes('bar'))
    return `<path fill="#3c4a78" d="M0 14Q400-8 800 14V115H0z"/><path fill="none" stroke="#8fa3e0" stroke-width="5" d="M0 16Q400-6 800 16"/>
<circle cx="181" cy="61" r="32" fill="#1b2450"/><rect x="146" y="88" width="76" height="24" rx="6" fill="#f4f7fb"/><rect x="252" y="46" width="300" height="60" rx="20" fill="#c9f2c4"/><rect x="566" y="72" width="118" height="42" rx="12" fill="#1b2450"/>`;
  if (words.includes('grid')) {
    // The same 21 steps of 40 serve both directions: the upright lines reach x 800, and the level
    // ones run on below the field's height of 600.
    const lines = [...Array(21).keys()].map((i) => `M${i * 40} 0V600M0 ${i * 40}H800`).join('');
    return `<rect width="${width}" height="${height}" fill="#1b2450"/><path stroke="#33408a" stroke-width="2" d="${lines}"/>`;
  }
  // Painted from far to near: each of the four hills begins lower than the one before and covers
  // its foot.
  if (words.includes('mountains'))
    return `<path fill="#8fd0f5" d="M0 0h800v600H0z"/><circle cx="90" cy="90" r="48" fill="#ffe27a"/><path fill="#b9a7c9" d="M-20 330L150 130 280 270 420 150 560 330z"/>
<path fill="#8a6a5a" d="M360 380L600 60 860 380z"/><path fill="#fff" d="M600 60l62 82-32-10-26 26-28-28-36 14z"/>
${[300, 350, 405, 465].map((y, i) => `<path fill="${i % 2 ? '#74c45c' : '#8fd06c'}" stroke="#5a9a45" stroke-width="4" d="M-10 ${y}Q200 ${y - 34} 420 ${y}T820 ${y - 6}V610H-10z"/>`).join('')}`;
  // One arm is turned six times by 60 degrees about (310, 288), in two colours by turns. The white
  // circle drawn last covers the point where they meet.
  const arms = [...Array(6).keys()].map(
    (i) =>
      `<path transform="rotate(${i * 60} 310 288)" fill="${i % 2 ? '#7a5cf0' : '#6ec3f5'}" d="M310 288Q400 180 560 230Q600 330 540 420Q500 300 310 288z"/>`,
  );
  // Unlike the other views, this one is scaled to the area, from a square field of 620.
  return `<svg width="${width}" height="${height}" viewBox="0 0 620 620">${arms.join('')}<circle cx="310" cy="288" r="40" fill="#fff"/></svg>`;
}
