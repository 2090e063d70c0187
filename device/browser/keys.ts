import type { KeysService } from '../types.ts';
import { stack } from './listen.ts';
import { inWebview } from './webview.ts';

const handlers = new Set<() => void>();
let watching = false;
let pressed = false;

/**
 * The browser's back button as the phone's back key. The app stands on the second of two history entries;
 * the button leads to the first one, from there the app returns at once, and then the key counts.
 */
function watchHistory() {
  const entry = 'deviceEntry';
  if (history.state?.[entry] !== 'app') {
    history.replaceState({ [entry]: 'key' }, '');
    history.pushState({ [entry]: 'app' }, '');
  }
  addEventListener('popstate', (event) => {
    const { state } = event;
    if (state?.[entry]) event.stopImmediatePropagation(); // Vant closes sheets by itself, and the key would still count
    if (state?.[entry] === 'key') {
      pressed = true;
      history.forward();
    } else if (pressed) {
      pressed = false;
      [...handlers].at(-1)?.();
    }
  });
}

export const keys: KeysService = {
  onBack(run) {
    // Inside a web view the button goes back by itself.
    if (!watching && !inWebview()) watchHistory();
    watching = true;
    return stack(handlers, run);
  },
};
