/*
 * Follows a customer through the shop: its window, the list of goods, the details, the cart and
 * the paid voucher. `change` edits answers of the demo server and `disturb` makes calls fail, so
 * both are set before the step that fetches. What was sent is checked in the recorded calls, and
 * what was stored in the shared `world`.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import type { App } from 'vue';
import type { MallGoods, MallIndex } from '#shell/lib/api/mall';
import { pages } from '#shell/page';
import { start } from '#shell/start';
import { calm, disturb, world } from '../../../demo/api/index.ts';
import { useDemoServer } from '../../use/testing.ts';

let app: App;
afterEach(async () => {
  await pages.settled();
  app?.unmount();
});

const button = (name: string | RegExp) => page.getByRole('button', { name });
const top = () => pages.stack.at(-1);
const retry = () => button('加载失败，点击重试');
const home = '/pages/mall/mall-homepage/mall-homepage';
const list = '/pages/mall/mall-goods-list/mall-goods-list';
const detail = '/pages/mall/mall-goods-detail/mall-goods-detail';

/** Puts this into the answers of a call, found by the end of its path. */
function change<Result>(path: RegExp, edit: (result: Result) => unknown) {
  // Wraps the `fetch` that is in place now, so `useDemoServer` has to come first.
  const server = fetch;
  vi.stubGlobal('fetch', async (url: string, init?: RequestInit) => {
    const answer = await server(url, init);
    // Only the path is tested, without the query, so a pattern may end in `$` even for calls with
    // parameters.
    if (!path.test(new URL(url, location.href).pathname)) return answer;
    const body = await answer.json();
    // What `edit` returns replaces the result, so it has to spread the old one to keep the other
    // fields.
    return Response.json({ ...body, result: edit(body.result) });
  });
}

test('the shop window names prices as they are paid, and leads to goods, categories and cart', async () => {
  useDemoServer();
  // The four goods cover each mix of coins and money: only money gives ¥12.5, only coins 300, both
  // 300+ ¥9.9, and neither 0. `memberPrice` is 1 throughout and must not appear, as this customer
  // pays `nonmemberPrice`.
  change<MallIndex>(/mall\/index$/, (index) => ({
    ...index,
    categroies: Array.from({ length: 7 }, (_, id) => ({ id: id + 1, name: `分类${id + 1}`, icon: '' })),
    coinsGoods: [],
    hotGoods: [
      [0, 12.5],
      [300, 0],
      [300, 9.9],
      [0, 0],
    ].map(([coins, price], id) => ({
      ...index.hotGoods[0],
      id: 501 + id,
      name: `商品${id}`,
      coins,
      memberPrice: 1,
      nonmemberPrice: price,
    })),
  }));
  app = await start(home);
  const prices = [0, 1, 2, 3].map((id) => button(new RegExp(`商品${id}`)));
  for (const [i, price] of ['¥12.5', '300', '300+ ¥9.9', '0'].entries())
    await expect.element(prices[i]).toHaveTextContent(`商品${i}${price}`);
  // With `coinsGoods` empty, the heading of that section has to go too.
  expect(page.getByText('星芽币兑换推荐').elements()).toEqual([]);

  await button('购物车').click();
  await expect.element(page.getByText('请先登录')).toBeVisible();
  await button('暂不登录').click();
  await button('分类2').click();
  await vi.waitFor(() => expect(top()?.path).toBe(list));
  await expect.element(page.getByRole('tab', { name: '分类2' })).toHaveAttribute('aria-selected', 'true');
  // A guest has no coins to compare with, so this filter isn't offered.
  expect(button('我能兑换').elements()).toEqual([]);
});

test('after a lost connection a tap shows the shop window', async () => {
  useDemoServer({ loggedIn: true });
  disturb('mall.getMallIndexData', { offline: true });
  app = await start(home);
  await expect.element(retry()).toBeVisible();
  // The way to all goods stays open while the window itself can't be loaded.
  await expect.element(button('查看全部商品')).toBeVisible();
  calm();
  await retry().click();
  await expect.element(page.getByText('热卖推荐')).toBeVisible();
  await button('我能兑换').click();
  await vi.waitFor(() => expect(top()?.fullPath).toContain('exchangeType=1'));
});

test('goods are filtered by what the coins are enough for', async () => {
  const sent = useDemoServer({ loggedIn: true });
  // Takes the calls made since the last look and empties the list, so that an old request can't
  // satisfy a later check. A request for goods becomes `'1 368'`: exchange type 1, then 368 coins.
  const asked = () =>
    sent
      .splice(0)
      .map((call) => /mall\/goods\?.*ExchangeType=(\d).*Coins=(\d*)/.exec(call)?.slice(1).join(' '))
      .filter(Boolean);
  app = await start(`${list}?exchangeType=1`);
  const toggle = (name: string) => button(name);
  await expect.element(toggle('我能兑换')).toHaveAttribute('aria-pressed', 'true');
  await vi.waitFor(() => expect(asked()).toContain('1 368'));
  // The two switches add up to one type. Starting from 1 with only 我能兑换 on, turning on 全额兑换 gives
  // 3, turning off 我能兑换 leaves 2, and turning off the last gives 0.
  for (const [name, type] of [
    ['全额兑换', '3'],
    ['我能兑换', '2'],
    ['全额兑换', '0'],
  ]) {
    await toggle(name).click();
    await vi.waitFor(() => expect(asked()).toContain(`${type} 368`));
  }

  // A balance that can't be read hides no goods.
  disturb('user.getCoins', { offline: true });
  // Coming back to the list makes it read the balance and ask for goods again. As the balance now
  // fails, the type falls back from any filter to 0 and the coins are sent empty.
  await pages.push('/pages/scan/index');
  await pages.back();
  await vi.waitFor(() => expect(asked()).toContain('0 '));
});

