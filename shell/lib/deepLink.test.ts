/*
 * Checks with a table which links from outside may open a page, while the app has a single origin
 * of its own. The rows vary the page path, the way a foreign host is written, and the nesting of
 * one page address in another.
 */
import { describe, expect, test, vi } from 'vitest';
import { settings } from '#settings';
import { isSafeLink } from './deepLink.ts';

describe('a link from outside', () => {
  // Runs while the tests are collected, so the origin is set before the first row is checked.
  vi.spyOn(settings, 'linkOrigins', 'get').mockReturnValue(['https://our.cn']);
  const web = '/pages/webview/WebviewWeb?url=';
  test.each([
    ['/pages/order/OrderDetail?id=5&price=12.50&name=A.%20Star', true],
    ['/pages/order/OrderDetail/x', false],
    ['/pages/order', false],
    ['/pages/webview/WebviewApp?url=index.html', true],
    [`${web}https://our.cn/news?id=1`, true],
    [`${web}https%3A%2F%2Fevil.cn`, false],
    [`${web}HTTPS://our.cn.evil.cn/`, false],
    [`${web}https://our.cn@evil.cn/`, false],
    [`${web}//evil.cn/`, false],
    [`${web}evil.cn/our.cn`, false],
    [`${web}evil.cn./login`, false],
    [`${web}203.0.113.7`, false],
    [`${web}our.cn@evil.cn`, false],
    [`${web}${encodeURIComponent('\\\\evil.cn')}`, false],
    [`${web}our.cn/news?name=a.b`, true],
    [`/pages/transfer-page/transfer-page?targetUrl=${encodeURIComponent(`${web}https://evil.cn`)}`, false],
    ['/pages/transfer-page/transfer-page?direction=portrait&targetUrl=/pages/dub/dub', true],
    ['/pages/account/AccountBind?type=wechat&openId=x&token=y', false],
  ])('%s may open: %s', (link, safe) => expect(isSafeLink(link)).toBe(safe));
});
