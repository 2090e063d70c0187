/*
 * Takes one unpaid order of the demo child to the cash desk and pays it, lets it expire or leaves
 * it. `open` changes the order in the demo world before the app starts, so page and server work
 * with the same data. The tests then follow the page stack and count the payments sent. The main
 * rule they guard is that neither impatient taps nor lost answers make the user pay twice.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import type { App } from 'vue';
import { device } from '#device';
import { pages } from '#shell/page';
import { start } from '#shell/start';
import { calm, disturb, world } from '../../../demo/api/index.ts';
import { useDemoServer } from '../../use/testing.ts';

let app: App;
// The app may still be moving to the next page when a test ends, so that has to finish before
// unmounting.
afterEach(async () => {
  await pages.settled();
  app?.unmount();
});

/**
 * The name may be part of a longer one here, as `exact` isn't set.
 */
const button = (name: string) => page.getByRole('button', { name });
const top = () => pages.stack.at(-1);
/** Opens it for an order of the child that waits for its payment. */
async function open(query = '', change: object = {}) {
  const sent = useDemoServer({ loggedIn: true });
  const [order] = world.children[0].orders;
  // Changes the demo server's own object and not a copy, so a test can also read from it what the
  // server did to the order.
  Object.assign(order, change);
  app = await start(`/pages/cash-desk/CashDesk?orderNum=${order.orderId}${query}`);
  // A function, so that it counts the payments up to the moment it's called.
  return { sent, order, payments: () => sent.filter((call) => call.includes('POST payment/coins')).length };
}

test.each([
  ['微信支付', 'wx'],
  ['支付宝支付', 'ali'],
])('%s opens one page to pay on, then the orders', async (name, use) => {
  const { order } = await open();
  // Keeps a real window from opening and records the address.
  const browser = vi.spyOn(device.links, 'openBrowser').mockImplementation(() => {});
  const element = button(name).element() as HTMLElement;
  // Two direct clicks in a row leave no time for the page to change in between, unlike clicks
  // through the locator, which are awaited. Still only one address may be opened.
  element.click();
  element.click();
  await vi.waitFor(() => expect(top()?.path).toBe('/pages/order/MyOrder'));
  expect(browser.mock.calls).toEqual([
    [expect.stringMatching(`/xy/index\\.html\\?orderId=${order.orderId}&use=${use}$`)],
  ]);
});

test('coins are paid once, whatever becomes of the answer', async () => {
  // Here the query marks the payment as one in coins, so the other ways to pay aren't offered.
  const { order, payments } = await open('&isMiravoCoinPay=true', { coins: 100, totalQuantity: 0 });
  const { coins } = world.children[0];
  expect(button('微信支付').elements()).toEqual([]);
  // The payment reaches the server but its answer doesn't come back, and asking about the order
  // fails too. The page can't know that the coins are gone.
  disturb('payment.miravoCoins', { lost: true });
  disturb('order.getOrderPayment', { offline: true });
  await button('支付星芽币').click();
  await expect.element(page.getByText('网络无响应，请稍后重试')).toBeVisible();
  // The next tap should meet a button that is ready again, not one still busy with the first try.
  await vi.waitFor(() => expect(button('支付星芽币').element()).not.toHaveClass('van-button--loading'));
  expect(order.orderStatus).toBe(3);
  calm();
  await button('支付星芽币').click();
  await expect.element(page.getByText('订单支付成功')).toBeVisible();
  // The second tap finds the order paid: still one payment sent, and the balance is down by 100
  // once, not by 200.
  expect([payments(), world.children[0].coins]).toEqual([1, coins - 100]);
  await button('确定').click();
  await vi.waitFor(() => expect(top()?.path).toBe('/pages/order/MyOrder'));
});

test('too few coins are told, and can be paid later', async () => {
  const { payments } = await open('&isMiravoCoinPay=500', { coins: 500, totalQuantity: 0 });
  await button('支付星芽币').click();
  await expect.element(page.getByText('星芽币余额不足')).toBeVisible();
  // Stands for coins gained in the meantime. The refused try took nothing, so the next one is sent
  // anew and two payments are counted, in contrast to the test before.
  world.children[0].coins = 500;
  await vi.waitFor(() => expect(button('支付星芽币').element()).not.toHaveClass('van-button--loading'));
  await button('支付星芽币').click();
  await expect.element(page.getByText('订单支付成功')).toBeVisible();
  expect(payments()).toBe(2);
  await button('确定').click();
});

test('an order whose time has run out leads to the cart', async () => {
  // The end of the time to pay lies a minute in the past when the page opens.
  await open(`&payExp=${new Date(Date.now() - 60_000).toISOString()}`);
  await expect.element(page.getByText('订单超时')).toBeVisible();
  await button('确定').click();
  await vi.waitFor(() => expect(top()?.path).toBe('/pages/shopping-cart/ShoppingCart'));
});

// Without an end, or with one that isn't a date, the page counts down from 30 minutes; a second
// later the timer reads 29 minutes and some seconds.
test.each(['', '&payExp=soon'])(
  'opened with "%s" there is half an hour; leaving asks first',
  async (query) => {
    await open(query);
    await expect.element(page.getByRole('timer')).toHaveTextContent(/^29分\d+秒$/);
    await button('关闭').click();
    await button('取消').click();
    expect(top()?.path).toBe('/pages/cash-desk/CashDesk');
    // The first question must have left the screen, or the next taps could meet its buttons.
    await vi.waitFor(() => expect(button('取消').elements()).toEqual([]));
    await button('关闭').click();
    await button('确定').click();
    await vi.waitFor(() => expect(top()?.fullPath).toBe('/pages/order/MyOrder?ORDER_TYPE=1'));
  },
);
