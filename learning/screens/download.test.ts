/*
 * Checks the screen that downloads an app package: progress and installing, a failed download, and
 * addresses that an iPhone must not open. The device's download is replaced by a spy, so the test
 * decides how far it gets and when it ends.
 */
import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { device } from '#device';
import { router } from '../router.ts';
import { openWebApp } from '../testing.ts';

const open = (query: Record<string, string>) => router.push({ path: '/download', query });

test('a package is fetched, and installed once', async () => {
  await openWebApp('/login?manualLogin=1', { login: 'nobody' });
  // Holds the resolve function of the download's promise once the spy was called, so the test can
  // look at the progress before it lets the download finish.
  let end: (file: string) => void = () => {};
  vi.spyOn(device.updates, 'download').mockImplementation((_, { onProgress } = {}) => {
    onProgress?.(1, 0); // the server has not told how much it is
    // 5 of 20 million bytes make the 25% expected below.
    onProgress?.(5_000_000, 20_000_000);
    return new Promise((resolve) => (end = resolve));
  });
  const install = vi.spyOn(device.updates, 'install');
  await open({ downloadUrl: 'https://our.cn/app.apk' });
  await expect.element(page.getByText('25%')).toBeVisible();
  end('app.apk');
  await expect.element(page.getByText('100%')).toBeVisible();
  // Comparing the whole list of calls proves both the file name and that it was installed once.
  expect(install.mock.calls).toEqual([['app.apk']]);
});

test('a failed download can be tried again or left', async () => {
  await openWebApp('/login?manualLogin=1', { login: 'nobody' });
  // Undefined stands for a failed download. It holds for one call, so the second try runs the
  // device's own download.
  vi.spyOn(device.updates, 'download').mockResolvedValueOnce(undefined);
  await open({ downloadUrl: 'https://our.cn/app.apk' });
  await expect.element(page.getByText('请求错误')).toBeVisible();
  await page.getByRole('button', { name: '重新下载' }).click();
  await expect.element(page.getByText('100%')).toBeVisible();
  await page.getByRole('button', { name: '返回' }).click();
  await vi.waitFor(() => expect(router.currentRoute.value.name).toBe('login'));
});

// One address lies on another host and one is a script instead of a page. Both end in the error
// message, and then the login comes back without a tap.
test.each(['https://elsewhere.cn/app.ipa', 'javascript:alert(1)'])(
  'an iPhone does not open %s',
  async (downloadUrl) => {
    await openWebApp('/login?manualLogin=1', { login: 'nobody' });
    await open({ downloadUrl, isIosDownLoad: 'isIosDownLoad' });
    await expect.element(page.getByText('请求错误')).toBeVisible();
    await vi.waitFor(() => expect(router.currentRoute.value.name).toBe('login'));
  },
);
