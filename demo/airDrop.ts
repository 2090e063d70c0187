/*
 * Builds SVG pictures as plain strings, one for each state of an air drop. Small helpers return
 * fragments, `parts` joins them once at load, and drawAirDrop wraps the chosen one in an `svg`
 * element of the wanted size. The heap takes its crate centres from the activity's own `landed`
 * list, as fractions of an 800 by 600 field, so the two agree.
 */
import { landed } from '../courseware/activities/vowel-drop/landed';
import type { Area } from './lettering';

const cloud = (x: number, y: number, size: number) =>
  `<g transform="translate(${x} ${y}) scale(${size})" fill="#fff" fill-opacity=".85"><circle cx="-40" r="26"/><circle cy="-16" r="38"/><circle cx="42" cy="-4" r="28"/><rect x="-66" y="-4" width="136" height="30" rx="15"/></g>`;
/**
 * `x` and `y` are the top left corner. The pale label is inset by a tenth of the width and 13% of
 * the height: a crate of 180 by 156 gets one of 144 by about 115.
 */
const crate = (x: number, y: number, width: number, height: number, edge = '#7a4526') =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="8" fill="#c98d52" stroke="${edge}" stroke-width="5"/><rect x="${x + width * 0.1}" y="${y + height * 0.13}" width="${width * 0.8}" height="${height * 0.74}" rx="6" fill="#fff6df"/>`;
/**
 * The crate comes last so that it covers the cord ends, which reach y 324 while its top is at 322.
 */
const parachute = (edge: string) =>
  `<path fill="#ff9130" d="M10 170Q10 10 140 10t130 160q-26-30-52 0-26-30-52 0h-52q-26-30-52 0-26-30-52 0z"/><path fill="#ffd95a" d="M88 170Q88 10 140 10t52 160h-26q-26-30-52 0z"/>
<path fill="none" stroke="#5b6a80" stroke-width="4" d="M12 170l48 154M88 170l16 154M192 170l-16 154M268 170l-48 154"/>${crate(50, 322, 180, 156, edge)}`;
/**
 * The numbers are the windows' centres; 184 wide and 200 apart, they leave gaps of 16.
 */
const windows = [300, 500, 700, 900].map(
  (x) =>
    `<rect x="${x - 92}" y="325" width="184" height="150" rx="26" fill="#5b9bd8" stroke="#9d2f26" stroke-width="7"/>`,
);

/** Each with the size of the field on which it is drawn. */
const parts: Record<string, [width: number, height: number, drawn: string]> = {
  /** It goes on above and below. */
  air: [
    800,
    600,
    `<path fill="#9ed8f7" d="M0 0h800v600H0z"/>${cloud(130, 120, 1)}${cloud(610, 270, 1.3)}${cloud(260, 470, 0.9)}`,
  ],
  plane: [
    1270,
    952,
    `<path fill="#b93a30" d="M90 400L10 190h110l120 150zM560 480l120 330h130L820 480zM640 310L700 150h90l10 160z"/>
<path fill="#e2473c" d="M60 400Q60 270 300 270h700q220 20 220 130t-220 130H300Q60 530 60 400z"/><path fill="#9fd3f0" d="M1030 300q110 10 150 80h-150z"/><rect x="1222" y="280" width="22" height="240" rx="11" fill="#5b6a80"/>${windows.join('')}`,
  ],
  drop: [313, 486, parachute('#7a4526')],
  caught: [313, 486, parachute('#3fb950')],
  heap: [
    800,
    600,
    `<path fill="#bfe6fb" d="M0 0h800v600H0z"/>${cloud(140, 110, 1.1)}${cloud(650, 150, 1.2)}<path fill="#6bc96d" d="M0 500q400-60 800 0v100H0z"/>${landed.map(([x, y]) => crate(800 * x - 38, 600 * y - 31, 76, 62)).join('')}`,
  ],
};

/** Boxes that a plane brings. */
export function drawAirDrop(words: string[], { width, height }: Area): string {
  // Only the first word counts; an unknown or missing one gives the sky.
  const [w, h, drawn] = parts[words[0]] ?? parts.air;
  return `<svg width="${width}" height="${height}" viewBox="0 0 ${w} ${h}">${drawn}</svg>`;
}
