/*
 * Sends Request objects straight to the demo's answer function, with no server between, and
 * compares the answers with the world's own data. The second test changes the first child of the
 * shared world, so its numbers hold only while nothing else has reported that lesson for this
 * child.
 */
import { expect, test } from 'vitest';
import { settings } from '#settings';
import { activityNameByCode } from '#learning/lib/activityNameByCode';
import { answer, world } from '../index.ts';
import { activityNames, lessonOf } from '../world/lessons.ts';
import { allItems, applications } from './books.ts';

const itemWith = (id?: number) => allItems.find(({ _id }) => _id === id);

test('open chapters hold a lesson for every code, as its activity expects it', async () => {
  // Two steps up by pid: from the application to its segment, then to the chapter, which carries
  // the lock.
  const open = applications.filter(({ pid }) => !itemWith(itemWith(pid)?.pid)?.isUnitLocked);
  const files = new Map(
    await Promise.all(
      open.map(async ({ _id }) => {
        const url = new URL(`${settings.lessonFiles}island/${_id}.json`, 'http://localhost');
        const { js_name, json } = await (await answer(new Request(url))).json();
        return [js_name, json] as const;
      }),
    ),
  );
  // The map has dropped repeated codes, so equal lists mean that no code is missing and none is
  // unknown.
  expect([...files.keys()].toSorted()).toEqual([...activityNameByCode.keys()].toSorted());
  for (const [code, json] of files) {
    const key = activityNameByCode.get(code)?.toLowerCase();
    const folder = activityNames.find((name) => name.replaceAll('-', '').toLowerCase() === key) ?? '';
    const lesson = (await lessonOf(folder))?.json_code;
    delete json.detail; // for the page around the activity
    expect(json).toEqual(lesson);
  }
});

test('a report that comes again, as its answer was late, counts once', async () => {
  const [child] = world.children;
  // Copies the number before the reports, as child.coins itself changes.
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
  // Another duration makes another report, so this one counts as the second.
  expect(await report(6000)).toMatchObject({ appRewardDayCount: 2 });
});
