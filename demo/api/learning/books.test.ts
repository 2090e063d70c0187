import { expect, test } from 'vitest';
import { activityNameByCode } from '#learning/lib/activityNameByCode';
import { answer, world } from '../index.ts';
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

test('a report that comes again, as its answer was late, counts once', async () => {
  const [child] = world.children;
  const { coins } = child;
  const headers = { authorization: `Bearer ${world.tokensFor(child).accessToken}` };
  const report = async (learningDuration: number) => {
    const body = JSON.stringify({ applicationId: applications[0].oid, learningDuration, totalNumbers: 0 });
    const url = 'http://localhost/api/learn/lesson/result';
    const request = { method: 'POST', headers: { ...headers, 'content-type': 'application/json' }, body };
    return (await answer(new Request(url, request))).json();
  };
  expect(await report(5000)).toMatchObject({ score: 10, appRewardDayCount: 1 });
  expect(await report(5000)).toMatchObject({ score: 10, appRewardDayCount: 1 });
  expect(child.coins).toBe(coins + 10);
  expect(await report(6000)).toMatchObject({ appRewardDayCount: 2 });
});
