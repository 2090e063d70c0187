/*
 * Builds the app and opens its first page. `start` waits for the device, creates the store, and
 * gives the router the means to load page code, a guard for page changes and a message for lost
 * connections. The guard answers `true` to let a change through, `false` to refuse it, or a path
 * to lead elsewhere.
 */
import { createPinia } from 'pinia';
import { type App, type Component, createApp } from 'vue';
import { device } from '#device';
import { connect } from '#shell/lib/api/session';
import { WHITE_LIST } from '#shell/lib/config';
import { toast } from '#shell/lib/messages';
import { entryPage, pages, type Route, startPages } from '#shell/page';
import { getStored, resetGlobalData, useStore } from '#shell/store';
import AppRoot from './App.vue';
import './style.css';

const sources = import.meta.glob<{ default: Component }>(['./pages/**/*.vue', '!./pages/**/parts/**']);
const notFound = './pages/not-found/not-found.vue';
const island = '/pages/study-island/study-island-homepage/study-island-homepage';

/** Runs before every page change. */
function guard(to: Route, from: Route): boolean | string {
  const store = useStore();
  console.info('pages open:', pages.stack.length);
  store.logPageTime({ to, from });
  store.updateCurrentPage(to.path);
  if (to.path !== entryPage) return true;
  // The island stands in landscape: its way home leads through the transfer page.
  if (from.path === island) return false;
  return getStored('launchGuide') ? true : '/pages/guide/Guide';
}

/** Starts the app. Resolves when its first page is open. */
export async function start(first: string = entryPage): Promise<App> {
  await device.ready;
  const root = document.body.appendChild(document.createElement('div'));
  const app = createApp(AppRoot).use(createPinia());
  app.config.errorHandler = (error, _, where) => console.error(error, where);
  app.onUnmount(() => root.remove());

  // Needs the Pinia installed above, as `useStore` is called here outside of a component.
  resetGlobalData();
  connect(useStore);
  const opened = startPages(
    {
      // `/pages/dub/dub` is looked up as `./pages/dub/dub.vue` and fetched when needed. A path
      // without a file gets the not-found page.
      code: async (path) => (await (sources[`.${path}.vue`] ?? sources[notFound])()).default,
      unlocked: () => WHITE_LIST.includes(useStore().currentPage),
      guard,
      lost: () => toast('网络无响应，请稍后重试'),
    },
    first,
  );
  app.mount(root);
  await opened;
  return app;
}
