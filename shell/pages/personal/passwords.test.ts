/*
 * Checks the pages that set a password or bind a phone number, against the demo server. `open`
 * comes first; `getCode` and `typePassword` then fill the parts that these pages have in common.
 * Results are read from three places: the screen, the demo world with its passwords and sent
 * codes, and the page stack.
 */
import { afterEach, expect, test } from 'vitest';
import { page } from 'vitest/browser';
import type { App } from 'vue';
import { account } from '../../../demo/account.ts';
import { calm, disturb, world } from '../../../demo/api/index.ts';
import { pages } from '#shell/page';
import { start } from '#shell/start';
import { useStore } from '#shell/store';
import { useDemoServer } from '../../use/testing.ts';

const recover = '/pages/personal/recover-password/RecoverPassword';
const create = '/pages/personal/create-password/CreatePassword';
const change = '/pages/personal/change-password/ChangePassword';
const binding = '/pages/personal/phone-binding/PhoneBinding';
const saved = '新密码保存成功，请使用新密码重新登录';
let app: App | undefined;
afterEach(() => app?.unmount());

const field = (name: string) => page.getByRole('textbox', { name, exact: true });
const button = (name: string) => page.getByRole('button', { name, exact: true });
const top = () => pages.stack.at(-1)?.fullPath;

async function open(path: string, loggedIn = true) {
  const sent = useDemoServer({ loggedIn });
  app = await start(path);
  return sent;
}
/**
 * The disabled button with its countdown shows that the code was sent, so the field is filled only
 * after that. The name is matched in part, because the seconds before it change.
 */
async function getCode() {
  await button('获取验证码').click();
  await expect.element(page.getByRole('button', { name: '后重新获取' })).toBeDisabled();
  await field('请输入短信验证码').fill(account.code);
}
async function typePassword(password = 'new1234') {
  await field('请输入新密码').fill(password);
  await field('请再次输入新密码').fill(password);
}

// Each row has the page, the text after success, and the step by which the user proves who they
// are. The steps are functions, as the fields don't exist before the page is open.
test.each([
  ['a forgotten one', recover, saved, () => field('请输入手机号').fill(account.userName).then(getCode)],
  ['the first one', create, '密码创建成功，请使用新密码重新登录', getCode],
  ['by the current one', change, saved, () => field('请输入当前密码').fill(account.password)],
  ['by a code', change, saved, () => button('使用验证码').click().then(getCode)],
])('sets a new password: %s', async (_, path, text, prove) => {
  // Only the page for a forgotten password is opened as a guest.
  await open(path, path !== recover);
  await expect.element(button('保存密码')).toBeDisabled();
  await prove();
  await typePassword();
  await button('保存密码').click();
  await expect.element(page.getByText(text)).toBeVisible();
  expect(world.children[0].password).toBe('new1234');
  await button('确定').click();
  await expect.poll(top).toBe('/pages/account/Login?usePassword=1');
  // The login page lies directly on the base page, so going back can't lead to the password page
  // again.
  expect(pages.stack.map((one) => one.path)).toEqual(['/pages/base/base', '/pages/account/Login']);
  expect(useStore()).toMatchObject({ tokenInfo: {}, userInfo: {} });
});

test('nothing is lost after a refusal or a lost connection', async () => {
  const sent = await open(recover, false);
  await field('请输入手机号').fill(account.userName);
  disturb('account.sendCode', { lost: true });
  await button('获取验证码').click();
  await expect.element(page.getByText('网络无响应，请稍后重试')).toBeVisible();
  calm();
  await getCode();
  await typePassword();
  await field('请再次输入新密码').fill('new12345');
  await button('保存密码').click();
  await expect.element(page.getByText('密码两次输入不一致')).toBeVisible();
  await field('请再次输入新密码').fill('new1234');
  // Two different passwords are noticed on the page itself; nothing was sent to the server.
  expect(sent.filter((call) => call.includes('reset'))).toEqual([]);
  disturb('account.resetPassword', { refuse: '验证码已过期' });
  await button('保存密码').click();
  await expect.element(page.getByText('验证码已过期')).toBeVisible();
  // What was typed survives the refusal and the button stays enabled, so the user can try again at
  // once.
  await expect.element(field('请输入新密码')).toHaveValue('new1234');
  await expect.element(button('保存密码')).toBeEnabled();
});

test('changing the way of proof empties the fields', async () => {
  await open(change);
  await typePassword();
  await button('使用验证码').click();
  await expect.element(field('请输入新密码')).toHaveValue('');
  await button('获取验证码').click();
  await expect.element(page.getByText('短信验证码已发送至您账号绑定的138****0001手机')).toBeVisible();
  // This code must not turn up in the password field after the switch back.
  await field('请输入短信验证码').fill('1234');
  await button('使用密码').click();
  await expect.element(field('请输入当前密码')).toHaveValue('');
});

test.each([create, change])('%s asks for a phone number first, and sends the code there', async (path) => {
  const mobile = '13900000009';
  await open(path);
  const [{ info }] = world.children;
  // Removes the number on the server side; the fetch below then brings the change into the store,
  // which the page reads.
  info.mobile = undefined;
  await useStore().fetchUserInfo();
  // The page for the first password asks for a code from the start, the other one only after this
  // switch.
  if (path === change) await button('使用验证码').click();
  await button('获取验证码').click();
  await expect.element(page.getByText('请先绑定手机号')).toBeVisible();
  await button('去绑定').click();
  await expect.poll(top).toBe(binding);
  await pages.settled();
  await field('请输入手机号').fill(mobile);
  await getCode();
  await button('确认绑定').click();
  await expect.element(page.getByText('绑定成功')).toBeVisible();
  await button('确定').click();
  await expect.poll(top).toBe(path);
  await pages.settled();
  // Binding has used up its own code. The set is empty here, so the number found in it below must
  // come from the password page.
  expect(world.codesSent.size).toBe(0);
  await getCode();
  expect([...world.codesSent]).toEqual([mobile]);
});

test('a phone number is bound to one account only, and can be unbound', async () => {
  await open(binding);
  await expect.element(page.getByText('当前绑定手机138****0001')).toBeVisible();
  await getCode();
  await button('确认解绑').click();
  await expect.element(page.getByText('解绑成功')).toBeVisible();
  await button('确定').click();
  await expect.poll(top).toBe('/pages/base/base');
  expect(useStore().userInfo.mobile).toBeUndefined();

  // A second account that inherits everything from the first except `info`. Having its own `info`
  // keeps the number of the first child untouched.
  world.children.push(Object.assign(Object.create(world.children[0]), { info: { mobile: '13900000009' } }));
  await pages.settled();
  await pages.push(binding);
  await field('请输入手机号').fill('13900000009');
  await button('获取验证码').click();
  await expect.element(page.getByText('手机号已绑定其他账号,需要先解绑后才能绑定这个账号')).toBeVisible();
  // The number was refused before a code went out, and the code for unbinding is already used up.
  expect(world.codesSent.size).toBe(0);
});
