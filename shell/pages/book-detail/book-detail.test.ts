/*
 * Drives the whole app in a real browser against the demo server and checks the page of a single
 * book. Except for the table on `isOpen`, a test starts the app, goes to the page and taps
 * buttons. The results are read from the page, the page stack, the store, the demo world or the
 * list of calls that `useDemoServer` returns. Whatever changes the demo world or disturbs a call
 * has to come before the step that makes the page ask for it.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import type { App } from 'vue';
import { device } from '#device';
import type { PictureBook } from '#shell/lib/api/miravoBook';
import { ROLE_MAP } from '#shell/lib/enum';
import { pages } from '#shell/page';
import { start } from '#shell/start';
import { globalData, useStore } from '#shell/store';
import { disturb, world } from '../../../demo/api/index.ts';
import { books } from '../../../demo/api/world/books.ts';
import { useDemoServer } from '../../use/testing.ts';
import { isOpen } from './parts/bookAccess.ts';

const path = '/pages/book-detail/index';
/**
 * Books are picked by their place in the demo list, the fourth being skipped, so a new order there
 * changes what these tests open.
 */
const [free, toDub, bought, , toBuy] = books;
let app: App;
// A navigation still under way has to finish before the app is taken down. The cases on `isOpen`
// start no app, hence the optional call.
afterEach(async () => {
  await pages.settled();
  app?.unmount();
});

const button = (name: string) => page.getByRole('button', { name, exact: true });
const top = () => pages.stack.at(-1)?.fullPath;
/**
 * Starting on the scan page puts a page beneath the book, so the book is reached by a push as in
 * normal use.
 */
async function open(book: PictureBook, { loggedIn = true, more = '' } = {}) {
  const sent = useDemoServer({ loggedIn });
  app = await start('/pages/scan/index');
  await pages.push(`${path}?specificationId=${book.id}${more}`);
  return sent;
}
/**
 * The lesson's address has a query of its own, so it's encoded whole to stay one `url` parameter.
 * The check is repeated because the page changes some time after the tap.
 */
const opensLesson = (host: string, { bookId, id }: PictureBook) =>
  vi.waitFor(() => {
    const url = encodeURIComponent(`${host}?bookId=${bookId}&specificationId=${id}`);
    expect(top()).toBe(`/pages/webview/WebviewApp?url=${url}`);
  });

const { normal, vip, svip, expVip } = ROLE_MAP;
// With prices [9, 0] the vip is the one left out: that role looks at the member price alone, 9,
// while a guest, a normal user and an expired vip get in by the other price of 0. An expired vip
// gets the better of both, so [0, 9] opens the book too.
test.each([
  { price: [9, 9], open: [svip] },
  { price: [0, 9], open: [vip, svip, expVip] },
  { price: [9, 0], open: [undefined, normal, svip, expVip] },
  { price: [9, 9], isLimitFree: true, open: [undefined, normal, vip, svip, expVip] },
  { price: [9, 9], alreadyBought: true, open: [undefined, normal, vip, svip, expVip] },
])('who may read a book with %o', ({ price: [memberPrice, nonMemberPrice], open: roles, ...marks }) => {
  // The marks come last so that they override the demo book. The first three rows rely on that
  // book being neither bought nor free for a time, as either mark would open it to everybody.
  const book = { ...toBuy, memberPrice, nonMemberPrice, ...marks };
  // `filter` keeps the order of this list, so the roles in the table must stand in the same order.
  expect([undefined, normal, vip, svip, expVip].filter((role) => isOpen(book, role))).toEqual(roles);
});

test('a guest reads a free book, and nothing of a user is sent', async () => {
  const sent = await open(free, { loggedIn: false });
  await button('播放').click();
  await opensLesson('book.html', free);
  // Reading calls are allowed for a guest; what must be missing are calls whose text holds one of
  // these words, whatever their method.
  expect(sent.filter((call) => /click|openBook|favorite|clockin/.test(call))).toEqual([]);
});

test('back from a book the page tells the time of reading once, and that a task is done', async () => {
  const sent = useDemoServer({ loggedIn: true });
  world.children[0].newUserTasks = [{ id: 1, dayIndex: 1, state: 1, received: false }];
  const songs = books.at(-1)!; // the name begins with "JS-"
  app = await start(`${path}?specificationId=${songs.id}`);
  // The store must know the task before the book is played, or finishing it would go unnoticed.
  await vi.waitFor(() => expect(useStore().newTaskList).toHaveLength(1));
  await button('播放').click();
  await opensLesson('book2.html', songs);
  await pages.settled();
  expect(sent).toContain('POST log/click');

  // Moving the start back by a minute replaces waiting. The page reports seconds, so 60 plus the
  // real running time is expected below, with room for up to 20 more.
  globalData.bookStartLearnTime -= 60_000;
  // Stands for the return from the lesson, which comes back to the book's address with an
  // `endTime`.
  await pages.redirect(path, { specificationId: songs.id, endTime: 'now' });
  await expect.element(page.getByText('任务完成啦！')).toBeVisible();
  await button('知道了').click();
  expect(globalData.newTaskDone).toBe(false);
  const learnTimes: number[] = [];
  // Leaving the page writes the time into the log data, so it's read right after each push. The
  // second round must give 0, because the minute was already told in the first.
  for (let times = 0; times < 2; times++) {
    await pages.push('/pages/scan/index');
    learnTimes.push(globalData.pageLogData.learnTime);
    await pages.back();
  }
  expect(learnTimes[0]).toBeGreaterThanOrEqual(60);
  expect(learnTimes[0]).toBeLessThan(80);
  expect(learnTimes[1]).toBe(0);
});

