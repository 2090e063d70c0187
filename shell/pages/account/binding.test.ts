/*
 * Follows those whose login lacks something: a stranger from WeChat or Apple who has to be tied to
 * an account, and a child without a phone number. `signIn` brings the app from the login page to
 * the binding page, and `getCode` fills in number and code there. The tests then bind by password
 * or by code, and look both at the page stack and at the demo `world` to see which account got the
 * identity. `askForNumber` skips the login page and puts the tokens straight into the store.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import type { App } from 'vue';
import { device } from '#device';
import { account } from '../../../demo/account.ts';
import { calm, disturb, type Trouble, world } from '../../../demo/api/index.ts';
import { newcomer } from '../../../demo/api/world/child.ts';
import { pages } from '#shell/page';
import { start } from '#shell/start';
import { setStored, useStore } from '#shell/store';
import { useDemoServer } from '../../use/testing.ts';

const tabHost = '/pages/base/base';
const newNumber = '13900000009';
let app: App;
afterEach(() => app.unmount());

const field = (name: string) => page.getByRole('textbox', { name });
const button = (name: string) => page.getByRole('button', { name, exact: true });
const paths = () => pages.stack.map(({ path }) => path);

async function getCode(mobile: string) {
  await field('请输入手机号').fill(mobile);
  await button('获取验证码').click();
  // The name is matched in part because a count stands before these words. Seeing the button
  // disabled shows that the request went through before the code is typed.
  await expect.element(page.getByRole('button', { name: '后重新获取' })).toBeDisabled();
  await field('请输入短信验证码').fill(account.code);
}

/** Signs in with an identity that the server doesn't know. */
async function signIn(type: 'wechat' | 'apple') {
  useDemoServer();
  vi.mocked(device.accounts.wechat.login).mockResolvedValue({ accessToken: 'w', openId: 'strange' });
  vi.mocked(device.accounts.apple.login).mockResolvedValue({ accessToken: 'a', openId: 'strange' });
  // Both mocks give the same `openId`, so the platform and the button clicked below decide which
  // way is tested.
  device.app.info.platform = type === 'apple' ? 'ios' : 'android';
  app = await start('/pages/account/Login');
  useStore().categoryId.hideWechatLoginButton = false;
  await page.getByRole('checkbox').click({ position: { x: 9, y: 9 } }); // beside the links
  await button(type === 'apple' ? '通过 Apple 登录' : '微信登录').click();
  await expect.poll(() => paths().at(-1)).toBe('/pages/account/AccountBind');
  // The stack names the new page before the change to it has ended. Waiting here keeps the tests
  // from typing into a page that is still moving.
  await pages.settled();
}

test.each<['wechat' | 'apple', Trouble, string]>([
  ['wechat', { refuse: '账号已停用' }, '账号已停用'],
  ['apple', { offline: true }, '网络无响应，请稍后重试'],
])('a stranger from %s gets its account by the password, also after %o', async (type, trouble, text) => {
  await signIn(type);
  const bind = button('绑定并验证登录');
  await expect.element(bind).toBeDisabled();
  await field('请输入学员账号或手机号').fill(account.userName);
  // A name alone enables the button, so the missing password is reported only after the click.
  await bind.click();
  await expect.element(page.getByText('账号或密码错误')).toBeVisible();

  await field('请输入登录密码').fill(account.password);
  disturb(`account.${type}Bind`, trouble);
  await bind.click();
  await expect.element(page.getByText(text)).toBeVisible();
  await expect.element(field('请输入登录密码')).toHaveValue(account.password);
  // A failed binding must not leave the learner half logged in.
  expect(useStore().tokenInfo).toEqual({});
  calm();
  await bind.click();
  await expect.poll(paths).toEqual([tabHost]);
  expect(useStore().userInfo.studentId).toBe(world.children[0].studentId);
  // The identity is added to the existing child, so the next login with it needs no binding.
  expect(world.children[0].identities).toContain('strange');
});

test.each([
  ['a new number', undefined, '/pages/account/PasswordSet'],
  ['one whose registration stopped after the password', 'first123', '/pages/account/InfoFilling'],
])('%s goes on with its registration', async (_, password, next) => {
  await signIn('wechat');
  // Without a password nobody in `world` has the number yet, so the child found at the end was
  // made by the binding. With 'first123' the child exists already, and only the name and the other
  // details are left to fill in.
  if (password) world.children.push(Object.assign(newcomer('70001', newNumber), { password }));
  // Text left in the password form must not disturb the login by code.
  await field('请输入学员账号或手机号').fill('typed before');
  await button('验证码登录').click();
  await getCode(newNumber);
  // Three digits are one too few, and the page asks for four. The right code must still work
  // afterwards.
  await field('请输入短信验证码').fill('123');
  await button('绑定并验证登录').click();
  await expect.element(page.getByText('请输入正确的4位验证码')).toBeVisible();
  await field('请输入短信验证码').fill(account.code);
  await button('绑定并验证登录').click();
  await expect.poll(() => paths().at(-1)).toBe(next);
  expect(world.childByPhone(newNumber)?.identities).toEqual(['strange']);
});

/** A child that logged in without a phone number. */
async function askForNumber() {
  const child = newcomer('70001');
  world.children.push(child);
  setStored('tipAgreement', true); // else the question for the agreements opens over the next page
  app = await start('/pages/account/PhoneBind');
  useStore().updateTokenInfo(world.tokensFor(child));
}

test('an account without a number needs a free one, or may go without', async () => {
  const sent = useDemoServer();
  await askForNumber();
  // The demo account's own name serves as a number that is already taken.
  await field('请输入手机号').fill(account.userName);
  await button('获取验证码').click();
  await expect.element(page.getByText('手机号已有绑定账号')).toBeVisible();
  await button('跳过').click();
  await expect.poll(() => paths()[0]).toBe(tabHost);
  // The pattern covers both the request for a code and the binding itself. Neither may go out for
  // a taken number, nor when the learner skips the page.
  expect(sent.filter((call) => /mobile\/(code|bind)/.test(call))).toEqual([]);
});
