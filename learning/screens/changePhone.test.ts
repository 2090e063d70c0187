/*
 * Checks the form that binds a new phone number: what it accepts as a number, the wait between two
 * codes, and what happens when the connection or an answer is lost. The start of that wait is kept
 * in local storage, so it outlives the form, and the tests read or set it there.
 */
import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { account } from '../../demo/account.ts';
import { calm, disturb, world } from '../../demo/api/index.ts';
import { getLocalItem, setLocalItem } from '../lib/storage.ts';
import { router } from '../router.ts';
import { openWebApp } from '../testing.ts';

const button = (name: string | RegExp) => page.getByRole('button', { name });
const field = (placeholder: string | RegExp) => page.getByPlaceholder(placeholder);
const phone = () => field('请输入新的手机号码');
const next = '13900000008';

test('a code sent to the new number binds it, though the answer gets lost', async () => {
  await openWebApp('/settingCenter/phone');
  // Ten digits are one too few, so no code can be asked for.
  await phone().fill('1390000000');
  await expect.element(button('获取验证码')).toBeDisabled();
  // The length is right here, but a number starting with 12 is refused with a message.
  await phone().fill('12900000008');
  await expect.element(page.getByRole('alert')).toHaveTextContent('请输入正确的手机号码');
  await expect.element(button('获取验证码')).toBeDisabled();
  // Spaces and hyphens are dropped while typing, so this becomes 13900000008.
  await phone().fill('139 0000-0008');
  await expect.element(phone()).toHaveValue(next);
  await button('获取验证码').click();
  await expect.element(button('(59s)重新获取')).toBeDisabled();

  await field('请输入验证码').fill(account.code);
  await field(/用于验证/).fill('wrong');
  await button('确定').click();
  await expect.element(page.getByRole('alert')).toHaveTextContent('密码错误');
  await field(/用于验证/).fill(account.password);
  // The server makes the change but its answer does not arrive. The form must still end as a
  // success.
  disturb('account.updateMobile', { lost: true });
  await button('确定').click();
  await vi.waitFor(() => expect(router.currentRoute.value.name).toBe('settingCenter'), 10_000);
  await expect.element(page.getByText(next)).toBeVisible();
  expect(world.children[0].info.mobile).toBe(next);
});

test('without a connection all that was typed stays', async () => {
  await openWebApp('/settingCenter/phone');
  await phone().fill(next);
  disturb('account.sendSmsCode', { offline: true });
  await button('获取验证码').click();
  await expect.element(page.getByText(/无法上网|不稳定/)).toBeVisible();
  // A code that was not sent starts no wait, so the child can ask again at once.
  expect(getLocalItem('VerifyCodeStartTimeChangePhone')).toBeNull();
  calm();
  await button('获取验证码').click();
  await expect.element(button(/重新获取/)).toBeDisabled();
  await expect.element(phone()).toHaveValue(next);
});

test('the minute between two codes goes on while the form is closed', async () => {
  // Of 60 seconds 30.5 have passed, which leaves 29.5. The pattern below takes 20 to 29, so a slow
  // start of the app does not break the test.
  setLocalItem('VerifyCodeStartTimeChangePhone', Date.now() - 30_500);
  await openWebApp('/settingCenter/phone');
  await phone().fill(next);
  await expect.element(button(/^\(2\ds\)重新获取/)).toBeDisabled();
});
