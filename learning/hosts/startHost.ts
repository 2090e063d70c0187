/*
 * Creates and mounts a Vue app for one page, with its own store; neither the device's readiness
 * nor the resending of activities holds up the page.
 */
import { createPinia } from 'pinia';
import { setToastDefaultOptions } from 'vant';
import { type App, type Component, createApp } from 'vue';
import { device } from '#device';
import { useStore } from '../store/index.ts';
import { sendActivitiesAgain } from './hostCalls.ts';
import '../style.css';

/** Starts a page that stands beside the web learning app. */
export function startHost(page: Component, place: string | Element = '#app'): App {
  setToastDefaultOptions({ position: 'top' });
  // Pinia has to be installed before `useStore` runs outside a component.
  const app = createApp(page).use(createPinia());
  void device.ready.then(() => useStore().UPDATE_PLUS_STATUS(true));
  void sendActivitiesAgain();
  app.mount(place);
  return app;
}
