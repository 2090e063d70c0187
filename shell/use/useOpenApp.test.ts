/*
 * Opens pages as a visitor would by link, with `window.open` replaced by a mock, and checks the
 * ways they offer into the app, to the school and to the login. `openLink` sets up the demo server
 * before it starts the app, and the started page is then alone on the stack, which `isSharedPage`
 * asks for. After a test the pages have to settle before the app is unmounted.
 */
import { afterEach, beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import type { App } from 'vue';
import { device } from '#device';
import { settings } from '#settings';
import { type PageAddress, pages } from '#shell/page';
import { start } from '#shell/start';
import { useDemoServer } from './testing.ts';

const work = '/pages/activity/activity-work-detail/activity-work-detail';
const goods = '/pages/mall/mall-goods-detail/mall-goods-detail?id=501&institutionId=1002';
const button = (name: string) => page.getByRole('button', { name });

let app: App;
const open = vi.fn<typeof window.open>();
beforeEach(() => vi.stubGlobal('open', open));
afterEach(async () => {
  // One mock serves all tests, so calls left from one would spoil the next one's
  // `not.toHaveBeenCalled`.
  open.mockClear();
  await pages.settled();
  app?.unmount();
});
async function openLink(path: PageAddress, loggedIn = false) {
  useDemoServer({ loggedIn });
  vi.stubGlobal('open', open);
  app = await start(path);
}

test('a shared work opens in the app, or leads to where the app can be fetched', async () => {
  settings.androidDownload = 'https://example.com/app.apk';
  onTestFinished(() => void (settings.androidDownload = ''));
  await openLink(`${work}?videoId=3001`);
  await button('打开App观看').click();
  const link = String(open.mock.calls[0][0]);
  expect(link).toMatch(/^DIROV:/);
  expect(link.slice(link.lastIndexOf('//') + 2)).toBe(`${work.slice(1)}?videoId=3001&tagId=38`);
  // This second call comes from a timer, 2000 ms after the link, and only while the page is still
  // visible.
  await vi.waitFor(() => expect(open).toHaveBeenLastCalledWith(settings.androidDownload, '_self'));
});

test("WeChat's browser gets a hint in place of a link that it can't open", async () => {
  vi.spyOn(navigator, 'userAgent', 'get').mockReturnValue('Android MicroMessenger/8.0');
  await openLink(goods);
  await button('下载App').click();
  await expect.element(page.getByText('选择“在浏览器中打开”')).toBeVisible();
  expect(open).not.toHaveBeenCalled();
});

test('shared goods lead to the school behind the link, and to the login', async () => {
  await openLink(goods);
  await expect.element(page.getByText('登录查看你是否已经购买了此商品')).toBeVisible();
  vi.mocked(device.transfer.download).mockResolvedValue('code.png');
  await button('保存二维码').click();
  await vi.waitFor(() => expect(device.media.saveToAlbum).toHaveBeenCalledOnce());
  await button('了解学校').click();
  expect(device.links.openBrowser).toHaveBeenCalledWith(`${settings.referralPage}?InstitutionId=1002`);
  await button('注册登录').click();
  await vi.waitFor(() => expect(pages.stack.at(-1)?.path).toBe('/pages/account/Login'));
});

test('pages that are reached within the app offer nothing of this', async () => {
  await openLink('/pages/not-found/not-found', true);
  // Pushed on top of another page, the work makes the stack two high, so `isSharedPage` is false.
  await pages.push(`${work}?videoId=3001`);
  // Waits until the page is drawn; before that the button would be absent in any case.
  await expect.element(page.getByText('评论孩子的精彩表现⋯')).toBeVisible();
  expect(button('打开App观看').elements()).toEqual([]);
});
