/*
 * Tests of the list of activities in a task: which of them are open, and what happens when the
 * task is gone or can't be fetched. Three run in the app and change the demo server's state or
 * replies to bring about each case. The last builds a `TaskOptionList` directly and checks its
 * groups and the activity to go on with.
 */
import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { disturb, world } from '../../demo/api/index.ts';
import { learningOf } from '../../demo/api/learning/state.ts';
import type { TaskApplication } from '../lib/api.ts';
import { getSessionItem } from '../lib/storage.ts';
import { router } from '../router.ts';
import { openWebApp } from '../testing.ts';
import { TaskOptionList } from './parts/taskList/TaskOptionList.ts';

test('the child goes on at the first open activity, and may repeat what is done', async () => {
  await openWebApp('/userCenter');
  const { taskParts } = learningOf(world.children[0]);
  await router.push('/taskList?learnTaskId=31&teacherName=Grace');
  // Activities are told apart by a name that begins with a capital Latin letter, which leaves out
  // buttons with Chinese labels.
  const options = page.getByRole('main').getByRole('button', { name: /^[A-Z]/ });
  await expect.element(options.nth(0)).toBeEnabled();
  await expect.element(options.nth(1)).toBeDisabled();

  // Marks the first activity as done on the demo server without playing it. The key joins the
  // task's id and the application's id, the latter read from what the screen has stored.
  taskParts.add(`31/${getSessionItem('appIds')?.[0].applicationId}`);
  await router.push('/userCenter');
  await router.push('/taskList'); // it knows the task from before
  // With one of three done, the first stays open for repeating, the second opens and the third
  // still waits for it.
  await expect.element(page.getByText('1/3')).toBeVisible();
  await expect.element(options.nth(0)).toBeEnabled();
  await expect.element(options.nth(1)).toBeEnabled();
  await expect.element(options.nth(2)).toBeDisabled();
});

test('a task that the teacher has taken back leads to the others', async () => {
  await openWebApp('/taskList?learnTaskId=99');
  await vi.waitFor(() => expect(router.currentRoute.value.name).toBe('taskCenter'), 10_000);
});

test('a lost connection leaves a way to ask again', async () => {
  // Set before the app opens, because the screen's first request for the task is the one that must
  // fail. The cleanup of `openWebApp` calls `calm`.
  disturb('homework.fetchTaskDetail', { offline: true });
  await openWebApp('/taskList?learnTaskId=31');
  await expect.element(page.getByRole('button', { name: '刷新' })).toBeVisible();
});

test('activities stand by their chapters, and one that stands twice is open twice', () => {
  const app = (applicationId: number, unitBObjectId: string, finished = false) =>
    ({ applicationId, unitBObjectId, finished }) as TaskApplication;
  // Grouped by `unitBObjectId`, these give 20 with 1 and 4, then 3, 5 and 7. A plain object would
  // list such number-like keys as 3, 5, 7, 20, so the ids show that the order of first appearance
  // must hold. Activity 1 is finished, which makes 4 the first open one.
  const { dataObj, activeData } = new TaskOptionList([
    ...[app(1, '20', true), app(2, '3'), app(4, '20'), app(2, '5'), app(5, '7')],
  ]);
  // In the order of the groups, the first open one belongs to the first chapter.
  expect(activeData).toBe(4);
  // Activity 2 belongs to chapters 3 and 5 and must appear in both.
  expect(dataObj.map(({ children }) => children.map(({ applicationId }) => applicationId))).toEqual([
    ...[[1, 4], [2], [2], [5]],
  ]);
  // The group of 1 and 4 is expected to be true while 4 is still open.
  expect(dataObj.map(({ isAllFinish }) => isAllFinish)).toEqual([true, false, false, false]);
  // This test doesn't go through `openWebApp`, whose cleanup would otherwise empty the session
  // storage.
  sessionStorage.clear();
});
