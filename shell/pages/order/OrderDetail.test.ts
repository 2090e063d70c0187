/*
 * Checks the page of a placed order and the page that follows its parcel. Both start from an order
 * with status 4, whose first part serves as the parcel. The tests change these live objects of the
 * demo server before the app starts, and the page then shows the result. For the tracking page
 * `track` also answers the `express/query` calls itself and records their queries, while other
 * requests go on to the demo server.
 */
import dayjs from 'dayjs';
import { afterEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import type { App } from 'vue';
import { device } from '#device';
import { pages } from '#shell/page';
import { start } from '#shell/start';
import { calm, disturb, world } from '../../../demo/api/index.ts';
import { useDemoServer } from '../../use/testing.ts';

let app: App;
afterEach(async () => {
  await pages.settled();
  app?.unmount();
});

const button = (name: string) => page.getByRole('button', { name });
/** A phone on which somebody looks at an order that is on its way. */
function prepare() {
  const sent = useDemoServer({ loggedIn: true });
  // Both the order and its part belong to the server's data, so changing them changes what the
  // page will be told.
  const order = world.children[0].orders.find(({ orderStatus }) => orderStatus === 4)!;
  return { sent, order, parcel: order.subOrders[0] };
}
const open = async (orderId: string, more = '') => {
  app = await start(`/pages/order/OrderDetail?orderId=${orderId}${more}`);
  await expect.element(page.getByRole('article').first()).toBeVisible();
};

// After-sales service is offered 29 days after payment and no longer after 31. Tracking needs a
// fitting status and an `expressNo`: status 4 with an empty one shows no button. The virtual order
// of the last row has no parcel to follow and hides the remark.
test.each([
  { paid: 29, orderStatus: 5, buttons: ['商品售后', '查看物流'] },
  { paid: 31, orderStatus: 8, buttons: ['查看物流'] },
  { paid: 31, orderStatus: 3, buttons: [] },
  { paid: 31, orderStatus: 4, expressNo: '', buttons: [] },
  { paid: 31, orderStatus: 9, buttons: [] },
  { paid: undefined, orderStatus: 2, buttons: [] },
  { paid: 1, orderStatus: 7, more: '&isVirTualGood=1', buttons: ['商品售后'] },
])('what can be done with an order: %o', async ({ paid, buttons, more, ...changes }) => {
  const { order, parcel } = prepare();
  // `changes` holds what is left of the row, the status and perhaps `expressNo`. It goes to the
  // part and not to the order, because the buttons belong to each part.
  Object.assign(parcel, changes);
  order.datePaid = paid === undefined ? undefined : dayjs().subtract(paid, 'day').format();
  order.remark = '放门口';
  await open(order.orderId, more);
  const shown = page.getByRole('article').getByRole('button').elements();
  // Compares the captions in order, so a button that is missing, extra or in another place fails
  // the row.
  expect(shown.map((one) => one.textContent?.trim())).toEqual(buttons);
  expect(page.getByText('付款时间:').elements()).toHaveLength(paid ? 1 : 0);
  expect(page.getByText('放门口').elements()).toHaveLength(more ? 0 : 1);
});

test('each part of an order unfolds by itself, and prices name coins and money', async () => {
  const { order, parcel } = prepare();
  const [goods] = parcel.list;
  const list = [
    { ...goods, coins: 5, quantity: 10 },
    { ...goods, coins: 5, quantity: 0 },
    { ...goods, coins: 0, quantity: 0 },
  ];
  // Each part gets its own `subOrderId`. The parts of 3 lines hide their last one, and the part of
  // 2 has nothing to unfold, hence two buttons.
  order.subOrders = [3, 3, 2].map((count, index) => ({
    ...parcel,
    subOrderId: `part-${index}`,
    list: list.slice(0, count),
  }));
  await open(order.orderId);
  const lines = () =>
    [0, 1, 2].map((index) =>
      page
        .getByRole('article')
        .nth(index)
        .getByRole('listitem')
        .elements()
        .map((line) => line.querySelector('b')?.textContent),
    );
  const [both, coins] = ['5币+¥10', '5币'];
  expect(lines()).toEqual([
    [both, coins],
    [both, coins],
    [both, coins],
  ]);
  expect(button('展开全部商品').elements()).toHaveLength(2);
  // `last` is the button of the second part. Its third line, free in coins and money, appears as
  // "¥0", while the first part stays folded.
  await button('展开全部商品').last().click();
  expect(lines()).toEqual([
    [both, coins],
    [both, coins, '¥0'],
    [both, coins],
  ]);
  expect(button('展开全部商品').elements()).toHaveLength(1);
});

// At a width of 375 the page tries to dial and shows the number if that fails. At 600 it doesn't
// try and says that this device can't call.
test.each([
  { width: 375, dials: true, says: [] },
  { width: 375, dials: false, says: ['请致电4000000000我知道了'] },
  { width: 600, dials: false, says: ['当前终端无法拨打电话确定'] },
])('service is called from a phone: %o', async ({ width, dials, says }) => {
  const { order } = prepare();
  Object.assign(device.screen.size, { width });
  const dial = vi.spyOn(device.links, 'dial').mockResolvedValue(dials);
  await open(order.orderId);
  await button('商品售后').click();
  await button('联系客服').click();
  const dialog = page.getByRole('dialog');
  // The text of a dialog includes the caption of its button, which is why the expected strings end
  // with it.
  await expect.poll(() => dialog.elements().map((one) => one.textContent)).toEqual(says);
  expect(dial.mock.calls).toEqual(width < 600 ? [['4000000000']] : []);
  for (const close of dialog.getByRole('button').all()) await close.click();
});

/** Opens the way of the parcel, of which the tracking service says this. */
async function track(says: object, subOrderId?: string, change: object = {}) {
  const { sent, order, parcel } = prepare();
  Object.assign(parcel, change);
  // Taken after `prepare`, so that it is the `fetch` of the demo server which the stub passes
  // other calls to.
  const demo = fetch;
  const asked: string[] = [];
  vi.stubGlobal('fetch', async (url: string, init?: RequestInit) => {
    if (!String(url).includes('express/query')) return demo(url, init);
    // The base address lets a relative URL be parsed too; an absolute one ignores it.
    asked.push(new URL(url, location.href).search);
    return Response.json(says);
  });
  const query = `orderId=${order.orderId}&subOrderId=${subOrderId ?? parcel.subOrderId}`;
  app = await start(`/pages/order/OrderProgress?${query}`);
  // The order has to be asked for first, since the number of the parcel and the phone for the
  // tracking query come from it.
  await vi.waitFor(() => expect(sent.some((call) => call.includes('orderInfo'))).toBe(true));
  return { asked, order, parcel };
}
const list = [
  { status: '已签收', time: '2026-05-04 18:30:00' },
  { status: '已揽收', time: '2026-05-03 18:30:00' },
];

// A `deliverystatus` of 3 gives the first entry a dark colour, and 2 gives it orange. The entries
// arrive newest first, so the first list item is the latest news.
test.each([
  { deliverystatus: '3', colour: 'rgb(53, 54, 60)' },
  { deliverystatus: '2', colour: 'rgb(245, 117, 0)' },
])('the newest news of a parcel stands out: %o', async ({ deliverystatus, colour }) => {
  const { asked, order, parcel } = await track({ result: { list, deliverystatus } });
  await expect.element(page.getByRole('listitem').first()).toHaveStyle({ color: colour });
  expect(page.getByRole('listitem').elements()).toHaveLength(2);
  await expect.element(page.getByText('顺丰')).toBeVisible();
  const query = Object.fromEntries(new URLSearchParams(asked[0]));
  expect(query).toMatchObject({ type: 'SFEXPRESS', number: parcel.expressNo, mobile: order.phone });
});

// An empty list gets a text of the page's own, while a `msg` from the service is shown as it came.
// The unfamiliar name 'NEW' doesn't keep the page from asking once.
test.each([
  { says: { result: { list: [], deliverystatus: '0' } }, shows: '暂无物流信息' },
  { says: { msg: '单号有误' }, shows: '单号有误' },
])('without news of the parcel: %o', async ({ says, shows }) => {
  const { asked } = await track(says, undefined, { expressName: 'NEW' });
  await expect.element(page.getByText(shows)).toBeVisible();
  expect(asked).toHaveLength(1);
});

test('a parcel that the order does not hold is not asked for', async () => {
  const { asked } = await track({ result: { list, deliverystatus: '3' } }, '1');
  // That no request is sent can't be awaited, so the test gives the page 200 ms in which a wrong
  // one would show up.
  await new Promise((resolve) => setTimeout(resolve, 200));
  expect(asked).toEqual([]);
  expect(page.getByRole('listitem').elements()).toEqual([]);
});

test('after a lost connection a tap shows the order, and the way of its parcel', async () => {
  const { order } = prepare();
  // A locator is looked up anew at each use, so this one serves the order page and later the
  // tracking page.
  const retry = button('加载失败，点击重试');
  disturb('order.getOrderInfo', { lost: true });
  app = await start(`/pages/order/OrderDetail?orderId=${order.orderId}`);
  await expect.element(retry).toBeVisible();
  calm();
  await retry.click();
  await expect.element(button('查看物流')).toBeVisible();

  disturb('services.getOrderRoadInfo', { lost: true });
  await button('查看物流').click();
  await expect.element(page.getByText('物流信息获取失败')).toBeVisible();
  calm();
  await retry.click();
  await expect.element(page.getByText('已揽收')).toBeVisible();
});
