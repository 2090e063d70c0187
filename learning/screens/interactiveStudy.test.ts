/*
 * Plays lessons through to their end and checks what follows: coins, a new level, the way back to
 * the list, the next homework or the end of a teacher's task. A test opens a lesson, waits with
 * isRunning for the courseware, and sends a result over its socket in place of a played game. The
 * screen reports that result to the demo server, where disturb can delay it or lose the answer.
 * The tests then compare the page, the session storage and the requests made.
 */
import { beforeAll, expect, onTestFinished, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { CoursewareEntry } from '#courseware';
import { device } from '#device';
import { NETWORKINFO } from '#shell/lib/config';
import { quietPage } from '#stage/testing';
import { calm, disturb, world } from '../../demo/api/index.ts';
import { applications } from '../../demo/api/learning/books.ts';
import { learningOf } from '../../demo/api/learning/state.ts';
import { getSessionItem, setSessionItem } from '../lib/storage.ts';
import { router } from '../router.ts';
import { openLessonList } from '../testing.ts';

/**
 * 7 of 10 points are right, which is why the report of a teacher's task further down counts 3 as
 * wrong.
 */
const result = { CurrentTimeSpans: 60_000, SumPoints: 10, CorrectPoints: 7, SubCorrectPoints: 1 };
/**
 * Without a socket this does nothing and raises no error, so isRunning has to come first.
 */
const send = () => window.nowSocket?.send(`getnextcourse ${JSON.stringify(result)}`);
const isRunning = () => vi.waitFor(() => expect(window.nowCourseware).toBeDefined(), 30_000);
const screen = () => router.currentRoute.value.name;
const arrival = (name: string) => vi.waitFor(() => expect(screen()).toBe(name), 10_000);

beforeAll(async () => void (await CoursewareEntry.engine()), 60_000); // no test waits for its many files

test('a game brings coins and a new level, then the list', async () => {
  quietPage();
  const { asked } = await openLessonList('My Name');
  await page.getByRole('button', { name: 'Practice' }).click();
  // Takes the first lesson on the second page of the list, which belongs to Practice, whatever its
  // name is.
  const name = document.querySelectorAll('.page')[1].querySelector('b')?.textContent ?? '';
  await page.getByRole('button', { name }).click();
  await isRunning();

  // Replaced only now, so that the courseware could load in real time. Just these two functions
  // are faked, and they are put back even if the test fails.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  onTestFinished(() => void vi.useRealTimers());
  // The game reports its end twice, but the server must get one result, as the count below shows.
  send();
  send();
  await expect.element(page.getByText('+8')).toBeVisible();
  // Moves the faked time past the display of the coins, so that the new level follows without a
  // real wait.
  await vi.advanceTimersByTimeAsync(2600);
  await expect.element(page.getByText('恭喜你升级到8 级')).toBeVisible();
  // The level message holds the child on this screen, and the list opens once it is closed.
  expect(screen()).toBe('interactiveStudy');
  await page.getByRole('button', { name: '关闭' }).click();
  await arrival('applist');
  await expect.element(page.getByText(/^3\/\d+$/)).toBeVisible();
  expect(asked().filter((path) => path === 'lesson/result')).toHaveLength(1);
  expect(window.nowCourseware).toBeUndefined();
});

test('homework whose report got lost is sent again, counts once, and leads to the next one', async () => {
  quietPage();
  const { phone } = await openLessonList('My Name');
  await page.getByRole('button', { name: 'Homework' }).click();
  await page.getByRole('button', { name: 'Find the picture' }).click();
  await isRunning();
  const { coins } = world.children[0];
  phone.changeNetwork(NETWORKINFO.CONNECTION_NONE);
  // The server has counted the result, but the screen does not know it. The second sending must
  // therefore bring no more than the first 8 coins.
  disturb('books.reportLessonResult', { lost: true });
  send();
  await expect.element(page.getByText('糟糕~网络好像出错了')).toBeVisible();
  await expect.element(page.getByRole('button', { name: '退出' })).toBeVisible();
  calm();
  await page.getByRole('button', { name: '刷新' }).click();
  await expect.element(page.getByRole('dialog').getByText('+8')).toBeVisible();
  expect(world.children[0].coins).toBe(coins + 8);
  const [first, second] = getSessionItem('appIds') ?? [];
  expect(getSessionItem('hasDoneApp')).toMatchObject({ [first.applicationId]: 4 });

  await page.getByRole('button', { name: '下一题' }).click();
  await expect.element(page.getByText('恭喜你升级到8 级')).toBeVisible();
  // The next lesson starts with a reload of the web view. That has to wait until the level message
  // is closed, or the child would not see it.
  expect(device.webview.reload).not.toHaveBeenCalled();
  await page.getByRole('button', { name: '关闭' }).first().click();
  // The session must name the second lesson, since it is what remains after the reload.
  await vi.waitFor(() => expect(getSessionItem('appId')).toBe(second.applicationId));
  expect(device.webview.reload).toHaveBeenCalledOnce();
});

test('a child that goes back takes its result along', async () => {
  quietPage();
  await openLessonList('My Name');
  await page.getByRole('button', { name: 'Practice' }).click();
  document.querySelectorAll('.page')[1].querySelector('button')?.click();
  await isRunning();
  // The answer takes 300 ms, so going back falls into the time of the report. As the report then
  // fails, the child stays here and can send it again.
  disturb('books.reportLessonResult', { lost: true, late: 300 });
  send();
  router.back();
  await expect.element(page.getByText('糟糕~网络好像出错了')).toBeVisible();
  expect(screen()).toBe('interactiveStudy');

  // Now the answer is late but arrives, so the same step back leads to the list, with the result
  // counted and the new level shown there.
  disturb('books.reportLessonResult', { late: 300 });
  await page.getByRole('button', { name: '刷新' }).click();
  router.back();
  await arrival('applist');
  await expect.element(page.getByText(/^3\/\d+$/)).toBeVisible();
  await expect.element(page.getByText('恭喜你升级到8 级')).toBeVisible();
});

test("the last application of a teacher's task ends it", async () => {
  quietPage();
  await openLessonList('My Name');
  // Builds a task of three applications and opens the third, which gives the 3/3 on the screen.
  const ids = applications.slice(0, 3).map(({ _id }) => _id);
  const app = { applicationName: 'Song', modularName: 'Homework' };
  setSessionItem(
    'appIds',
    ids.map((applicationId) => ({ ...app, applicationId })),
  );
  setSessionItem('restTasks', 3);
  const task = { LearnTaskId: '31', LearnTaskName: '周末复习', TeacherName: 'Grace' };
  const query = { type: 1, ApplicationId: ids[2], jsonId: 'island', finished: 'false', ...task };
  const { taskParts } = learningOf(world.children[0]);
  await router.push({ name: 'interactiveStudy', query });
  await expect.element(page.getByText('3/3')).toBeVisible();
  await isRunning();
  // Marks the parts of task 31 as done on the server before the result is sent, so that this
  // result finds the whole task finished.
  for (const { _id } of applications) taskParts.add(`31/${_id}`);
  send();
  await expect.element(page.getByText('你已完成 Grace的任务:')).toBeVisible();
  // Of the 3 open tasks one is done, which leaves 2.
  expect(getSessionItem('restTasks')).toBe(2);
  // vi.mocked changes just the type, so fetch has to be a mock already for its calls to be read.
  const report = vi.mocked(fetch).mock.calls.find(([url]) => String(url).endsWith('task/result'));
  expect(JSON.parse(String(report?.[1]?.body))).toEqual({
    ...{ LearnTaskId: '31', ApplicationId: ids[2], TotalNumber: 10, WrongNumber: 3 },
  });
  await page.getByRole('button', { name: '返回任务' }).click();
  await arrival('taskList');
  expect(router.currentRoute.value.query).toEqual({ teacherName: 'Grace', learnTaskId: '31' });
});

test('a lesson that does not come can be left', async () => {
  vi.spyOn(console, 'error').mockReturnValue();
  await openLessonList('My Name');
  // This id leads to no lesson, so the message appears in place of the courseware.
  await router.push('/interactiveStudy?type=0&ApplicationId=1');
  await expect.element(page.getByText('网络无响应，请稍后重试')).toBeVisible();
  await page.getByRole('button', { name: '退出' }).click();
  // Leaving takes two steps here, the exit button and then a confirmation.
  await page.getByRole('button', { name: '确定' }).click();
  await arrival('applist');
});
