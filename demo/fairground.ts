/**
 * Builds SVG fragments as strings, without an svg element of their own, so the caller has to
 * supply one. Two separate paths lead out of it. `fairThings` is filled once at load, by passing
 * each colour pair here through `balloon`, `burst` and `rag`, while `drawStall` puts a background
 * together on each call from plain rectangles and the shared awning.
 */
const BALLOONS: Record<string, [skin: string, shade: string]> = {
  red: ['#f2564a', '#c93a30'],
  blue: ['#4f8fe0', '#3569b3'],
  green: ['#5cb83a', '#43902a'],
  purple: ['#9a6be0', '#7548b8'],
  orange: ['#ff9130', '#d96f12'],
};

/**
 * The string and knot come first so that the ellipse covers their upper ends. The knot's tip is at
 * y = 28.5 and the wide balloon (`ry` 13) ends at 16 + 13 = 29, so an `ry` below 12.5 would leave
 * a gap.
 */
const balloon = ([skin, shade]: string[], rx = 12.5, ry = 14.5) =>
  `<path stroke="#5b6a80" stroke-width=".6" fill="none" d="M16 30q3 3 0 6t1 7"/><path fill="${shade}" d="M13.5 32.5l2.5-4 2.5 4z"/>
<ellipse cx="16" cy="16" rx="${rx}" ry="${ry}" fill="${skin}"/><ellipse cx="11.5" cy="10" rx="2.6" ry="4" fill="#fff" fill-opacity=".5" transform="rotate(25 11.5 10)"/>`;
/**
 * The star is drawn around 0,0 and moved to the centre outside the scaling, so `size` shrinks it
 * without shifting it: its top tip is at y = 1 for size 1 and at 16 - 10.5 = 5.5 for 0.7.
 */
const burst = ([skin]: string[], size: number) =>
  `<g transform="translate(16 16) scale(${size})"><path fill="#ffd95a" d="M0-15l3.5 8 8-5-3 8 8 4-8 4 3 8-8-5L0 15l-3.5-8-8 5 3-8-8-4 8-4-3-8 8 5z"/><path fill="${skin}" d="M0-8l2 4 5-2-2 5 4 2-4 2 2 5-5-2-2 4-2-4-5 2 2-5-4-2 4-2-2-5 5 2z"/></g>`;
const rag = ([skin, shade]: string[]) =>
  `<path stroke="#5b6a80" stroke-width=".6" fill="none" d="M16 20q3 3 0 6t1 7"/><path fill="${skin}" d="M11 9q3 4 5 3 3-2 6 1-2 3-3 7l-3 1-3-2q0-5-2-10z"/><path fill="${shade}" d="M14 22l2-4 2 4z"/>`;

/** Things of a fair; the names of balloons begin with their colour. */
export const fairThings: Record<string, string> = {
  ...Object.fromEntries(
    Object.entries(BALLOONS).flatMap(([colour, skin]) => [
      [`${colour}-party-balloon`, balloon(skin)],
      [`${colour}-wide-balloon`, balloon(skin, 14.5, 13)],
      [`${colour}-burst`, burst(skin, 1)],
      [`${colour}-bang`, burst(skin, 0.7)],
      [`${colour}-rag`, rag(skin)],
    ]),
  ),
  dart: `<path stroke="#9aa7b8" stroke-width="1.6" stroke-linecap="round" d="M1 1l12 12"/><path stroke="#26395a" stroke-width="4" stroke-linecap="round" d="M13 13l7 7"/>
<path fill="#e2473c" d="M19 17l9 1 3 5-9-1zM17 19l1 9 5 3-1-9z"/>`,
  handkerchief: `<path fill="#fff" stroke="#c3d4e8" d="M16 4Q25 2 30 10q-4 6-1 14-8-2-13 5-5-6-14-3 4-9 0-15 8 1 14-7z"/><g fill="#e2473c"><circle cx="11" cy="13" r="2"/><circle cx="21" cy="11" r="2"/><circle cx="16" cy="20" r="2"/><circle cx="24" cy="18" r="1.6"/><circle cx="9" cy="21" r="1.6"/></g>`,
  'clown-nose': `<circle cx="16" cy="16" r="15" fill="#e2473c"/><ellipse cx="10.5" cy="9.5" rx="4" ry="3" fill="#fff" fill-opacity=".6"/>`,
  'glowing-nose': `<circle cx="16" cy="16" r="16" fill="#ffd95a"/><circle cx="16" cy="16" r="13" fill="#ff7a5c"/><ellipse cx="11.5" cy="10.5" rx="4" ry="3" fill="#fff" fill-opacity=".7"/>`,
};

/**
 * Ten pieces of 80 span the full width of 800; piece 3, for example, starts at x = 240 and is
 * cream.
 */
const stripes = Array.from({ length: 10 }, (_, i) => {
  const [x, colour] = [80 * i, i % 2 ? '#fff6dd' : '#e2473c'];
  // The arc runs back from right to left and hangs 18 below the straight edge, to y = 32, just
  // above the board at 36.
  return `<path fill="${colour}" d="M${x} 0h80v14a40 18 0 0 1-80 0z"/>`;
});
const back = (wall: string, board: string) =>
  `<rect width="800" height="600" fill="${wall}"/><rect x="40" y="36" width="720" height="516" rx="30" fill="${board}"/>${stripes.join('')}`;

/** His nose is at (404, 310). */
const clown = `<g fill="#ff9130"><circle cx="262" cy="250" r="46"/><circle cx="250" cy="310" r="42"/><circle cx="546" cy="250" r="46"/><circle cx="558" cy="310" r="42"/></g>
<ellipse cx="404" cy="305" rx="138" ry="158" fill="#ffe3cf"/><path fill="#4f8fe0" d="M340 168L404 66l64 102q-64-26-128 0z"/><circle cx="404" cy="68" r="18" fill="#ffd95a"/>
<g fill="#fff"><ellipse cx="350" cy="234" rx="26" ry="34"/><ellipse cx="458" cy="234" rx="26" ry="34"/></g><g fill="#26395a"><circle cx="354" cy="240" r="11"/><circle cx="454" cy="240" r="11"/></g>
<path fill="#e2473c" d="M316 360q88 56 176 0-14 84-88 84t-88-84z"/><path fill="#fff" d="M346 385q58 26 116 0-14 34-58 34t-58-34z"/>`;

/** The stalls of a fair on a field of 800 × 600, without what is thrown at. */
export function drawStall(words: string[]): string {
  // Whole words are compared, case included, and this test comes first: a list with both 'balloon'
  // and 'clown' gets no clown.
  if (words.includes('balloon')) return back('#3f9bd6', '#ffeebf');
  return back('#7a5bc4', '#9fd8f5') + (words.includes('clown') ? clown : '');
}
