/*
 * Serves the pictures of the unit maps by address. On loading, every layout registers its
 * addresses with functions: a map for each unit, a board for the label, and three pieces of a
 * title plate in a locked and an open look. A request finds its function by path and draws then,
 * so nothing is drawn in advance. The family of a layout selects the colours and the things that
 * stand about.
 */
import { type BookLayout, type Spot, unitMapStyles } from '../learning/lib/unitMapStyles';
import { drawing } from './things';

/** Answers for the art of the learning app's unit maps: each picture is drawn when it is asked for. */
export function mapArt({ url }: Request): Response {
  // Host and query don't count, as the pictures are registered by their path as well.
  const { pathname } = new URL(url);
  const art = pictures.get(pathname);
  if (!art) return new Response(null, { status: 404 });
  return new Response(art(), { headers: { 'content-type': 'image/svg+xml' } });
}

/** The whole picture as a file that stretches with its place. */
const stretching = (width: number, height: number, drawn: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}" preserveAspectRatio="none">${drawn}</svg>`;

/**
 * The colours of one family of layouts.
 */
interface Land {
  /** From the top down: sky or far water, and what lies on it. */
  ground: [top: string, bottom: string];
  /**
   * Eight digits: the last two are the opacity, so the ground shows through the patches.
   */
  patches: string;
  /** The ground under a chapter, and its edge. */
  islet: string;
  /**
   * Seen as a rim, because the same ellipse is drawn 26 larger beneath the islet.
   */
  edge: string;
  way: string;
  bubble: [fill: string, edge: string];
  board: string;
}

/**
 * The keys are layout names without digits. A new family needs an entry here and one in the things
 * below: the loop reads its bubble colours while the module loads.
 */
const lands: Record<string, Land> = {
  IsLand: {
    ground: ['#8fe3ee', '#2d9fd6'],
    patches: '#ffffff33',
    islet: '#a6dd74',
    edge: '#f6dfa4',
    way: '#fff6dc',
    bubble: ['#ffffff', '#4aa6e8'],
    board: '#c98a4e',
  },
  Meadow: {
    ground: ['#c3eda0', '#74c763'],
    patches: '#ffffff2e',
    islet: '#9bdc76',
    edge: '#5fb052',
    way: '#f6e2b0',
    bubble: ['#f4ffe6', '#5fae45'],
    board: '#b97a45',
  },
  andChants: {
    ground: ['#8a7af0', '#f6a6d2'],
    patches: '#ffffff26',
    islet: '#b79bff',
    edge: '#fff0a8',
    way: '#ffffff88',
    bubble: ['#ff9d4c', '#fff2cf'],
    board: '#7357d6',
  },
};
/**
 * Takes out all digits, so numbered layouts such as IsLand1 and IsLand2 would share one family.
 */
const familyOf = ({ name }: BookLayout) => name.replace(/\d/g, '');

/** What stands about on the maps of a book, a few for each unit. */
const things: Record<string, string> = {
  IsLand: `palm-tree parrot sailboat crab turtle coconut tropical-fish dolphin hibiscus octopus beach-with-umbrella
    pineapple whale flamingo lobster anchor spiral-shell volcano canoe hut`,
  Meadow: `deciduous-tree sheep tulip house honeybee sunflower evergreen-tree rabbit mushroom rooster cow butterfly
    duck hedgehog blossom tent lady-beetle potted-plant snail rose`,
  andChants: 'guitar drum trumpet microphone star rainbow',
};

const pictures = new Map<string, () => string>();
/**
 * Needs a complete address, since no base is given. If two share a path, the later one replaces
 * the earlier.
 */
const add = (url: string, draw: () => string) => pictures.set(new URL(url).pathname, draw);
for (const [number, layout] of unitMapStyles.entries()) {
  const land = lands[familyOf(layout)];
  layout.units.forEach((unit, i) => add(unit.imgUrl, () => map(layout, number, i)));
  add(layout.unitUrl, () => board(layout, land.board));
  const { leftUrl, middleUrl, rightUrl, leftLockUrl, middleLockUrl, rightLockUrl, lw, rw, h } =
    layout.chapter;
  // Pairs the addresses of the three pieces with the fill and edge of their look, locked first.
  const looks = [
    [
      [leftLockUrl, middleLockUrl, rightLockUrl],
      ['#e6ebef', '#a3b1bd'],
    ],
    [[leftUrl, middleUrl, rightUrl], land.bubble],
  ];
  // All three show the same plate of 1000 units through different windows. The left sees its
  // start, the right its end, and the middle the stretch from 300 to 400, away from the round
  // ends, so that it can be stretched in width without a visible seam.
  for (const [[left, middle, right], [fill, edge]] of looks) {
    add(left, () => stretching(lw, h, plate(0, h, fill, edge) + medal(lw, h, edge)));
    add(middle, () => stretching(100, h, plate(-300, h, fill, edge)));
    add(right, () => stretching(rw, h, plate(rw - 1000, h, fill, edge)));
  }
}

