/*
 * Runs the course screen with its books, units and chapters: opening and locking, the remembered
 * unit, failures, a child without books, and signing in. Most tests come in through openCourse,
 * which logs in and waits for the screen, and move between units with swipe. They then compare the
 * page with the demo server's state for the child, which seen looks up. The last test needs no
 * page and checks the order of books alone.
 */
import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { disturb, world } from '../../demo/api/index.ts';
import { learningOf } from '../../demo/api/learning/state.ts';
import { calm } from '../../demo/api/trouble.ts';
import type { BookGroup } from '../lib/api.ts';
import { getSessionItem } from '../lib/storage.ts';
import { router } from '../router.ts';
import { openWebApp } from '../testing.ts';
import { booksInOrder } from './parts/course/useBooks.ts';
import './applist.vue'; // no test waits for it

/**
 * Without exact a name also matches inside a longer one, as 签到 does in 已连续签到4天.
 */
const button = (name: string) => page.getByRole('button', { name, exact: true });
const unit = (name: string) => page.getByRole('heading', { name });
const at = (name: string) => vi.waitFor(() => expect(router.currentRoute.value.name).toBe(name), 10_000);
const seen = () => learningOf(world.children[0]);

async function openCourse() {
  const app = await openWebApp('/login', { login: 'shell' });
  seen().certificates.length = 0; // they would cover the screen
  await at('course');
  return app;
}

/** Swipes to the next unit, and waits until it stands still. */
async function swipe(from: string, to: string) {
  // element() does not wait and throws when nothing is found, so the heading has to be visible
  // first.
  await expect.element(unit(from)).toBeVisible();
  const map = unit(from).element();
  const track = map.closest('.track');
  if (!track) throw new Error('There is no track.');
  // The browser throws when a pointer is captured that is not active, and events made by hand have
  // no active pointer.
  vi.spyOn(track, 'setPointerCapture').mockImplementation(() => {});
  const send = (type: string, clientX: number) =>
    map.dispatchEvent(new PointerEvent(type, { clientX, buttons: 1, bubbles: true }));
  // The finger moves 300 pixels to the left, from 600 over 500 to 300, with the button held down.
  send('pointerdown', 600);
  for (const x of [500, 300]) send('pointermove', x);
  send('pointerup', 300);
  // Looks the heading up on each try. A left edge of 0 means that the unit has come to rest, and a
  // missing article gives undefined, which keeps the wait going.
  const left = () => unit(to).element().closest('article')?.getBoundingClientRect().left;
  await vi.waitFor(() => expect(left()).toBe(0), 5000);
}

test('a chapter opens its activities, a locked one says why not, a new one loses its mark', async () => {
  await openCourse();
  await button('My Name').click();
  await at('applist');
  const { query } = router.currentRoute.value;
  expect(query).toMatchObject({ title: 'My Name', pTitle: 'Unit 1 Hello!', bookId: '101' });
  expect(query._id).toHaveLength(2);

  await router.push('/course');
  await expect.element(unit('Unit 1 Hello!')).toBeVisible();
  await swipe('Unit 1 Hello!', 'Unit 2 My Family');
  await page.getByRole('button', { name: 'Good Night' }).click();
  // A locked chapter gives a message and leaves the route alone.
  await expect.element(page.getByText('请等待老师解锁...')).toBeVisible();
  expect(router.currentRoute.value.name).toBe('course');
  await page.getByRole('button', { name: 'A Big Cake' }).click();
  await at('applist');
  // Two chapters were opened, but only the new one had a mark to take off.
  expect(seen().seen.size).toBe(1);
});

test('each book remembers its unit, that of the class on the server too', async () => {
  await openCourse();
  await expect.element(unit('Unit 1 Hello!')).toBeVisible();
  await swipe('Unit 1 Hello!', 'Unit 2 My Family');
  // Units count from 0, so Unit 2 is stored as 1, and the server keeps it as text.
  await vi.waitFor(() => expect(seen().lastUnit).toBe('1'));

  await button('选择课本').click();
  await button('课本2').click();
  await swipe('Unit 1 Under the Sea', 'Unit 2 On the Beach');
  // Books count from 0 as well: 课本1 is book0 and 课本2 is book1.
  await vi.waitFor(() => expect(getSessionItem('unitHistory')).toEqual({ book0Unit: 1, book1Unit: 1 }));
  expect(seen().lastUnit).toBe('1');
  await expect.element(page.getByText('NEW', { exact: true })).not.toBeInTheDocument();

  // Leaving and coming back must show the book used last at its own unit. Changing the book then
  // brings the unit of the other one.
  await router.push('/userCenter');
  await router.push('/course');
  await expect.element(unit('Unit 2 On the Beach')).toBeInViewport();
  await button('课本1').click();
  await expect.element(unit('Unit 2 My Family')).toBeInViewport();
});

test('a failure leaves a way to ask again', async () => {
  vi.spyOn(console, 'error').mockReturnValue();
  disturb('books.fetchLearningBooks', { refuse: '课本正在更新' });
  await openCourse();
  await expect.element(page.getByText('课本正在更新')).toBeVisible();
  calm();
  await button('刷新').click();
  await expect.element(unit('Unit 1 Hello!')).toBeVisible();
  await expect.element(button('刷新')).not.toBeInTheDocument();
});

test('a child without books learns why, and gets to its own page', async () => {
  await openWebApp('/login', { login: 'shell' });
  const { fetch } = globalThis;
  // openCourse is not used here, because the empty list has to be in place before the course
  // screen asks for its books.
  vi.stubGlobal('fetch', (url: string, init: RequestInit) =>
    url.endsWith('/learn/books') ? Response.json([]) : fetch(url, init),
  );
  seen().certificates.length = 0;
  await expect.element(page.getByText('你的星芽乐园服务未开通'), { timeout: 10_000 }).toBeVisible();
  await button('知道了').click();
  await expect.element(page.getByText('班级：启蒙B班')).toBeVisible();
});

test('signing in brings the coins of today once', async () => {
  const { asked } = await openCourse();
  await button('签到').click();
  // The page and the dialog both have a button with this name, so the search is kept to the
  // dialog.
  await page.getByRole('dialog').getByRole('button', { name: '签到' }).click();
  await expect.element(page.getByRole('status')).toHaveTextContent('+4');
  const done = page.getByRole('button', { name: '已连续签到4天' });
  await expect.element(done).toBeDisabled();
  // The message goes away by itself, which takes longer than the usual wait.
  await expect.element(page.getByRole('status'), { timeout: 4000 }).not.toBeInTheDocument();
  expect(asked().filter((path) => path === 'points/sign')).toHaveLength(1);
});

test('books of the island stand first, each group by the number of its books', () => {
  // Fills in just the title and the material name, and the cast covers the other fields.
  const group = (material: string, ...titles: string[]) =>
    ({ books: titles.map((title) => ({ title, teachingMaterialName: material })) }) as BookGroup;
  const shelf = [group('Meadow', 'M 2', 'M 1'), group('None'), group('ISLAND', 'I 3', 'Songs', 'I 1')];
  // ISLAND moves ahead of Meadow, and the empty group adds nothing. M 2 and M 1 change places,
  // while the group with Songs, a title without a number, keeps the order it was given in.
  expect(booksInOrder(shelf).map(({ title }) => title)).toEqual(['I 3', 'Songs', 'I 1', 'M 1', 'M 2']);
});
