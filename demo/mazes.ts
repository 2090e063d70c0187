/** The places that a name lists: "50,47" is a hole, "0,100,300,14" a wall. */
const placesIn = (words: string[]) => words.map((word) => word.split(',').map(Number));

/** Black where a maze has its walls, on a white floor. */
export const drawWalls = (words: string[], { width, height }: { width: number; height: number }) =>
  `<g shape-rendering="crispEdges"><rect width="${width}" height="${height}" fill="#fff"/>${placesIn(words)
    .map(([x, y, w, h]) => `<rect x="${x}" y="${y}" width="${w}" height="${h}" fill="#000"/>`)
    .join('')}</g>`;

/**
 * Eight tufts, each of three blades growing from one root point. The paths carry no stroke of
 * their own: the group in drawMaze gives colour and width, and without it they would not show.
 */
const GRASS = [
  [60, 170],
  [210, 60],
  [330, 300],
  [480, 440],
  [620, 200],
  [740, 350],
  [160, 430],
  [560, 60],
]
  .map(([x, y]) => `<path d="M${x} ${y}l-6-10M${x} ${y}v-13M${x} ${y}l6-10"/>`)
  .join('');

/** The same maze as a garden with hedges. */
export function drawMaze(words: string[], { width, height }: { width: number; height: number }): string {
  const places = placesIn(words);
  const holes = places.filter(({ length }) => length === 2);
  // A hole has no h and drops out here. A wall that reaches the bottom is the ground, not a hedge:
  // in a height of 500, "0,100,300,14" ends at 114 and stays.
  const walls = places.filter(([, y, , h]) => h && y + h < height);
  // For a hole the sum is NaN and the comparison false, so just a wall can match. Without one the
  // water is 0 high.
  const [, ground] = places.find(([, y, , h]) => y + h >= height) ?? [0, height];
  // The darker copy, 5 lower, has to be painted first so that it shows as a shaded lower edge.
  const hedges = (more: number, colour: string) =>
    walls.map(
      ([x, y, w, h]) => `<rect x="${x}" y="${y + more}" width="${w}" height="${h}" rx="6" fill="${colour}"/>`,
    );
  return `<rect width="${width}" height="${height}" fill="#f3e3b3"/>
<g stroke="#c9b87c" stroke-width="3" stroke-linecap="round">${GRASS}</g>
${holes.map(([x, y]) => `<ellipse cx="${x}" cy="${y}" rx="24" ry="20" fill="#b98a4e"/><ellipse cx="${x}" cy="${y + 2}" rx="18" ry="14" fill="#3f2413"/>`).join('')}
<rect y="${ground}" width="${width}" height="${height - ground}" fill="#5a8fd6"/><rect y="${ground}" width="${width}" height="8" fill="#3f6fb5"/>
${hedges(5, '#2f7d3a').join('')}${hedges(0, '#57b955').join('')}`;
}
