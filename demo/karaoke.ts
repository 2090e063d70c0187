/*
 * Draws a singing room, its screen, its buttons and several recording machines as complete svgs. A
 * table holds finished strings, put together from small helpers when the module loads, each with
 * the field it was drawn on. A call therefore just picks an entry by word and lets the viewBox
 * scale it into the area. The light is the one thing added per call.
 */
import type { Area } from './lettering';
import { drawSign, signOf } from './signs';
import { drawing } from './things';

const figure = (name: string, x: number, y: number, size: number) =>
  `<svg x="${x}" y="${y}" width="${size}" height="${size}" viewBox="0 0 32 32">${drawing(name)}</svg>`;
const box = (x: number, y: number, width: number, height: number, fill: string, more = '') =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="16" fill="${fill}" ${more}/>`;
/**
 * The first dot has its middle at x, and the gap runs from middle to middle: eight lamps from 27
 * with gaps of 26 end at 209.
 */
const dots = (colours: string[], x: number, y: number, gap: number, r: number) =>
  colours.map((colour, i) => `<circle cx="${x + gap * i}" cy="${y}" r="${r}" fill="${colour}"/>`).join('');
/**
 * Eight lamps make seven gaps. The machine divides its free width by 7, so a different number here
 * needs a different divisor there.
 */
const LAMPS = ['#ffd95a', '#ff9cc2', '#7ef0b8', '#6ec3f5', '#ffd95a', '#ff9cc2', '#7ef0b8', '#6ec3f5'];

/**
 * Fills the whole field of 800 × 600 and so has to come first in a scene. The floor begins at 470.
 */
const wall = `<rect width="800" height="600" fill="#4a3a9c"/>
<path fill="#6a55c8" fill-opacity=".6" d="M120 0h60L330 470H40zM330 0h50l60 470H210z"/><path fill="#f2648f" fill-opacity=".25" d="M640 0h60l100 300v170H520z"/>
<path fill="#e2577d" d="M0 470h800v130H0z"/><path fill="#ff9cc2" d="M0 462h800v12H0z"/><path fill="none" stroke="#c2406a" stroke-width="4" d="M0 520h800M0 566h800"/>`;
/**
 * The box is 104 wide, and all its circles share the middle at x + 52.
 */
const speaker = (x: number) =>
  `${box(x, 300, 104, 200, '#26395a')}<g fill="#47557a"><circle cx="${x + 52}" cy="350" r="28"/><circle cx="${x + 52}" cy="432" r="40"/></g><g fill="#8fa3c8"><circle cx="${x + 52}" cy="350" r="11"/><circle cx="${x + 52}" cy="432" r="16"/></g>`;
/**
 * Painted from the legs up: the shirt, which ends at 516, hides the tops of the legs at 500, and
 * the head, which reaches down to 438, covers the collar at 424.
 */
const singer = (name: string, x: number, shirt: string) =>
  `<path stroke="#26395a" stroke-width="16" stroke-linecap="round" d="M${x + 32} 500v52M${x + 68} 500v52"/><path fill="${shirt}" d="M${x + 30} 424h40q24 0 26 26v66H${x + 4}v-66q2-26 26-26z"/>${figure(name, x, 338, 100)}`;
/** Its window is 174 × 130. */
const tv = `${box(0, 16, 236, 212, '#26395a')}${dots(LAMPS, 27, 37, 26, 7)}${box(20, 47, 196, 150, '#ffd95a')}
<path fill="#2f7fd0" d="M30 57h174v130H30z"/><path fill="#fff" d="M92 82v80l66-40z"/>${dots(LAMPS, 27, 213, 26, 5)}`;

/** A hole for a picture in a machine, with a desk for its buttons. */
const machine = (x: number, y: number, width: number, height: number, desk: string) =>
  `<path fill="#3f6fb5" fill-rule="evenodd" d="M${x - 60} 10H${x + width + 60}V600H${x - 60}zM${x} ${y}v${height}h${width}v-${height}z"/>
