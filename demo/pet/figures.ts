/*
 * Packs the drawn parts into one picture for each stage and describes the figures that cut their
 * cells from it. `layOut` places the cells; `figurePicture` draws them there and `figure` records
 * the same places in its skins, so both depend on the same layout. A figure joins the skins with a
 * tree of bones and with the movements of its role, which address bones by name. The movements are
 * constants further down, so `figure` can only be called once the module has loaded.
 */
import type { Bone, Cell, Figure, Movement } from '../../learning/lib/petFigure.ts';
import { colours, lifts, parts, styles } from './drawings.ts';

/** Pixels of the picture for one unit of the figures, which are about 1200 high. */
const DENSITY = 0.6;
const WIDTH = 2000;
const GAP = 4;

/** The skin that shows each outfit. */
const skinOf = [1, 5, 3, 4, 2];

/** Heads of small pandas are large. */
const builds = [
  { head: 1, body: 0.86 },
  { head: 0.94, body: 1 },
  { head: 0.87, body: 1.13 },
];

/** All parts of a stage on one picture: in rows, the high ones first. */
function layOut(stage: number) {
  // The body's box of 568 by 500 becomes a cell of 341 by 300 pixels, with its joint at 170.4 and
  // 270. An empty look still gets a cell of one pixel, so its outfit keeps an entry in the skin.
  const cells = Object.entries(parts(stage)).flatMap(([name, { box, looks }]) =>
    looks.map((look, outfit) => ({
      name,
      outfit: looks.length > 1 ? outfit : undefined,
      drawn: `<g transform="scale(${DENSITY}) translate(${-box[0]} ${-box[1]})">${look}</g>`,
      width: look ? Math.ceil(box[2] * DENSITY) : 1,
      height: look ? Math.ceil(box[3] * DENSITY) : 1,
      joint: [-box[0] * DENSITY, -box[1] * DENSITY],
      x: 0,
      y: 0,
    })),
  );
  let [x, y, high] = [0, 0, 0];
  // Sorts a copy of the list, but the cells themselves are shared, so the places set here also
  // appear in `cells`.
  for (const cell of [...cells].sort((a, b) => b.height - a.height)) {
    // The right side is worked out first, so the new `y` still uses the old `high`. Two faces and
    // two bodies end at 1690; a third body would reach 2035, so it opens a row at 380 (376 + 4).
    if (x + cell.width > WIDTH) [x, y, high] = [0, y + high + GAP, 0];
    Object.assign(cell, { x, y });
    x += cell.width + GAP;
    high = Math.max(high, cell.height);
  }
  return { cells, height: y + high };
}

/** The picture that belongs to the three figures of a stage. */
export function figurePicture(stage: number): string {
  const { cells, height } = layOut(stage);
  // A nested `svg` cuts off what goes beyond its size. This protects the neighbouring cells, but a
  // drawing that outgrows its box loses its edge without an error.
  const drawn = cells.map(
    (cell) =>
      `<svg x="${cell.x}" y="${cell.y}" width="${cell.width}" height="${cell.height}">${cell.drawn}</svg>`,
  );
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${WIDTH}" height="${height}"><defs>${colours}</defs>${styles}${drawn.join('')}</svg>`;
}

/** "walk", "breath" or "hunger". */
export function figure(stage: number, role: string): Figure {
  const { cells } = layOut(stage);
  const bones = role === 'walk' ? sideBones(stage) : frontBones(stage);
  const shown = new Set(bones.map(({ part }) => part));
  // Outfit 1 becomes skin 5, for example. A skin takes the shared cells, whose outfit is
  // undefined, and those of its own outfit. Moving the sprout's joint down by the hat's lift makes
  // the sprout stand higher on its bone.
  const skins = skinOf.map((skin, outfit) => [
    skin,
    Object.fromEntries(
      cells
        .filter((cell) => shown.has(cell.name) && [undefined, outfit].includes(cell.outfit))
        .map(({ name, x, y, width, height, joint: [jointX, jointY] }): [string, Cell] => [
          name,
          [x, y, width, height, jointX, jointY + (name === 'sprout' ? lifts[outfit] * DENSITY : 0)],
        ]),
    ),
  ]);
  const all: Record<string, Record<string, Movement>> = {
    walk: { walk },
    hunger: { hunger },
    breath: { breath, greet, eat, sleep },
  };
  // The neck is 500 units above the ground (128 to the hips, 372 more) and follows the body's
  // scale; the 592 above it follow the head's. Stage 0 gives 430 + 592 = 1022.
  return {
    picture: `stage${stage}.png`,
    width: Math.round(790 * builds[stage].head),
    height: Math.round(500 * builds[stage].body + 592 * builds[stage].head),
    density: DENSITY,
    skins: Object.fromEntries(skins),
    bones,
    animations: all[role] ?? {},
  };
}

