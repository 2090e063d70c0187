type Way = (share: number) => [x: number, y: number];

/** The points of a stroke, close enough for an arrow that takes one in each frame. */
const stroke = (way: Way, points = 80) =>
  Array.from({ length: points + 1 }, (_, i) => way(i / points).map(Math.round)).flat();
const line = (x: number, from: number, to: number) => stroke((share) => [x, from + (to - from) * share]);
const bowl = (x: number, top: number, bottom: number, width: number) =>
  stroke((share) => [
    x + width * Math.sin(Math.PI * share) ** 0.8,
    (top + bottom) / 2 - ((bottom - top) / 2) * Math.cos(Math.PI * share),
  ]);

/** How letters are written on a field of 300 × 400: strokes, as x and y in turn. Their pictures are drawn from it. */
export const letters = {
  b: [line(90, 50, 350), bowl(90, 170, 350, 130)],
  B: [line(80, 50, 350), bowl(80, 50, 190, 120), bowl(80, 190, 350, 140)],
};
