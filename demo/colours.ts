/** Hue, saturation and lightness. */
export type Colour = [hue: number, saturation: number, lightness: number];

const colours: Record<string, Colour> = {
  red: [4, 80, 55],
  orange: [24, 92, 55],
  yellow: [47, 85, 55],
  green: [135, 65, 48],
  teal: [180, 70, 45],
  blue: [207, 80, 54],
  purple: [265, 75, 56],
  pink: [338, 78, 55],
  brown: [20, 45, 38],
  black: [220, 25, 12],
  white: [210, 30, 98],
  silver: [210, 10, 75],
  gold: [42, 80, 50],
};

export const colourOf = (word: string): Colour | undefined =>
  Object.hasOwn(colours, word) ? colours[word] : undefined;

const bright = ['red', 'orange', 'yellow', 'green', 'teal', 'blue', 'purple', 'pink'];

/** One of eight friendly colours, always the same for a number. */
export const brightColour = (index: number): Colour => colours[bright[index % bright.length]];

/** The colour as it stands in a drawing, lighter by some points or darker. */
export const css = ([hue, saturation, lightness]: Colour, lighter = 0) =>
  `hsl(${hue} ${saturation}% ${Math.min(100, Math.max(0, lightness + lighter))}%)`;
