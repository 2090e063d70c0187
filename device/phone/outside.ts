/*
 * Covers what leads out of the app: logins, sharing, other apps, the position, updates and the
 * code scanner. Each function keeps the bridge in a closure and calls it only when a service is
 * used. Callbacks become promises through call and succeeds, so a refusal or failure arrives as
 * undefined or false.
 */
import { isMoments, isWebAddress, mayInstall } from '../browser/outside.ts';
import type {
  AccountsService,
  LinksService,
  LocationService,
  ScannerService,
  TransferService,
  UpdatesService,
} from '../types.ts';
import {
  call,
  succeeds,
  type LoginService,
  type NativePosition,
  type Runtime,
  type ShareService,
} from './runtime.ts';

/**
 * Both names are needed: openApp starts an app by scheme on iOS and by pname elsewhere.
 */
const wechat = { pname: 'com.tencent.mm', scheme: 'weixin://' };

/** Names of the kinds of share on the bridge. */
const shareTypes: Record<number, string> = { 0: 'web', 2: 'image', 5: 'miniProgram' };

export function accountsOn(plus: Runtime, links: LinksService): AccountsService {
  async function login(id: string, confirm: boolean) {
    const services = await call<LoginService[]>((...ends) => plus.oauth.getServices(...ends));
    const service = services?.find((service) => service.id === id);
    // authResult is read only after login has reported success, and with confirm only after
    // getUserInfo has as well.
    if (!service || !(await succeeds((...ends) => service.login(...ends)))) return undefined;
    if (confirm && !(await succeeds((...ends) => service.getUserInfo(...ends)))) return undefined;
    const { access_token: accessToken, openid: openId } = service.authResult ?? {};
    return accessToken && openId ? { accessToken, openId } : undefined;
  }

  return {
    wechat: {
      // A getter, so the phone is asked again at each read and an app installed meanwhile is
      // noticed.
      get installed() {
        return links.hasApp(wechat);
      },
      login: () => login('weixin', false),
    },
    apple: { login: () => login('apple', true) },
    async share({ scene, type = 0, href, title, summary, imageUrl, miniProgram }) {
      const services = await call<ShareService[]>((...ends) => plus.share.getServices(...ends));
      const service = services?.find(({ id }) => id === 'weixin');
      if (!service) return false;
      // The share service gets whole addresses, so a relative image path is resolved against the
      // page first.
      const pictures = imageUrl ? [new URL(imageUrl, document.baseURI).href] : [];
      const message = {
        type: shareTypes[type],
        href,
        title,
        content: summary,
        thumbs: pictures,
        pictures,
        miniProgram,
        extra: { scene: isMoments(scene) ? 'WXSceneTimeline' : scene },
      };
      return succeeds((...ends) => service.send(message, ...ends));
    },
  };
}

/** The bridge reports only that another app has not started. */
const startTime = 500;

export const linksOn = (plus: Runtime): LinksService => ({
  hasApp: ({ pname, scheme }) => plus.runtime.isApplicationExist({ pname, action: scheme }),
  openApp: (app) =>
    succeeds((done, failed) => {
      if (typeof app === 'string') plus.runtime.openURL(app, failed);
      else {
        const name = plus.os.name === 'iOS' ? { action: app.scheme } : { pname: app.pname };
        // An app that lacks the name for this platform fails at once, without waiting for the
        // timer.
        if (!Object.values(name)[0]) return failed();
        plus.runtime.launchApplication(name, failed);
      }
      // Silence for 500 ms counts as success. If failed runs after 100 ms, the promise is already
      // settled and the later done changes nothing.
      setTimeout(done, startTime);
    }),
  openBrowser: (url) => void (isWebAddress(url) && plus.runtime.openURL(url)),
  async dial(number) {
    plus.device.dial(number, false);
    // True means only that the dialler was asked, not that a call took place.
    return true;
  },
});

export const locationOn = (plus: Runtime): LocationService => ({
  async find() {
    const found = await call<NativePosition>((...ends) =>
      plus.geolocation.getCurrentPosition(...ends, { coordsType: 'wgs84', geocode: true }),
    );
    if (!found) return undefined;
    const { longitude, latitude } = found.coords;
    // An empty city tells that the position was found but came without an address.
    return { longitude, latitude, city: found.address?.city ?? '' };
  },
});

export const updatesOn = (plus: Runtime, transfer: TransferService): UpdatesService => ({
  // A refused address gives undefined, just as a failed download does.
  download: async (url, options) => (mayInstall(url) ? transfer.download(url, options) : undefined),
  install: (path) => succeeds((...ends) => plus.runtime.install(path, { force: true }, ...ends)),
});

export const scannerOn = (plus: Runtime): ScannerService => ({
  scan: () =>
    call<string>((done, failed) => {
      // The height of 85% matches the strip's top padding of 85vh, so the strip's label falls into
      // the free 15% below the picture.
      const place = { left: '0px', top: '0px', width: '100%', height: '85%' };
      const scanner = plus.barcode.create('scanner', [plus.barcode.QR], place);
      // The camera's picture lies over the page and leaves a strip for the way out.
      const strip = document.createElement('button');
      strip.textContent = '取消';
      strip.style.cssText =
        'position: fixed; inset: 0; z-index: 9990; padding: 85vh 0 0; border: 0; background: #000; color: #fff';
      // Both ways out run this before they settle the promise, so neither the camera nor the strip
      // outlives the scan.
      const close = () => {
        scanner.close();
        strip.remove();
      };
      scanner.onmarked = (_kind, text) => {
        close();
        done(text);
      };
      strip.addEventListener('click', () => {
        close();
        failed();
      });
      document.body.append(strip);
      plus.webview.currentWebview().append(scanner);
      scanner.start();
    }),
});
