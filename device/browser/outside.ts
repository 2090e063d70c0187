/*
 * Covers what lies outside the page: accounts, sharing, other apps, position, updates and
 * scanning. Logins, sharing and scanning are questions put through `ask`, where undefined means
 * that the user backed out. Addresses are checked before they are opened or handed to `transfer`.
 */
import { settings } from '#settings';
import type {
  AccountsService,
  Identity,
  LinksService,
  LocationService,
  ScannerService,
  UpdatesService,
} from '../types.ts';
import { ask } from './ask.ts';
import { transfer } from './files.ts';
import { handheld } from './screen.ts';

const { wechat, apple, city } = settings.inBrowser;

/**
 * An account without an identity in the settings gives undefined and shows no question. Confirming
 * yields '', which is falsy, hence the comparison with undefined.
 */
const login = (name: string, identity?: Identity) => async () =>
  identity && (await ask({ text: `使用${name}账号登录？`, cancel: '取消' })) !== undefined
    ? identity
    : undefined;

/** The moments scene is spelt in two ways. */
export const isMoments = (scene: string) => scene.endsWith('Timeline');

export const accounts: AccountsService = {
  wechat: { installed: Boolean(wechat), login: login('微信', wechat) },
  apple: { login: login('Apple', apple) },
  async share({ scene, title }) {
    if (!wechat) return false;
    const text = `分享到${isMoments(scene) ? '朋友圈' : '微信'}？`;
    return (await ask({ text: title ? `${text}「${title}」` : text, cancel: '取消' })) !== undefined;
  },
};

export const isWebAddress = (url: string) => /^https?:\/\//i.test(url);

export const links: LinksService = {
  hasApp: () => false,
  async openApp(app) {
    if (typeof app !== 'string' || !isWebAddress(app)) return false;
    links.openBrowser(app);
    return true;
  },
  // "noopener" keeps the new page from reaching this one through `window.opener`.
  openBrowser: (url) => void (isWebAddress(url) && open(url, '_blank', 'noopener')),
  async dial(number) {
    if (!handheld()) return false;
    // Encoding keeps signs with a meaning in addresses as part of the number: "*21#" becomes
    // "*21%23" and doesn't lose its end as a fragment.
    location.href = `tel:${encodeURIComponent(number)}`;
    return true;
  },
};

export const whereabouts: LocationService = {
  find: () =>
    new Promise((resolve) => {
      // A missing service, a refusal and a timeout all resolve with undefined, so callers have no
      // rejection to handle. `city` comes from the settings, whatever the coordinates are.
      if (!('geolocation' in navigator)) return resolve(undefined);
      navigator.geolocation.getCurrentPosition(
        ({ coords: { longitude, latitude } }) => resolve({ longitude, latitude, city }),
        () => resolve(undefined),
        { timeout: 10_000 },
      );
    }),
};

/** A package replaces the app's own code, so it comes only from where the app itself may come from. */
export function mayInstall(url: string) {
  // Relative addresses count from the current page: "new.zip" gets the page's origin and so passes
  // the protocol test even over http. It must still be listed in `packageOrigins`, as must every
  // other origin.
  if (!URL.canParse(url, location.href)) return false;
  const { origin, protocol } = new URL(url, location.href);
  return (protocol === 'https:' || origin === location.origin) && settings.packageOrigins.includes(origin);
}

export const updates: UpdatesService = {
  download: async (url, options) => (mayInstall(url) ? transfer.download(url, options) : undefined),
  install: async () => true, // The server has delivered the newest version; a restart loads it.
};

export const scanner: ScannerService = {
  scan: () => ask({ text: '请输入二维码的内容', cancel: '取消', input: true }),
};
