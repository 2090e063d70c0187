import { hostPageOf } from '#device/browser/webview';
import { settings } from '#settings';
import { isPagePath, type PageAddress } from '#shell/page';
import { PageQuery, routeOf } from '#shell/page/query';
import { webAddressOf } from './urlHelpers.ts';

/** What has no host of its own lies here. */
const within = 'https://here.invalid';

/** Whether all that a page could open with this text lies on the app's own hosts. */
function isOurs(text: string) {
  if (hostPageOf(`/hybrid/html/${text}`)) return true;
  const opened = webAddressOf(text) ?? text;
  if (!URL.canParse(opened, within)) return true;
  const { protocol, origin } = new URL(opened, within);
  return origin === within || !/^https?:$/.test(protocol) || settings.linkOrigins.includes(origin);
}

/** Gives the account that logs in there to the WeChat or Apple identity of its query, which may be a stranger's. */
const accountBind = '/pages/account/AccountBind';

/**
 * Whether a link from outside may open this page. It can carry any query, and some pages show the address
 * that they are given, or lead on to the page that they are told.
 */
export function isSafeLink(to: string): to is PageAddress {
  const { path, query } = routeOf(to);
  const values = new PageQuery(query);
  return (
    isPagePath(path) &&
    path !== accountBind &&
    Object.keys(query).every((key) => {
      const value = values.text(key);
      return value.startsWith('/pages/') ? isSafeLink(value) : isOurs(value);
    })
  );
}
