/*
 * Opens the confirmation page with order lines in its query and follows them until an order is
 * placed, refused or given up. The main concern is that one purchase makes one order, even with
 * quick taps or a lost answer. For that the tests compare the requests in `sent` with the orders
 * in `world`, since a lost answer can leave an order behind that the page never heard of. Some
 * tests wrap `fetch` again on top of the demo server, so they must take hold of the current
 * `fetch` after `useDemoServer` has run.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import type { App } from 'vue';
import type { OrderLine } from '#shell/lib/goodsRules';
import { pages } from '#shell/page';
import { start } from '#shell/start';
import { calm, disturb, world } from '../../../demo/api/index.ts';
import { useDemoServer } from '../../use/testing.ts';

let app: App;
afterEach(async () => {
  await pages.settled();
  app?.unmount();
});

/**
 * A complete line to start from; the tests override just the fields they are about. Its stock of
 * 120 matters for the order of 500 pieces below.
 */
const kite: OrderLine = {
  id: 0,
  specificationId: 5070,
  goodsName: '风筝',
  specificationName: '1.2米',
  description: '',
  coverImgUrl: 'a.png',
  stock: 120,
  price: 49.9,
  presentPrice: 26.9,
  goodsNumber: 1,
  coins: 0,
  expressPrice: 10,
  shoppingCartType: 2,
};
/** Opens the page, and waits until it shows where the goods go. */
async function open(lines: Partial<OrderLine>[], more = '') {
  const dataList = encodeURIComponent(JSON.stringify(lines.map((line) => ({ ...kite, ...line }))));
  app = await start(`/pages/order/OrderConfirm?dataList=${dataList}${more}`);
}
const button = (name: string | RegExp) => page.getByRole('button', { name });
const pay = () => button('去支付').click();
const top = () => pages.stack.at(-1);
/**
 * Matches both ways to place an order, `order/create` for a single line and
 * `order/ShoppingCartOrder` for several, but not `order/check`.
 */
const placings = (sent: string[]) => sent.filter((call) => /POST order\/(create|Shop)/.test(call));

/** Puts a line into the child's cart. */
function intoCart(specificationId: number, more: object = {}) {
  // `more` comes last and so wins over the defaults. The copy in the cart gets `shoppingCartType`
  // 1, while the returned line keeps the 2 of `kite`.
  const line = { ...kite, id: world.nextId(), originalPrice: 49.9, specificationId, ...more };
  world.children[0].cart.push({ ...line, coins: line.coins ?? 0, shoppingCartType: 1 });
  return line;
}

test('shows the sums of what is ordered, and two quick taps place one order', async () => {
  const sent = useDemoServer({ loggedIn: true });
  // Before the discount the goods cost 2 × 59.9 + 20 = 139.8, and now 2 × 49.9 + 20 = 119.8, which
  // saves 20. Shipping counts once, as the larger of 10 and 8, and is waived, so the whole
  // advantage is 20 + 10 = 30.
  await open([
    { price: 59.9, presentPrice: 49.9, goodsNumber: 2 },
    { price: 20, presentPrice: 20, coins: 5, expressPrice: 8 },
  ]);
  await expect.element(page.getByText('星辰路66弄8号501室')).toBeVisible();
  // Whitespace is removed because a sum may be spread over several elements and lines of the
  // template.
  const text = document.body.textContent.replaceAll(/\s+/g, '');
  const sums = ['(原价)¥139.8', '共3件', '(原价)¥10', '-¥20.00', '小计:¥119.8', '实付:5币+¥119.8', '优惠¥30'];
  for (const sum of sums) expect(text).toContain(sum);

  await button(/订单备注/).click();
  await page.getByRole('textbox').fill('放门口');
  await button('保存备注').click();
  // Two native clicks run in the same task, before the page can render a loading state. Awaited
  // clicks of the locator would leave it time to do so and miss the case.
  const element = button('去支付').element() as HTMLElement;
  element.click();
  element.click();
  await vi.waitFor(() => expect(top()?.path).toBe('/pages/cash-desk/CashDesk'));
  expect(placings(sent)).toHaveLength(1);
  const [order] = world.children[0].orders;
  expect(order).toMatchObject({ remark: '放门口', addressee: '林女士' });
  expect(top()?.query.text('orderNum')).toBe(order.orderId);
  // Coins are part of this price, but money is due too, so the cash desk gets no coin flag.
  expect(top()?.query.has('isMiravoCoinPay')).toBe(false);
});

test('an order that stands although its answer got lost is not placed again', async () => {
  const sent = useDemoServer({ loggedIn: true });
  // With `lost` the server carries out the call and just its answer goes missing, so the order
  // exists although the page sees a failure.
  disturb('order.orderDirect', { lost: true });
  await open([{}]);
  await expect.element(page.getByText('林女士')).toBeVisible();
  await pay();
  await vi.waitFor(() => expect(top()?.path).toBe('/pages/cash-desk/CashDesk'));
  expect(placings(sent)).toHaveLength(1);
  expect(top()?.query.text('orderNum')).toBe(world.children[0].orders[0].orderId);
});