test('a book that is to be bought is ordered, given up, and ordered again', async () => {
  await open(toBuy);
  // Ends with the tap and doesn't wait for the order sheet, so the same steps serve for the order
  // that is refused at the end.
  const order = async () => {
    await button('播放').click();
    await expect.element(page.getByText('￥7')).toBeVisible(); // as a member
    await button('立即购买').click();
  };
  const sheet = page.getByText('确认订单');
  await order();
  await expect.element(sheet).toBeVisible();
  // Closing the sheet asks first. "取消" keeps the order, so one sheet remains; "确定" gives it up, so
  // none does.
  for (const [answer, open] of [
    ['取消', 1],
    ['确定', 0],
  ] as const) {
    // The close button is looked for inside the order's own dialog, as other dialogs may have one
    // with the same name.
    await page
      .getByRole('dialog')
      .filter({ hasText: '确认订单' })
      .getByRole('button', { name: '关闭' })
      .click();
    await expect.element(page.getByText('确定要放弃购买吗？')).toBeVisible();
    await button(answer).click();
    await vi.waitFor(() => expect(sheet.elements()).toHaveLength(open));
  }
  disturb('order.orderDirect', { refuse: '今天不卖' });
  await order();
  await expect.element(page.getByText('今天不卖')).toBeVisible();
  expect(sheet.elements()).toEqual([]);
});

test('a guest is asked to log in before anything that needs an account', async () => {
  const sent = await open(toBuy, { loggedIn: false });
  await button('播放').click();
  await expect.element(page.getByText('￥9')).toBeVisible();
  await button('立即购买').click();
  await button('暂不登录').click();
  // Each round waits until the question is gone; otherwise the text left from one button would
  // pass for the answer to the next.
  for (const name of ['收藏', '分享']) {
    await button(name).click();
    await expect.element(page.getByText('请先登录')).toBeVisible();
    await button('暂不登录').click();
    await expect.element(page.getByText('请先登录')).not.toBeVisible();
  }
  // Not one call that could change something may have left, though three account actions were
  // tapped.
  expect(sent.filter((call) => !call.startsWith('GET'))).toEqual([]);
  await button('收藏').click();
  await button('去登录').click();
  await vi.waitFor(() => expect(top()).toMatch('/pages/account/Login'));
});

test('where purchases are hidden, a closed book stays closed and is not shared', async () => {
  await open(toBuy);
  // Set after the page is open, so the page has to react to the change and not just read the flag
  // once.
  useStore().categoryId.hideH5PaymentEntrance = true;
  await button('播放').click();
  // Waiting for this button to go gives the page time to settle; the two checks after it look only
  // once.
  await expect.element(button('分享')).not.toBeInTheDocument();
  expect(page.getByText('立即购买').elements()).toEqual([]);
  expect(top()).toMatch(path);
});

test('favourites, the shared card, and the way to the dubbing', async () => {
  await open(toDub);
  const [child] = world.children;
  const star = button('收藏');
  // The first tap keeps the book, the second drops it. The state is compared as text because
  // `aria-pressed` is text, and the demo world is read too, so the button can't merely look right.
  for (const [pressed, text] of [
    ['true', '收藏成功'],
    ['false', '取消收藏成功'],
  ]) {
    await star.click();
    // "收藏成功" is also part of "取消收藏成功", so only an exact match tells the two messages apart.
    await expect.element(page.getByText(text, { exact: true })).toBeVisible();
    await expect.element(star).toHaveAttribute('aria-pressed', pressed);
    const kept = child.favourites.some((one) => one.favoritesProductId === String(toDub.id));
    expect(String(kept)).toBe(pressed);
  }

  await button('分享').click();
  await page.getByText('朋友圈').click();
  // `vi.mocked` only changes the type; `share` is already a mock in this test setup.
  const [{ href, title }] = vi.mocked(device.accounts.share).mock.lastCall!;
  expect(title).toBe(`孩子们都在读的绘本“${toDub.bookName}”,适合${toDub.ageRange}的宝贝`);
  // Compared as a whole object, so an extra parameter in the shared address would fail as well as
  // a missing one.
  const shared = Object.fromEntries(new URLSearchParams(href?.split('?')[1]));
  const { englishName: name, picture, institutionId } = child.info;
  expect(shared).toEqual({ specificationId: String(toDub.id), name, picture, institutionId });

  await button('我知道了').click();
  // The tip is remembered per child, by student id.
  expect(useStore().firstTimeCache.bookBubTip).toEqual([child.studentId]);
  await expect.element(page.getByText('1.6w次播放')).toBeInTheDocument();
  const back = top();
  await page.getByRole('button', { name: '我要配音' }).click();
  // The number is a timeout in milliseconds, longer than the usual second of `waitFor`.
  await vi.waitFor(() => expect(top()).toBe(`/pages/dub/dub?id=${toDub.resourceId}`), 3000);
  // The dubbing page was reached from here, so the store must hold the book's full address, query
  // included.
  expect(useStore().bookNavigateCache.url).toBe(back);
});

test('after a lost connection a tap shows the book', async () => {
  disturb('miravoBook.getBookDetail', { lost: true });
  await open(bought);
  const retry = button('加载失败，点击重试');
  await expect.element(retry).toBeVisible();
  // An empty disturbance replaces the lost connection, so the next request gets through.
  disturb('miravoBook.getBookDetail', {});
  await retry.click();
  await expect.element(page.getByText('我的绘本')).toBeVisible();
});
