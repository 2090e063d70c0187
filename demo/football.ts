/*
 * Builds SVG text for a football scene: a player, a goal and a strip of three lanes. The player is
 * a complete svg that scales a field of its own into the area, while the goal and the lanes are
 * bare shapes that count in the units of whatever svg they are put into. Both draw functions take
 * words that choose the variant, and a colour for the shirt or the frame. The lanes are 140 high
 * and start 160 apart, so 20 units of the background show between them.
 */
import { css, type Colour } from './colours';
import type { Area } from './lettering';
import { thing } from './things';

const SKIN = '#f5c9b8';

/** Lines of an arm or a leg. */
const limb = (path: string, colour: string, width = 9) =>
  `<path d="${path}" stroke="${colour}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round" fill="none"/>`;

/**
 * Path data for one posture, drawn as if the player looks to the right; drawPlayer mirrors it when
 * needed.
 */
interface Pose {
  /**
   * In the table below the arms start at the shoulders, 36 and 62 across and 48 down, so that they
   * meet the shirt.
   */
  arms: [string, string];
  /**
   * The legs start at 74 down, behind the shirt and the dark strip, which are painted later and
   * hide the upper ends.
   */
  legs: [string, string];
  /** How far it floats. */
  up?: number;
  /**
   * The ball stands at 94 to 134 across, outside the group that floats, so "up" lifts the body and
   * not the ball.
   */
  ball?: boolean;
}

/** A football player in space looks to the right, on a field of 136 × 110. */
const poses: Record<string, Pose> = {
  stand: { arms: ['M36 48L22 62', 'M62 48L76 62'], legs: ['M42 74L38 98', 'M56 74L60 98'] },
  float: { arms: ['M36 48L20 58', 'M62 48L78 58'], legs: ['M42 74L36 98', 'M56 74L62 98'], up: 4 },
  ready: { arms: ['M36 48L22 60', 'M62 48L78 52'], legs: ['M42 74L36 98', 'M56 74L66 94'], ball: true },
  hold: { arms: ['M36 48L20 56', 'M62 48L80 48'], legs: ['M42 74L34 97', 'M56 74L68 92'], up: 3, ball: true },
  swing: { arms: ['M36 48L24 34', 'M62 48L74 66'], legs: ['M42 74L44 98', 'M56 74L32 90'], ball: true },
  kick: { arms: ['M36 48L20 64', 'M62 48L72 34'], legs: ['M42 74L40 98', 'M56 74L90 66'] },
};

export function drawPlayer(words: string[], colour: Colour, { width, height }: Area): string {
  // The first word that names a pose wins; without one the player stands.
  const { arms, legs, up = 0, ball } = poses[words.find((word) => word in poses) ?? 'stand'];
  const shirt = css(colour);
  const dark = css(colour, -14);
  // A first colour component above 180 turns the player round. The mirror maps x to 136 - x, so
  // the ball moves from 94..134 to 2..42.
  const looksLeft = colour[0] > 180;
  return `<svg width="${width}" height="${height}" viewBox="0 0 136 110"><g transform="${looksLeft ? 'translate(136 0) scale(-1 1)' : ''}">
<g transform="translate(0 ${-up})">${legs.map((leg) => limb(leg, '#26395a', 11)).join('')}${arms.map((arm) => limb(arm, SKIN)).join('')}
<path d="M34 42h30l-3 36H37z" fill="${shirt}"/><path d="M37 70h24v9H37z" fill="${dark}"/>
<circle cx="49" cy="24" r="19" fill="#d9f1ff" stroke="${shirt}" stroke-width="4"/><circle cx="49" cy="25" r="13" fill="${SKIN}"/>
<path d="M36 22q13-12 26 0-2-11-13-11t-13 11z" fill="#7a4526"/><g fill="#26395a"><circle cx="50" cy="26" r="2"/><circle cx="58" cy="26" r="2"/></g><path d="M50 32q4 3 8 0" stroke="#a3473d" stroke-width="2" fill="none"/></g>
${ball ? `<svg x="94" y="20" width="40" height="40" viewBox="0 0 32 32">${thing(['soccer ball'])}</svg>` : ''}</g></svg>`;
}

/** A goal; with the ball in it, or lit. */
export function drawGoal(words: string[], colour: Colour, isLit: boolean, { width, height }: Area): string {
  // Spaces the lines evenly and leaves out both borders: 9 lines lie at 0.1 to 0.9 of the width.
  const lines = (count: number, line: (at: number) => string) =>
    Array.from({ length: count }, (_, i) => line((i + 1) / (count + 1))).join('');
  const size = Math.min(width, height) * 0.5;
  // A white band across the middle, for areas wider than high; a square one gets none.
  const plate =
    width > height
      ? `<rect x="18" y="${height / 2 - 22}" width="${width - 36}" height="44" rx="10" fill="#fff"/>`
      : '';
  // Painted from back to front. The frame comes after the net because its stroke, from 0.5 to 9.5,
  // has to cover the line ends at 6.
  return `<rect x="5" y="5" width="${width - 10}" height="${height - 10}" rx="8" fill="${isLit ? '#fff0a5' : '#eef5fc'}" fill-opacity=".92"/>
<path d="${lines(9, (at) => `M${at * width} 6V${height - 6}`)}${lines(5, (at) => `M6 ${at * height}H${width - 6}`)}" stroke="#bcd3e6" stroke-width="1.5"/>
<rect x="5" y="5" width="${width - 10}" height="${height - 10}" rx="8" fill="none" stroke="${isLit ? '#ff9130' : css(colour)}" stroke-width="9"/>
${plate}${words.includes('ball') ? `<svg x="${(width - size) / 2}" y="${(height - size) / 2}" width="${size}" height="${size}" viewBox="0 0 32 32">${thing(['soccer ball'])}</svg>` : ''}`;
}

/** Three lanes, to be laid over a sky. */
export const lanes = [106, 266, 426]
  .map(
    (y) =>
      `<rect x="10" y="${y}" width="780" height="140" rx="24" fill="#57b955" fill-opacity=".75"/><path d="M400 ${y + 8}v124" stroke="#fff" stroke-opacity=".5" stroke-width="3" stroke-dasharray="10 8"/>`,
  )
  .join('');
