/*
 * Runs the page of an unpaid order against the demo server and checks what a tap there does to the
 * order and to the page stack. The tests change the objects of `world` before the app starts, so
 * the page's first request already gets the prepared order. Later they read the same objects to
 * see what the server has stored. `disturb` makes a named call fail until `calm`, and each test
 * ends by letting navigation settle before the app is unmounted.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import type { App } from 'vue';
import { pages } from '#shell/page';
import { start } from '#shell/start';
import { useStore } from '#shell/store';
import { calm, disturb, world } from '../../../demo/api/index.ts';
import { useDemoServer } from '../../use/testing.ts';

let app: App;
afterEach(async () => {
  await pages.settled();
  app?.unmount();
});

const button = (name: string) => page.getByRole('button', { name });
const top = () => pages.stack.at(-1);
async function open(change: object = {}) {
  const sent = useDemoServer({ loggedIn: true });
  const order = world.children[0].orders.find(({ orderStatus }) => orderStatus === 1)!;
  // The change goes into the server's own order before the start; made later, the page could
  // already have loaded the old values.
  Object.assign(order, change);
  app = await start(`/pages/order/OnWaitingOrder?orderId=${order.orderId}`);
  return { sent, order };
}

// With 300 coins and a `totalQuantity` of 0, the cash desk gets '300' as its coin flag; with a
// `totalQuantity` of 10 the flag reads as empty.
test.each([
  { coins: 300, totalQuantity: 0, flag: '300' },
  { coins: 300, totalQuantity: 10, flag: '' },
])('leads to its payment: %o', async ({ flag, ...sums }) => {
  const { order } = await open(sums);
  await button('去支付').click();
  await vi.waitFor(() => expect(top()?.path).toBe('/pages/cash-desk/CashDesk'));
  const query = ['orderNum', 'payExp', 'isMiravoCoinPay'].map((key) => top()?.query.text(key));
  expect(query).toEqual([order.orderId, order.payExpireTime, flag]);

  // Paid meanwhile, it can't be paid again.
  for (const part of order.subOrders) part.orderStatus = 3;
  await pages.settled();
  await pages.redirect('/pages/order/MyOrder');
  await pages.back();
  await vi.waitFor(() => expect(top()?.path).toBe('/pages/order/OrderDetail'));
});

test('all its parts unfold together', async () => {
  useDemoServer({ loggedIn: true });
  const [order] = world.children[0].orders;
  const [part] = order.subOrders;
  // Three parts of 3, 2 and 4 lines show two lines each at first, so 6 of 9. The part with 2 lines
  // hides nothing, which leaves two unfold buttons, and one tap on either shows all 9.
  order.subOrders = [3, 2, 4].map((count) => ({ ...part, list: Array(count).fill(part.list[0]) }));
  app = await start(`/pages/order/OnWaitingOrder?orderId=${order.orderId}`);
  await expect.element(page.getByRole('article').first()).toBeVisible();
  const shown = () => page.getByRole('listitem').elements().length;
  expect([shown(), button('展开全部商品').elements().length]).toEqual([6, 2]);
  await button('展开全部商品').first().click();
  expect([shown(), button('展开全部商品').elements().length]).toEqual([9, 0]);
});

test('is cancelled after a question; a refusal leaves it', async () => {
  const { sent, order } = await open();
  disturb('order.cancelOnWaitingOrder', { refuse: '订单正在支付' });
  await button('取消订单').click();
  await button('确定').click();
  await expect.element(page.getByText('订单正在支付')).toBeVisible();
  expect(top()?.path).toBe('/pages/order/OnWaitingOrder');
  calm();
  // A click needs a locator that matches a single element, so this waits until just one button of
  // that name is left after the refusal.
  await vi.waitFor(() => expect(button('取消订单').elements()).toHaveLength(1));
  await button('取消订单').click();
  await button('确定').click();
  await vi.waitFor(() => expect(top()?.path).toBe('/pages/order/MyOrder'));
  expect(order.orderStatus).toBe(2);
  // The refused attempt was sent as well, so it counts beside the successful one.
  expect(sent.filter((call) => call.includes('CancelOrder'))).toHaveLength(2);
});

test('takes another address', async () => {
  const { order } = await open();
  await button('更改收货信息').click();
  await page.getByText('林先生').click();
  await vi.waitFor(() => expect(top()?.path).toBe('/pages/order/OnWaitingOrder'));
  await expect.element(page.getByText('青竹路20号2单元302室')).toBeVisible();
  expect(order).toMatchObject({ addressee: '林先生', region: '西湖区' });
  // Still two addresses: choosing one copies it to the order and adds nothing to the child's list.
  expect(world.children[0].addresses).toHaveLength(2);
});

test('after a lost connection a tap shows it; payment can be switched off', async () => {
  disturb('order.getOrderInfo', { offline: true });
  await open();
  // Set while the page still shows the failure, so the flag is in place before the order and its
  // buttons appear.
  useStore().categoryId.hideH5PaymentEntrance = true;
  const retry = button('加载失败，点击重试');
  await expect.element(retry).toBeVisible();
  calm();
  await retry.click();
  await expect.element(button('取消订单')).toBeVisible();
  expect(button('去支付').elements()).toEqual([]);
});
