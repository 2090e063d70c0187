import type { LearningBook, StudyItem } from './api/contract/books.ts';
import { groupBy } from './groupBy.ts';

/** Levels of the items of a book. Chapters are units below a unit. */
export const levelByName = { 书本: 1, 模块: 2, 单元: 3, 环节: 4, 应用: 5 } as const;

/** A segment with its applications, a unit with its chapters, or an application. */
export interface TreeItem extends StudyItem {
  /** Left out when there are none. */
  children?: TreeItem[];
}

/** Units that have the same title in several modules, as one; its chapters are made the same way. */
export interface Unit extends Omit<StudyItem, '_id' | 'oid'> {
  _id: number[];
  oid: string[];
  /** The first of its ids. */
  orgId: number;
  children: Unit[];
  /** Title of the unit to which a chapter belongs. */
  pTitle?: string;
}

export interface StudyBook extends LearningBook {
  /** Left out when the book has no items. */
  units?: Unit[];
}

export interface BookTree {
  booksAndUnits: [StudyBook];
  /** A chapter's segments and a segment's applications, by the id of what they belong to. */
  modulesAndSegments: Record<string, TreeItem[]>;
}

type MergedRecord = Omit<Unit, 'children'> & { children: TreeItem[] };

const afterClass = '课后学习';

/** Makes a tree of each book. The books lose their hidden items, and get `units`. */
export function buildBookTree(books: StudyBook[]): BookTree[] {
  return books.map((book) => {
    book.studyExerciseAssessList = book.studyExerciseAssessList.filter(({ isHide }) => !isHide);
    if (!book.studyExerciseAssessList.length) return { booksAndUnits: [book], modulesAndSegments: {} };

    const copies = book.studyExerciseAssessList.map((item): TreeItem => ({ ...item }));
    const ofLevel = (name: keyof typeof levelByName) =>
      copies.filter(({ levelName }) => levelName === levelByName[name]);

    const parts = attachChildren([...ofLevel('应用'), ...ofLevel('环节')], '_id', 'pid');
    const modules = ofLevel('模块').filter(({ pid }) => pid === book.bookId);
    const units = attachChildren(ofLevel('单元'), '_id', 'pid');
    const unitsOfBook = units.filter(({ pid }) => modules.some(({ _id }) => _id === pid));

    book.units = groupAndMerge(unitsOfBook, 'title', mergeRecords);
    setParentTitles(book.units);
    return { booksAndUnits: [book], modulesAndSegments: groupBy(parts, 'pid') };
  });
}

/** Gives each record the records below it. They come back in the order of their parents' numbers. */
export function attachChildren(records: TreeItem[], key: '_id', parent: 'pid'): TreeItem[] {
  const groups = groupBy(records, parent);
  const all = Object.values(groups).flat(); // whole numbers as keys are in ascending order
  for (const record of all) {
    const children = groups[record[key]];
    if (!children || record.levelName === levelByName.应用) continue;
    if (record.levelName === levelByName.环节) children[0].modularName = record.modularName;
    record.children = children;
  }
  return all;
}

/** Makes one record of all that share a value, and does the same with what is below them. */
export function groupAndMerge(
  records: TreeItem[],
  field: keyof TreeItem,
  merge: (group: TreeItem[]) => MergedRecord,
): Unit[] {
  const groups = new Map<unknown, TreeItem[]>();
  for (const record of records) groups.set(record[field], [...(groups.get(record[field]) ?? []), record]);
  return [...groups.values()].map((group) => {
    const merged = merge(group);
    return { ...merged, children: groupAndMerge(merged.children, field, merge) };
  });
}

/** The first record with the ids and the children of all. The after-class module says where a unit stands. */
export function mergeRecords(group: TreeItem[]): MergedRecord {
  const [first, ...others] = group;
  const placed = others.findLast(
    ({ modularName }) => first.levelName === levelByName.单元 && modularName === afterClass,
  );
  return {
    ...first,
    _id: group.map(({ _id }) => _id),
    oid: group.map(({ oid }) => oid),
    orgId: first._id,
    children: group.flatMap(({ children = [] }) => children),
    rank: (placed ?? first).rank,
  };
}

export function setParentTitles(units: Unit[]): void {
  for (const { title, children } of units) for (const chapter of children) chapter.pTitle = title;
}
