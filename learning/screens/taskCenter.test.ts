/*
 * Tests of the task centre: two lead through the running app from a card to its work, and one
 * checks the order of the cards without a page. The browser tests first store the books that the
 * screen expects to find, then follow the route and session storage as cards are clicked. The last
 * one feeds `HomeworkCardData` directly and reads its two sorted lists.
 */
import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { fetchLearningBooks, type SpecialHomework, type TeacherTask } from '../lib/api.ts';
import { getSessionItem, setLocalItem, setSessionItem } from '../lib/storage.ts';
import { router } from '../router.ts';
import { openWebApp } from '../testing.ts';
import { HomeworkCardData } from './parts/taskCenter/cards.ts';
import './applist.vue'; // no test waits for it

const button = (name: string) => page.getByRole('button', { name, exact: true });
const at = (name: string) => vi.waitFor(() => expect(router.currentRoute.value.name).toBe(name), 10_000);

/** As the course screen leaves it. */
async function openTasks(path = '/taskCenter') {
  await openWebApp('/userCenter');
  const answer = await fetchLearningBooks();
  if (!answer.ok) throw new Error(answer.message);
  setLocalItem('learningBook', answer.result);
  setSessionItem('currentBook_id', answer.result[0].books[0]._id);
  await router.push(path);
}

test('each card leads to its work, and back to its place in the list', async () => {
  await openTasks();
  await expect.element(page.getByText(/^1\/\d+$/)).toBeVisible();
  // The item is missing until the screen has stored it and counts as 0 till then, so this waits
  // for a number of at least 3.
  await vi.waitFor(() => expect(getSessionItem('restTasks') ?? 0).toBeGreaterThan(2));
  await vi.waitFor(async () => {
    (page.getByRole('heading').nth(1).element() as HTMLElement).click(); // the next card, seen at the side
    await expect.element(page.getByText(/^2\/\d+$/), { timeout: 1000 }).toBeVisible(); // cards may still move
  });
  // `nth` counts from zero, so this belongs to the second card, the one now in view. After the way
  // back the list must stand at 2 again and not at 1.
  await button('去完成').nth(1).click();
  await at('applist');
  await page.getByRole('button', { name: '返回' }).click();
  await at('taskCenter');
  await expect.element(page.getByText(/^2\/\d+$/)).toBeVisible();

  await button('已完成').click();
  await expect.element(page.getByRole('heading', { name: 'Good Morning Song' })).toBeVisible();
  await button('去看看').click();
  await at('specialHomeworkQuestion');
  // The card hands its id over in session storage, where the question screen looks for it.
  expect(getSessionItem('CardId')).toBe('2');
});

test('a message leads to the tasks', async () => {
  // No tab is clicked here: the query alone must bring up the list with this task.
  await openTasks('/taskCenter?from=messageCenter&activeBtnIndex=2');
  await expect.element(page.getByRole('heading', { name: '周末复习' })).toBeVisible();
  await button('去完成').first().click();
  await at('taskList');
});

test('open work comes first, the newest on top; then what was done last', () => {
  // Only the fields that the order needs are given, hence the cast.
  const special = (title: string, beginTime: string, completeTime?: string) =>
    ({ title, beginTime, completeTime }) as SpecialHomework;
  // `finished` follows from the finish time, so the two can't contradict each other.
  const task = (learnTaskName: string, publishTime: string, finishTime?: string) =>
    ({ learnTaskName, publishTime, endTime: publishTime, finishTime, finished: !!finishTime }) as TeacherTask;
  const [early, noon, late] = ['2026-03-01T08:00:00', '2026-03-01T12:00:00', '2026-03-02T08:00:00'];
  const { newHomeWordData, taskListData } = new HomeworkCardData({
    books: [],
    classes: [],
    special: [
      ...[special('done early', late, early), special('old', early), special('undated', '')],
      ...[special('done late', early, late), special('new', noon)],
    ],
    tasks: [
      task('old', early),
      task('done early', early, noon),
      task('done late', early, late),
      task('new', late),
    ],
  });
  // The open ones run from noon back to 08:00, with the undated one above them. "done early" began
  // last, on 2 March, yet stands at the end because it was completed first: finished work goes by
  // completion, not by beginning.
  expect(newHomeWordData.map(({ title }) => title)).toEqual([
    ...['undated', 'new', 'old', 'done late', 'done early'],
  ]);
  // In this list the finished tasks are expected in front, the latest finish first (2 March, then
  // noon on 1 March), followed by the open ones from new to old.
  expect(taskListData.map(({ learnTaskName }) => learnTaskName)).toEqual([
    ...['done late', 'done early', 'new', 'old'],
  ]);
});
