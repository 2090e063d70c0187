/*
 * Holds the data of a sorting game about two stories: their films, three areas of a diagram and
 * six things to sort. through turns a few listed points into a dense outline, which area stores
 * beside its pictures. An item's bgb names the type of the area it belongs to.
 */
import { clip, picture } from '#framework/media';

type Points = [x: number, y: number][];

/** How many parts a curve has between two points. */
const PARTS = 25;

/** A smooth line through the points, as x0, y0, x1, y1, … */
function through(points: Points): number[] {
  // Clamping repeats the end points, so the first and last stretch also have a neighbour on each
  // side.
  const at = (i: number) => points[Math.min(Math.max(i, 0), points.length - 1)];
  const outline = points.slice(0, -1).flatMap((_, i) => {
    const near = [at(i - 1), at(i), at(i + 1), at(i + 2)];
    // t stops at 24/25, so a stretch leaves out its end point: the next one begins with it, and
    // the last is added at the end. 21 points give 20 × 25 + 1 pairs, or 1002 numbers.
    return Array.from({ length: PARTS }, (_, part) => {
      const t = part / PARTS;
      const between = (axis: 0 | 1) => {
        const [a, b, c, d] = near.map((point) => point[axis]);
        // At t = 0 this is exactly b and towards 1 it nears c; a and d only bend the way between.
        // For 0, 0, 10, 20 and t = 0.5 it gives 4.375.
        return b + 0.5 * t * (c - a + t * (2 * a - 5 * b + 4 * c - d + t * (3 * (b - c) + d - a)));
      };
      return [between(0), between(1)];
    }).flat();
  });
  return [...outline, ...at(points.length)];
}

/**
 * Indexes 13 to 19 are the inner edge from bottom to top. both slices them out by number, as it
 * does the first eight of blue, so adding points shifts its outline.
 */
const green: Points = [
  [396, 51],
  [343, 35],
  [286, 29],
  [239, 30],
  [177, 44],
  [103, 79],
  [41, 155],
  [28, 245],
  [66, 324],
  [116, 367],
  [177, 396],
  [262, 410],
  [374, 397],
  [398, 387],
  [319, 332],
  [275, 255],
  [274, 186],
  [305, 122],
  [359, 73],
  [399, 54],
  [392, 48],
];
const blue: Points = [
  [402, 53],
  [457, 84],
  [501, 129],
  [525, 186],
  [526, 253],
  [503, 307],
  [466, 347],
  [403, 385],
  [493, 408],
  [582, 406],
  [655, 384],
  [711, 349],
  [765, 277],
  [774, 200],
  [752, 137],
  [699, 84],
  [639, 53],
  [577, 34],
  [512, 30],
  [457, 35],
  [403, 53],
];
/** Between the inner edges of the other two. */
const both: Points = [...blue.slice(0, 8), ...green.slice(13, 20)];

/**
 * The outline shares the coordinates of position and is not relative to the picture: green's
 * points span x 28 to 399, its picture 24 to 404.
 */
const area = (
  type: 'green' | 'blue' | 'both',
  x: number,
  y: number,
  size: [number, number],
  points: Points,
) => ({
  image: picture(`${type}Venn`, ...size),
  hoverImg: picture(`${type}VennLit`, ...size),
  type,
  position: { x, y },
  imageData: through(points),
});
const sorted = (
  index: number,
  name: string,
  bgb: 'green' | 'blue' | 'both',
  [oldX, oldY]: [number, number],
  [x, y]: [number, number],
) => ({
  image: picture(name, 124, 124),
  bgb,
  index,
  oldPos: { x: oldX, y: oldY },
  newPos: { x, y },
});

/** Two stories, and what belongs to one of them or to both. */
export const game = {
  videos: [
    clip('Tom puts on his coat. He takes a light. He opens the green door. There is a monster!'),
    clip('Ann puts on her coat. She takes a light. She opens the blue door. There is a gift!'),
  ],
  sptBgArr: [
    area('green', 24, 28, [380, 386], green),
    area('blue', 398, 28, [380, 386], blue),
    area('both', 270, 48, [260, 342], both),
  ],
  spritArr: [
    sorted(0, 'blueDoor', 'blue', [20, 453], [575, 217]),
    sorted(1, 'greenDoor', 'green', [609, 451], [142, 213]),
    sorted(2, 'gift', 'blue', [260, 466], [575, 62]),
    sorted(3, 'monster', 'green', [387, 453], [170, 42]),
    sorted(4, 'coat', 'both', [128, 465], [337, 209]),
    sorted(5, 'lamp', 'both', [505, 475], [348, 86]),
  ],
};