/** The ground of a chapter's title: a rounded plate, far longer than each of its pictures. */
function plate(from: number, height: number, fill: string, edge: string): string {
  // With a height of 100 and no inset a part is 84 high, and an inset of 7 leaves 70.
  const part = (inset: number, top: number, colour: string) => {
    const high = height - 16 - 2 * inset;
    return `<rect x="${from + 4 + inset}" y="${top + inset}" width="${992 - 2 * inset}" height="${high}" rx="${high / 2}" fill="${colour}"/>`;
  };
  // The order makes the depth: at a height of 100 the edge colour covers 12 to 96 and 4 to 88,
  // then the fill 11 to 81, which leaves a thicker rim below.
  return part(0, 12, edge) + part(0, 4, edge) + part(7, 4, fill);
}
/** Where the sign of the chapter's state stands. */
const medal = (width: number, height: number, edge: string) =>
  `<circle cx="${width / 2}" cy="${height / 2 - 4}" r="${Math.min(width, height) / 2 - 20}" fill="${edge}" fill-opacity=".45"/>`;

/** The ground of a unit's label: a board on posts, or on ropes where it hangs from the edge of the map. */
function board({ width, height, chapter: { ml, mt }, name }: BookLayout, colour: string): string {
  // This layout has a wider board, 584 units instead of 294.
  const isShort = name === 'andChants';
  const left = isShort ? ml - 60 : ml - 34;
  const right = isShort ? ml + 524 : ml + 260;
  // Keeps the board at least 4 above the lower end of the picture, however low the label starts.
  const bottom = Math.min(isShort ? height : mt + 250, height - 4);
  const top = Math.max(mt - 24, 2);
  // A low picture whose label starts at 50 or more gets ropes from the upper edge. Otherwise posts
  // start 20 above the board's lower end, hidden behind it, and end 8 above the picture's.
  const posts = [left + 40, right - 60].map((x) =>
    mt >= 50 && height < 300
      ? `<path d="M${x + 10} 0V${top}" stroke="#8f5a2e" stroke-width="9"/>`
      : `<rect x="${x}" y="${bottom - 20}" width="22" height="${Math.max(height - bottom, 0) + 12}" rx="8" fill="#8f5a2e"/>`,
  );
  // The parrot needs more than 130 free units to the right of the board.
  const bird =
    width > right + 130
      ? `<svg x="${right}" y="${height - 230}" width="150" height="150" viewBox="0 0 32 32">${drawing('parrot')}</svg>`
      : '';
  // The dark copy lies lower and ends 12 below the coloured board, which gives it a thick lower
  // edge.
  const drawn = `${posts.join('')}<rect x="${left}" y="${top + 8}" width="${right - left}" height="${bottom - top - 8}" rx="34" fill="#8f5a2e"/><rect x="${left}" y="${top}" width="${right - left}" height="${bottom - top - 12}" rx="34" fill="${colour}"/>
<path d="M${left + 34} ${top + 14}H${right - 34}" stroke="#fff" stroke-opacity=".35" stroke-width="8" stroke-linecap="round"/>${bird}`;
  return stretching(width, height, drawn);
}

/** A smooth line through all places. */
function lineThrough(spots: Spot[]): string {
  const [first, ...others] = spots;
  // Repeats the first and last place beyond the ends, so that the outer curves have neighbours
  // too.
  const at = (i: number) => spots[Math.min(Math.max(i, 0), spots.length - 1)];
  const curves = others.map((to, i) => {
    const [before, from, after] = [at(i - 1), at(i), at(i + 2)];
    // The control points follow the direction between a place's neighbours, a sixth of that
    // distance away, so curves meet without a kink. From 0 0 to 60 0, with 120 60 next, this gives
    // C10 0 40 -10 60 0. At least one place is required.
    return `C${from.x + (to.x - before.x) / 6} ${from.y + (to.y - before.y) / 6} ${to.x - (after.x - from.x) / 6} ${to.y - (after.y - from.y) / 6} ${to.x} ${to.y}`;
  });
  return `M${first.x} ${first.y}${curves.join('')}`;
}

