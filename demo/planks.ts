import { type Area, lettering } from './lettering';

const plank = (text: string, area: Area, isLit = false) => {
  const { x, y, width, height } = area;
  return `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="10" fill="${isLit ? '#ffd95a' : '#d99a56'}" stroke="#8a5a2e" stroke-width="5"/>
<path stroke="#c08242" stroke-width="3" fill="none" d="M${x + 12} ${y + height * 0.25}h${width - 24}M${x + 12} ${y + height * 0.8}h${width - 24}"/>
${lettering(text, { x: x + 14, y: y + 4, width: width - 28, height: height - 8 }, '#3b2412')}`;
};

/** Where the parts of a word lie on the bench. */
const PLACES = [
  [120, 180],
  [300, 220],
  [520, 170],
];
/** How far the rest of the word moves when its first part is off. */
const SHIFT = 23;
const tools = `<path fill="#8fa3b8" d="M90 60h80v34H90z"/><path fill="#a5643a" d="M122 94h16v92h-16z"/><path fill="#8fa3b8" d="M640 60h24l34 96h-24z"/><path fill="#a5643a" d="M626 40h30v34h-30z"/>
<path fill="none" stroke="#ffc83d" stroke-width="12" d="M380 66v96h96"/>`;

/** A word of wood. On a bench "gone" stands for a part that has been cut off; alone it is one part. */
export function drawPlanks(words: string[], isLit: boolean, { width, height }: Area): string {
  if (words.includes('shutter')) {
    const bars = Array.from(
      { length: 12 },
      (_, i) => `<path fill="#7f93ab" d="M0 ${50 * i + 42}h400v8H0z"/>`,
    );
    return `<svg width="${width}" height="${height}" viewBox="0 0 400 600" preserveAspectRatio="none"><path fill="#a9b9cc" d="M0 0h400v600H0z"/>${bars.join('')}</svg>`;
  }
  if (width < 800) return plank(words.join(' '), { x: 4, y: 4, width: width - 8, height: height - 8 }, isLit);
  const shift = words[0] === 'gone' ? SHIFT : 0;
  const parts = words.map((word, i) => {
    const [x, long] = PLACES[i] ?? PLACES[0];
    return word === 'gone' ? '' : plank(word, { x: x + shift, y: 250, width: long, height: 110 });
  });
  return `<path fill="#cfe3ee" d="M0 0h800v600H0z"/><path fill="#b5cedd" d="M0 210h800v8H0z"/>${tools}
<path fill="#a5643a" d="M40 360h720v40H40z"/><path fill="#8a5230" d="M90 400h50v200H90zM660 400h50v200h-50z"/>${parts.join('')}`;
}
