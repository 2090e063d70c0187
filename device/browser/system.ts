/*
 * Plays the part of the phone's system: app state, stored texts, secrets, network and permissions.
 * Texts go to `localStorage` under a prefix, while secrets stay in memory in the object shared
 * with the app's web views. Visibility and connection changes arrive through `listen`, and the
 * function it returns ends the subscription.
 */
import { settings } from '#settings';
import type {
  AppService,
  NetworkService,
  Permission,
  PermissionsService,
  SharedStorage,
  StorageService,
} from '../types.ts';
import { ask } from './ask.ts';
import { listen } from './listen.ts';
import { shared } from './shared.ts';

/**
 * The optional access lets the module load where there is no `navigator`.
 */
const agent = globalThis.navigator?.userAgent ?? '';
const ios = /iPhone|iPad|iPod/i.test(agent);

/** Ends the page like an app that was closed, and leaves the icon that opens it again. */
function quit() {
  const icon = `<body style="display: grid; place-content: center; height: 90vh; background: #8cc; text-align: center">
    <a href="${location.href}" style="color: #fff; font: 14px sans-serif; text-decoration: none">
      <div style="color: #fd5; font-size: 72px; line-height: 1">★</div>${settings.app.name}</a>`;
  // Replacing takes over the current history entry, so the back button doesn't lead into the page
  // that was quit.
  location.replace(URL.createObjectURL(new Blob([icon], { type: 'text/html; charset=utf-8' })));
}

/**
 * "iPhone OS 17_2_1" gives the system "17.2.1" and "Android 14" gives "14"; an agent without such
 * a part gives ''. Whatever isn't iOS counts as Android, desktops too. `settings.app` is spread
 * last, so its entries win over those above it.
 */
export const app: AppService = {
  info: {
    platform: ios ? 'ios' : 'android',
    system: agent.match(/(?:OS|Android) (\d+(?:[._]\d+)*)/)?.[1].replaceAll('_', '.') ?? '',
    model: 'browser',
    ...settings.app,
  },
  launchArguments: '',
  onFront: (run) => listen(document, 'visibilitychange', () => !document.hidden && run()),
  onBack: (run) => listen(document, 'visibilitychange', () => document.hidden && run()),
  quit,
  restart: () => location.reload(),
};

/** Texts that stay when the web app clears its own local storage. */
const prefix = 'device.';

/** The browser may refuse storage, or have no room left. */
function local<R>(use: (texts: Storage) => R) {
  // Merely reading `localStorage` can throw, so that happens inside the `try` too. A refused read
  // looks like a missing key, and a refused write ends quietly.
  try {
    return use(localStorage);
  } catch {
    return null;
  }
}

export const storage: SharedStorage = {
  get: (key) => local((texts) => texts.getItem(prefix + key)),
  set: (key, text) => void local((texts) => texts.setItem(prefix + key, text)),
  remove: (key) => void local((texts) => texts.removeItem(prefix + key)),
  keys() {
    const all = local((texts) => Object.keys(texts)) ?? [];
    // Other keys are left out and the prefix is cut off: "device.lang" is listed as "lang".
    return all.filter((key) => key.startsWith(prefix)).map((key) => key.slice(prefix.length));
  },
  clearPage() {
    local((texts) => {
      // `Object.keys` takes a list beforehand, so removing entries during the loop skips none.
      for (const key of Object.keys(texts)) if (!key.startsWith(prefix)) texts.removeItem(key);
    });
  },
};

export const secrets: StorageService = {
  get: (key) => shared().secrets.get(key) ?? null,
  set: (key, text) => void shared().secrets.set(key, text),
  remove: (key) => void shared().secrets.delete(key),
};

interface Connection extends EventTarget {
  type?: string;
}

const connection = () => {
  const { connection }: Navigator & { connection?: Connection } = navigator;
  return connection;
};

export const network: NetworkService = {
  get kind() {
    if (!navigator.onLine) return 1;
    // An online page whose browser tells no connection type reports 3.
    return connection()?.type === 'cellular' ? 6 : 3;
  },
  onChange(run) {
    let known = network.kind;
    // The browser also tells when a connection only gets faster or slower.
    const report = () => {
      const { kind } = network;
      // `known` is updated before `run` is called, and an event that leaves the kind the same
      // calls nothing.
      if (kind !== known) run((known = kind));
    };
    const offs = [listen(window, 'online', report), listen(window, 'offline', report)];
    // Where the browser has no connection object, `listen` gets undefined and adds nothing.
    offs.push(listen(connection(), 'change', report));
    return () => offs.forEach((off) => off());
  },
};

/**
 * "prompt" comes from permission queries and "default" from notifications; both mean that the user
 * hasn't chosen yet.
 */
const consents = { granted: 'granted', denied: 'denied', prompt: 'undecided', default: 'undecided' } as const;

async function askForStream(name: Exclude<Permission, 'notifications'>) {
  const state = async () => (await navigator.permissions.query({ name })).state;
  try {
    if ((await state()) === 'prompt') {
      // Opening a stream is what makes the browser ask. The stream itself isn't needed, so its
      // tracks are stopped at once to release the device.
      const stream = await navigator.mediaDevices.getUserMedia(
        name === 'camera' ? { video: true } : { audio: true },
      );
      for (const track of stream.getTracks()) track.stop();
      return 'granted';
    }
    return consents[await state()];
  } catch {
    // A refusal, a missing device and a browser that can't query this permission all end here.
    return 'denied';
  }
}

export const permissions: PermissionsService = {
  async ask(permission) {
    if (permission !== 'notifications') return askForStream(permission);
    return 'Notification' in window ? consents[await Notification.requestPermission()] : 'denied';
  },
  openSettings: () => void ask({ text: '请在浏览器的网站设置中修改权限' }),
};
