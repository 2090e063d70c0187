import { listen, stack } from '../browser/listen.ts';
import { home, shared } from '../browser/shared.ts';
import type {
  AppService,
  KeysService,
  NetworkService,
  Off,
  Permission,
  PermissionsService,
  ScreenService,
} from '../types.ts';
import { call, type Runtime } from './runtime.ts';

/** A page in a web view ends without a word; what it has left in the shell has to end with it. */
function whileOpen(off: Off) {
  addEventListener('pagehide', off, { once: true });
  return off;
}

/** Events of the runtime reach only the shell's document, also when a page in a web view asks for them. */
const onRuntime = (event: string, run: () => void) => whileOpen(listen(home().document, event, run));

export function appOn({ os, device, runtime }: Runtime, name: string): AppService {
  const platform = os.name === 'iOS' ? 'ios' : 'android';
  const { appid: id, version } = runtime;
  return {
    info: { platform, system: os.version, model: device.model, name, version, id },
    get launchArguments() {
      return runtime.arguments;
    },
    set launchArguments(text) {
      runtime.arguments = text;
    },
    onFront: (run) => onRuntime('resume', run),
    onBack: (run) => onRuntime('pause', run),
    quit: () => runtime.quit(),
    restart: () => runtime.restart(),
  };
}

export const screenOn = (plus: Runtime, page: ScreenService): ScreenService => ({
  get size() {
    return page.size;
  },
  get safeArea() {
    return page.safeArea;
  },
  get statusBar() {
    return plus.navigator.getStatusbarHeight();
  },
  lock: (orientation) => plus.screen.lockOrientation(`${orientation}-primary`),
  fullScreen: (on) => plus.navigator.setFullscreen(on),
  barText: (colour) => plus.navigator.setStatusBarStyle(colour === 'black' ? 'dark' : 'light'),
  keepAwake: (on) => plus.device.setWakelock(on),
  onKeyboard: page.onKeyboard,
  hideKeyboard: page.hideKeyboard,
});

/** The shell and the pages in its web views share the key. */
export function keysOn(plus: Runtime): KeysService {
  const { back } = shared();
  if (home() === window) plus.key.addEventListener('backbutton', () => [...back].at(-1)?.());
  return { onBack: (run) => whileOpen(stack(back, run)) };
}

export const networkOn = ({ networkinfo }: Runtime): NetworkService => ({
  get kind() {
    return networkinfo.getCurrentType();
  },
  onChange: (run) => onRuntime('netchange', () => run(networkinfo.getCurrentType())),
});

const permissionNames: Record<Permission, { shared: string; android: string }> = {
  microphone: { shared: 'RECORD', android: 'android.permission.RECORD_AUDIO' },
  camera: { shared: 'CAMERA', android: 'android.permission.CAMERA' },
  notifications: { shared: 'NOTIFITION', android: 'android.permission.POST_NOTIFICATIONS' },
};

export const permissionsOn = (plus: Runtime): PermissionsService => ({
  async ask(permission) {
    const { shared, android } = permissionNames[permission];
    const state = plus.navigator.checkPermission(shared);
    if (state === 'authorized') return 'granted';
    // iOS asks by itself when the microphone or the camera opens for the first time.
    if (plus.os.name === 'iOS') return state === 'denied' ? 'denied' : 'undecided';
    const answer = await call<{ granted: string[] }>((...ends) =>
      plus.android.requestPermissions([android], ...ends),
    );
    if (!answer) return 'undecided'; // the question itself has failed
    return answer.granted.length ? 'granted' : 'denied';
  },
  openSettings() {
    if (plus.os.name === 'iOS') return plus.runtime.openURL('app-settings:');
    const { android } = plus;
    const activity = android.runtimeMainActivity();
    const app = android.invoke(
      'android.net.Uri',
      'parse',
      `package:${android.invoke(activity, 'getPackageName')}`,
    );
    const page = android.newObject(
      'android.content.Intent',
      'android.settings.APPLICATION_DETAILS_SETTINGS',
      app,
    );
    android.invoke(activity, 'startActivity', page);
  },
});
