import { expect, test } from 'vitest';
import { activityNameByCode } from '#learning/lib/activityNameByCode';
import { activityNames } from '../world/lessons.ts';
import { allItems, applications, lessonFileOf } from './books.ts';

const itemWith = (id?: number) => allItems.find(({ _id }) => _id === id);

test('open chapters hold a lesson for every activity that a lesson can start', async () => {
  const open = applications.filter(({ pid }) => !itemWith(itemWith(pid)?.pid)?.isUnitLocked);
  const files = await Promise.all(open.map(({ _id }) => lessonFileOf(_id)));
  const started = new Set(files.map((file) => activityNameByCode.get(file?.js_name ?? '')?.toLowerCase()));

  const keys = new Set([...activityNameByCode.values()].map((key) => key.toLowerCase()));
  const there = activityNames.map((name) => name.replaceAll('-', '').toLowerCase());
  expect([...started].toSorted()).toEqual(there.filter((key) => keys.has(key)).toSorted());
  expect(files.every((file) => file?.json)).toBe(true);
});
