/*
 * Runs the lesson list of a chapter in a browser against the demo server, and checks hidden
 * lessons, the NEW mark, the way back from a lesson and a chapter without data. The tests start
 * with openLessonList, tap as a child would, and then compare the tiles, the current route and the
 * session storage. Trouble from the server is arranged with disturb before the tap that has to
 * meet it. Screens change with a delay, so route checks after a tap go through arrival, while
 * tiles reads the page at once.
 */
import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { device } from '#device';
import { quietPage } from '#stage/testing';
import { disturb } from '../../demo/api/index.ts';
import { applications } from '../../demo/api/learning/books.ts';
import { getLocalItem, getSessionItem, setLocalItem, setSessionItem } from '../lib/storage.ts';
import { router } from '../router.ts';
import { openLessonList } from '../testing.ts';

const tile = (name: string) => page.getByRole('button', { name });
const arrival = (screen: string) =>
  vi.waitFor(() => expect(router.currentRoute.value.name).toBe(screen), 10_000);
/**
 * Does not wait: it gives the names in document order as they stand at this moment, so the list
 * has to be there already.
 */
const tiles = () => [...document.querySelectorAll('.tile b')].map((name) => name.textContent);

test('done lessons can be hidden; they still count', async () => {
  await openLessonList('My Name');
  await page.getByRole('button', { name: 'Homework' }).click();
  await expect.element(tile('Find the picture')).toBeVisible();
  expect(tiles()).toEqual(['Find the picture', 'Choose the words']);
  await expect.element(page.getByRole('img', { name: '4颗星' })).toBeVisible();
  await page.getByAltText('已完成/未完成').click();
  expect(tiles()).toEqual(['Choose the words']);
  // The finished lesson is hidden by now, yet it still makes the 1 in 1/2.
  await expect.element(page.getByText('1/2')).toBeVisible();
});

test('a new lesson opens once the server has taken its mark off, and once for two taps', async () => {
  quietPage();
  const { asked } = await openLessonList('A Big Cake');
  const [name] = tiles();
  // A refusal has to keep the child on the list, with the server's own words on the screen.
  disturb('books.clearUpdateMark', { refuse: '请稍后再试' });
  await tile(`${name} NEW`).click();
  await expect.element(page.getByText('请稍后再试')).toBeVisible();
  expect(router.currentRoute.value.name).toBe('applist');

  // The answer takes 50 ms, and the two DOM clicks follow each other without an await, so the
  // second falls into the time when the first is still waiting.
  disturb('books.clearUpdateMark', { late: 50 });
  document.querySelector<HTMLElement>('.tile')?.click();
  document.querySelector<HTMLElement>('.tile')?.click();
  await arrival('interactiveStudy');
  // One request comes from the refused tap and one from the double tap. A third would mean that
  // the second of the quick taps was sent as well.
  expect(asked().filter((path) => path === 'mark')).toHaveLength(2);
  expect(router.currentRoute.value.query).toMatchObject({
    type: '0',
    unitBTitle: 'A Big Cake',
    bookId: '101',
  });
  expect(getSessionItem('appIds')?.[0].applicationSubName).toBe(name);
});

test('after a lesson the list comes back as it was, on a page that was loaded once more', async () => {
  // With 1 stored, opening the list reloads the web view and stores 2. The checks below expect
  // exactly one reload.
  setLocalItem('isRefres', 1);
  await openLessonList('My Name');
  expect(device.webview.reload).toHaveBeenCalledOnce();
  expect(getLocalItem('isRefres')).toBe(2);
  await page.getByRole('button', { name: 'Practice' }).click();
  // The full path keeps the query, without which the list would not know its chapter on the way
  // back.
  const list = router.currentRoute.value.fullPath;
  quietPage();
  const { _id } = applications[2];
  await router.push(`/interactiveStudy?ApplicationId=${_id}`);
  // Takes the place of playing the lesson: its result is added to those already stored. Spreading
  // null gives an empty object, so this also works when nothing is stored yet.
  setSessionItem('hasDoneApp', { ...getSessionItem('hasDoneApp'), [_id]: 3 });
  await router.push(list);
  await expect.element(page.getByText(/^3\/\d+$/)).toBeVisible();
  expect(document.querySelector('.segments .active')?.textContent?.trim()).toBe('Practice');

  await page.getByAltText('返回').click();
  await arrival('taskCenter');
  // Leaving for the task center removes both entries, so results and position do not reach the
  // next list.
  expect([getSessionItem('hasDoneApp'), getSessionItem('historyPoint')]).toEqual([null, null]);
});

test('a chapter that is not there leads back', async () => {
  await openLessonList('My Name');
  await router.push('/taskCenter');
  await router.push('/applist?_id=1&bookId=999');
  await expect.element(page.getByText('暂无课程信息')).toBeVisible();
  await page.getByAltText('返回').click();
  await arrival('taskCenter');
});
