import { settings } from '#settings';

/** A place on a map of 2048 × 1536. */
export interface Spot {
  x: number;
  y: number;
}

/** How the bubbles of a book's chapters look: three pictures side by side, and three for a locked one. */
export interface ChapterStyle {
  leftUrl: string;
  middleUrl: string;
  rightUrl: string;
  leftLockUrl: string;
  middleLockUrl: string;
  rightLockUrl: string;
  /** Of the title. */
  color: string;
  /** Widths of the left and the right picture, and the height of all. */
  lw: number;
  rw: number;
  h: number;
  /** Where the unit's picture lies in its label. */
  ml: number;
  mt: number;
}

/** `x` and `y` are those of the unit's label. */
export interface UnitLayout extends Spot {
  /** The map. */
  imgUrl: string;
  chapters: Spot[];
}

/** The maps of a book whose title holds the name. */
export interface BookLayout {
  name: string;
  /** Ground of the label with a unit's picture and title, and its size. */
  unitUrl: string;
  width: number;
  height: number;
  chapter: ChapterStyle;
  units: UnitLayout[];
}

const art = (path: string): string => `${settings.publicFiles}course/${path}`;

/** In the paths "#" stands for the number of the piece. */
function piecesOf(normal: string, locked: string) {
  const piece = (path: string, n: number) => art(path.replace('#', `0${n}`));
  return {
    leftUrl: piece(normal, 1),
    middleUrl: piece(normal, 2),
    rightUrl: piece(normal, 3),
    leftLockUrl: piece(locked, 1),
    middleLockUrl: piece(locked, 2),
    rightLockUrl: piece(locked, 3),
  };
}

const onIsland: ChapterStyle = {
  ...piecesOf('island/img_UB_#.png', 'island/img_UB_#_lock.png'),
  ...{ color: '#165eb6', lw: 134, rw: 54, h: 131, ml: 70, mt: 24 },
};
const onMeadow: ChapterStyle = {
  ...piecesOf('meadow/img_UB_#@2x.png', 'meadow/img_UB_#_lock@2x.png'),
  ...{ color: '#11541A', lw: 87, rw: 45, h: 106, ml: 140, mt: 50 },
};
const onHighMeadow: ChapterStyle = {
  ...onMeadow,
  ...piecesOf('meadow/UB_#_V2.png', 'meadow/UB_lock_#_V2.png'),
  ...{ lw: 100, rw: 34, h: 108, ml: 118 },
};
const onStage: ChapterStyle = {
  ...piecesOf('short_class/short_class_1/img_UB_#.png', 'short_class/short_class_1/img_UB_#.png'),
  ...{ color: 'white', lw: 122, rw: 39.8, h: 122, ml: 231, mt: 54 },
};

/** Ways over the islands: the label of the unit, then its chapters. */
const bay = '720,1070 366,220 140,580 562,840 940,500 1320,880 1436,640';
const reef = '1330,1060 200,260 640,480 150,700 620,920 1080,700 1400,440';
const harbour = '790,230 120,330 250,640 120,930 760,1090 1090,800 1430,480';
const home = '1470,1090 260,730 840,1010 1436,560';

/** Ways over the meadows; their labels differ from book to book. */
const brook = '370,435 206,619 326,807 511,987 630,1184 932,1017 1486,960 1524,778 1544,593';
const orchard = '150,300 640,440 190,600 650,740 200,900 730,1010 1160,850 1240,620 1420,420';
const hill = '690,1080 170,1010 420,830 150,650 420,470 950,440 1000,660 1440,820 1480,500';
const gate = '240,560 600,880 1100,700 1440,460';
const overMeadow = (label: string, first = brook, last = label): string[] => [
  ...[first, orchard, hill, first, orchard].map((way) => `${label} ${way}`),
  `${last} ${gate}`,
];

interface Plan extends Pick<BookLayout, 'name' | 'width' | 'height' | 'chapter'> {
  /** Folder of the pictures, that of the label, and those of the units with "#" for their number. */
  folder: string;
  label: string;
  map: string;
  ways: string[];
}