test('it is found by the next tap, too, and after a visit to the addresses', async () => {
  const sent = useDemoServer({ loggedIn: true });
  const before = world.children[0].orders.length;
  await open([{}]);
  await expect.element(page.getByText('林女士')).toBeVisible();
  // The connection is gone for good after the order has been sent.
  const server = fetch;
  let gone = false;
  vi.stubGlobal('fetch', async (url: string, init?: RequestInit) => {
    if (gone) throw new TypeError('offline');
    // The request that creates the order still reaches the server, and its answer is then dropped.
    // From there on each call fails before it is sent, so the page can't look up the order either.
    gone = url.includes('order/create');
    const answer = await server(url, init);
    if (gone) throw new TypeError('offline');
    return answer;
  });
  await pay();
  await expect.element(page.getByText('网络无响应，请稍后重试')).toBeVisible();
  // The button must have stopped loading before it is used again, or the later tap could come
  // while the first attempt is still running.
  await vi.waitFor(() => expect(button('去支付').element()).not.toHaveClass('van-button--loading'));
  expect(top()?.path).toBe('/pages/order/OrderConfirm');
  vi.stubGlobal('fetch', server);

  await page.getByText('林女士').click();
  await page.getByText('林先生').click();
  await expect.element(page.getByText('青竹路20号2单元302室')).toBeVisible();
  await vi.waitFor(() => expect(top()?.path).toBe('/pages/order/OrderConfirm'));
  await pages.settled();
  await pay();
  await vi.waitFor(() => expect(top()?.path).toBe('/pages/cash-desk/CashDesk'));
  // The second tap finds the order that already stands, although another address was chosen in
  // between. A page that compared the address as well would place a second one.
  expect(placings(sent)).toHaveLength(1);
  expect(world.children[0].orders).toHaveLength(before + 1);
});

test('a refusal is told, and the order can be placed again', async () => {
  const sent = useDemoServer({ loggedIn: true });
  // 500 pieces exceed the stock. It is the server that refuses them, as the two placings counted
  // at the end show.
  await open([{ goodsNumber: 500 }]);
  await expect.element(page.getByText('林女士')).toBeVisible();
  await pay();
  await expect.element(page.getByText('商品数量不足')).toBeVisible();
  disturb('order.orderDirect', { refuse: '商品已下架' });
  await pay();
  await expect.element(page.getByText('商品已下架')).toBeVisible();
  await vi.waitFor(() => expect(placings(sent)).toHaveLength(2));
  expect(top()?.path).toBe('/pages/order/OrderConfirm');
});

test('lines of the cart are ordered together, after a question when a price has changed', async () => {
  const sent = useDemoServer({ loggedIn: true });
  const lines = [intoCart(5050, { coins: 260 }), intoCart(5060, { coins: 180 })];
  // The page gets lines that cost coins and no money, 260 and 180, while the cart holds other
  // prices for them.
  const coinsOnly = lines.map((line) => ({ ...line, price: 39, presentPrice: 0 }));
  const server = fetch;
  // A `result` of true from the check makes the page ask before it goes on; other calls pass
  // through to the demo server.
  vi.stubGlobal('fetch', (url: string, init?: RequestInit) =>
    url.includes('order/check') ? Response.json({ code: 200, result: true }) : server(url, init),
  );
  await open(coinsOnly, '&isCart=1');
  await expect.element(page.getByText('林女士')).toBeVisible();
  await pay();
  await page.getByRole('dialog').getByRole('button', { name: '取消' }).click();
  // Declining the question must leave nothing behind, so no order has been sent at this point.
  expect(placings(sent)).toEqual([]);
  await pay();
  await button('继续下单').click();
  await vi.waitFor(() => expect(top()?.path).toBe('/pages/cash-desk/CashDesk'));
  expect(placings(sent)).toEqual(['POST order/ShoppingCartOrder']);
  expect(top()?.query.text('isMiravoCoinPay')).toBe('true');
  expect(world.children[0].cart).toEqual([]);
});

// The number of lines picks the request, not `isCart`: a single line from the cart is still sent
// to `order/create`. With nothing to pay, the cash desk is skipped.
test.each([
  { count: 1, sends: 'POST order/create' },
  { count: 2, sends: 'POST order/ShoppingCartOrder' },
])('$count free lines of the cart end in the order list', async ({ count, sends }) => {
  const sent = useDemoServer({ loggedIn: true });
  const free = Array.from({ length: count }, () => intoCart(5070, { price: 0, presentPrice: 0 }));
  await open(free, '&isCart=1');
  await expect.element(page.getByText('林女士')).toBeVisible();
  await pay();
  await vi.waitFor(() => expect(top()?.path).toBe('/pages/order/MyOrder'));
  expect(placings(sent)).toEqual([sends]);
});

test('without an address it asks for one; addresses that did not come are fetched again', async () => {
  useDemoServer({ loggedIn: true });
  // Emptied before the start, so once the retry succeeds the page learns that there is no address,
  // which it must tell apart from a failed fetch.
  world.children[0].addresses = [];
  disturb('order.getAddressList', { offline: true });
  await open([{}]);
  await expect.element(button('地址加载失败，点击重试')).toBeVisible();
  calm();
  await button('地址加载失败，点击重试').click();
  await expect.element(button('请填写收货地址')).toBeVisible();
  await pay();
  await button('去填写').click();
  await vi.waitFor(() => expect(top()?.path).toBe('/pages/address/AddressEdit'));
});

// No list, JSON that breaks off after `{"a"`, and a valid list whose line has no number of pieces.
// `readLines` turns that missing number into 0 and drops the line.
test.each(['', '?dataList=%7B%22a%22', '?dataList=[{}]'])(
  'opened with "%s" it has nothing to order',
  async (query) => {
    useDemoServer({ loggedIn: true });
    app = await start(`/pages/order/OrderConfirm${query}`);
    await expect.element(page.getByText('没有要下单的商品')).toBeVisible();
    expect(button('去支付').elements()).toEqual([]);
  },
);
