/*
 * Draws a button, a door or the whole machine as SVG text. A button's word goes before "door", and
 * without either the machine is drawn on its fixed field of 800 × 600, whatever the area. Being
 * lit changes the button alone.
 */
import { type Area, lettering } from './lettering';

const BUTTONS: Record<string, [fill: string, text: string]> = {
  define: ['#3f8cf3', 'Meaning'],
  match: ['#2fb9a0', 'Match'],
  sentence: ['#e6719f', 'Sentence'],
};
const bolts = [12, 788].flatMap((x) =>
  [14, 214, 586].map((y) => `<circle cx="${x === 12 ? 22 : 778}" cy="${y}" r="6" fill="#c9b8f2"/>`),
);
/**
 * The lamps run from 70 to 730 in steps of 60, in two colours by turns.
 */
const lamps = Array.from(
  { length: 12 },
  (_, i) => `<circle cx="${70 + 60 * i}" cy="14" r="7" fill="${i % 2 ? '#ffd95a' : '#ff8fb3'}"/>`,
);

/** A machine for words, with a screen on top and room for a panel below; one of its buttons, or a "door". */
export function drawWordMachine(words: string[], isLit: boolean, { width, height }: Area): string {
  // `hasOwn` keeps inherited names such as 'constructor' from passing for a button.
  const button = words.find((word) => Object.hasOwn(BUTTONS, word));
  if (button) {
    const [fill, text] = BUTTONS[button];
    const edge = words.includes('edge') || isLit ? '#ffd95a' : '#4b3694';
    // The radius is half the height inside the inset, so the ends are round: a height of 60 gives
    // 27.
    return `<rect x="3" y="3" width="${width - 6}" height="${height - 6}" rx="${height / 2 - 3}" fill="${isLit ? '#ff9130' : fill}" stroke="${edge}" stroke-width="6"/>
${lettering(text, { x: 20, y: 8, width: width - 40, height: height - 16 }, '#fff')}`;
  }
  if (words.includes('door'))
    return `<rect width="${width}" height="${height}" fill="#9aa9c4"/><path fill="none" stroke="#7687a8" stroke-width="6" d="M14 14H${width - 14}V${height - 14}H14z"/>
<path stroke="#7687a8" stroke-width="4" d="M40 ${height / 2}h${width - 80}"/>`;
  // The even-odd rule leaves a hole from 20 to 780 and from 232 to 562, where the panel shows.
  return `<path fill="#6a4fc4" fill-rule="evenodd" d="M0 0h800v600H0zM20 232v330h760V232z"/><path fill="none" stroke="#4b3694" stroke-width="8" d="M20 232v330h760V232z"/>
<rect x="62" y="28" width="676" height="124" rx="18" fill="#e3f5ff" stroke="#4b3694" stroke-width="6"/>${lamps.join('')}${bolts.join('')}`;
}
