import type { CSSProperties } from 'vue';
import { Options, resourceUrl } from '#framework/core/Options';
import { type BookTree, levelByName, type StudyBook, type TreeItem, type Unit } from './bookTree.ts';
import { toVh } from './toVh.ts';
import { type BookLayout, type ChapterStyle, type Spot, unitMapStyles } from './unitMapStyles.ts';

/** How much of a chapter or a unit is done. */
interface Progress {
  finished: number;
  total: number;
  /** There is something to play. */
  isPublished: boolean;
}

export interface MapChapter extends Unit, Spot, Progress {}

/** A unit with all that its map shows. */
export interface MapUnit extends Unit, Spot {
  mapUrl: string;
  imgUrl: string;
  /** Family of the book: "IsLand", "Meadow" or "andChants". */
  teachingMaterialName: string;
  chapter: ChapterStyle;
  /** Ground of the unit's label, and its size. */
  unitUrl: string;
  width: number;
  height: number;
  /** Those with something to play. */
  chapters: MapChapter[];
  isPublished: boolean;
}

export interface MapBook extends Omit<StudyBook, 'units'> {
  units: MapUnit[];
}

type Parts = BookTree['modulesAndSegments'];

const applicationsOf = (ids: number[], parts: Parts): TreeItem[] =>
  ids
    .flatMap((id) => parts[id] ?? [])
    .flatMap(({ children = [] }) => children)
    .filter(({ levelName }) => levelName === levelByName.应用);

/** Counts the applications of chapters. */
export function calcApps(ids: number[], parts: Parts): Progress {
  const applications = applicationsOf(ids, parts);
  const finished = applications.filter(({ isComplete }) => isComplete).length;
  return { finished, total: applications.length, isPublished: applications.length > 0 };
}

const calcUnitPublish = ({ children }: Unit, parts: Parts): boolean =>
  children.some(({ _id }) => calcApps(_id, parts).isPublished);

/** Puts units and chapters in order. Chapters of the after-class study come first. */
export function sortFormatter(books: BookTree[]): BookTree[] {
  for (const { booksAndUnits, modulesAndSegments } of books) {
    const [{ units = [] }] = booksAndUnits;
    const isStudy = ({ _id }: Unit) =>
      applicationsOf(_id, modulesAndSegments).some(({ modularName }) => modularName === '课后学习');
    units.sort((a, b) => a.rank - b.rank);
    for (const { children } of units)
      children.sort((a, b) => Number(isStudy(b)) - Number(isStudy(a)) || a.rank - b.rank);
  }
  return books;
}

const layoutFor = (title: string): BookLayout | undefined => {
  const name = title.replace(/\s/g, '').toLowerCase();
  return unitMapStyles.find((layout) => name.includes(layout.name.toLowerCase()));
};

/** Makes the maps of books. One without maps of its own has those of the book before it, or the first of all. */
export function arrayAssign(books: BookTree[]): MapBook[] {
  let [layout] = unitMapStyles;
  return books.map(({ booksAndUnits: [book], modulesAndSegments }) => {
    layout = layoutFor(book.title) ?? layout;
    const units = (book.units ?? []).map((unit, i) => mapOf(unit, i, layout, modulesAndSegments));
    return { ...book, units };
  });
}

function mapOf(unit: Unit, index: number, layout: BookLayout, parts: Parts): MapUnit {
  const { imgUrl: mapUrl, chapters: spots, x, y } = layout.units[index % layout.units.length];
  const chapters = unit.children
    .map((chapter) => ({ ...chapter, ...calcApps(chapter._id, parts) }))
    .filter(({ total }) => total > 0)
    .map((chapter, i): MapChapter => {
      const spot = spots[i % spots.length];
      const round = Math.floor(i / spots.length); // more chapters than spots: one bubble lower
      return { ...chapter, x: spot.x, y: spot.y + round * layout.chapter.h };
    });
  return {
    ...unit,
    ...{ mapUrl, x, y, chapters },
    imgUrl: unit.imageName ? resourceUrl(Options.pathImage, unit.imageName) : '',
    teachingMaterialName: layout.name.replace(/\d/g, ''),
    chapter: layout.chapter,
    unitUrl: layout.unitUrl,
    width: layout.width,
    height: layout.height,
    isPublished: calcUnitPublish(unit, parts),
  };
}

/** The book of songs has a look of its own. */
export const isShortClass = ({ teachingMaterialName }: MapUnit): boolean =>
  teachingMaterialName === 'andChants';

const across = (x: number) => `${(100 * x) / 2048}%`;
const down = (y: number) => `${(100 * y) / 1536}%`;
const stretched = (url: string) => `url("${url}") center / 100% 100% no-repeat`;

/** The counters at the top of the screen lie over what stands higher. */
const belowCounters = 160;

/** The unit's label, and its picture and title in it. */
export function getUnitStyle(unit: MapUnit): Record<'label' | 'title' | 'picture', CSSProperties> {
  const { x, y, width, height, unitUrl, imgUrl, chapter } = unit;
  const isShort = isShortClass(unit);
  const picture = imgUrl ? `#fff url("${imgUrl}") 94.6903% 92.3077% / cover no-repeat` : '#fff';
  return {
    label: {
      width: toVh(width),
      height: toVh(height),
      top: down(Math.max(y, belowCounters)),
      [isShort ? 'right' : 'left']: across(x),
      background: stretched(unitUrl),
    },
    title: { marginLeft: toVh(chapter.ml + 115) },
    picture: { marginLeft: toVh(chapter.ml), marginTop: toVh(chapter.mt), background: picture },
  };
}

/** The three pictures of a chapter's bubble; the title stands on the middle one. */
export function getChapterStyle(
  { chapter: style }: MapUnit,
  { isUnitLocked, title }: MapChapter,
): Record<'left' | 'middle' | 'right', CSSProperties> {
  const [left, middle, right] = isUnitLocked
    ? [style.leftLockUrl, style.middleLockUrl, style.rightLockUrl]
    : [style.leftUrl, style.middleUrl, style.rightUrl];
  const height = toVh(style.h);
  return {
    left: { width: toVh(style.lw), height, background: stretched(left) },
    middle: {
      height,
      color: style.color,
      width: isLongTitle(title) ? toVh(350) : undefined,
      background: stretched(middle),
    },
    right: { width: toVh(style.rw), height, background: stretched(right) },
  };
}

/** A long title has two lines of smaller letters. */
export const isLongTitle = (title: string): boolean => title.length > 18;

/** Where something stands on the map. */
export const placeOf = ({ x, y }: Spot): CSSProperties => ({ left: across(x), top: down(y) });
