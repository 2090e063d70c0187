import { picture } from '#framework/media';

/** What the lesson calls them, and how they are drawn. */
const colours = {
  '': '',
  Green: 'green',
  LightBlue: 'teal',
  Orange: 'orange',
  Pink: 'pink',
  Purple: 'purple',
  Yellow: 'yellow',
};
const patterns = ['', 'Diamonds', 'Dots', 'Hearts', 'Plaid', 'Stars', 'Stripes'];

/** By colour and pattern; either can be missing. */
export const wallPaper: Record<string, { image: string } | undefined> = Object.fromEntries(
  Object.entries(colours).flatMap(([colour, drawn]) =>
    patterns
      .filter((pattern) => colour || pattern)
      .map((pattern) => [
        `wallpaper${colour}${pattern}`,
        { image: picture(`${drawn} ${pattern.toLowerCase()} wallpaper`.trim().replace('  ', ' '), 800, 600) },
      ]),
  ),
);
