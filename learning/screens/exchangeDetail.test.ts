/*
 * Checks the list of past exchanges when it is long, empty, or cannot be loaded. openRecords puts
 * a chosen number of equal records on the demo server and then opens the list from the exchange
 * screen.
 */
import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { calm, disturb, world } from '../../demo/api/index.ts';
import { learningOf } from '../../demo/api/learning/state.ts';
import { router } from '../router.ts';
import { openWebApp } from '../testing.ts';

async function openRecords(count: number) {
  await openWebApp('/exchangeGift');
  const { exchanges } = learningOf(world.children[0]);
  exchanges.length = 0;
  // The records are equal down to the time, so a list that told its rows apart by time would lose
  // some of them.
  for (let i = 0; i < count; i++) exchanges.push({ coins: 12345, createTime: '2026-03-01T08:05:00' });
  await page.getByText('兑换记录').click();
}

test('all exchanges are there, also those of one minute', async () => {
  await openRecords(12);
  const rows = page.getByText('12,345星芽币');
  await expect.element(rows.nth(9)).toBeInTheDocument();
  rows.nth(9).element().scrollIntoView();
  await expect.element(page.getByText('到底咯~')).toBeInTheDocument();
  // elements() does not wait, so the count comes after the mark at the end of the list has
  // appeared.
  expect(rows.elements()).toHaveLength(12);
  await page.getByRole('button', { name: '返回' }).click();
  await expect.element(page.getByText('兑换星芽币')).toBeVisible();
});

test('without an exchange it says so, but not while the connection is lost', async () => {
  await openRecords(0);
  await expect.element(page.getByText('暂无记录~')).toBeVisible();
  // Leaves the list and opens it anew, so that it asks the server again, this time without a
  // connection.
  await router.push('/exchangeGift');
  disturb('points.fetchExchangeHistory', { offline: true });
  await router.push('/exchangeDetail');
  const again = page.getByRole('button', { name: '刷新' });
  await expect.element(again).toBeVisible();
  calm();
  await again.click();
  await expect.element(page.getByText('暂无记录~')).toBeVisible();
});