/**
 * The left bone is the mirror image. Its -1 replaces any `scaleX` passed in, so a scaled pair has
 * to multiply its scale in again, as the legs do.
 */
const both = (bone: Bone): Bone[] => [
  { ...bone, name: `${bone.name}Left`, x: -bone.x, scaleX: -1 },
  { ...bone, name: `${bone.name}Right` },
];

/**
 * Bones on the hips take over their scale, so the neck divides by `body` to end at `head`. The
 * legs are not on the hips and carry the body's scale themselves.
 */
function frontBones(stage: number): Bone[] {
  const { head, body } = builds[stage];
  const size = { scaleX: body, scaleY: body };
  // `hand` repeats the picture and joint of `arm`, but stands after the head in the list.
  // Movements hide one or the other.
  return [
    { name: 'shadow', x: 0, y: 0, part: 'shadow', ...size },
    { name: 'hips', x: 0, y: -128 * body, ...size },
    { name: 'neck', on: 'hips', x: 0, y: -372, scaleX: head / body, scaleY: head / body },
    { name: 'cape', on: 'hips', x: 0, y: -330, part: 'cape' },
    ...both({ name: 'leg', x: 102 * body, y: -150 * body, part: 'leg', ...size }).map((bone) => ({
      ...bone,
      scaleX: (bone.scaleX ?? 1) * (bone.name.endsWith('Left') ? body : 1),
    })),
    { name: 'body', on: 'hips', x: 0, y: 0, part: 'body' },
    ...both({ name: 'arm', on: 'hips', x: 190, y: -306, part: 'arm' }),
    ...both({ name: 'ear', on: 'neck', x: 288, y: -500, part: 'ear' }),
    { name: 'sprout', on: 'neck', x: 0, y: -580, part: 'sprout' },
    { name: 'face', on: 'neck', x: 0, y: 0, part: 'face' },
    { name: 'eyes', on: 'neck', x: 0, y: -250, part: 'eyes' },
    { name: 'sleepingEyes', on: 'neck', x: 0, y: 0, part: 'sleepingEyes' },
    { name: 'laughingEyes', on: 'neck', x: 0, y: 0, part: 'laughingEyes' },
    { name: 'sadEyes', on: 'neck', x: 0, y: 0, part: 'sadEyes' },
    { name: 'smile', on: 'neck', x: 0, y: 0, part: 'smile' },
    { name: 'sadMouth', on: 'neck', x: 0, y: 0, part: 'sadMouth' },
    { name: 'openMouth', on: 'neck', x: 0, y: -70, part: 'openMouth' },
    { name: 'hat', on: 'neck', x: 0, y: 0, part: 'hat' },
    ...both({ name: 'hand', on: 'hips', x: 190, y: -306, part: 'arm' }),
    { name: 'z1', on: 'neck', x: 330, y: -560, part: 'z' },
    { name: 'z2', on: 'neck', x: 330, y: -560, part: 'z', scaleX: 0.7, scaleY: 0.7 },
    { name: 'heart1', on: 'neck', x: -330, y: -480, part: 'heart' },
    { name: 'heart2', on: 'neck', x: 340, y: -430, part: 'heart', scaleX: 0.75, scaleY: 0.75 },
  ];
}

