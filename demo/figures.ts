/**
 * Parts from which children build a monster or a robot, each on a field of 32 × 32. Arms reach beyond it on either
 * side. A colour has its own shape of everything.
 */

interface Style {
  /**
   * Fills body, head and hands.
   */
  skin: string;
  /**
   * Colours the legs and arms only.
   */
  joints: string;
  /** Robots have corners. */
  isRobot: boolean;
}

/**
 * Mirrors around x = 16, as x becomes 32 - x: a point at 6 appears again at 26. Drawings passed in
 * therefore show the left side only.
 */
const both = (drawing: string) => `${drawing}<g transform="translate(32 0) scale(-1 1)">${drawing}</g>`;
const star =
  '<path fill="#ffc83d" stroke="#ffc83d" stroke-width="1.5" stroke-linejoin="round" d="M16 10l1.9 4 4.3.5-3.2 3 .9 4.3-3.9-2.2-3.9 2.2.9-4.3-3.2-3 4.3-.5z"/>';

/**
 * Left feet only, since `legs` mirrors them. The length of this list also caps how many colours
 * `figures` draws, so the other lists indexed by `shape` need at least as many entries.
 */
const feet = [
  '<ellipse cx="9" cy="25" rx="7" ry="5" fill="#ff9130"/>',
  '<path fill="#e2473c" d="M6 17h8v13H1q0-6 5-6z"/>',
  '<path fill="#5b6a80" d="M5 19h9v5l2 6-4-2-3 3-3-3-4 2z"/>',
  '<circle cx="9" cy="24" r="7" fill="#26395a"/><circle cx="9" cy="24" r="3" fill="#d9e8f4"/>',
  '<path fill="#4fb4e8" d="M7 18h6l2 12H0z"/>',
];
const bellies = [
  '<ellipse cx="16" cy="18" rx="7.5" ry="8.5" fill="#fff" fill-opacity=".55"/>',
  '<path stroke="#fff" stroke-opacity=".6" stroke-width="3" d="M6 10h20M5 17h22M6 24h20"/>',
  '<path fill="#e2473c" d="M16 24q-8-6-8-10 0-4 4-4 3 0 4 3 1-3 4-3 4 0 4 4 0 4-8 10z"/>',
  star,
  '<g fill="#fff"><circle cx="16" cy="9" r="2"/><circle cx="16" cy="16" r="2"/><circle cx="16" cy="23" r="2"/></g>',
];
/**
 * `hand` repeats roughly where `way` ends, so the two must change together. With its half-width of
 * 4, the farthest hand reaches x = -17, and its mirror image 49.
 */
const reaches = [
  { way: 'M2 18L-11 6', hand: [-11, 6] },
  { way: 'M2 14L-10 26', hand: [-10, 26] },
  { way: 'M2 16H-12', hand: [-12, 16] },
  { way: 'M2 16q-4-9-7.5 0t-7 0', hand: [-13, 15] },
  { way: 'M2 18h-11V7', hand: [-9, 6] },
];
/**
 * Drawn before the head, which starts at y = 8 and hides their lower edges. Only the paired ones
 * go through `both`; the rest already span the middle.
 */
const tops = [
  both('<path fill="#ffb02e" d="M6 10Q3 5 5 0q5 2 7 8z"/>'),
  '<path stroke="#6f8296" stroke-width="1.5" d="M16 9V3"/><circle cx="16" cy="2.5" r="2.5" fill="#e2473c"/>',
  '<path fill="#e2473c" d="M8 9q0-7 3-8 0 4 2 5 0-5 3-6 3 1 3 6 2-1 2-5 3 1 3 8z"/>',
  both('<circle cx="6" cy="7" r="5" fill="#8a62d6"/><circle cx="6" cy="7" r="2.5" fill="#ffc4dc"/>'),
  '<path fill="#ffc83d" d="M7 10V1l5 4 4-5 4 5 5-4v9z"/>',
];
/**
 * The pupil has half the radius and sits a tenth of it lower: `eye(11, 15, 3.5)` puts one of
 * radius 1.75 at y = 15.35.
 */