const plans: Plan[] = [
  {
    ...{ name: 'IsLand1', folder: 'island/island1/', label: 'img_unit_bg.png', map: 'img_U#.png' },
    ...{ width: 503, height: 406, chapter: onIsland, ways: [bay, reef, harbour, bay, reef, harbour, home] },
  },
  {
    ...{ name: 'IsLand2', folder: 'island/island2/', label: 'img_unit_bg.png', map: 'img_U#.png' },
    ...{ width: 361, height: 448, chapter: onIsland, ways: [reef, harbour, bay, reef, harbour, bay, home] },
  },
  {
    ...{ name: 'IsLand3', folder: 'island/island3/', label: 'img_unit_bg.png', map: 'img_U#.png' },
    ...{ width: 361, height: 448, chapter: onIsland, ways: [harbour, bay, reef, harbour, bay, reef, home] },
  },
  {
    ...{ name: 'IsLand4', folder: 'island/island4/', label: 'img_unit_bg.png', map: 'img_U#.png' },
    ...{ width: 361, height: 448, chapter: onIsland, ways: [bay, harbour, reef, bay, harbour, reef, home] },
  },
  {
    ...{ name: 'Meadow1', folder: 'meadow/meadow1/', label: 'img_unit1_bg@2x.png', map: 'meadow1_U#@2x.png' },
    ...{ width: 513, height: 407, chapter: onMeadow, ways: overMeadow('1316,1126') },
  },
  {
    ...{ name: 'Meadow2', folder: 'meadow/meadow2/', label: 'img_unit2_bg@2x.png', map: 'meadow2_U#@2x.png' },
    ...{ width: 514, height: 480, chapter: onMeadow, ways: overMeadow('1340,1056', hill) },
  },
  {
    ...{ name: 'Meadow3', folder: 'meadow/meadow3/', label: 'img_unit_bg.png', map: 'meadow3_U#.png' },
    ...{ width: 461, height: 249, chapter: { ...onMeadow, ml: 120, mt: 30 }, ways: overMeadow('1360,1170') },
  },
  {
    ...{ name: 'Meadow4', folder: 'meadow/meadow4/', label: 'img_unit_bg.png', map: 'meadow4_U#.png' },
    ...{ width: 460, height: 288, chapter: { ...onHighMeadow, lw: 87, rw: 45, h: 106 } },
    ways: overMeadow('1094,94', brook, '645,94'),
  },
  {
    ...{ name: 'Meadow5', folder: 'meadow/meadow5/', label: 'img_unit_bg.png', map: 'meadow5_U#.png' },
    ...{ width: 460, height: 288, chapter: onHighMeadow, ways: overMeadow('1094,94', hill, '645,94') },
  },
  {
    ...{ name: 'Meadow6', folder: 'meadow/meadow6/', label: 'img_unit_bg.png', map: 'meadow6_U#.png' },
    ...{ width: 460, height: 288, chapter: onHighMeadow, ways: overMeadow('1094,94', brook, '645,94') },
  },
  {
    ...{ name: 'andChants', folder: 'short_class/short_class_1/', label: 'img_unit_bg.png' },
    ...{ map: 'img_U#_bg.png', width: 924, height: 520, chapter: onStage },
    ways: ['33,200 360,418 68,677 203,941 612,1158 1209,1023 1560,819'],
  },
];

/** Reads "720,1070 366,220 …". */
const spotsOf = (way: string): Spot[] =>
  way.split(' ').map((pair) => {
    const [x, y] = pair.split(',').map(Number);
    return { x, y };
  });

/** The maps of all books that have some of their own. */
export const unitMapStyles: readonly BookLayout[] = plans.map(
  ({ folder, label, map, ways, ...layout }): BookLayout => ({
    ...layout,
    unitUrl: art(folder + label),
    units: ways.map((way, i) => {
      const [place, ...chapters] = spotsOf(way);
      return { ...place, imgUrl: art(folder + map.replace('#', String(i + 1))), chapters };
    }),
  }),
);
