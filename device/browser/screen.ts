import type { Orientation, ScreenService } from '../types.ts';
import { listen } from './listen.ts';

/** True on a phone or tablet, where bars can be hidden and the screen turns. */
export const handheld = () => matchMedia('(pointer: coarse)').matches;

/** On a desktop a page can show the app in an `iframe` of a phone's size, marked `data-phone`. */
function phoneFrame() {
  try {
    return top?.document.querySelector<HTMLElement>('iframe[data-phone]');
  } catch {
    return undefined; // The outermost page belongs to somebody else.
  }
}

function lock(wanted: Orientation) {
  const frame = phoneFrame();
  if (frame) {
    if (frame.matches(':fullscreen')) return; // A film fills the screen: these aren't the phone's sizes.
    const { offsetWidth: width, offsetHeight: height } = frame;
    if (width > height !== (wanted === 'landscape')) {
      Object.assign(frame.style, { width: `${height}px`, height: `${width}px` });
    }
    return;
  }
  const orientation: ScreenOrientation & { lock?(to: Orientation): Promise<void> } = screen.orientation;
  orientation.lock?.(wanted).catch(() => {}); // Only some browsers can, most of them in full screen.
}

let awake = false;
let wakeLock: WakeLockSentinel | undefined;

/** The browser gives the lock back whenever the page is hidden. */
async function holdAwake() {
  if (!awake || document.hidden) return;
  wakeLock = await navigator.wakeLock?.request('screen').catch(() => undefined);
  if (!awake) void wakeLock?.release();
}

function safeArea() {
  const probe = document.createElement('div');
  const inset = (side: string) => `env(safe-area-inset-${side})`;
  probe.style.cssText = `position: fixed; padding: ${['top', 'right', 'bottom', 'left'].map(inset).join(' ')}`;
  document.documentElement.append(probe);
  const { paddingTop, paddingRight, paddingBottom, paddingLeft } = getComputedStyle(probe);
  probe.remove();
  const [top, right, bottom, left] = [paddingTop, paddingRight, paddingBottom, paddingLeft].map(parseFloat);
  return { top, right, bottom, left };
}

export const screenService: ScreenService = {
  get size() {
    return { width: innerWidth, height: innerHeight };
  },
  get safeArea() {
    return safeArea();
  },
  get statusBar() {
    return safeArea().top;
  },
  lock,
  fullScreen(on) {
    if (!handheld()) return;
    const change = on ? document.documentElement.requestFullscreen?.() : document.exitFullscreen?.();
    change?.catch(() => {}); // Refused without a touch just before.
  },
  barText() {},
  keepAwake(on) {
    awake = on;
    document.removeEventListener('visibilitychange', holdAwake);
    if (on) {
      document.addEventListener('visibilitychange', holdAwake);
      void holdAwake();
    } else void wakeLock?.release();
  },
  onKeyboard: (run) =>
    listen(visualViewport ?? undefined, 'resize', () =>
      run(Math.max(Math.round(innerHeight - (visualViewport?.height ?? innerHeight)), 0)),
    ),
  hideKeyboard() {
    if (document.activeElement instanceof HTMLElement) document.activeElement.blur();
  },
};