const eye = (x: number, y: number, r: number) =>
  `<circle cx="${x}" cy="${y}" r="${r}" fill="#fff"/><circle cx="${x}" cy="${y + r * 0.1}" r="${r * 0.5}" fill="#26395a"/>`;
const faces = [
  `${eye(11, 15, 3.5)}${eye(21, 15, 3.5)}<path fill="#8a2b3c" d="M10 21h12q0 6-6 6t-6-6z"/>`,
  `${eye(16, 15, 5)}<path stroke="#8a2b3c" stroke-width="1.6" stroke-linecap="round" fill="none" d="M11 23q5 4 10 0"/>`,
  `${eye(9, 16, 2.8)}${eye(16, 13.5, 2.8)}${eye(23, 16, 2.8)}<path fill="#fff" stroke="#8a2b3c" d="M10 21.5h12v3.5H10zM13 21.5V25M16 21.5V25M19 21.5V25"/>`,
  `${eye(11, 16, 4)}${eye(21, 16, 4)}<ellipse cx="16" cy="24.5" rx="2.5" ry="2.8" fill="#8a2b3c"/>`,
  `${eye(11, 15, 3)}${eye(21, 15, 3)}<path fill="none" stroke="#26395a" stroke-width="1.3" d="M6.5 11.5h8.5v7H6.5zM17 11.5h8.5v7H17zM15 14h2"/><path fill="#ff9cc2" stroke="#8a2b3c" d="M12 22h8q0 6-4 6t-4-6z"/>`,
];

/**
 * The keys become the last part of each name, so a new entry adds a drawing for both kinds in each
 * colour. `shape` is the colour's position in `skins`; reordering the colours there changes their
 * shapes.
 */
const parts: Record<string, (style: Style, shape: number) => string> = {
  legs: ({ joints }, shape) => both(`<path fill="${joints}" d="M6 0h7v22H6z"/>${feet[shape]}`),
  body: ({ skin, isRobot }, shape) =>
    `<rect x="3" y="1" width="26" height="30" rx="${isRobot ? 3 : 12}" fill="${skin}"/>${bellies[shape]}`,
  arms({ skin, joints, isRobot }, shape) {
    const { way, hand } = reaches[shape];
    const [x, y] = hand;
    // Both hands are 8 wide around the same point: for -11, 6 the square runs from -15, 2 to -7,
    // 10.
    const end = isRobot
      ? `<path fill="${skin}" d="M${x - 4} ${y - 4}h8v8h-8z"/>`
      : `<circle cx="${x}" cy="${y}" r="4" fill="${skin}"/>`;
    const cap = isRobot ? 'butt' : 'round';
    // The hand follows the stroke so that it covers the arm's end, and is mirrored along with it.
    return both(
      `<path stroke="${joints}" stroke-width="5" stroke-linecap="${cap}" fill="none" d="${way}"/>${end}`,
    );
  },
  head: ({ skin, isRobot }, shape) =>
    `${tops[shape]}<rect x="3" y="8" width="26" height="22" rx="${isRobot ? 3 : 10}" fill="${skin}"/>${faces[shape]}`,
};

/** Drawings by their names: 'blue-robot-head'. */
export const figures = (skins: Record<string, [skin: string, joints: string]>): Record<string, string> =>
  Object.fromEntries(
    Object.entries(skins)
      .slice(0, feet.length)
      .flatMap(([colour, [skin, joints]], shape) =>
        ['monster', 'robot'].flatMap((kind) =>
          Object.entries(parts).map(([part, drawn]) => [
            `${colour}-${kind}-${part}`,
            drawn({ skin, joints, isRobot: kind === 'robot' }, shape),
          ]),
        ),
      ),
  );
