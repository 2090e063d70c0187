/*
 * Finds a sign for a list of words and draws it as SVG. The table is searched from the top, so the
 * order of its entries decides when the words would fit several. What signOf returns can be handed
 * to drawSign, which takes only the shape and the line from it and centres them in an area; the
 * button's colour and isLarge are left to the caller.
 */
import type { Area } from './lettering';

interface Sign {
  /** What a button is called that carries it. */
  words: string;
  /**
   * Belongs to the button; the sign itself is painted in the colour given to drawSign.
   */
  colour: string;
  /** Filled outline and lines on a field of 24 × 24. */
  shape?: string;
  /**
   * Is stroked but not filled, so open strokes such as a tick stay open.
   */
  line?: string;
  /** Fills its button. */
  isLarge?: boolean;
}

/**
 * An earlier entry beats a later one, whatever the order of the words asked for: "go back" gives
 * the play sign, because "go" stands above "back". Moving an entry can therefore change which sign
 * a button gets.
 */
const signs: Sign[] = [
  // Leaving is a door and going on an arrow, nowhere the other way round: children are told to click the arrow.
  {
    words: 'exit quit leave',
    colour: 'orange',
    shape: 'M6 3.5l8 2.8v15.2l-8-1.7zM12.2 13a.9.9 0 1 0-1.8 0a.9.9 0 1 0 1.8 0z',
    line: 'M6 3.5h12v16.3h-4',
    isLarge: true,
  },
  {
    words: 'next skip forward continue',
    colour: 'green',
    shape: 'M2.5 9h9V3l10 9l-10 9v-6h-9z',
    isLarge: true,
  },
  { words: 'pause', colour: 'blue', shape: 'M6.5 5h4v14h-4zM13.5 5h4v14h-4z' },
  { words: 'stop', colour: 'yellow', shape: 'M6 6h12v12H6z' },
  {
    words: 'replay repeat reset again retry refresh',
    colour: 'teal',
    line: 'M5.5 13a6.5 6.5 0 1 0 2-5.5M7 3v5h5',
  },
  {
    words: 'record recorder recording mic microphone',
    colour: 'pink',
    shape: 'M9 6a3 3 0 0 1 6 0v6a3 3 0 0 1-6 0z',
    line: 'M6 11.5a6 6 0 0 0 12 0M12 17.5V21',
  },
  {
    words: 'voice speaker sound audio listen hear',
    colour: 'blue',
    shape: 'M3 9v6h4l5 4V5L7 9z',
    line: 'M15.5 9a4 4 0 0 1 0 6M18 6.5a8 8 0 0 1 0 11',
  },
  { words: 'finish', colour: 'purple', shape: 'M6 3h12l-3 4l3 4H8v10H6z' },
  {
    words: 'check submit ok okay done finished confirm commit correct yes true complete',
    colour: 'green',
    line: 'M5 12.5l4.5 4.5L19 7.5',
  },
  {
    words: 'wrong close cancel no false fail error delete cross',
    colour: 'red',
    line: 'M6.5 6.5l11 11M17.5 6.5l-11 11',
  },
  { words: 'play start begin go', colour: 'purple', shape: 'M8 5v14l11-7z' },
  { words: 'left prev previous pre back', colour: 'blue', line: 'M20 12H5M11 6l-6 6l6 6' },
  { words: 'right', colour: 'blue', line: 'M4 12h15M13 6l6 6l-6 6' },
  { words: 'up', colour: 'blue', line: 'M12 20V5M6 11l6-6l6 6' },
  { words: 'down', colour: 'blue', line: 'M12 4v15M6 13l6 6l6-6' },
  {
    words: 'question ask help hint tip',
    colour: 'orange',
    line: 'M8.5 9a3.5 3.5 0 1 1 5.3 3c-1.2.7-1.8 1.4-1.8 2.7M12 18.5v.1',
  },
  { words: 'plus add more', colour: 'green', line: 'M12 5v14M5 12h14' },
  { words: 'minus less', colour: 'orange', line: 'M5 12h14' },
];

/** The sign that one of these words asks for. */
export const signOf = (words: string[]): Sign | undefined =>
  signs.find((sign) => sign.words.split(' ').some((word) => words.includes(word)));

export function drawSign(
  { shape, line }: Pick<Sign, 'shape' | 'line'>,
  { x, y, width, height }: Area,
  colour = '#fff',
): string {
  // The sign keeps its square form in an area of any shape: in 100 × 40 it is 40 wide, begins 30
  // from the left and is scaled by 40 / 24.
  const size = Math.min(width, height);
  const place = `translate(${x + (width - size) / 2} ${y + (height - size) / 2}) scale(${size / 24})`;
  // The group sets no fill for the sake of the line; the shape sets its own. Stroke widths count
  // in the field of 24, so they grow with the sign.
  return `<g transform="${place}" fill="none" stroke="${colour}" stroke-linecap="round" stroke-linejoin="round">
${shape ? `<path fill="${colour}" stroke-width="1" d="${shape}"/>` : ''}
${line ? `<path stroke-width="2.6" d="${line}"/>` : ''}</g>`;
}
