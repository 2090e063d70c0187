/*
 * Takes the password form through its failures in turn, from unequal new passwords over a wrong
 * old one to a lost connection, and then to success. The form stays open throughout, so each step
 * starts from what the one before has left.
 */
import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { device } from '#device';
import { account } from '../../demo/account.ts';
import { calm, disturb, world } from '../../demo/api/index.ts';
import { router } from '../router.ts';
import { openWebApp } from '../testing.ts';

const submit = () => page.getByRole('button', { name: '确定' });
const hint = () => page.getByRole('alert').first();

async function fill(old: string, typed: string, again: string) {
  await page.getByPlaceholder('请输入原密码').fill(old);
  await page.getByPlaceholder('请输入新密码').fill(typed);
  await page.getByPlaceholder('再次输入新密码').fill(again);
}

test('two equal passwords and the right old one make the new one', async () => {
  const { asked } = await openWebApp('/settingCenter/password');
  // Gives the device a stored password, so that the end of the test can tell whether it was
  // replaced.
  device.secrets.set('pwd', account.password);
  await expect.element(submit()).toBeDisabled();
  await fill('', 'star2', 'star3');
  await submit().click();
  await expect.element(hint()).toHaveTextContent('两次填写的密码不一致');
  // Unequal passwords are found on the form itself, without a request to the server.
  expect(asked()).not.toContain('password');

  // The new passwords now agree, so the empty old one is what fails.
  await fill('', 'star2', 'star2');
  await submit().click();
  await expect.element(hint()).toHaveTextContent('旧密码错误');

  await fill(account.password, 'star2', 'star2');
  disturb('account.updatePassword', { offline: true });
  await submit().click();
  await expect.element(page.getByText(/无法上网|不稳定/)).toBeVisible();
  calm();
  await submit().click();
  await vi.waitFor(() => expect(router.currentRoute.value.name).toBe('settingCenter'), 10_000);
  // The server and the device must both hold the new password.
  expect([world.children[0].password, device.secrets.get('pwd')]).toEqual(['star2', 'star2']);
});
