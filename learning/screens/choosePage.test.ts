/*
 * Checks where a child goes after the server has named its products: straight into this app, to
 * the page of the other one, to the login, or to a choice between both. openChoice replaces the
 * product list in fetch and collects the products reported back, so the tests can compare the
 * screen with the report.
 */
import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { device } from '#device';
import { disturb } from '../../demo/api/index.ts';
import { getSessionItem } from '../lib/storage.ts';
import { router } from '../router.ts';
import { openWebApp } from '../testing.ts';

/** Opens the choice for an account with these products. Gives the products that the server was told of. */
async function openChoice(products: number[]) {
  // The app starts on another screen, so that the stub is in place before the choice asks for the
  // products.
  await openWebApp('/userCenter');
  const { fetch } = globalThis;
  const entered: number[] = [];
  vi.stubGlobal('fetch', async (input: RequestInfo, init?: RequestInit) => {
    const request = new Request(input, init);
    // A body can be read only once, so the copy is read and the request itself can still be sent.
    if (request.url.endsWith('/products/log')) entered.push((await request.clone().json()).enterProductId);
    // The pattern wants /products at the end or before a query. /products/log does not match and
    // goes on to the demo server.
    return /\/products(\?|$)/.test(request.url) ? Response.json(products) : fetch(request);
  });
  await router.push('/choosePage');
  return entered;
}
const confirm = page.getByRole('button', { name: '确定' });
const xy = page.getByRole('radio', { name: '星芽乐园' });
const ml = page.getByRole('radio', { name: 'ML' });

// A lone 3 is entered and reported. With -3 beside 3 nothing is left to enter, and -23 leads to
// the login even though 3 and 2 are there. Neither of these reports a product.
test.each([
  [[3], 'course', [3]],
  [[-3, 3], 'login', []],
  [[-23, 3, 2], 'login', []],
])('with %j the child goes on at once, to %s', async (products, screen, entered) => {
  const log = await openChoice(products);
  await vi.waitFor(() => expect(router.currentRoute.value.name).toBe(screen));
  expect(log).toEqual(entered);
});

test('with the other app alone its page opens', async () => {
  const log = await openChoice([2]);
  await vi.waitFor(() => expect(log).toEqual([2]));
  expect(device.webview.load).toHaveBeenCalledExactlyOnceWith('choosePage.html');
});

test('with both the child chooses', async () => {
  const log = await openChoice([2, 3]);
  await vi.waitFor(() => expect(getSessionItem('chooseXYorML')).toEqual([2, 3])); // for the way out of a lesson
  await confirm.click();
  await expect.element(page.getByText('请先选择一个应用再点击确定~')).toBeVisible();
  await xy.click();
  await ml.click();
  // The last choice counts, so the other app opens although this one was picked first.
  await confirm.click();
  expect(device.webview.load).toHaveBeenCalledExactlyOnceWith('choosePage.html');
  await xy.click();
  await confirm.click();
  await vi.waitFor(() => expect(router.currentRoute.value.name).toBe('course'));
  expect(log).toEqual([3, 2, 3]);
});

test('without a book in this app only the other one opens', async () => {
  // -3 beside 3 does not end at the login when 2 is there too: the choice appears, but this app
  // answers with a message and the screen stays.
  await openChoice([-3, 2, 3]);
  await xy.click();
  await confirm.click();
  await expect.element(page.getByText('你的账号当前尚未分配任何课本，请联系本班级老师~')).toBeVisible();
  expect(router.currentRoute.value.name).toBe('choosePage');
});

test('a lost connection leaves a way to ask again', async () => {
  await openWebApp('/userCenter');
  disturb('account.fetchProducts', { offline: true });
  await router.push('/choosePage');
  await expect.element(page.getByRole('button', { name: '刷新' })).toBeVisible();
});
