/*
 * Drives the exchange page in the browser against the demo server, from opening it to the order.
 * `path` builds an address that carries two schools as JSON, and `useDemoServer` returns the list
 * of sent calls, in which `placings` counts the orders. The tests also read and change the shared
 * `world`, where the child's orders and used codes are kept.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import type { App } from 'vue';
import { address, pages } from '#shell/page';
import { start } from '#shell/start';
import { calm, disturb, world } from '../../../demo/api/index.ts';
import { useDemoServer } from '../../use/testing.ts';

let app: App;
afterEach(async () => {
  await pages.settled();
  app?.unmount();
});

const button = (name: string) => page.getByRole('button', { name });
const top = () => pages.stack.at(-1)?.path;
const institutions = [
  { institutionId: '1001', institutionName: '徐汇校区', address: '星辰路1号' },
  { institutionId: '1002', institutionName: '西湖校区', address: '青竹路9号' },
];
const path = (isHeadquarters: boolean) => {
  const query = { codeId: 'XYH12', specificationId: 901, isHeadquarters };
  const values = { ...query, institutions: JSON.stringify(institutions) };
  return `/pages/exchange-detail/exchange-detail${address('', values)}` as `/pages/exchange-detail/exchange-detail?${string}`;
};
const placings = (sent: string[]) => sent.filter((call) => call === 'POST order/create').length;

test('goods are sent to the address that was chosen, once', async () => {
  const sent = useDemoServer({ loggedIn: true });
  const { orders } = world.children[0];
  const before = orders.length;
  app = await start(path(true));
  await page.getByText('林女士').click();
  await page.getByText('林先生').click();
  // Tapping 林先生 leaves the address page, so the exchange page must be on top again before its text
  // is checked.
  await vi.waitFor(() => expect(top()).toBe('/pages/exchange-detail/exchange-detail'));
  await expect.element(page.getByText('林先生')).toBeVisible();
  await pages.settled();

  // The answer to the order gets lost although the order itself is stored. The page must still
  // reach the order list with one call sent and one order more than before.
  disturb('order.orderDirect', { lost: true });
  await button('立即兑换').click();
  await vi.waitFor(() => expect(top()).toBe('/pages/order/MyOrder'));
  expect(placings(sent)).toBe(1);
  expect(orders).toHaveLength(before + 1);
  expect(orders[0]).toMatchObject({ addressee: '林先生', orderStatus: 3 });
});

test('goods are handed out at a school; a used code is refused', async () => {
  const sent = useDemoServer({ loggedIn: true });
  world.children[0].usedCodes.add('XYH12');
  disturb('goods.getExchangeGoodsDetail', { offline: true });
  app = await start(path(false));
  await expect.element(button('加载失败，点击重试')).toBeVisible();
  calm();
  await button('加载失败，点击重试').click();
  // No school is chosen yet, so this tap only brings up the hint. The tap after choosing sends the
  // single order call, which the used code then makes fail.
  await button('立即兑换').click();
  await expect.element(page.getByText('请选择领取的学校')).toBeVisible();
  await page.getByText('西湖校区').click();
  await button('立即兑换').click();
  await expect.element(page.getByText('兑换码已使用')).toBeVisible();
  expect(placings(sent)).toBe(1);
  await button('暂不兑换').click();
  await vi.waitFor(() => expect(top()).toBe('/pages/base/base'));
});
