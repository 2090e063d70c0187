/*
 * Draws the parts of a sound machine as SVG, picked by words. The walls have fixed coordinates on
 * a field of 800 × 600 and pay no heed to the area, while shutter, wave and needle are fitted to
 * it. Lamps and dial do not change, so they are built once when the module loads and pasted into
 * their walls.
 */
import type { Area } from './lettering';

const METAL = { face: '#5a8fd6', dark: '#3f6fb5', rim: '#ffd95a', hole: '#2b4a78' };

/** A wall of 800 × 600 with a window, and a desk for five buttons above a slot for the waves. */
const wall = (x: number, y: number, width: number, height: number, desk: number) =>
  `<path fill="${METAL.face}" fill-rule="evenodd" d="M0 0H800V600H0zM${x} ${y}v${height}h${width}v${-height}z"/>
<rect x="${x - 5}" y="${y - 5}" width="${width + 10}" height="${height + 10}" rx="10" fill="none" stroke="${METAL.rim}" stroke-width="12"/>
<rect x="${desk}" y="348" width="580" height="122" rx="40" fill="${METAL.dark}"/>
<rect x="222" y="482" width="356" height="90" rx="20" fill="${METAL.hole}" stroke="${METAL.dark}" stroke-width="8"/>`;

const lamps = [80, 720].map(
  (
    x,
  ) => `<path fill="${METAL.dark}" d="M${x - 40} 60h80v16h-80zM${x - 40} 96h80v16h-80zM${x - 40} 132h80v16h-80z"/>
<circle cx="${x}" cy="230" r="34" fill="${x < 400 ? '#ff9130' : '#7ed957'}"/><circle cx="${x - 10}" cy="220" r="9" fill="#fff" fill-opacity=".6"/>`,
);

/** Half a dial about (588, 271), from red to green. */
const dial = ['#e2473c', '#ff9130', '#ffc83d', '#b7d84b', '#5cb83a'].map((colour, i) => {
  // A point on the dial after so many fifths: 0 is the left end (484, 271), 5 the right end (692,
  // 271). The sine is subtracted because y grows downwards.
  const at = (part: number) => {
    const angle = Math.PI * (1 - part / 5);
    return `${588 + 104 * Math.cos(angle)} ${271 - 104 * Math.sin(angle)}`;
  };
  // Each arc ends where the next begins, so the five colours join without a gap.
  return `<path d="M${at(i)}A104 104 0 0 1 ${at(i + 1)}" stroke="${colour}"/>`;
});

/** The bars of a sound at one moment; a calm one is nearly flat. */
function wave(moment: number, { width, height }: Area): string {
  const count = 24;
  const bars = Array.from({ length: count }, (_, i) => {
    // Half a sine wave over the width makes the middle bars tall and the outer ones short.
    const swell = Math.sin((Math.PI * (i + 0.5)) / count);
    // The share of the height stays between 0.12 and 0.92, so a bar never leaves the area. The
    // moment shifts the inner sine, which gives each one another pattern.
    const share = moment < 0 ? 0.08 : 0.12 + 0.8 * swell * Math.abs(Math.sin(i * 1.1 + moment * 0.8));
    const x = ((i + 0.5) * width) / count;
    // Half of what the bar leaves free lies above it, so it grows evenly up and down.
    return `M${x} ${(height * (1 - share)) / 2}v${height * share}`;
  });
  return `<path d="${bars.join('')}" stroke="${moment < 0 ? '#7fa8dc' : '#7ef0b8'}" stroke-width="${width / count / 2}" stroke-linecap="round"/>`;
}

function shutter({ width, height }: Area): string {
  // A line every 30 units: a height of 100 gets three, at 30, 60 and 90.
  const slats = Array.from({ length: Math.floor(height / 30) }, (_, i) => `M0 ${(i + 1) * 30}h${width}`);
  return `<rect width="${width}" height="${height}" fill="#c3cedb"/><path d="${slats.join('')}" stroke="#8a9bb0" stroke-width="4"/>
<rect y="${height - 14}" width="${width}" height="14" fill="#ff9130"/><rect x="${width / 2 - 40}" y="${height - 40}" width="80" height="14" rx="7" fill="#5b6a80"/>`;
}

/**
 * The needle points straight up and its hub is the middle of the field, so it can be turned about
 * its centre.
 */
const needle = ({ width, height }: Area) =>
  `<svg width="${width}" height="${height}" viewBox="0 0 200 200"><path fill="#26395a" d="M100 4l9 96h-18z"/><circle cx="100" cy="100" r="16" fill="#26395a"/><circle cx="100" cy="100" r="6" fill="${METAL.rim}"/></svg>`;

/**
 * The order counts, as the place in this list becomes the number of the moment.
 */
const MOMENTS = ['calm', 'one', 'two', 'three', 'four'];

/** Parts of the machines that take words apart. */
export function drawSoundMachine(words: string[], area: Area): string {
  if (words.includes('shutter')) return shutter(area);
  if (words.includes('needle')) return needle(area);
  // "calm" gives -1 and "one" to "four" give 0 to 3. Without any of these words it is -2, which is
  // drawn as calm too.
  if (words.includes('wave')) return wave(MOMENTS.findIndex((moment) => words.includes(moment)) - 1, area);
  if (words.includes('dial'))
    return `${wall(52, 22, 348, 312, 32)}<path fill="#fff" d="M464 284a124 124 0 0 1 248 0z"/><g fill="none" stroke-width="26">${dial.join('')}</g>`;
  return wall(234, 46, 332, 246, 110) + lamps.join('');
}