/** The ground stretches with the screen; what stands on it keeps its shape. */
function map(layout: BookLayout, number: number, index: number): string {
  const family = familyOf(layout);
  const { ground, patches, islet, edge, way } = lands[family];
  const unit = layout.units[index];
  // Moves from a chapter's corner to the middle of its plate, where the way passes.
  const middles = unit.chapters.map(({ x, y }) => ({ x: x + 205, y: y + 80 }));
  // Called for all edges first and then for all islets, so where two overlap no edge cuts across
  // them.
  const islets = (grow: number, colour: string) =>
    middles
      .map(
        ({ x, y }) =>
          `<ellipse cx="${x}" cy="${y + 20}" rx="${250 + grow}" ry="${100 + grow}" fill="${colour}"/>`,
      )
      .join('');
  const free = freePlaces(unit, layout);
  const names = things[family].split(/\s+/);
  const standing = free.map(({ x, y }, i) => {
    // Shifts the start by layout and unit, so that neighbouring maps begin with different things.
    // In layout 1, unit 2, place 2 takes 5 + 8 + 2 = 15, the anchor in a list of 20; longer runs
    // start over.
    const name = names[(number * 5 + index * 4 + i) % names.length];
    // Percentages of the 2048 × 1536 ground keep the thing at its spot when the ground stretches,
    // while its own viewBox keeps its shape.
    return `<svg x="${(100 * x) / 2048}%" y="${(100 * y) / 1536}%" width="9%" height="13%" viewBox="0 0 32 32">${drawing(name)}</svg>`;
  });
  // The outer svg has no viewBox, so that percentages refer to the size on the screen; the inner
  // one stretches.
  return `<svg xmlns="http://www.w3.org/2000/svg" width="100%" height="100%"><linearGradient id="ground" x2="0" y2="1"><stop stop-color="${ground[0]}"/><stop offset="1" stop-color="${ground[1]}"/></linearGradient>
<svg width="100%" height="100%" viewBox="0 0 2048 1536" preserveAspectRatio="none"><rect width="2048" height="1536" fill="url(#ground)"/>
<g fill="${patches}"><ellipse cx="300" cy="180" rx="420" ry="120"/><ellipse cx="1700" cy="420" rx="460" ry="150"/><ellipse cx="900" cy="1400" rx="620" ry="130"/><ellipse cx="120" cy="1040" rx="300" ry="110"/></g>
${islets(26, edge)}${islets(0, islet)}
<path d="${lineThrough(middles)}" fill="none" stroke="${way}" stroke-width="34" stroke-linecap="round" stroke-dasharray="2 62"/></svg>
${standing.join('')}</svg>`;
}

/** Places of a wide grid where neither a chapter nor the label is near. */
function freePlaces(
  { chapters, x, y }: BookLayout['units'][number],
  { width, height, name }: BookLayout,
): Spot[] {
  // Here x is counted from the right edge: an x of 100 and a width of 600 give a left side of
  // 1348.
  const left = name === 'andChants' ? 2048 - x - width : x;
  const boxes = [
    { x: left, y, width, height },
    ...chapters.map((spot) => ({ ...spot, width: 560, height: 190 })),
  ];
  // Four rows of six, every other row shifted by 120 so that they don't line up: place 7 lies at
  // 520 540.
  const grid = Array.from({ length: 24 }, (_, i) => ({
    x: 80 + (i % 6) * 320 + (Math.floor(i / 6) % 2) * 120,
    y: 250 + Math.floor(i / 6) * 290,
  }));
  // A place takes 190 × 200, about the 9% and 13% at which a thing is drawn. It stays if it lies
  // wholly to one side of each box; touching counts as too near.
  return grid.filter((spot) =>
    boxes.every(
      (box) =>
        spot.x > box.x + box.width ||
        spot.x + 190 < box.x ||
        spot.y > box.y + box.height ||
        spot.y + 200 < box.y,
    ),
  );
}
