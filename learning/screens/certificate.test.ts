/*
 * Checks that certificates can be paged and shared, that a child without one is told how to get
 * it, and that a failed request can be repeated. The tests change the state of the demo server
 * directly or let its requests fail with disturb, and calm ends the failure before the retry.
 */
import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { device } from '#device';
import { calm, disturb, world } from '../../demo/api/index.ts';
import { learningOf } from '../../demo/api/learning/state.ts';
import { router } from '../router.ts';
import { openWebApp } from '../testing.ts';

const share = () => page.getByRole('button', { name: '分享' });

test('each certificate can be looked at and shared', async () => {
  await openWebApp('/certificate');
  await expect.element(page.getByText('1 / 2')).toBeVisible();
  (page.getByText('Green Meadow 1').element() as HTMLElement).click(); // seen at the side
  await expect.element(page.getByText('2 / 2')).toBeVisible();

  disturb('messages.makeCertificateImage', { offline: true });
  // There is a share button for each certificate, so the second one belongs to the page just
  // reached.
  await share().nth(1).click();
  await expect.element(page.getByText('抱歉, 获取图片失败~')).toBeVisible();
  calm();
  await share().nth(1).click();
  await page.getByRole('button', { name: '微信好友' }).click();
  await vi.waitFor(() => expect(device.accounts.share).toHaveBeenCalledOnce(), 5000);
});

test('a child without certificates learns how to get one', async () => {
  await openWebApp('/taskCenter');
  // Emptied in place and before the screen opens, because the screen asks for the certificates on
  // arrival. That is why the test starts on another screen.
  learningOf(world.children[0]).certificates.length = 0;
  await router.push('/certificate');
  await expect.element(page.getByText('由老师在线颁发')).toBeVisible();
});

test('a lost connection leaves a way to ask again', async () => {
  // Set before the app opens, since the first request already has to fail.
  disturb('messages.fetchCertificates', { offline: true });
  await openWebApp('/certificate');
  const again = page.getByRole('button', { name: '刷新' });
  await expect.element(again).toBeVisible();
  calm();
  await again.click();
  await expect.element(page.getByText('1 / 2')).toBeVisible();
});