function sideBones(stage: number): Bone[] {
  const { head, body } = builds[stage];
  const size = { scaleX: body, scaleY: body };
  // This view has no bones for moods, hands or hearts, so `walk` needs no `hides`.
  return [
    { name: 'shadow', x: 0, y: 0, part: 'shadow', ...size },
    { name: 'hips', x: 0, y: -128 * body, ...size },
    { name: 'neck', on: 'hips', x: 26, y: -372, scaleX: head / body, scaleY: head / body },
    { name: 'cape', on: 'hips', x: -50, y: -330, part: 'cape', scaleX: 0.86 },
    { name: 'farArm', on: 'hips', x: 128, y: -306, part: 'arm' },
    { name: 'farLeg', x: 62 * body, y: -150 * body, part: 'sideLeg', ...size },
    { name: 'nearLeg', x: -44 * body, y: -150 * body, part: 'sideLeg', ...size },
    { name: 'body', on: 'hips', x: 0, y: 0, part: 'sideBody', scaleX: 0.92 },
    { name: 'nearArm', on: 'hips', x: -96, y: -300, part: 'arm', scaleX: -1 },
    { name: 'nearEar', on: 'neck', x: -236, y: -520, part: 'ear' },
    { name: 'farEar', on: 'neck', x: 306, y: -476, part: 'ear', scaleX: -0.86, scaleY: 0.94 },
    { name: 'sprout', on: 'neck', x: 30, y: -580, part: 'sprout' },
    { name: 'face', on: 'neck', x: 0, y: 0, part: 'sideFace' },
    { name: 'eyes', on: 'neck', x: 0, y: -250, part: 'sideEyes' },
    { name: 'smile', on: 'neck', x: 0, y: 0, part: 'sideSmile' },
    { name: 'hat', on: 'neck', x: 0, y: 0, part: 'sideHat' },
  ];
}

const moods = ['sleepingEyes', 'laughingEyes', 'sadEyes', 'sadMouth', 'openMouth'];
const extras = ['handLeft', 'handRight', 'z1', 'z2', 'heart1', 'heart2'];
/**
 * Gives the names to hide. Bones outside both lists, such as `eyes`, stay visible unless a
 * movement adds them with `concat`.
 */
const without = (...seen: string[]) => [...moods, ...extras].filter((name) => !seen.includes(name));

/** Open eyes that close for a moment at these places of sixty. */
const blinks = (...places: number[]) => Array.from({ length: 61 }, (_, i) => (places.includes(i) ? 0.06 : 1));

/**
 * The lists end on the value they start with, so rounds join without a jump. The arms turn with
 * opposite signs to mirror each other.
 */
const breath: Movement = {
  seconds: 6,
  hides: without(),
  bones: {
    body: { scaleY: [1, 1.025, 1, 1.025, 1], scaleX: [1, 1.012, 1, 1.012, 1] },
    neck: { y: [0, -11, 0, -11, 0], turn: [0, 0.025, 0.03, -0.02, 0] },
    armLeft: { turn: [0.2, 0.27, 0.2, 0.27, 0.2], y: [0, -6, 0, -6, 0] },
    armRight: { turn: [-0.2, -0.27, -0.2, -0.27, -0.2], y: [0, -6, 0, -6, 0] },
    earLeft: { turn: [...Array(18).fill(0), -0.16, 0.05, 0, 0, 0] },
    sprout: { turn: [-0.06, 0.08, -0.07, 0.06, -0.06] },
    cape: { turn: [-0.01, 0.015, -0.01, 0.015, -0.01] },
    eyes: { scaleY: blinks(22, 52, 55) },
  },
};
/**
 * An entry named again, such as `neck`, replaces that of `breath` completely. The others are kept,
 * but run in 2.4 seconds instead of 6.
 */
const greet: Movement = {
  seconds: 2.4,
  hides: without('laughingEyes', 'handRight').concat('armRight', 'eyes'),
  bones: {
    ...breath.bones,
    neck: { y: [0, -14, 0, -14, 0], turn: [-0.05, 0.03, -0.05, 0.03, -0.05] },
    handRight: { turn: [-2.3, -2.75, -2.3, -2.75, -2.3, -2.75, -2.3], x: [30] },
  },
};
/**
 * The hearts start and end at alpha 0, which hides their jump back down.
 */