<rect x="${x - 8}" y="${y - 8}" width="${width + 16}" height="${height + 16}" rx="12" fill="none" stroke="#ffd95a" stroke-width="14"/>
${dots(LAMPS, x + 30, y / 2 - 4, (width - 60) / 7, 7)}${desk}`;

/**
 * Lies at fixed places and doesn't follow the machine's opening. The two parts that use it both
 * have openings that end at 423; with the yellow frame that is 438, just above the desk at 444. An
 * opening that reaches lower would run into it.
 */
const studioDesk = `${box(196, 444, 420, 146, '#2c4f8a')}<path stroke="#141c42" stroke-width="10" stroke-linecap="round" d="M238 474v88"/>`;

/**
 * The inset of 5 is half the stroke, so the light stays inside the edge. Its numbers are read in
 * the field of the part, so it follows the picture's edge when the area has the size of that
 * field.
 */
const rim = (width: number, height: number) =>
  `<rect x="5" y="5" width="${width - 10}" height="${height - 10}" rx="14" fill="#fff36b" fill-opacity=".25" stroke="#fff36b" stroke-width="10"/>`;

/** A small button at the right end of a wide field, beside a large one. */
function key(sign: string, height: number) {
  // A name without a sign falls back to an empty one. The place for the sign, 236 to 276, has the
  // same middle as the button, 256.
  const drawn = drawSign(signOf([sign]) ?? {}, { x: 236, y: 4, width: 40, height: height - 8 }, '#fff');
  // The left 212 of the 300 units stay empty, to leave the larger button beside it visible.
  return { field: `0 0 300 ${height}`, drawn: `${box(212, 0, 88, height, '#4f8fe0')}${drawn}` };
}

/** A room for singing, its screen, and the machines that record. Each has a field of its own. */
const parts: Record<string, { field: string; drawn: string }> = {
  room: {
    field: '0 0 800 600',
    drawn: `${wall}${speaker(30)}${speaker(666)}<g transform="translate(506 27)">${tv}</g>
<path stroke="#26395a" stroke-width="8" stroke-linecap="round" d="M400 360v170M352 534h96"/>${figure('microphone', 348, 270, 110)}${singer('girl', 200, '#ff9130')}${singer('boy', 500, '#2fb9a0')}`,
  },
  tv: { field: '0 0 236 244', drawn: tv },
  glow: {
    field: '0 0 236 244',
    drawn: `<rect x="6" y="16" width="224" height="212" rx="18" fill="#fff6c9" fill-opacity=".35" stroke="#fff36b" stroke-width="12"/>`,
  },
  go: {
    field: '0 0 186 124',
    drawn: `${box(0, 8, 186, 116, '#5a3bc4')}${box(0, 0, 186, 114, '#8a62f0')}<path fill="#fff" d="M66 24v66l62-33z"/>`,
  },
  listen: key('listen', 38),
  record: key('record', 46),
  wall: { field: '0 0 800 600', drawn: `${wall}${speaker(16)}${speaker(680)}` },
  machine: {
    field: '0 0 800 600',
    drawn: machine(202, 46, 400, 300, box(172, 372, 460, 126, '#2c4f8a') + box(232, 508, 352, 46, '#141c42')),
  },
  studio: {
    field: '0 0 800 600',
    drawn: `${wall}${machine(146, 96, 521, 327, studioDesk)}<path fill="#141c42" d="M146 96h521v327H146z"/>`,
  },
  /** Its pictures leave a bar free above them. */
  monitor: {
    field: '0 0 800 600',
    drawn: `${wall}${machine(149, 98, 518, 325, studioDesk)}<path fill="#2c4f8a" d="M149 98h518v325H149z"/>${dots(LAMPS, 240, 107, 48, 4)}`,
  },
  /** With a slot for a knob: up for the rabbit's speed, down for the turtle's. */
  booth: {
    field: '0 0 800 600',
    drawn: `${wall}${machine(180, 96, 460, 325, `${box(150, 444, 520, 152, '#2c4f8a')}<path stroke="#141c42" stroke-width="12" stroke-linecap="round" d="M232 470v74"/>${figure('rabbit-face', 162, 464, 36)}${figure('turtle', 162, 514, 36)}`)}<path fill="#141c42" d="M180 96h460v325H180z"/>`,
  },
  edge: {
    field: '0 0 800 600',
    drawn: `<rect x="138" y="88" width="537" height="343" rx="12" fill="none" stroke="#fff36b" stroke-width="8"/>`,
  },
};

/**
 * The order of the words matters: the first that names a part wins, even if a later one names
 * another, and a name without any shows the room.
 */
export function drawKaraoke(words: string[], isLit: boolean, { width, height }: Area): string {
  const { field, drawn } = parts[words.find((word) => word in parts) ?? 'room'];
  // The field keeps its proportions and is centred. A field of 236 × 244 in an area of 472 × 600
  // is doubled to 472 × 488, with 56 free above and below.
  return `<svg width="${width}" height="${height}" viewBox="${field}">${drawn}${isLit ? rim(width, height) : ''}</svg>`;
}
