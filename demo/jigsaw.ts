import { type Area, lettering } from './lettering';
import { drawing } from './things';
import { numberWords } from './thingNames';

const COLOURS = ['#e2473c', '#ff9130', '#f2b632', '#5cb83a', '#3f8cf3'];
const stand = (name: string, x: number, y: number, size: number) =>
  `<svg x="${x}" y="${y}" width="${size}" height="${size}" viewBox="0 0 32 32">${drawing(name)}</svg>`;

/** The picture that five pieces make, in the middle of the stage. */
const whole = `<path fill="#8fd6f7" d="M100 120h600v320H100z"/><circle cx="640" cy="180" r="34" fill="#ffe066"/><path fill="#7cc25a" d="M100 350q300-50 600 0v90H100z"/>
${stand('deciduous-tree', 120, 170, 210)}${stand('lion', 310, 190, 210)}${stand('deciduous-tree', 540, 210, 160)}`;
const LEFT = 100;
const WIDTH = 120;

function piece(index: number, isBlue: boolean): string {
  const [x, end] = [LEFT + WIDTH * index, LEFT + WIDTH * (index + 1)];
  const knob = index < 4 ? 'V260a22 22 0 0 1 0 44V440' : 'V440';
  const hole = index > 0 ? 'V304a22 22 0 0 0 0-44V120' : 'V120';
  const outline = `M${x} 120H${end}${knob}H${x}${hole}z`;
  return `<clipPath id="piece"><path d="${outline}"/></clipPath><g clip-path="url(#piece)">${whole}${isBlue ? '<path fill="#2f7fd6" fill-opacity=".35" d="M0 0h800v600H0z"/>' : ''}</g>
<path d="${outline}" fill="none" stroke="${isBlue ? '#1b4f9e' : '#fff'}" stroke-width="5"/>`;
}

function block(index: number, letter: string): string {
  const x = 150 + 102 * index;
  return `<rect x="${x}" y="480" width="96" height="96" rx="12" fill="${COLOURS[index]}"/><rect x="${x + 9}" y="489" width="78" height="78" rx="8" fill="#fff"/>
${lettering(letter, { x: x + 12, y: 490, width: 72, height: 76 }, COLOURS[index])}`;
}

const flowers = ['tulip', 'sunflower', 'hibiscus', 'tulip', 'blossom', 'sunflower']
  .map((name, i) => stand(name, 20 + 132 * i, 500 - 14 * (i % 2), 90))
  .join('');

/**
 * Parts of a stage that fit together where they lie: "three" is a piece of a picture, "three" with a letter a toy
 * block. Or the "flowers" in front, the light on a "face" in the middle, a "board" to write on.
 */
export function drawJigsaw(words: string[], isBlue: boolean, { width, height }: Area): string {
  const index = numberWords.findIndex((number) => words.includes(number)) - 1;
  const letter = words.find((word) => word.length === 1);
  const drawn = () => {
    if (words.includes('flowers')) return flowers;
    if (words.includes('face'))
      return '<circle cx="400" cy="250" r="170" fill="#fff" fill-opacity=".5" stroke="#ffd95a" stroke-width="14"/>';
    if (words.includes('board'))
      return '<rect x="60" y="30" width="680" height="320" rx="20" fill="#a5643a"/><rect x="78" y="48" width="644" height="284" rx="10" fill="#17304f"/>';
    return letter ? block(index, letter) : piece(index, isBlue);
  };
  return `<svg width="${width}" height="${height}" viewBox="0 0 800 600">${drawn()}</svg>`;
}
