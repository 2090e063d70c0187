/*
 * Tests the list of orders: its tabs, the buttons on split orders, lost connections and answers
 * that come too late. `open` starts the app on the page as a logged-in user and returns a function
 * that tells which order states have been asked for since its last use. Tests change the orders in
 * `world` directly, and the page sees that at its next fetch.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import type { App } from 'vue';
import { pages } from '#shell/page';
import { start } from '#shell/start';
import { calm, disturb, world } from '../../../demo/api/index.ts';
import { useDemoServer } from '../../use/testing.ts';

const path = '/pages/order/MyOrder';
let app: App;
afterEach(async () => {
  await pages.settled();
  app?.unmount();
});

const tab = (name: string) => page.getByRole('tab', { name });
const order = (text: string) => page.getByRole('article').filter({ hasText: text });
async function open(query = '') {
  const sent = useDemoServer({ loggedIn: true });
  app = await start(path + query);
  // Empties the record with each use and keeps only the digits after `orderStatus=`, so other
  // calls drop out and each check covers just the latest step.
  return () => sent.splice(0).flatMap((call) => call.match(/(?<=userOrders\?orderStatus=)\d+/) ?? []);
}

test.each([
  { query: '', name: '全部', state: '0' },
  { query: '?ORDER_TYPE=1', name: '待付款', state: '1' },
])('opened with "$query" it shows $name, also after each return', async ({ query, name, state }) => {
  const asked = await open(query);
  await expect.element(tab(name)).toHaveAttribute('aria-selected', 'true');
  expect(asked()).toEqual([state]);
  for (const [other, otherState] of [
    ['待收货', '3'],
    ['已完成', '7'],
    ['已取消', '2'],
  ]) {
    await tab(other).click();
    // The tab is already selected, so this second tap must send nothing: one state is expected for
    // two taps.
    await tab(other).click();
    expect(asked()).toEqual([otherState]);
  }
  await expect.element(order('已取消')).toBeVisible();
  await pages.push('/pages/scan/index');
  // A return fetches again and goes back to the tab the page was opened with, not the one last
  // chosen.
  await pages.back();
  await expect.element(tab(name)).toHaveAttribute('aria-selected', 'true');
  expect(asked()).toEqual([state]);
  await expect.element(order('待付款')).toBeVisible();
});

test('an order in three parts has one way to its details, and one from many pieces', async () => {
  await open('?ORDER_TYPE=1');
  await expect.element(order('待付款')).toBeVisible();
  const split = world.children[0].orders[1];
  const [part] = split.subOrders;
  // Replaced before 待收货 is tapped, because that tap fetches the order. The parts hold 3, 4 and 1
  // pieces.
  split.subOrders = [3, 4, 1].map((number, index) => ({
    ...part,
    subOrderId: `part-${index}`,
    list: [{ ...part.list[0], number }],
  }));
  await tab('待收货').click();
  await expect.element(order('part-2')).toBeVisible();

  // Only records where a tap would lead. The page stays in place, so the buttons can be tapped one
  // after another.
  const push = vi.spyOn(pages, 'push').mockResolvedValue(true);
  const buttons = [0, 1, 2].map((index) => order(`子订单号:part-${index}`).getByRole('button'));
  // Three pieces get no button, four get one with their number, and the last part carries the way
  // to the details. Both buttons lead to the details of the whole order.
  expect(buttons.map((some) => some.elements().map((one) => one.textContent?.trim()))).toEqual([
    [],
    ['共4件'],
    ['订单详情'],
  ]);
  const details = ['/pages/order/OrderDetail', { orderId: split.orderId, isVirTualGood: 2 }];
  await buttons[1].click();
  await buttons[2].click();
  expect(push.mock.calls).toEqual([details, details]);

  await tab('待付款').click();
  const [{ orderId }] = world.children[0].orders;
  await order(`主订单号:${orderId}`).getByRole('button').click();
  expect(push).toHaveBeenLastCalledWith('/pages/order/OnWaitingOrder', { orderId, isVirTualGood: 2 });
});

test('orders stay through a lost connection, and a tap fetches those that were asked for', async () => {
  await open();
  await expect.element(order('待付款')).toBeVisible();
  disturb('order.getMyOrderList', { lost: true });
  await tab('已完成').click();
  const retry = page.getByRole('button', { name: '加载失败，点击重试' });
  await expect.element(retry).toBeVisible();
  // The earlier orders remain under the retry button, although another tab is selected by now.
  await expect.element(order('待付款')).toBeVisible();
  calm();
  await retry.click();
  // The retry asks for the tab tapped last, so the orders of the first tab disappear.
  await expect.element(order('待付款')).not.toBeInTheDocument();
  await expect.element(order('已完成')).toBeVisible();

  world.children[0].orders = [];
  await tab('全部').click();
  await expect.element(page.getByText('暂无订单,快来下单吧!')).toBeVisible();
});

test('the answer for a tab that has been left is dropped', async () => {
  await open();
  await expect.element(order('待付款')).toBeVisible();
  // Holds back the answer for 已完成 only; `calm` follows the tap, so the next tab is answered
  // without delay.
  disturb('order.getMyOrderList', { late: 400 });
  await tab('已完成').click();
  calm();
  await tab('已取消').click();
  await expect.element(order('待付款')).not.toBeInTheDocument();
  // Waits longer than the delay of 400, so that the late answer has come in and would show if the
  // page took it.
  await new Promise((resolve) => setTimeout(resolve, 600));
  await expect.element(order('已取消')).toBeVisible();
  expect(order('已完成').elements()).toEqual([]);
});
