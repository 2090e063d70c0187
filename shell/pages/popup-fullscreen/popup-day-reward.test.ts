/*
 * Opens the popup for the reward of a day above the tab host and checks where its books and its
 * pack lead. The helper marks three tasks as done a chosen number of hours ago, which decides how
 * much of the offer is left. It then starts the app, fills the store and pushes the popup, in this
 * order, so that the popup finds its data ready. The tests read the stack of pages to see what was
 * closed and what was opened.
 */
import dayjs from 'dayjs';
import { expect, onTestFinished, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { pages } from '#shell/page';
import { start } from '#shell/start';
import { useStore } from '#shell/store';
import { disturb, world } from '../../../demo/api/index.ts';
import { useDemoServer } from '../../use/testing.ts';

const button = (name: string) => page.getByRole('button', { name, exact: true });
const stack = () => pages.stack.map(({ fullPath }) => fullPath);

/** The reward of a day, after the third task was done so many hours ago. */
async function open(query: string, hoursAgo = 1) {
  useDemoServer({ loggedIn: true });
  const completeTime = dayjs().subtract(hoursAgo, 'hour').format('YYYY-MM-DDTHH:mm:ss');
  const task = { state: 3, received: true, completeTime } as const;
  world.children[0].newUserTasks = [1, 2, 3].map((dayIndex) => ({ ...task, id: dayIndex, dayIndex }));
  const app = await start('/pages/base/base');
  onTestFinished(() => app.unmount());
  await useStore().fetchNewTasks();
  // The ids of the gifts reach the store on their own time, so the popup waits for them too.
  await vi.waitFor(() => expect(useStore().categoryId.newUserTaskGiftSpecificationIds).toBeDefined());
  await pages.settled();
  await pages.push(`/pages/popup-fullscreen/popup-day-reward?${query}`);
}

test('the free books of a day lead to their pages', async () => {
  await open('day=2');
  expect(button('限时免费绘本6').elements()).toHaveLength(1);
  await button('限时免费绘本4').click();
  await vi.waitFor(() => expect(stack().at(-1)).toBe('/pages/book-detail/index?specificationId=83'));
  // The book has taken the place of the popup: only the tab host lies below it.
  expect(stack()).toHaveLength(2);
});

test('a pack is ordered, with the personal centre below; a failure orders nothing', async () => {
  await open('day=3');
  await button('看看礼包').click();
  // Done one hour ago, the offer has 23 of its 24 hours left; the seconds that pass before the
  // check may turn 23:00 into 22:59.
  await expect.element(page.getByText('限时优惠：')).toHaveTextContent(/(22:59|23:00):\d\d$/);
  await button('9.9元礼包').click();
  disturb('goods.getGoods', { refuse: '商品已下架' });
  await button('立即购买').click();
  await expect.element(page.getByText('商品已下架')).toBeVisible();
  // An empty trouble takes the refusal back, so the same button now gets through.
  disturb('goods.getGoods', {});
  await button('立即购买').click();
  await vi.waitFor(() => expect(stack()[1]).toMatch('/pages/order/OrderConfirm'), 5000);
  expect(stack()[0]).toBe('/pages/base/base?target=4');
  await expect.element(page.getByText('¥9.9', { exact: true }).first()).toBeVisible();
});

test('an offer that is over closes', async () => {
  // After 25 hours the offer has run out, so the popup leaves by itself and the tab host remains
  // alone.
  await open('day=3&showGift=true&needRibbon=0', 25);
  await vi.waitFor(() => expect(stack()).toHaveLength(1));
});
