/*
 * Builds small books from flat study items and follows them through tree, sorting and map layout
 * up to the finished map. The helpers link items by `pid`, so a test states little beyond ids,
 * ranks and the fields it is about. The coin texts of `formatUnit` are checked at the end.
 */
import { expect, test } from 'vitest';
import type { StudyItem } from './api/contract/books.ts';
import { buildBookTree, type StudyBook } from './bookTree.ts';
import { formatUnit } from './formatUnit.ts';
import { getUnHomeWork } from './restTasks.ts';
import { arrayAssign, getUnitStyle, sortFormatter } from './unitMaps.ts';

/**
 * `more` is spread last, so it overrides the defaults. Without it `rank` equals `_id`, and items
 * with rising ids are already in order.
 */
const item = (
  _id: number,
  pid: number,
  levelName: StudyItem['levelName'],
  more: Partial<StudyItem> = {},
) => ({
  ...{ _id, pid, levelName, oid: `o${_id}`, title: `T${_id}`, rank: _id, modularName: 'Homework' },
  ...more,
});
/** A chapter with one application. */
const chapter = (_id: number, unit: number, more: Partial<StudyItem> = {}, application = {}) => [
  item(_id, unit, 3, more),
  item(_id + 0.1, _id, 4, { modularName: more.modularName ?? 'Homework' }),
  item(_id + 0.2, _id + 0.1, 5, application),
];
const bookWith = (title: string, studyExerciseAssessList: StudyItem[]): StudyBook => ({
  ...{ _id: 'b', bookId: 100, bookOid: 'ob', title, imageName: '', teachingMaterialId: 1 },
  ...{ teachingMaterialName: '', isDistributedBook: true, isComplete: false, isNewUpdate: false },
  studyExerciseAssessList,
});
/**
 * Sorting has to come before `arrayAssign`, which deals out maps and spots by position alone.
 */
const treesOf = (...books: StudyBook[]) => sortFormatter(buildBookTree(books));
/**
 * Its `pid` 100 is the `bookId` in `bookWith`, and the units hang on its id 1.
 */
const module = item(1, 100, 2);

test('chapters of the after-class study come first, and empty ones leave their place to the next', () => {
  const trees = treesOf(
    bookWith('Meadow 3', [
      module,
      item(10, 1, 3, { rank: 2 }),
      item(11, 1, 3, { rank: 1, imageName: 'u.png' }),
      ...chapter(20, 11, { rank: 1 }, { isComplete: true }),
      item(21, 11, 3, { rank: 2 }),
      ...chapter(22, 11, { rank: 3, isUnitLocked: true }),
      ...chapter(23, 11, { rank: 5, modularName: '课后学习' }),
    ]),
  );
  const [{ units }] = arrayAssign(trees);
  expect(units.map(({ orgId, isPublished }) => [orgId, isPublished])).toEqual([
    [11, true],
    [10, false],
  ]);
  // Chapter 23 leads despite rank 5 because of its `modularName`. Chapter 21 has no application
  // and is dropped before spots are dealt out, so 22 stands on the third spot, not the fourth.
  expect(units[0].chapters.map(({ orgId, finished, total, x, y }) => [orgId, finished, total, x, y])).toEqual(
    [
      [23, 0, 1, 370, 435],
      [20, 1, 1, 206, 619],
      [22, 0, 1, 326, 807],
    ],
  );
  expect(units[0].mapUrl).toMatch(/course\/meadow\/meadow3\/meadow3_U1\.png$/);
  // The label's x is 1360, and 1360 / 2048 gives 66.40625%.
  expect(getUnitStyle(units[0]).label).toMatchObject({ left: '66.40625%', width: '30.013vh' });
  expect(getUnHomeWork(trees)).toBe(2);
});

test('more units and chapters than a map has begin its places again', () => {
  const unitsAndChapters = Array.from({ length: 8 }, (_, i) => item(10 + i, 1, 3));
  const chapters = Array.from({ length: 7 }, (_, i) => chapter(30 + i, 10));
  // `layoutFor` drops spaces and case, so this title is searched as "happyisland1".
  const book = bookWith('Happy Is land 1', [module, ...unitsAndChapters, ...chapters.flat()]);
  const [{ units }] = arrayAssign(treesOf(book));
  expect(units[7].mapUrl).toBe(units[0].mapUrl);
  const places = units[0].chapters.map(({ x, y }) => ({ x, y }));
  // With six spots the seventh chapter has index 6: 6 % 6 = 0 gives the first spot again, and
  // floor(6 / 6) = 1 moves it down by one bubble height, 131.
  expect(places[6]).toEqual({ x: places[0].x, y: places[0].y + 131 });
});

test('a book without maps of its own has those of the one before it', () => {
  const content = [module, item(10, 1, 3)];
  const families = (...titles: string[]) =>
    arrayAssign(treesOf(...titles.map((title) => bookWith(title, content)))).map(
      ({ units }) => units[0].teachingMaterialName,
    );
  // "Stories" matches no layout and takes the first one; "Poems" keeps that of the songs before
  // it.
  expect(families('Stories', 'Songs and Chants', 'Poems', 'Meadow 2')).toEqual([
    'IsLand',
    'andChants',
    'andChants',
    'Meadow',
  ]);
  expect(arrayAssign(treesOf(bookWith('Stories', [])))[0].units).toEqual([]);
});

// Decimals are cut, not rounded: 12399 / 10000 = 1.2399 reads 1.23, and 1.505 becomes 1.50, then
// 1.5.
test.each([
  [undefined, ''],
  [0, '0'],
  [9999, '9999'],
  [10_000, '1w'],
  [12_399, '1.23w'],
  [15_050, '1.5w'],
  [1_000_000, '100w'],
])('%s coins read "%s"', (coins, text) => {
  expect(formatUnit(coins)).toBe(text);
});
