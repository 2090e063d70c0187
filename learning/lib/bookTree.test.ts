/*
 * Feeds `buildBookTree` flat rows that are tied together only by `pid` naming a parent's `_id`,
 * and checks the tree that comes out. The function also changes the book it is given, so the tests
 * look at both the returned value and `book` itself. Units and chapters are found in `book.units`,
 * while segments and applications are looked up by parent id in `modulesAndSegments`.
 */
import { expect, test } from 'vitest';
import { buildBookTree, type StudyBook } from './bookTree.ts';

/**
 * Must match the numbers in `levelByName`. Chapters have no level of their own: they are made as a
 * `unit` whose `pid` is another unit.
 */
const levels = { module: 2, unit: 3, segment: 4, application: 5 } as const;

const item = (_id: number, pid: number, level: keyof typeof levels, title: string, more = {}) => ({
  ...{ _id, pid, title, levelName: levels[level], oid: `o${_id}`, rank: 1, modularName: 'Homework' },
  ...more,
});
const afterClass = { modularName: '课后学习' };

const bookWith = (studyExerciseAssessList: StudyBook['studyExerciseAssessList']): StudyBook => ({
  ...{ _id: 'book7', bookId: 7, bookOid: 'o7', title: 'Island 1', imageName: '', teachingMaterialId: 1 },
  ...{ teachingMaterialName: '', isDistributedBook: true, isComplete: false, isNewUpdate: false },
  studyExerciseAssessList,
});

test('units and chapters of the same title become one, with the segments of all modules', () => {
  const book = bookWith([
    item(1, 7, 'module', 'Homework'),
    item(2, 7, 'module', '课后学习', afterClass),
    item(3, 8, 'module', 'of another book'),
    item(11, 1, 'unit', '2', { rank: 4 }),
    item(12, 1, 'unit', '1'),
    item(21, 2, 'unit', '2', { ...afterClass, rank: 2 }),
    item(31, 3, 'unit', 'of another book'),
    item(111, 11, 'unit', 'Hello'),
    item(211, 21, 'unit', 'Hello', afterClass),
    item(212, 21, 'unit', 'Hidden', { isHide: true }),
    item(301, 111, 'segment', 'Exercises'),
    item(302, 211, 'segment', 'Games', afterClass),
    item(303, 211, 'segment', 'Nothing yet', afterClass),
    item(401, 302, 'application', 'Song', { modularName: '' }),
    item(402, 302, 'application', 'Quiz', { modularName: '' }),
  ]);
  const [{ booksAndUnits, modulesAndSegments }] = buildBookTree([book]);

  expect(booksAndUnits).toEqual([book]);
  expect(book.studyExerciseAssessList).toHaveLength(14);
  // Unit 21 is in the after-class module, so its rank 2 replaces the 4 of unit 11, while the other
  // fields come from 11.
  expect(book.units).toMatchObject([
    { title: '2', _id: [11, 21], oid: ['o11', 'o21'], orgId: 11, rank: 2 },
    { title: '1', _id: [12], children: [] },
  ]);
  // Merging chapters does not merge their segments: these stay under the separate ids 111 and 211,
  // so a reader has to go through all of `_id`.
  expect(book.units?.[0].children).toMatchObject([{ title: 'Hello', _id: [111, 211], pTitle: '2' }]);
  expect(modulesAndSegments[111]).toMatchObject([{ title: 'Exercises' }]);
  expect(modulesAndSegments[211]).toMatchObject([
    { children: [{ title: 'Song', modularName: '课后学习' }, { title: 'Quiz' }] },
    { title: 'Nothing yet' },
  ]);
  expect(modulesAndSegments[211][1]).not.toHaveProperty('children');
  expect(modulesAndSegments[302]).toEqual(modulesAndSegments[211][0].children);
});

test('a book without items that show has no units', () => {
  const book = bookWith([item(1, 7, 'module', 'Hidden', { isHide: true })]);
  expect(buildBookTree([book])).toEqual([{ booksAndUnits: [book], modulesAndSegments: {} }]);
  expect(book).not.toHaveProperty('units');
});
