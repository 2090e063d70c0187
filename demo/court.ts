/*
 * Draws the parts of a basketball hall as SVG markup, with text taking precedence over the ball
 * and the ball over the scenery. The colour and the lit state affect only the ball; the rest has
 * fixed colours.
 */
import { css, type Colour } from './colours';
import { type Area, lettering } from './lettering';

/** What a basketball hall consists of. Without one of these words it is the hall itself, on a field of 800 × 600. */
const parts: Record<string, string> = {
  hall: `<rect width="800" height="600" fill="#a9d7ef"/><path fill="#8cc4e3" d="M0 250h800v20H0z"/>
<path fill="#e9b872" d="M0 270h800v330H0z"/><path stroke="#d9a055" stroke-width="3" d="M0 335h800M0 400h800M0 465h800M0 530h800M160 270v65M480 270v65M300 335v65M640 335v65M120 400v65M430 400v65M260 465v65M590 465v65M90 530v70M400 530v70M700 530v70"/>
<rect x="10" y="25" width="540" height="160" rx="18" fill="#111a2e"/><path stroke="#3d5580" stroke-width="2" d="M100 62h440M235 75v100"/>`,
  board: `<path fill="#7c8aa0" d="M694 60h14v216h-14z"/><path fill="#5b6a80" d="M660 262h84v14h-84z"/><rect x="560" y="20" width="140" height="104" rx="8" fill="#fff" stroke="#e2473c" stroke-width="7"/>`,
  hoop: `<path fill="none" stroke="#fff" stroke-width="3" d="M22 12l14 62M52 12l6 62M88 12l-6 62M118 12l-14 62M29 36h82M33 56h74"/><rect x="12" y="4" width="116" height="11" rx="5.5" fill="#f2662e"/>`,
};

export function drawCourt(words: string[], colour: Colour | undefined, isLit: boolean, area: Area): string {
  const { width, height } = area;
  // Only a word that is a single digit counts as a number, so '7' is written and '12' is not. '0'
  // works too, since it is a string that is not empty.
  const written = words.includes('heading') ? 'Words' : words.find((word) => /^\d$/.test(word));
  if (written) return lettering(written, area, '#ffd95a');
  if (!words.includes('ball')) {
    const part = words.find((word) => word in parts) ?? 'hall';
    // Only the hall is scaled to the area. Board and hoop keep their own units from the top left
    // corner, so the board, which reaches to 744 × 276, needs an area at least that large to be
    // seen whole.
    const [w, h] = part === 'hall' || part === 'board' ? [800, 600] : [width, height];
    return `<svg width="${width}" height="${height}" viewBox="0 0 ${part === 'board' ? `${width} ${height}` : `${w} ${h}`}">${parts[part]}</svg>`;
  }
  const skin = colour ? css(colour) : '#e8702a';
  // With radius 47 and a stroke of 6 the ring covers 44 to 50: it hides the ball's rim at 46 and
  // just touches the edge of the grid.
  const ring = isLit ? '<circle cx="50" cy="50" r="47" fill="none" stroke="#ffe14d" stroke-width="6"/>' : '';
  return `<svg width="${width}" height="${height}" viewBox="0 0 100 100"><circle cx="50" cy="50" r="46" fill="${skin}"/>
<path stroke="#000" stroke-opacity=".25" stroke-width="2.5" fill="none" d="M17 18q20 32 0 64M83 18q-20 32 0 64M50 4v10M50 86v10"/><ellipse cx="34" cy="20" rx="10" ry="5" fill="#fff" fill-opacity=".4" transform="rotate(-28 34 20)"/>${ring}</svg>`;
}
