/*
 * Checks the list of coin records: loading in portions of fifty, the tabs for income and spending,
 * and the retry after a lost connection. The tests replace `coinEntries` of the demo child, and
 * the page shows the new entries once it fetches again.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import type { App } from 'vue';
import { start } from '#shell/start';
import { calm, disturb, world } from '../../../../demo/api/index.ts';
import { useDemoServer } from '../../../use/testing.ts';

let app: App;
afterEach(() => app?.unmount());

const path = '/pages/personal/trading-record/tradingRecord';
const rows = () => page.getByRole('listitem').elements();
const tab = (name: string) => page.getByRole('tab', { name });

test('fifty records come at a time', async () => {
  const sent = useDemoServer({ loggedIn: true });
  const [child] = world.children;
  // Only the first entry has type 999, for which there is no name; its row therefore starts with
  // the amount. The amounts run from 50 down to 1.
  child.coinEntries = Array.from({ length: 50 }, (_, i) => ({
    CoinsType: i ? 1 : 999,
    Coins: 50 - i,
    ProductId: 3,
    Date: '2026-03-01 10:00:00',
  }));
  app = await start(path);
  await vi.waitFor(() => expect(rows()).toHaveLength(50));
  expect(
    rows()
      .map((row) => row.textContent)
      .slice(0, 2),
  ).toEqual(['+50星芽乐园2026-03-01 10:00:00', '每日打卡+49星芽乐园2026-03-01 10:00:00']);
  // Exactly fifty rows could mean that more follow, so the button is offered. The next portion is
  // empty, which ends the list without adding a row.
  await page.getByRole('button', { name: '加载更多' }).click();
  await expect.element(page.getByText('已显示全部')).toBeVisible();
  expect(rows()).toHaveLength(50);

  child.coinEntries = [{ CoinsType: 11, Coins: -120, ProductId: 3, Date: '2026-03-01' }];
  // Forgets the earlier calls, so that the check below sees just what the tab for income sends,
  // which is nothing.
  sent.length = 0;
  await tab('收入').click();
  expect(sent).toEqual([]);
  await tab('支出').click();
  // The new entry shows, so this tab has fetched its own records. The minus sign stands apart from
  // the amount.
  await vi.waitFor(() => expect(rows()[0]).toHaveTextContent('兑换商品- 120'));
});

test('without their names the records still show; after a lost connection a tap fetches them', async () => {
  useDemoServer({ loggedIn: true });
  disturb('files.getCoinsChannel', { offline: true });
  disturb('user.getCoinsGroupList', { offline: true });
  app = await start(path);
  const retry = page.getByRole('button', { name: '加载失败，点击重试' });
  await expect.element(retry).toBeVisible();
  calm();
  // One tap is enough, although two different calls had failed.
  await retry.click();
  await expect.element(page.getByText('+5', { exact: true })).toBeVisible();
  world.children[0].coinEntries = [];
  await tab('支出').click();
  await expect.element(page.getByText('暂无记录')).toBeVisible();
});
