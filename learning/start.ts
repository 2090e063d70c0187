import { createPinia } from 'pinia';
import { setToastDefaultOptions } from 'vant';
import { type App, createApp } from 'vue';
import { device } from '#device';
import { NETWORKINFO } from '#shell/lib/config';
import { log } from '#shell/lib/helpers';
import AppFrame from './App.vue';
import OfflinePage from './hosts/OfflinePage.vue';
import { startHost } from './hosts/startHost.ts';
import { HandledRequestError } from './lib/api/HandledRequestError.ts';
import { router } from './router.ts';
import './style.css';

/** Starts the web learning app in an element of the page. */
export function start(place: string | Element): App {
  setToastDefaultOptions({ position: 'top' });
  const app = createApp(AppFrame).use(createPinia()).use(router);
  const stop = new AbortController();

  // Errors are written down; the web view would show its own message for them.
  app.config.errorHandler = (error, _, info) => {
    if (!(error instanceof HandledRequestError)) log(`!!!!! Error: ${error}\nInfo: ${info}`);
  };
  const onError = (event: ErrorEvent) => {
    log(`!!error: ${event.message}${event.filename}`);
    event.preventDefault();
  };
  const onRejection = (event: PromiseRejectionEvent) => {
    if (event.reason instanceof HandledRequestError) event.preventDefault();
  };
  addEventListener('error', onError, stop);
  addEventListener('unhandledrejection', onRejection, stop);

  const off = device.network.onChange((kind) => {
    if (kind !== NETWORKINFO.CONNECTION_NONE) return;
    if (router.currentRoute.value.meta.holdsWork) return; // it can still be sent
    if (device.native) return device.webview.load('offline.html');
    // A browser can't fetch that page any more.
    app.unmount();
    startHost(OfflinePage, place);
  });
  app.onUnmount(() => {
    stop.abort();
    off();
  });
  app.mount(place);
  return app;
}
