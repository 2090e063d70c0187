/*
 * Runs the app in a browser page and checks that its own login and that of the shell stay in step.
 * Tests open the app with a chosen state of the shell, wait for a route by name, and compare the
 * token in the device's storage with the one in local storage. Trouble set up with disturb lasts
 * until calm, so it has to be in place before the app opens.
 */
import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { device } from '#device';
import { settings } from '#settings';
import { account } from '../../demo/account.ts';
import { calm, disturb } from '../../demo/api/index.ts';
import { getLocalItem, getSessionItem } from '../lib/storage.ts';
import { router } from '../router.ts';
import { useStore } from '../store/index.ts';
import { openWebApp, shellLogin } from '../testing.ts';

/**
 * Navigation is asynchronous, so the route name is polled for up to 5000 ms instead of being read
 * once.
 */
const at = (name: string) => vi.waitFor(() => expect(router.currentRoute.value.name).toBe(name), 5000);
/**
 * Without an entry this parses an empty object and gives undefined instead of throwing.
 */
const shellToken = () => JSON.parse(device.storage.get('tokenInfo') ?? '{}').data?.accessToken;
const form = () => page.getByPlaceholder('请输入账号');

async function logIn(password: string) {
  await form().fill(account.userName);
  await page.getByPlaceholder('请输入密码').fill(password);
  await page.getByRole('button', { name: '登录' }).click();
}

test('follows the login of the shell without a question', async () => {
  await openWebApp('/taskCenter', { login: 'shell' });
  await at('course');
  expect(getLocalItem('token')).toBe(shellToken());
  expect([getLocalItem('sId'), getSessionItem('closeDate')]).toEqual(['20001', '2030-6-30']);

  // The shell gets another login while the app runs. The next navigation is caught with its target
  // in redirect, yet it ends at course with the new token.
  device.storage.set('tokenInfo', shellLogin());
  await router.push('/messageCenter');
  expect(router.currentRoute.value.query.redirect).toBe('/messageCenter');
  await at('course');
  expect(getLocalItem('token')).toBe(shellToken());
});

test('without a login in the shell the password opens it, and the shell follows', async () => {
  await openWebApp('/course', { login: 'nobody' });
  await at('login');
  await logIn('wrong');
  const hint = page.getByRole('alert');
  await expect.element(hint).toHaveTextContent('用户名或密码错误');
  // The hint has to go by itself before the second try.
  await expect.element(hint, { timeout: 3000 }).not.toBeInTheDocument();
  await logIn(account.password);
  await at('course');
  expect(shellToken()).toBe(getLocalItem('token'));
  expect(device.secrets.get('pwd')).toBe(account.password);
  // Spreading both storages puts their entries into one string, so the password is searched for
  // under whatever key it might be kept.
  expect(JSON.stringify({ ...localStorage, ...sessionStorage })).not.toContain(account.password);
});

test('a login that the server has forgotten leaves the form, which helps the shell too', async () => {
  const old = 'access.20001.1.1';
  const tokenInfo = JSON.stringify({ data: { accessToken: old, refreshToken: 'gone' } });
  await openWebApp('/course', { login: 'shell', storage: { tokenInfo } });
  await expect.element(form()).toBeVisible();
  // Polled, since the flag may be set later than the form appears.
  await vi.waitFor(() => expect(useStore().refreshTokenOutOfDate).toBe(true), 5000);
  await logIn(account.password);
  await at('course');
  expect(shellToken()).not.toBe(old);
});

test('a password does not hold against a good login of the shell', async () => {
  disturb('account.fetchTokenUser', { refuse: '账号正在开通' });
  await openWebApp('/course', { login: 'shell' });
  await expect.element(page.getByText('账号正在开通')).toBeVisible();
  // Taken before the password is typed: the login must keep this token in both places, not put a
  // new one there.
  const accessToken = shellToken();
  calm();
  await logIn(account.password);
  await at('course');
  expect([shellToken(), getLocalItem('token')]).toEqual([accessToken, accessToken]);
});

test.each([{ lost: true }, { refuse: '服务器开小差', code: 500 }])(
  'a child need not know a password because of %o',
  async (trouble) => {
    disturb('account.fetchTokenUser', trouble);
    await openWebApp('/course', { login: 'shell' });
    const again = page.getByRole('button', { name: '刷新' });
    await expect.element(again).toBeVisible();
    // Losing the answer or a server error says nothing about the login, so the child gets a button
    // to try again, unlike after a plain refusal.
    await expect.element(form()).not.toBeInTheDocument();
    calm();
    await again.click();
    await at('course');
  },
);

test('the test servers get no token of the others', async () => {
  vi.spyOn(settings, 'environmentSwitchCode', 'get').mockReturnValue('abc123');
  disturb('account.fetchTokenUser', { refuse: '' });
  await openWebApp('/login', { login: 'shell' });
  await expect.element(form()).toBeVisible();
  // The corner touches go to the topmost element, so the start has to be over first. The token
  // must also exist by now, or its absence at the end would prove nothing.
  await vi.waitFor(() => {
    const { loadShowFullScreen, requestCount } = useStore();
    expect([getLocalItem('token'), loadShowFullScreen, requestCount]).toEqual([expect.any(String), false, 0]);
  });
  const touch = (x: number, y: number) =>
    document.elementFromPoint(x, y)?.dispatchEvent(new TouchEvent('touchstart', { bubbles: true }));
  // Five pixels inside the window, because elementFromPoint gives null outside it.
  const [right, bottom] = [innerWidth - 5, innerHeight - 5];
  // Touching the corners in this order brings up the input for the code: top left, bottom right,
  // top right, bottom left.
  for (const [x, y] of [
    [5, 5],
    [right, bottom],
    [right, 5],
    [5, bottom],
  ])
    touch(x, y);
  const code = page.getByPlaceholder('input password');
  await code.fill('');
  await page.getByRole('button', { name: '确认' }).click();
  await expect.element(page.getByText('密码错误')).toBeVisible();
  await code.fill('abc123');
  await page.getByRole('button', { name: '确认' }).click();
  await expect.element(page.getByText('切换测试环境成功')).toBeVisible();
  expect([useStore().envMode, getLocalItem('token')]).toEqual([1, null]);
});
