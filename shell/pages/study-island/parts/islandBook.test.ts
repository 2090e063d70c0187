/*
 * Checks the rules by which a flat list of units, lessons and activities becomes a plan: order,
 * locks, opening place, jobs and progress. Small builders make the items, so a test names only the
 * fields it is about. Each case builds its own BookPlan and compares ids or flags; nothing is
 * rendered or fetched.
 */
import { expect, test } from 'vitest';
import type { IslandItem } from '#shell/lib/api/book';
import { asNumber, BookPlan, nextActivity } from './islandBook';

type Fields = Partial<IslandItem>;

/**
 * By default all items share one modularName and take their id as rank, so they sort by id unless
 * more says otherwise.
 */
const item = (
  _id: number | string,
  unitLevel: string,
  pid: number | undefined,
  more: Fields = {},
): IslandItem => ({
  ...{ _id, pid, unitLevel, title: `Item ${_id}`, subTitle: '', imageName: '' },
  ...{ isHide: false, modularName: 'a', rank: Number(_id), isComplete: false, isUnitLocked: false, star: 0 },
  ...more,
});
const unit = (id: number, more?: Fields) => item(id, 'A', undefined, more);
const lesson = (id: number, pid: number, more?: Fields) => item(id, 'B', pid, more);
const done = { isComplete: true };
const locked = { isUnitLocked: true };
const ids = (items: IslandItem[]) => items.map(({ _id }) => _id);

test('units stand by the first letter of their module, then by rank; repeated and hidden ones are left out', () => {
  // The second unit 4 is dropped before sorting, so its rank 2 counts and not 1. Across names only
  // first letters are compared, so bear and bee tie and the stable sort leaves 1 before 2 despite
  // the ranks.
  const plan = new BookPlan([
    unit(1, { modularName: 'bear', rank: 1 }),
    unit(2, { modularName: 'bee', rank: 0 }), // another name with the same letter keeps its place
    unit(3, { modularName: 'ant', rank: 9 }),
    unit(4, { modularName: 'ant', rank: 2 }),
    unit(4, { modularName: 'ant', rank: 1 }),
    unit(5, { isHide: true }),
  ]);
  expect(ids(plan.units)).toEqual([4, 3, 1, 2]);
});

test.each<[string, Fields, Fields[], boolean[]]>([
  ['the one after a finished one is open', {}, [done, locked, locked], [false, false, true]],
  ['the first one opens with its lesson', {}, [locked, locked], [false, true]],
  ['the first one waits with its lesson', locked, [{}, locked], [true, true]],
  ['a finished one stays open', locked, [done, {}, { ...done, ...locked }], [false, false, false]],
])('of the activities, %s', (_, ofLesson, fields, expected) => {
  const plan = new BookPlan([
    unit(1),
    lesson(10, 1, ofLesson),
    ...fields.map((more, i) => item(100 + i, 'C', 10, more)),
  ]);
  const [first] = plan.lessonsOf(1);
  expect(plan.activitiesOf(first).map(({ isUnitLocked }) => isUnitLocked)).toEqual(expected);
});

/**
 * Unit 1 is begun and has a locked lesson before its next open one, unit 2 is not begun, unit 3 is
 * finished only at its end, and unit 4 is empty.
 */
const begun = [
  unit(1),
  ...[lesson(11, 1, done), lesson(12, 1, locked), lesson(13, 1), lesson(14, 1)],
  unit(2),
  ...[lesson(21, 2), lesson(22, 2)],
  unit(3),
  ...[lesson(31, 3), lesson(32, 3, done)],
  unit(4),
];
test.each<[string, [unit: string, lesson: string], boolean, [number, number | undefined]]>([
  ['without a wish, at the next open lesson of the first unit', ['', ''], true, [1, 13]],
  ['after an activity, at the next open lesson of its unit', ['1', '11'], true, [1, 13]],
  ['in a unit without a finished lesson, where the child was', ['2', '22'], true, [2, 22]],
  ['in a unit that was begun at its end, at the first lesson', ['3', '32'], true, [3, 31]],
  ['after a switch of books, exactly where the child was', ['1', '14'], false, [1, 14]],
  ['at the start, when the address names what is not there', ['9', '99'], false, [1, 11]],
  ['in a unit without lessons', ['4', ''], true, [4, undefined]],
])('a book opens %s', (_, [unitId, lessonId], goOn, expected) => {
  const place = new BookPlan(begun).start({ unitId, lessonId }, goOn);
  expect([place.unit?._id, place.lesson?._id]).toEqual(expected);
});

test('jobs are the open lessons, the newest first and those without a date last', () => {
  const plan = new BookPlan([
    ...[unit(1), unit(2)],
    lesson(11, 1),
    lesson(12, 1, { beginTime: '2026-03-01T08:00:00' }),
    lesson(13, 1, { ...done, beginTime: '2026-03-09T08:00:00' }),
    lesson(14, 1, { ...locked, beginTime: '2026-03-09T08:00:00' }),
    lesson(21, 2, { beginTime: '2026-03-05T08:00:00' }),
    lesson(22, 2, { isHide: true, isComplete: true }),
  ]);
  // Lesson 13 is done and 14 is locked, so neither is a job although both have the newest date.
  expect(plan.jobs.map(({ unit, lesson }) => [unit._id, lesson._id])).toEqual([
    [2, 21],
    [1, 12],
    [1, 11],
  ]);
  // Progress counts the hidden lesson 22, which the jobs leave out: unit 2 has one done and two
  // unlocked.
  expect([plan.progressOf(1), plan.progressOf(2)]).toEqual([
    { done: 1, unlocked: 3 },
    { done: 1, unlocked: 2 },
  ]);
});

test.each([
  [[done, { ...done, star: 1 }, {}], 2],
  [[3, 2, 3].map((star) => ({ ...done, star })), 1],
  [[3, 3].map((star) => ({ ...done, star })), -1],
])('the child sees the activity that is next', (fields, expected) => {
  // An undone activity goes before a missing star: in the first row index 2 wins although index 0
  // has no star.
  expect(nextActivity(fields.map((more, i) => item(i, 'C', 1, more)))).toBe(expected);
});

test('an id travels as a number only when it is one', () => {
  // Number() would turn 8e3 into 8000 and round the twenty digits, so only one to fifteen plain
  // digits are converted.
  expect(['81', 81, 'a81', '8e3', '', '12345678901234567890'].map(asNumber)).toEqual([
    81,
    81,
    'a81',
    '8e3',
    '',
    '12345678901234567890',
  ]);
});
