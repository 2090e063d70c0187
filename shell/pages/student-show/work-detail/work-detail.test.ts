/*
 * Tests the page that shows one work after another like a carousel, with its films, likes and
 * comments. Swipes are imitated with pointer events, because the page moves on with the finger.
 * Several tests count elements or calls: a film must stop when it is left, a play must be reported
 * once per work, and the number of players must stay small however many works follow. The comment
 * tests start with the list already open, by way of the address.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import type { App } from 'vue';
import { device } from '#device';
import { pages } from '#shell/page';
import { start } from '#shell/start';
import { calm, disturb, world } from '../../../../demo/api/index.ts';
import { useDemoServer } from '../../../use/testing.ts';

let app: App;
afterEach(async () => {
  await pages.settled();
  app?.unmount();
});

const path = '/pages/student-show/work-detail/work-detail';
const button = (name: string) => page.getByRole('button', { name, exact: true });
const players = () => [...document.querySelectorAll('video')];
const author = (name: string) => page.getByRole('button', { name: `@${name}` });

/** Swipes to the next work, or with -1 to the one before. */
async function swipe(to: 1 | -1 = 1) {
  const track = document.querySelector<HTMLElement>('.carousel .track');
  if (!track) throw new Error('There are no works.');
  // Made-up pointer events belong to no active pointer, and the browser's own method would throw
  // for them.
  track.setPointerCapture = () => {};
  const send = (type: string, clientY: number) =>
    track.dispatchEvent(new PointerEvent(type, { clientY, buttons: 1, bubbles: true }));
  send('pointerdown', 300);
  // The finger starts at 300. Towards the next work it moves up to 250 and 200, towards the one
  // before down to 350 and 400.
  for (const way of [50, 100]) send('pointermove', 300 - to * way);
  send('pointerup', 300 - to * 100);
  // Lets pending promises run, so that the page has taken in the swipe before the test looks at
  // it.
  await new Promise((resolve) => setTimeout(resolve));
}

test('works follow each other, are played, liked and counted, and end with a word', async () => {
  const sent = useDemoServer({ loggedIn: true });
  app = await start(`${path}?videoId=1002&TagId=2`);
  await expect.element(author('赵雨桐')).toBeVisible();
  // The address names no order, so the page must choose this one by itself.
  expect(sent.find((call) => call.includes('detail/list'))).toContain('SortType=2');
  await vi.waitFor(() => expect(sent).toContain('POST video/play'));
  await swipe(-1);
  await expect.element(page.getByText('没有前一个作品了， 试试上滑屏幕吧~')).toBeVisible();

  // Kept before the swipe, to ask the same element afterwards whether it has stopped.
  const [first] = players();
  await vi.waitFor(() => expect(players()).toHaveLength(2));
  await swipe();
  expect([first.paused, sent.filter((call) => call === 'POST video/play')]).toEqual([
    true,
    Array(2).fill('POST video/play'),
  ]);
  // The second button belongs to the work that was swiped to.
  await button('点赞').nth(1).click();
  await expect.element(button('点赞').nth(1)).toHaveAttribute('aria-pressed', 'true');
  await vi.waitFor(() => expect(sent).toContain('POST video/like'));
});

test('two hundred works need no more players than three', async () => {
  useDemoServer();
  const [like] = world.works;
  // Copies of one work with ids of their own, and heats that fall from one to the next.
  world.works.push(...Array.from({ length: 200 }, (_, i) => ({ ...like, videoId: `w${i}`, heats: -i })));
  app = await start(`${path}?videoId=w0`);
  await expect.element(author(like.fullName)).toBeVisible();
  for (let i = 0; i < 200; i++) {
    // The following work must be there before the swipe, or there would be nothing to move on to.
    await vi.waitFor(() => expect(document.querySelectorAll('.work-film').length).toBeGreaterThan(1));
    await swipe();
    expect(players().length).toBeLessThan(4);
  }
  // The works themselves are limited as well, not just their players: the track never keeps all
  // two hundred.
  expect(document.querySelectorAll('.track > *').length).toBeLessThan(4);
});

test('a work that could not be fetched can be asked for again', async () => {
  useDemoServer();
  disturb('video.getVideoDetail', { offline: true });
  app = await start(`${path}?videoId=1002`);
  const retry = page.getByRole('button', { name: /点击重试/ });
  await expect.element(retry).toBeVisible();
  calm();
  await retry.click();
  await expect.element(author('赵雨桐')).toBeVisible();
});

test('a refused comment stays to be written anew; an accepted one stands first, and can be deleted', async () => {
  useDemoServer({ loggedIn: true });
  app = await start(`${path}?videoId=1002&commentListShow=true`);
  await expect.element(page.getByRole('heading', { name: '评论4' })).toBeVisible();
  await page.getByRole('button', { name: /我想说/ }).click();
  const field = page.getByRole('textbox');
  await field.fill('你是笨蛋');
  await button('发送').click();
  await expect.element(page.getByText(/不合适的词语/)).toBeVisible();
  // The text stays in the field, so the writer can change it and need not begin again.
  await expect.element(field).toHaveValue('你是笨蛋');
  // Markup in a comment has to appear as the plain characters that were typed; the button is found
  // below by exactly these.
  await field.fill('<b>真棒</b>');
  await button('发送').click();
  await expect.element(page.getByRole('heading', { name: '评论5' })).toBeVisible();

  await page.getByRole('button', { name: /<b>真棒/ }).click();
  await button('删除').click();
  await button('确定').click();
  // Back from 5 to 4: the heading follows both the new comment and its deletion.
  await expect.element(page.getByRole('heading', { name: '评论4' })).toBeVisible();
  await expect.element(page.getByText('<b>真棒</b>')).not.toBeInTheDocument();
});

test('a reply joins those of its comment', async () => {
  const sent = useDemoServer({ loggedIn: true });
  app = await start(`${path}?videoId=1002&commentListShow=true`);
  await page.getByRole('button', { name: /展开1条回复/ }).click();
  await page.getByRole('button', { name: '回复', exact: true }).click();
  await page.getByPlaceholder('回复@赵雨桐').fill('不客气');
  await button('发送').click();
  await expect.element(page.getByText('回复@赵雨桐不客气')).toBeVisible();
  // A reply does not count in the heading, which stays at 4.
  await expect.element(page.getByRole('heading', { name: '评论4' })).toBeVisible();
  expect(sent.filter((call) => call === 'POST video/comment')).toHaveLength(1);
});

test('a guest reads the comments, and is asked to log in before anything else', async () => {
  useDemoServer();
  app = await start(`${path}?videoId=2000`);
  // Each thing a guest tries asks for the login anew; declining leaves the page usable, and the
  // comments can still be opened.
  await button('配音').first().click();
  await expect.element(page.getByText('请先登录')).toBeVisible();
  await button('暂不登录').click();
  await button('评论').first().click();
  await page.getByRole('button', { name: /我想说/ }).click();
  await expect.element(page.getByText('请先登录')).toBeVisible();
  expect(device.accounts.share).not.toHaveBeenCalled();
});
