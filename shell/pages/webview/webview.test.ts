/*
 * Opens the three web view pages on the demo server and plays the part of the page inside the
 * iframe. `open` starts the app on a page that is not the tab host and pushes the web view on top
 * of it. `say` then dispatches a message event with the window of the iframe as its source, and
 * the tests read the effect from the iframe, the page stack, the store and the calls to the
 * device.
 */
import { afterEach, beforeAll, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import type { App } from 'vue';
import { device, type WebviewMessage } from '#device';
import { pages } from '#shell/page';
import { start } from '#shell/start';
import { globalData, useStore } from '#shell/store';
import { world } from '../../../demo/api/index.ts';
import { useDemoServer } from '../../use/testing.ts';

const folder = '/pages/webview';
const tabHost = '/pages/base/base';
/**
 * Resolved against the address of the test itself, so the iframe loads from the same origin and
 * needs no other server.
 */
const outside = new URL('/package.json', location.href).href;
let app: App;
// Fetched ahead: on a busy machine its code takes longer than a test may wait.
beforeAll(() => import('../base/base.vue'), 60_000);
afterEach(async () => {
  await pages.settled();
  app.unmount();
});

const frame = () => document.querySelector('iframe');
const button = (name: string) => page.getByRole('button', { name, exact: true });
const top = () => pages.stack.at(-1)?.path;

async function open(path: 'WebviewApp' | 'WebviewReport' | 'WebviewWeb', query: Record<string, string>) {
  useDemoServer({ loggedIn: true });
  app = await start('/pages/scan/index');
  await pages.push(`${folder}/${path}`, query);
}
/** Sends a message in the name of the page in the web view. */
const say = (value: WebviewMessage) =>
  dispatchEvent(
    new MessageEvent('message', {
      source: frame()?.contentWindow,
      origin: location.origin,
      data: { webview: 'message', value },
    }),
  );

test('a page of the app opens in landscape with its parameters, renews the tokens and leads home', async () => {
  const pageParams = JSON.stringify({ id: 'a&b', token: 't', uId: 5 });
  // The JSON in `pageParams` becomes the query of the inner page. `a&b` has to arrive as `a%26b`,
  // since a bare `&` would begin another parameter.
  await open('WebviewApp', { url: 'coursePack.html', pageParams, keepLandscape: '1' });
  expect(frame()?.src).toMatch(/\/hybrid\/html\/coursePack\.html\?id=a%26b&token=t&uId=5$/);
  await vi.waitFor(() => expect(device.screen.lock).toHaveBeenLastCalledWith('landscape'));

  const tokens = world.tokensFor(world.children[0]);
  // A pair with an empty refresh token is not taken over, the complete pair is, and the page stays
  // open after both.
  say({ action: 'update', msg: { ...tokens, refreshToken: '' } });
  expect(useStore().tokenInfo.accessToken).not.toBe(tokens.accessToken);
  say({ action: 'update', msg: tokens });
  expect(useStore().tokenInfo).toEqual(tokens);
  expect(top()).toBe(`${folder}/WebviewApp`);

  // The way home keeps the current tab, so 3 turns up as `target=3`. The message is sent twice,
  // and still a single page is left on the stack.
  globalData.currentTab = 3;
  say({ action: 'ai' });
  say({ action: 'ai' });
  await vi.waitFor(
    () => expect(pages.stack.map((one) => one.fullPath)).toEqual([`${tabHost}?target=3`]),
    15_000,
  );
  expect(device.screen.lock).toHaveBeenLastCalledWith('portrait');
});

// A plain file name is turned away just like a path that climbs out of its folder or a foreign
// address: no iframe appears, and the user ends on the tab host.
test.each(['offline.html', '../../index.html', 'https://example.com/'])(
  'no other page opens there: %s',
  async (url) => {
    await open('WebviewApp', { url });
    expect(frame()).toBeNull();
    await vi.waitFor(() => expect(top()).toBe(tabHost), 3000);
  },
);

test('an outside page tells its title and how it is shared', async () => {
  await open('WebviewWeb', { url: outside });
  await vi.waitFor(() => expect(frame()?.src).toBe(outside));
  // There is no share button until the page has told how it is shared. The message below brings
  // that together with the title.
  expect(button('分享').elements()).toEqual([]);
  say({ title: '汇演公告', shareParams: { href: outside, title: '一起来看' } });
  await expect.element(page.getByRole('heading', { name: '汇演公告' })).toBeVisible();
  await button('分享').click();
  await page.getByText('朋友圈').click();
  expect(device.accounts.share).toHaveBeenCalledWith(
    expect.objectContaining({ scene: expect.stringContaining('Timeline'), href: outside, title: '一起来看' }),
  );
  await expect.element(page.getByText('分享到')).not.toBeVisible();
});

test('the page on how we teach brings its own share, the one of the talent show has none', async () => {
  // The name in the query is enough for the heading and the share button, without any message from
  // the page. Adding `isStar=true` takes the button away again.
  const idea = `${outside}?品牌介绍.html`;
  await open('WebviewWeb', { url: idea });
  await expect.element(page.getByRole('heading', { name: '星芽英语教学理念' })).toBeVisible();
  await expect.element(button('分享')).toBeVisible();
  await pages.redirect(`${folder}/WebviewWeb`, { url: `${idea}&isStar=true` });
  await vi.waitFor(() => expect(frame()?.src).toContain('isStar'));
  expect(button('分享').elements()).toEqual([]);
});

test('a report is shared under the name of the child, from the bar or by its own button', async () => {
  const url = `${outside}?id=4&reportType=${encodeURIComponent('星芽 A')}`;
  await open('WebviewReport', { url });
  useStore().userInfo.englishName = 'Tom';
  await vi.waitFor(() => expect(frame()?.src).toBe(url));
  // Two messages lead to one call, since the type `constructor` shares nothing. The title holds
  // the decoded `reportType`, and the name of the child is appended to the address as `name=Tom`.
  say({ action: 'share', type: 'friend' });
  say({ action: 'share', type: 'constructor' });
  expect(vi.mocked(device.accounts.share).mock.calls).toEqual([
    [
      expect.objectContaining({
        scene: 'WXSceneSession',
        href: `${url}&name=Tom`,
        title: 'Tom的星芽 A学习报告新鲜出炉，快来围观~',
      }),
    ],
  ]);
  // The share sheet also closes when sharing answers `false`.
  vi.mocked(device.accounts.share).mockResolvedValue(false);
  await button('分享').click();
  await page.getByText('微信', { exact: true }).click();
  await expect.element(page.getByText('分享到')).not.toBeVisible();
});

// Each of these closes the web view, so the page that the app was started on is on top again.
test.each(['', 'report', 'javascript:alert(1)'])('a report without an address, "%s", closes', async (url) => {
  await open('WebviewReport', { url });
  await vi.waitFor(() => expect(top()).toBe('/pages/scan/index'), 2000);
});
