import { scene } from './scenes';
import { thing } from './things';
import type { Area } from './lettering';

/** Where the things of a whole picture stand on a field of 800 × 600: two above, two large ones, the rest in front. */
const places = [
  [70, 40, 120],
  [560, 30, 130],
  [140, 170, 270],
  [470, 190, 240],
  [30, 430, 130],
  [220, 440, 130],
  [420, 440, 130],
  [620, 420, 140],
];

/** A machine for clay, with an opening over its belt and a screen for words; behind it the belt runs. */
const front = `<path fill="#5a8fd6" fill-rule="evenodd" d="M0 0h800v600H0zM190 372v134h580V372z"/><path fill="none" stroke="#ffd95a" stroke-width="10" d="M190 372h580v134H190z"/>
<rect x="6" y="32" width="252" height="196" rx="14" fill="#fff" stroke="#3f6fb5" stroke-width="8"/><rect x="350" y="120" width="360" height="160" rx="24" fill="#1f2f57" stroke="#3f6fb5" stroke-width="10"/>
<circle cx="125" cy="402" r="60" fill="#3f6fb5"/><path stroke="#3f6fb5" stroke-width="14" stroke-linecap="round" d="M240 555h480M240 325h480"/><path fill="#3f6fb5" d="M480 280h100v40H480z"/>`;
const back = `<path fill="#2b4a78" d="M0 0h800v600H0z"/><path fill="#47557a" d="M0 486h800v24H0z"/>`;

/** The first word says which part it is; of a whole picture the others say what is on it. */
export function drawClayMachine(words: string[], { width, height }: Area): string {
  const [, ...things] = words;
  const whole = things
    .map((name, i) => {
      const [x, y, size] = places[i] ?? places[0];
      return `<svg x="${x}" y="${y}" width="${size}" height="${size}" viewBox="0 0 32 32">${thing([name]) ?? ''}</svg>`;
    })
    .join('');
  const drawn = { front, back }[words[0]] ?? `${scene([])}${whole}`;
  return `<svg width="${width}" height="${height}" viewBox="0 0 800 600">${drawn}</svg>`;
}
