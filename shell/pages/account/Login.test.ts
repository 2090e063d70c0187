/*
 * Drives the login page in a browser the way a user would, with `fetch` replaced by `answer` of
 * the demo API. Before each test the phone double and the demo world are set up anew, then `open`
 * starts the app straight at the login page. The tests check where the page stack ends up, what
 * the store holds and what the demo world recorded. `disturb` makes a named request fail until
 * `calm` ends it.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import type { App } from 'vue';
import { device } from '#device';
import { usePhoneDouble } from '#device/testing';
import { account } from '../../../demo/account.ts';
import { answer, calm, disturb, startAfresh, type Trouble, world } from '../../../demo/api/index.ts';
import { pages } from '#shell/page';
import { useStore } from '#shell/store';
import { start } from '#shell/start';

const newNumber = '13900000009';
let app: App;

const field = (name: string) => page.getByRole('textbox', { name });
/**
 * Without `exact` a name would also match buttons that merely contain it.
 */
const button = (name: string) => page.getByRole('button', { name, exact: true });
const top = () => pages.stack.at(-1)?.path;
const tabHost = '/pages/base/base';

async function open(query = '') {
  app = await start(`/pages/account/Login${query}`);
}
async function getCode(mobile: string) {
  await field('请输入手机号').fill(mobile);
  await button('获取验证码').click();
  // Bypasses `button`, because only a part of the name is given here.
  await expect.element(page.getByRole('button', { name: '后重新获取' })).toBeDisabled();
  await field('请输入短信验证码').fill(account.code);
}
async function logInWithPassword(password = account.password) {
  await field('请输入学员账号或手机号').fill(account.userName);
  await field('请输入登录密码').fill(password);
  await button('验证登录').click();
}

beforeEach(() => {
  vi.spyOn(console, 'info').mockImplementation(() => {});
  usePhoneDouble({ storage: { launchGuide: '{"data":true}' } });
  startAfresh();
  vi.stubGlobal('fetch', (url: string, init?: RequestInit) => answer(new Request(url, init)));
});
afterEach(() => {
  app.unmount();
  calm();
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
});

const agree = () => page.getByRole('checkbox').click({ position: { x: 9, y: 9 } }); // beside the links

test('nobody gets in without accepting the agreements', async () => {
  await open('?usePassword=1');
  await logInWithPassword();
  await expect.element(page.getByRole('alert')).toHaveTextContent('请阅读并勾选同意用户协议和隐私政策');
  expect(useStore().tokenInfo.accessToken).toBeUndefined();
});

test.each<[Trouble, string]>([
  [{ refuse: '账号已停用' }, '账号已停用'],
  [{ lost: true }, '网络无响应，请稍后重试'],
])('logs in with a password, also after %o', async (trouble, text) => {
  await open('?usePassword=1');
  await agree();
  disturb('account.login', trouble);
  await logInWithPassword();
  await expect.element(page.getByText(text)).toBeVisible();
  await expect.element(field('请输入登录密码')).toHaveValue(account.password);
  calm();
  // Only the button is pressed again: the fields kept their content, and `calm` has ended the
  // trouble.
  await button('验证登录').click();
  await expect.poll(top).toBe(tabHost);
  expect(useStore().userInfo.mobile).toBe(account.userName);
});

test('logs in with a code, and asks for it once in a minute', async () => {
  await open();
  // Off while there is no number. Consent isn't what it waits for: the test with the server error
  // clicks it without `agree`.
  await expect.element(button('获取验证码')).toBeDisabled();
  await agree();
  await getCode(account.userName);
  await button('验证登录').click();
  await expect.poll(top).toBe(tabHost);
});

test('registers a new number, unless the child has an account of the school', async () => {
  await open();
  await agree();
  await getCode(newNumber);
  await button('验证登录').click();
  await button('使用学员账号登录').click();
  await expect.element(field('请输入登录密码')).toBeVisible();

  await page.getByRole('tab', { name: '验证码登录' }).click();
  // Number and code are not filled in again, so they must have outlived the switch to the password
  // form.
  await button('验证登录').click();
  await button('没有学员账号？').click();
  await expect.poll(top).toBe('/pages/account/PasswordSet');
  expect(world.childByPhone(newNumber)).toBeDefined();
});

test('sends no code when the server does not say whether the number has an account', async () => {
  await open();
  disturb('account.checkMobile', { refuse: '', code: 500 });
  await field('请输入手机号').fill(newNumber);
  await button('获取验证码').click();
  await expect.element(page.getByText('服务器错误')).toBeVisible();
  await expect.element(button('获取验证码')).toBeEnabled();
  expect(world.codesSent.size).toBe(0);
});

test.each([
  ['known', tabHost],
  ['strange', '/pages/account/AccountBind?type=wechat&openId=strange&token=wechat.strange'],
])('signs in with the WeChat identity "%s"', async (openId, next) => {
  // Runs in both cases, so only the `openId` from the mocked WeChat login decides: `known` belongs
  // to this child, while `strange` is given to nobody here and leads to binding.
  world.childByPhone(account.userName)?.identities.push('known');
  vi.mocked(device.accounts.wechat.login).mockResolvedValue({ accessToken: 'w', openId });
  await open();
  expect(button('微信登录').elements()).toEqual([]); // until the server allows it
  useStore().categoryId.hideWechatLoginButton = false;
  await agree();
  await button('微信登录').click();
  // Compares the query too, since the binding page gets the identity through it.
  await expect.poll(() => pages.stack.at(-1)?.fullPath).toBe(next);
});

// Both requests belong to one login, and closing the page during either must leave nobody logged
// in.
test.each(['account/login', 'user/info'])(
  'an answer of %s after the page was closed counts no more',
  async (path) => {
    await open('?usePassword=1');
    await agree();
    let release = () => {};
    const closed = new Promise<void>((resolve) => (release = resolve));
    const asked = vi.fn<(url: string, init?: RequestInit) => Promise<Response>>(async (url, init) => {
      // Holds back the request under test until `release`; the others are answered without
      // waiting.
      if (url.includes(path)) await closed;
      return answer(new Request(url, init));
    });
    vi.stubGlobal('fetch', asked);
    await logInWithPassword();
    // Closing any sooner could come before the request and would test nothing.
    await expect.poll(() => asked.mock.calls.some(([url]) => url.includes(path))).toBe(true);
    await button('关闭').click();
    await expect.poll(top).toBe(tabHost);
    const home = pages.stack.at(-1);
    release();
    await Promise.all(asked.mock.results.map(({ value }) => value));
    // The answers have arrived by now. This gives the code that waits for them time to run, before
    // the check that nothing happened.
    await new Promise((resolve) => setTimeout(resolve, 50));
    await pages.settled();
    expect([pages.stack.at(-1), useStore().tokenInfo.accessToken]).toEqual([home, undefined]);
  },
);
