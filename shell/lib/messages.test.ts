/*
 * Shows real messages in a browser and checks who may close them and what a dialog answers.
 */
import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { hideLoading, loading, modal, toast } from './messages';

test('a loading indicator ends by itself alone', async () => {
  const first = loading('保存中');
  const second = loading('发布中');
  // The second indicator has taken over, so this closes nothing.
  first();
  await expect.element(page.getByText('发布中')).toBeVisible();
  toast('网络已断开');
  // The toast has cleared the indicator, so neither this call nor the next takes the toast away.
  second();
  hideLoading();
  await expect.element(page.getByText('网络已断开')).toBeVisible();
  loading('加载中');
  hideLoading();
  await expect.element(page.getByText('加载中')).not.toBeVisible();
});

test('a question is answered with yes or no', async () => {
  for (const name of ['确定', '取消']) {
    const answer = modal({ content: '确定要放弃购买吗？', cancel: '取消' });
    await page.getByRole('button', { name }).click();
    expect(await answer).toBe(name === '确定');
  }
});
