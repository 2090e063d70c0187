/*
 * Drives the page of viewed records in a browser against the demo server. One test replaces the
 * answer for the log with 34 made-up rows and follows the paging; the other loses the connection,
 * then empties what the child has viewed and opens the page again. Each puts its app into the
 * shared variable, so that the hook can let navigation settle and then unmount it before the next
 * test starts another.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import type { App } from 'vue';
import { pages } from '#shell/page';
import { start } from '#shell/start';
import { calm, disturb, world } from '../../../../demo/api/index.ts';
import { books } from '../../../../demo/api/world/books.ts';
import { useDemoServer } from '../../../use/testing.ts';

let app: App;
afterEach(async () => {
  await pages.settled();
  app?.unmount();
});

const path = '/pages/personal/viewed-record/viewed-record';
const more = page.getByRole('button', { name: '显示更多浏览记录' });
const names = () => [...document.querySelectorAll('.rows b')].map((name) => name.textContent);

test('thirty records come first, then ten at a tap, and each opens its page', async () => {
  const sent = useDemoServer({ loggedIn: true });
  // Taken after the demo server is in place, so that the stub can hand the other calls on to it.
  const server = fetch;
  // More than the demo child has looked at.
  vi.stubGlobal('fetch', async (url: string, init?: RequestInit) => {
    const answer = await server(url, init);
    if (!url.includes('view/log')) return answer;
    const { searchParams: asked } = new URL(url, location.href);
    const [index, size] = [Number(asked.get('pageIndex')), Number(asked.get('pageSize'))];
    const rows = Array.from({ length: 34 }, (_, i) => ({
      id: 201 + i,
      courseType: i === 1 ? 3 : 2,
      bookName: `课程${i}`,
      description: '',
      coverUrl: '',
    }));
    // Pages count from 1: page 4 of size 10 is the slice from 30 to 40, which holds just the last
    // 4 of the 34 rows.
    return Response.json({ code: 200, result: rows.slice((index - 1) * size, index * size) });
  });
  app = await start(path);
  await vi.waitFor(() => expect(names()).toHaveLength(30));
  // Forgets the calls for the first thirty, so that the check below sees only what the taps
  // caused.
  sent.length = 0;
  // Two taps in quick succession may fetch page 4 only once; a second request would show in the
  // list of calls.
  await more.dblClick();
  await vi.waitFor(() => expect(names()).toHaveLength(34));
  expect(sent.filter((call) => call.includes('view/log'))).toEqual([
    'GET miravoBook/view/log?pageIndex=4&pageSize=10',
  ]);
  await expect.element(more).not.toBeInTheDocument();
  // Without the exact match, 课程10 to 课程19 would fit the name too. The row with index 1 has the id
  // 202 and, unlike the others, the course type 3.
  await page.getByRole('button', { name: '课程1', exact: true }).click();
  const opened = '/pages/extension-detail/extension-detail?specificationId=202';
  await vi.waitFor(() => expect(pages.stack.at(-1)?.fullPath).toBe(opened));
});

test('after a lost connection a tap shows the records; without any the page says so', async () => {
  useDemoServer({ loggedIn: true });
  disturb('miravoBook.getViewLog', { lost: true });
  world.children[0].viewed = [books[0].id];
  app = await start(path);
  const retry = page.getByRole('button', { name: '加载失败，点击重试' });
  await expect.element(retry).toBeVisible();
  calm();
  await retry.click();
  await vi.waitFor(() => expect(names()).toEqual([books[0].bookName]));

  world.children[0].viewed = [];
  await pages.settled();
  await pages.relaunch(path);
  await expect.element(page.getByText('暂无浏览记录')).toBeVisible();
});