const eat: Movement = {
  seconds: 0.9,
  hides: without('handLeft', 'handRight', 'laughingEyes', 'openMouth', 'heart1', 'heart2').concat(
    ...['armLeft', 'armRight', 'eyes', 'smile'],
  ),
  bones: {
    neck: { y: [0, 12, 0, 12, 0], turn: [-0.03, 0.03, -0.03] },
    body: { scaleY: [1, 1.02, 1, 1.02, 1] },
    openMouth: { scaleY: [1, 0.4, 1, 0.4, 1] },
    handLeft: { turn: [-1.8, -1.92, -1.8, -1.92, -1.8] },
    handRight: { turn: [1.8, 1.92, 1.8, 1.92, 1.8] },
    sprout: { turn: [-0.14, 0.14, -0.14] },
    heart1: { y: [60, -90], alpha: [0, 1, 1, 0], turn: [-0.2] },
    heart2: { y: [0, -120], alpha: [0, 0, 1, 0], turn: [0.2] },
  },
};
/**
 * One breath in five seconds, where `breath` has two in six. The inherited blink doesn't show,
 * since `eyes` is hidden.
 */
const sleep: Movement = {
  seconds: 5,
  hides: without('sleepingEyes', 'z1', 'z2').concat('eyes'),
  bones: {
    ...breath.bones,
    body: { scaleY: [1, 1.035, 1], scaleX: [1, 1.015, 1] },
    neck: { y: [10, -6, 10], turn: [0.12, 0.15, 0.12] },
    armLeft: { turn: [0.06, 0.12, 0.06] },
    armRight: { turn: [-0.06, -0.12, -0.06] },
    sprout: { turn: [0.16, 0.22, 0.16] },
    z1: { x: [0, 40, 20, 70], y: [0, -190], alpha: [0, 1, 0.8, 0] },
    z2: { x: [70, 20, 50], y: [60, -40], alpha: [0.6, 0, 0, 0.8, 0.6] },
  },
};
/**
 * Spread evenly, the tenth value of the body and the fourth of the neck both fall at 3 seconds, so
 * the two rise together for the sigh. Keep this in mind when a list changes its length.
 */
const hunger: Movement = {
  seconds: 4,
  hides: without('sadEyes', 'sadMouth', 'handLeft', 'handRight').concat(
    ...['eyes', 'smile', 'armLeft', 'armRight'],
  ),
  bones: {
    // The stomach growls, then the panda sighs.
    body: {
      scaleX: [1, 1.03, 0.99, 1.03, 0.99, 1.02, 1, 1, 1, 1, 1, 1, 1],
      scaleY: [1, 0.98, 1.01, 0.98, 1.01, 0.99, 1, 1, 1, 1.03, 1.03, 1, 1],
    },
    neck: { y: [16, 18, 16, 8, 16], turn: [0.05, 0.07, 0.02, -0.05, 0.05] },
    handLeft: { turn: [-0.74, -0.8, -0.74, -0.8, -0.74] },
    handRight: { turn: [0.74, 0.8, 0.74, 0.8, 0.74] },
    sprout: { turn: [0.3, 0.36, 0.3] },
    sadEyes: { y: [0, 2, 0] },
  },
};
const stride = [0.52, 0, -0.52, 0, 0.52];
const back = stride.map((turn) => -turn);
/**
 * The legs turn against each other, and an arm against the leg of its own side: 0.52 for the near
 * leg goes with -0.572 for the near arm. The hips rise where both legs pass 0.
 */
const walk: Movement = {
  seconds: 0.8,
  bones: {
    hips: { y: [0, -16, 0, -16, 0], turn: [0.03] },
    neck: { turn: [-0.02, 0.03, -0.02, 0.03, -0.02], y: [0, 7, 0, 7, 0] },
    nearLeg: { turn: stride, y: [0, 0, 0, -26, 0] },
    farLeg: { turn: back, y: [0, -26, 0, 0, 0] },
    nearArm: { turn: back.map((turn) => turn * 1.1) },
    farArm: { turn: stride.map((turn) => turn * 1.1 - 0.1) },
    sprout: { turn: [-0.18, -0.06, -0.18, -0.06, -0.18] },
    cape: { turn: [0.1, 0.16, 0.1, 0.16, 0.1] },
  },
};
