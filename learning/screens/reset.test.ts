/*
 * Browser tests that set a new password from the login form and find the way back from the reset
 * form. They type and click in the running app while the demo server answers its requests, then
 * read the outcome from the page, the router and the demo `world`.
 */
import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { account } from '../../demo/account.ts';
import { calm, disturb, world } from '../../demo/api/index.ts';
import { router } from '../router.ts';
import { openWebApp } from '../testing.ts';

const button = (name: string | RegExp) => page.getByRole('button', { name });
const field = (placeholder: string) => page.getByPlaceholder(placeholder);
/**
 * Polls for up to ten seconds, because the route changes only once the request and the navigation
 * are over.
 */
const at = (name: string) => vi.waitFor(() => expect(router.currentRoute.value.name).toBe(name), 10_000);

test('a child who has forgotten its password sets another one with a code', async () => {
  await openWebApp('/login', { login: 'nobody' });
  await page.getByText('忘记密码？').click();
  await field('请输入学生账号').fill('12345');
  await button('获取验证码').click();
  await expect.element(page.getByText('此账号未绑定手机')).toBeVisible();
  await button('知道了').click();

  await field('请输入学生账号').fill(account.userName);
  await button('获取验证码').click();
  await expect.element(button('(59s)重新获取')).toBeDisabled();
  await field('请输入新密码').fill('moon5');
  await field('请再次输入密码').fill('moon5');
  await field('请输入验证码').fill('0000');
  await button('确定').click();
  await expect.element(page.getByRole('alert')).toHaveTextContent('验证码错误');

  await field('请输入验证码').fill(account.code);
  // This one call fails as if offline until `calm` runs. The fields aren't filled again before the
  // second try, so the form must keep its input after the failure.
  disturb('account.resetPassword', { offline: true });
  await button('确定').click();
  await expect.element(page.getByText(/无法上网|不稳定/)).toBeVisible();
  calm();
  await button('确定').click();
  await at('login');
  // Read from the demo server's own child, which shows that the new password arrived there.
  expect(world.children[0].password).toBe('moon5');
  await expect.element(button('登录')).toBeVisible();
});

test('the way back leads to the login form', async () => {
  await openWebApp('/login/reset', { login: 'nobody' });
  await button('返回').click();
  await expect.element(button('登录')).toBeVisible();
});
