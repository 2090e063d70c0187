/*
 * Draws letters in two ways: as thick lines along the strokes that are traced, and as filled glyph
 * outlines that make up a word beside its picture.
 */
import { letters } from '../courseware/activities/letter-shapes-and-sounds/letters';
import { css, type Colour } from './colours';
import glyphs from './glyphs.json';
import { thing } from './things';

const BLUE: Colour = [211, 70, 58];
const INK = '#26395a';
const shapes: Record<string, (number | string)[] | undefined> = glyphs;

/** A letter for tracing, along its strokes. */
export const drawStrokes = ([letter]: string[], colour: Colour = BLUE, isLit = false) => {
  // A letter without strokes gives an empty path, so nothing shows.
  const strokes = Object.entries(letters).find(([name]) => name === letter)?.[1] ?? [];
  const path = strokes.map((points) => `M${points.join(' ')}`).join('');
  const line = (width: number, paint: string) =>
    `<path d="${path}" fill="none" stroke="${paint}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"/>`;
  // The wider line lies below as a rim: 70 under 56 leaves 7 on either side, a lit one of 78
  // leaves 11.
  return (isLit ? line(78, '#ffb52e') : line(70, '#fff')) + line(56, css(colour));
};

/** A word on a field of 800 × 600, with its picture: "bear whole" and "bear first" say what of it shines. */
export function drawWordScene([word, lit]: string[]): string {
  const size = 0.13;
  let x = 300;
  const letters = [...word].map((character, i) => {
    // A character without a glyph leaves a gap of 500 × 0.13 = 65.
    const [width, path] = shapes[character] ?? [500, ''];
    const isLit = lit === 'whole' || (lit === 'first' && i === 0);
    const drawn = `<path transform="translate(${x} 535) scale(${size} ${size})" d="${path}" fill="${isLit ? '#f06a12' : INK}"/>`;
    x += Number(width) * size;
    return drawn;
  });
  // By now `x` is the end of the word. The panel starts at 100, so a width of `x - 60` ends it 40
  // behind the last letter.
  return `<rect x="100" y="405" width="${x - 60}" height="175" rx="30" fill="#fff" fill-opacity=".85"/>
<svg x="125" y="420" width="145" height="145" viewBox="0 0 32 32">${thing([word]) ?? ''}</svg>${letters.join('')}`;
}
