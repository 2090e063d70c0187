/*
 * Checks that exchanging coins takes them once, whatever happens to the answer. The tests lose the
 * answer, leave the screen while it is on its way, or refuse the amount, and then compare the
 * receipt on the screen with the coins on the demo server.
 */
import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { calm, disturb, world } from '../../demo/api/index.ts';
import { learningOf } from '../../demo/api/learning/state.ts';
import { router } from '../router.ts';
import { openWebApp } from '../testing.ts';

const amount = () => page.getByPlaceholder('0');
const confirm = () => page.getByRole('button', { name: '确定' });

test('coins are taken once, though the answer gets lost, and the receipt tells how many', async () => {
  await openWebApp('/exchangeGift');
  const [child] = world.children;
  child.coins = 1500;
  await expect.element(page.getByText('星芽英语徐汇校区')).toBeVisible();
  // Minus zero equals zero, so there is nothing to exchange and the button stays disabled.
  await amount().fill('-0');
  await expect.element(confirm()).toBeDisabled();
  await amount().fill('1000');
  // The server takes the coins although its answer is lost, so the receipt has to appear without
  // taking them again.
  disturb('points.exchangeForGift', { lost: true });
  await confirm().click();
  await expect.element(page.getByText('-1,000')).toBeVisible();
  // 1500 less 1000 leaves 500, and the new exchange joins the one that was there before.
  expect([child.coins, learningOf(child).exchanges.length]).toEqual([500, 2]);

  await page.getByRole('button', { name: '返回' }).click();
  await expect.element(page.getByText('余额：500')).toBeVisible();
  await router.push('/exchangeDetail');
  await expect.element(page.getByText('1000星芽币')).toBeVisible();
});

test('a child that left too early finds its receipt, and pays no second time', async () => {
  await openWebApp('/exchangeGift');
  const [child] = world.children;
  const { coins } = child;
  await amount().fill('20');
  disturb('points.exchangeForGift', { late: 500 });
  await confirm().click();
  // Waits until the button shows that the request is on its way. Leaving earlier would not test a
  // payment left halfway. query() gives null instead of throwing while the button is missing.
  await vi.waitFor(() => expect(page.getByRole('button', { name: '请稍等...' }).query()).not.toBeNull());
  await router.push('/userCenter');
  await vi.waitFor(() => expect(child.coins).toBe(coins - 20));
  await router.push('/exchangeGift');
  // The receipt of the payment left behind comes up on return, with no second click on the button.
  await expect.element(page.getByText('-20')).toBeVisible();
  expect(child.coins).toBe(coins - 20);
});

test('only a refusal says that there are too few coins', async () => {
  await openWebApp('/exchangeGift');
  const [child] = world.children;
  const { coins } = child;
  await amount().fill('99999999');
  disturb('points.exchangeForGift', { offline: true });
  await confirm().click();
  await expect.element(page.getByText(/无法上网|不稳定/)).toBeVisible();
  // A lost connection says nothing about the balance, so the alert must stay away until the server
  // has refused.
  expect(page.getByRole('alert').query()).toBeNull();
  calm();
  await confirm().click();
  await expect.element(page.getByRole('alert')).toHaveTextContent('当前余额不足，请重新输入');
  await expect.element(amount()).toHaveValue('99999999');
  expect(child.coins).toBe(coins);
});
