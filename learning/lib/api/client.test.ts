import { beforeEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { device } from '#device';
import { disturb, calm, type Trouble, world } from '../../../demo/api/index.ts';
import { router } from '../../router.ts';
import { useStore } from '../../store/index.ts';
import { openWebApp } from '../../testing.ts';
import { fetchTaskDetail, fetchUserPoints, signInToday } from '../api.ts';
import { getLocalItem } from '../storage.ts';
import { webAppClient } from './client.ts';
import { HandledRequestError } from './HandledRequestError.ts';

let asked: () => string[];
beforeEach(async () => {
  ({ asked } = await openWebApp('/course'));
});
const renewals = () => asked().filter((path) => path === 'refresh/token').length;

test('one renewal serves all requests that an old token holds up', async () => {
  world.expireTokens();
  const old = getLocalItem('token');
  const answers = await Promise.all([fetchUserPoints(), signInToday(), fetchTaskDetail(31)]);
  expect(answers.map(({ ok }) => ok)).toEqual([true, true, true]);
  expect(renewals()).toBe(1);
  expect(getLocalItem('token')).not.toBe(old);
  expect(JSON.parse(device.storage.get('tokenInfo') ?? '')).toMatchObject({
    data: { accessToken: getLocalItem('token') },
  });
  await router.push('/userCenter');
  expect(router.currentRoute.value.name).toBe('userCenter');
});

test('a refused renewal leads to the login screen, and is not asked for again', async () => {
  world.expireTokens();
  disturb('account.refreshTokens', { refuse: '登录已失效' });
  const answer = await fetchUserPoints();
  expect(answer).toMatchObject({ ok: false, message: 'refresh_token out of date', shown: true });
  expect(router.currentRoute.value.name).toBe('login');
  await fetchUserPoints();
  expect(renewals()).toBe(1);
});

test('a renewal without an answer keeps the login', async () => {
  world.expireTokens();
  disturb('account.refreshTokens', { lost: true });
  expect(await fetchUserPoints()).toMatchObject({ ok: false, shown: true });
  expect(router.currentRoute.value.name).toBe('course');
  calm();
  expect(await fetchUserPoints()).toMatchObject({ ok: true });
});

test('a lost connection covers the screen until the child asks anew', async () => {
  const cover = page.getByText('糟糕~网络好像出错了');
  disturb('points.fetchUserPoints', { lost: true });
  await fetchUserPoints();
  await expect.element(page.getByText('您当前无法上网')).toBeVisible();
  await fetchTaskDetail(31);
  await expect.element(cover).toBeVisible();
  calm();
  await page.getByRole('button', { name: '刷新' }).click();
  await expect.element(cover, { timeout: 3000 }).not.toBeInTheDocument();
  await vi.waitFor(() => expect(useStore().loadShowFullScreen).toBe(false));
});

test.each<[Trouble, string, boolean]>([
  [{ refuse: '余额不足' }, '余额不足', false],
  [{ refuse: '账号已过期' }, '账号已过期', true],
  [{ refuse: '', code: 403 }, '无权调用接口', true],
  [{ refuse: '', code: 405 }, '请求方法错误', true],
  [{ refuse: '服务器开小差', code: 500 }, '服务器开小差', true],
  [{ refuse: '', code: 404 }, '', false],
])('%o gives "%s", seen by the user: %s', async (trouble, message, shown) => {
  disturb('points.signInToday', trouble);
  expect(await signInToday()).toEqual({ ok: false, message, shown });
  const url = `${useStore().env.baseUrl}/api/learn/points/sign`;
  const reason = await webAppClient.apiPost({ url }).catch((error: unknown) => error);
  expect(reason instanceof HandledRequestError ? reason.message : reason).toBe(message);
  expect(reason instanceof HandledRequestError).toBe(shown || !message);
  await vi.waitFor(() => expect(useStore().requestCount).toBe(0)); // the screen asks too
});

test('an answer without a body tells its status', async () => {
  expect(await fetchTaskDetail(99)).toMatchObject({ ok: true, status: 204, result: undefined });
});
