import { beforeEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { device } from '#device';
import { NETWORKINFO } from '#shell/lib/config';
import { learningOf } from '../demo/api/learning/state.ts';
import { world } from '../demo/api/index.ts';
import { router } from './router.ts';
import { useStore } from './store/index.ts';
import { openWebApp } from './testing.ts';

/** Stands in for the push channel. */
class Channel {
  static all: Channel[] = [];
  onmessage?: (event: { data: string }) => void;
  onclose?: () => void;
  close = vi.fn<() => void>();
  send = vi.fn<(text: string) => void>();
  constructor(readonly url: string) {
    Channel.all.push(this);
  }
  push(message: unknown) {
    this.onmessage?.({ data: typeof message === 'string' ? message : JSON.stringify(message) });
  }
}
beforeEach(() => {
  Channel.all = [];
  vi.stubGlobal('WebSocket', Channel);
});

test('a login elsewhere sends the child to the login screen', async () => {
  await openWebApp('/course');
  const [channel] = Channel.all;
  expect(channel.url).toMatch(/\/20001$/);
  channel.push('20001');
  expect(channel.send.mock.calls).toEqual([['20001']]);
  channel.push('no record');
  channel.push({ status: 1 });
  await expect.element(page.getByText('你的账号在另一地点登录，你被迫下线')).toBeVisible();
  await page.getByRole('button', { name: '确定' }).click();
  await vi.waitFor(() => expect(channel.close).toHaveBeenCalledTimes(1)); // the login screen has no use for it
});

test('without a network only screens without unsent work make room for the page that waits for it', async () => {
  const { phone } = await openWebApp('/settingCenter/phone', { native: true });
  phone.changeNetwork(NETWORKINFO.CONNECTION_NONE);
  expect(device.webview.load).not.toHaveBeenCalled();
  await router.push('/userCenter');
  phone.changeNetwork(NETWORKINFO.CONNECTION_NONE);
  expect(device.webview.load).toHaveBeenCalledExactlyOnceWith('offline.html');
});

test('news that come together are asked for one after the other', async () => {
  const { asked } = await openWebApp('/userCenter');
  const questions = () => asked().filter((path) => path === 'certificates/1').length;
  for (let i = 0; i < 200; i++) Channel.all[0].push({ code: 1 });
  for (const message of ['null', '5', '[]', '']) Channel.all[0].push(message);
  await expect.element(page.getByText('Phonics Starter')).toBeVisible();
  await new Promise((resolve) => setTimeout(resolve, 300));
  expect(questions()).toBe(2);
});

test('a lost channel is opened again with the next screen', async () => {
  await openWebApp('/course');
  Channel.all[0].onclose?.();
  await router.push('/userCenter');
  await router.push('/messageCenter');
  expect(Channel.all).toHaveLength(2);
});

test('certificates that come together show one after the other, each once', async () => {
  await openWebApp('/course');
  const { certificates } = learningOf(world.children[0]);
  certificates.splice(1, 1, { ...certificates[0], bookName: 'Green Meadow 2' });
  const [channel] = Channel.all;
  channel.push({ code: 1 });
  const first = page.getByText('Phonics Starter');
  await expect.element(first).toBeVisible();
  channel.push({ code: 1 });
  const close = page.getByRole('button', { name: '关闭' });
  await close.click();
  await expect.element(page.getByText('Green Meadow 2')).toBeVisible();
  await close.click();
  await expect.element(page.getByRole('dialog')).not.toBeInTheDocument();
});

test('a shared certificate has the picture that the child has now', async () => {
  await openWebApp('/course');
  localStorage.setItem('userGender', '"girl"'); // from a login without a picture
  world.children[0].info.picture = '/me.png';
  Channel.all[0].push({ code: 1 });
  await expect.element(page.getByText('Phonics Starter')).toBeVisible();
  await vi.waitFor(() => expect(document.querySelector('img[src^="/me.png"]')).not.toBeNull());
  await page.getByRole('button', { name: '分享' }).click();
  const request = await vi.waitFor(() => {
    const call = vi.mocked(fetch).mock.calls.find(([url]) => String(url).endsWith('certificates/image'));
    return JSON.parse(String(call?.[1]?.body));
  });
  expect(request.avatar).toMatch(/^\/me\.png/);
});

test('coins beyond the end of a level open the celebration, after the coins themselves', async () => {
  await openWebApp('/course');
  vi.useFakeTimers({ toFake: ['setTimeout'] });
  const store = useStore();
  const earn = async (totalScore: number) => {
    store.UPDATE_USER_POINTS({ totalScore });
    await vi.advanceTimersByTimeAsync(2490);
    return page.getByText('恭喜你升级到').query() !== null;
  };
  expect([await earn(90), await earn(100)]).toEqual([false, false]);
  store.UPDATE_USER_POINTS({ totalScore: 90 });
  await vi.advanceTimersByTimeAsync(0);
  store.UPDATE_USER_POINTS({ totalScore: 101 });
  await vi.advanceTimersByTimeAsync(2490);
  vi.useRealTimers();
  expect(page.getByText('恭喜你升级到').query()).toBeNull(); // a certificate came before
  await page.getByRole('button', { name: '关闭' }).click();
  await expect.element(page.getByText('恭喜你升级到7 级')).toBeVisible();
});
