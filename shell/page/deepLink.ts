import { settings } from '#settings';
import { PageQuery, routeOf } from './query.ts';
import { isPagePath } from './table.ts';

/** An address with scheme, or a text that a browser would complete to one. "index.html" is a page of our own. */
const webAddress = /^(\w+:)?\/\/|^[\w.-]+\.(?!html?\b)[a-z][\w-]*([/:?#]|$)/i;

function isOurs(address: string) {
  const whole = /^\w+:\/\//.test(address) ? address : `https://${address.replace(/^\/+/, '')}`;
  return URL.canParse(whole) && settings.linkOrigins.includes(new URL(whole).origin);
}

/** Gives the account that logs in there to the WeChat or Apple identity of its query, which may be a stranger's. */
const accountBind = '/pages/account/AccountBind';

/**
 * Whether a link from outside may open this page. It can carry any query, and some pages show the address
 * that they are given, or lead on to the page that they are told.
 */
export function isSafeLink(to: string): boolean {
  const { path, query } = routeOf(to);
  const values = new PageQuery(query);
  return (
    isPagePath(path) &&
    path !== accountBind &&
    Object.keys(query).every((key) => {
      const value = values.text(key);
      if (value.startsWith('/pages/')) return isSafeLink(value);
      return !webAddress.test(value) || isOurs(value);
    })
  );
}