test('a category without goods says so, and offers others for money', async () => {
  useDemoServer();
  disturb('mall.getMallGoodsList', { offline: true });
  app = await start(`${list}?categoryId=99`);
  await expect.element(page.getByText('加载失败，点击重试')).toBeVisible();
  calm();
  await page.getByText('加载失败，点击重试').click();
  await expect.element(page.getByText('没有找到符合条件的数据')).toBeVisible();
  // The search is limited to this region, so that the kite counts only as an offer beside the
  // empty category.
  const others = page.getByRole('region', { name: '您也可以选择直接购买' });
  await expect.element(others.getByRole('button', { name: /风筝/ })).toHaveTextContent('¥29.9');
});

/**
 * Gives the first specification of goods 502 a stock of 3 and the others none, each at 60 coins.
 * `more` comes last and so overrides any of these.
 */
const backpack = (more: object = {}) =>
  change<MallGoods>(/mall\/goods\/502$/, (goods) => ({
    ...goods,
    specifications: goods.specifications.map((one, i) => ({ ...one, stock: i ? 0 : 3, coins: 60, ...more })),
  }));

test('goods go to the order with their specification and number', async () => {
  useDemoServer({ loggedIn: true });
  backpack({ memberPrice: 0 });
  app = await start(`${detail}?id=502`);
  await button('立即兑换').click();
  await expect.element(page.getByRole('radio', { name: /樱花粉/ })).toBeDisabled();
  const more = button('增加');
  // The number starts at 1, so two taps reach the stock of 3 and the third is refused with the
  // hint while the number stays.
  for (let i = 0; i < 3; i++) await more.click();
  await expect.element(page.getByText('数量不能大于所选规格库存')).toBeVisible();
  await expect.element(page.getByRole('status').filter({ hasText: /^3$/ })).toBeVisible();
  await button('立即兑换/购买').click();
  await vi.waitFor(() => expect(top()?.path).toBe('/pages/order/OrderConfirm'));
  expect(top()?.query.text('isMiravoCoinPay')).toBe('true');
  // The order page receives its goods as JSON in the query. `presentPrice` is 0 from the changed
  // `memberPrice`, and `coins` is the 60 for one piece, not 180 for three.
  expect(JSON.parse(top()?.query.text('dataList') ?? '')).toMatchObject([
    { specificationId: 5020, goodsNumber: 3, price: 109, presentPrice: 0, coins: 60, shoppingCartType: 2 },
  ]);
});

test('goods go into the cart; too few coins are told', async () => {
  const sent = useDemoServer({ loggedIn: true });
  // Two pieces at 60 coins need 120 and exceed this balance, while a single one fits. It has to be
  // set before the start, since the page reads the balance when it opens.
  world.children[0].coins = 100;
  backpack();
  app = await start(`${detail}?id=502`);
  // The balance must have been asked for before the cart is tried, as the check compares against
  // it.
  await vi.waitFor(() => expect(sent.some((call) => call.includes('CoinsInfo'))).toBe(true));
  // The page's button opens the choice of specification, which has a button of the same name;
  // `first` means the page's own and `last` the one in the dialog.
  const open = () => button('加入购物车').first().click();
  await open();
  await button('增加').click();
  await button('加入购物车').last().click();
  await expect.element(page.getByText('您的星芽币余额不足(余额100)')).toBeVisible();
  await button('确定').click();
  await vi.waitFor(() => expect(page.getByRole('dialog').elements()).toEqual([]));

  // Opened anew, the number is back at 1, which is what ends up in the cart below.
  await open();
  disturb('cart.addToShoppingCart', { refuse: '商品已下架' });
  await button('加入购物车').last().click();
  await expect.element(page.getByText('商品已下架')).toBeVisible();
  // The dialog stayed open after the refusal, so the same button can simply be tapped again.
  calm();
  await button('加入购物车').last().click();
  await expect.element(page.getByText('商品加入购物车成功！')).toBeVisible();
  expect(world.children[0].cart).toMatchObject([{ specificationId: 5020, goodsNumber: 1 }]);
  await expect.element(button(/购物车\s*1$/)).toBeVisible();
});

test('a voucher is ordered at once, and only once when the answer gets lost', async () => {
  const sent = useDemoServer({ loggedIn: true });
  disturb('mall.getgoodsDetail', { offline: true });
  app = await start(`${detail}?id=510`);
  await expect.element(retry()).toBeVisible();
  calm();
  await retry().click();
  await expect.element(button('立即兑换')).toBeVisible();
  expect(button('加入购物车').elements()).toEqual([]);
  // The order is stored but its answer is lost. The page must find it and go on to the payment
  // without sending a second order.
  disturb('order.orderDirect', { lost: true });
  await button('立即兑换').click();
  await expect.element(button('支付星芽币')).toBeVisible();
  expect(sent.filter((call) => call === 'POST order/create')).toHaveLength(1);

  // The same for the payment: the coins may be taken only once, so success has to be recognised
  // without another payment call.
  disturb('payment.miravoCoins', { lost: true });
  await button('支付星芽币').click();
  await expect.element(page.getByText('订单支付成功')).toBeVisible();
  expect(sent.filter((call) => call === 'POST payment/coins')).toHaveLength(1);
  await button('确定').click();
  await vi.waitFor(() => expect(top()?.path).toBe('/pages/order/MyOrder'));
});
