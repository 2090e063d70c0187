type Centres = [x: number, y: number][];

/** Middles of the boxes of the chart, by their number. */
export const boxPositions: Centres = [
  [546, 151],
  [252, 151],
  [400, 304],
  [400, 470],
];

/** The same beside the chart of another story, and the middles of that one's words. */
export const rightBoxPositions: Centres = [
  [670, 145],
  [500, 145],
  [586, 308],
  [586, 484],
];
export const rightTextPosition: Centres = [
  [133, 152],
  [300, 152],
  [220, 316],
  [222, 492],
];
