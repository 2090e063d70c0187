/*
 * Draws the scenes of a story about a mess in a kitchen. The first word alone picks the scene; an
 * unknown or absent one gives the clean kitchen. The three views of the room are layers over the
 * same background and are stretched to fill the area. The people, the hand and the tablet are bare
 * shapes at fixed places, which don't look at the area.
 */
import { type Area, lettering } from './lettering';
import { drawing } from './things';

const INK = '#26395a';
/**
 * Scales a drawing from its field of 32 × 32 into a square at the given place.
 */
const thing = (name: string, x: number, y: number, size: number) =>
  `<svg x="${x}" y="${y}" width="${size}" height="${size}" viewBox="0 0 32 32">${drawing(name)}</svg>`;
/**
 * Drawn near the origin, so a caller has to move it into place. It serves both as the brown print
 * in the mess and as a scene of its own.
 */
const hand = (colour: string) =>
  `<path fill="${colour}" d="M22 62q-10-6-12-20L4 30q-2-6 3-7 3 0 5 5l5 9 -1-25q0-5 4-5t5 5l2 20 1-25q0-5 4-5t5 5v25l4-21q1-5 5-4t4 6l-4 24q0 9 5 4l4-5q4-3 7 0 2 3-1 7-9 15-22 20-11 3-18-1z"/>`;
/** A grown-up from head to feet, on a field of 110 × 250. */
const adult = (head: string, shirt: string) =>
  `<path fill="#47526b" d="M32 150h46l4 92H60l-5-70-5 70H28z"/><path fill="${shirt}" d="M20 82q35-20 70 0l8 62-14 4-4-30v40H30v-40l-4 30-14-4z"/>${thing(head, 12, 0, 86)}`;

/** The kitchen, on a field of 490 × 367: the search shows it in this size. */
const room = `<path fill="#fbe8c8" d="M0 0h490v367H0z"/><path fill="#d9a873" d="M0 290h490v77H0z"/><path stroke="#c28f5b" stroke-width="2" d="M0 315h490M0 342h490"/>
<path fill="#8fc4e8" stroke="#fff" stroke-width="6" d="M28 28h104v78H28zM80 28v78"/><path fill="#e98263" d="M160 20h92v60h-92z"/><path stroke="#b8573e" stroke-width="3" d="M206 20v60"/>
<rect x="196" y="120" width="92" height="184" rx="8" fill="#e6eef6" stroke="#9fb1c8" stroke-width="3"/><path stroke="#9fb1c8" stroke-width="3" d="M196 190h92M206 150v26M206 204v30"/>
<path fill="#7a4526" d="M8 196h166v10H8zM20 206h8v92h-8zM154 206h8v92h-8z"/>`;
/**
 * A layer whose places depend on the room: the banana and the egg end at 200, on the table top
 * that starts at 196, and the hand print lies on the tall cupboard shape from 196 to 288. Move
 * those in the room and these must move too. The white puddle comes before the glass that stands
 * in it.
 */
const mess = `${thing('banana', 120, 160, 40)}${thing('egg', 62, 172, 28)}${thing('sweat-droplets', 300, 285, 46)}
<ellipse cx="330" cy="336" rx="62" ry="12" fill="#fff"/>${thing('glass-of-milk', 296, 304, 44)}
<g fill="#6b3f22"><circle cx="150" cy="320" r="8"/><circle cx="182" cy="334" r="5"/><circle cx="224" cy="326" r="6"/></g>${thing('chocolate-bar', 92, 304, 50)}
<g transform="translate(213 229)">${hand('#6b3f22')}</g>${thing('coat', 10, 176, 104)}`;
/**
 * The tip of the bubble, at 370 106, touches the left side of her head, which starts at 368 after
 * the shift by 356.
 */
const mother = `<g transform="translate(356 78)">${adult('woman', '#2fb9a0')}</g>
<path fill="#fff" stroke="${INK}" stroke-width="2" d="M284 42h82q6 0 6 6v36q0 6-6 6h-4l8 16-22-16h-64q-6 0-6-6V48q0-6 6-6z"/>${lettering('It was Tim!', { x: 286, y: 46, width: 78, height: 40 }, INK)}`;

/**
 * Each text is fitted into its own box, so the box decides the size of the letters. Boxes with the
 * same y continue a line: the first ends at 500, "facts," starts at 510. Places are those before
 * the tablet is turned.
 */
const onTablet: [text: string, x: number, y: number, width: number, height: number][] = [
  ['Evidence', 290, 96, 280, 56],
  ['proves it:', 290, 160, 280, 65],
  ['quotes by people,', 285, 265, 215, 32],
  ['facts,', 510, 265, 70, 32],
  ['statistics,', 285, 300, 140, 32],
  ['and other', 430, 300, 140, 32],
  ['information that you', 285, 340, 285, 42],
  ['see or hear.', 285, 388, 180, 42],
];
/**
 * The turn is about the origin and not about the tablet, so it also shifts it: the middle at 433
 * 281 lands near 412 311. Frame and texts share the group to stay together.
 */
const tablet = `<g transform="rotate(4)"><rect x="238" y="46" width="390" height="470" rx="26" fill="#2f3a4f"/><rect x="262" y="72" width="342" height="418" rx="6" fill="#fff"/>
${onTablet.map(([text, x, y, width, height]) => lettering(text, { x, y, width, height }, INK)).join('')}</g>`;

/** The scenes of a story: who made this mess? */
export function drawKitchen(words: string[], { width, height }: Area): string {
  // Gives up the proportions on purpose of filling the area: without "none" there would be free
  // strips beside the room.
  const wide = (inside: string) =>
    `<svg width="${width}" height="${height}" viewBox="0 0 490 367" preserveAspectRatio="none">${inside}</svg>`;
  // The people are drawn on demand. Doubled, their field of 110 × 250 takes 220 × 500.
  const scenes: Record<string, () => string> = {
    clean: () => wide(room + thing('bouquet', 62, 130, 66)),
    dirty: () => wide(room + mess),
    search: () => wide(room + mess + mother),
    dad: () => `<g transform="translate(430 90) scale(2)">${adult('man', '#4c8df5')}</g>`,
    sister: () => `<g transform="translate(60 90) scale(2)">${adult('girl', '#f2648f')}</g>`,
    tablet: () => tablet,
    hand: () => `<g transform="translate(4 0)">${hand('#ff9130')}</g>`,
    mother: () => adult('woman', '#ff9130'),
  };
  // With no words the key is undefined, finds no scene and ends at the clean kitchen as well.
  return (scenes[words[0]] ?? scenes.clean)();
}
