/*
 * Maps hash addresses to screens and guards each change between them. Before a change the loading
 * screen goes up where the route asks for it, and the login is checked where it is required.
 * Afterwards the loading screen is taken down, whether the change succeeded or ended in an error.
 */
import type { Component } from 'vue';
import { createRouter, createWebHashHistory, type RouteRecordRaw } from 'vue-router';
import { device } from '#device';
import { shellTokens } from './lib/appItems.ts';
import { getLocalItem, removeSessionItem } from './lib/storage.ts';
import { useStore } from './store/index.ts';

declare module 'vue-router' {
  interface RouteMeta {
    /** The loading screen covers the change. */
    requiredLoading?: boolean;
    /** Only for a child whom the shell has logged in. */
    requiredAuth?: boolean;
    /** It holds what the child is working on: a lost network doesn't take it away. */
    holdsWork?: boolean;
  }
}

/**
 * Vite makes each entry a function that imports its screen when first needed. A route name must
 * therefore match its file name exactly, or `component` is undefined.
 */
const files = import.meta.glob<Component>('./screens/*.vue', { import: 'default' });

/** A route's screen is the file of its name. */
const screen = (name: string, path: string, ...needs: ('loading' | 'auth' | 'work')[]): RouteRecordRaw => ({
  name,
  path,
  component: files[`./screens/${name}.vue`],
  meta: {
    requiredLoading: needs.includes('loading'),
    requiredAuth: needs.includes('auth'),
    holdsWork: needs.includes('work'),
  },
});

/**
 * The child path `reset` is relative and becomes "/login/reset". It names its needs itself:
 * `screen` writes all three flags, and a child's meta wins over its parent's.
 */
const routes: RouteRecordRaw[] = [
  { path: '/', name: 'home', redirect: '/course' },
  screen('download', '/download'),
  { ...screen('login', '/login', 'loading'), children: [screen('reset', 'reset', 'loading', 'work')] },
  screen('userCenter', '/userCenter', 'loading', 'auth'),
  screen('settingCenter', '/settingCenter', 'loading', 'auth'),
  screen('changePhone', '/settingCenter/phone', 'loading', 'auth', 'work'),
  screen('changePassword', '/settingCenter/password', 'loading', 'auth', 'work'),
  screen('certificate', '/certificate', 'loading', 'auth'),
  screen('taskCenter', '/taskCenter', 'loading', 'auth'),
  screen('applist', '/applist', 'loading', 'auth'),
  screen('course', '/course', 'auth'),
  screen('interactiveStudy', '/interactiveStudy', 'auth', 'work'),
  screen('taskList', '/taskList', 'loading', 'auth'),
  screen('clockPage', '/clockPage', 'loading', 'auth', 'work'),
  screen('messageCenter', '/messageCenter', 'loading', 'auth'),
  screen('specialHomeworkQuestion', '/specialHomeworkQuestion', 'loading', 'auth'),
  screen('specialHomeworkAnswer', '/specialHomeworkAnswer', 'loading', 'auth', 'work'),
  screen('exchangeGift', '/exchangeGift', 'loading', 'auth', 'work'),
  screen('exchangeDetail', '/exchangeDetail', 'loading', 'auth'),
  screen('choosePage', '/choosePage', 'loading', 'auth'),
  screen('petsPage', '/petsPage', 'auth'),
  screen('reName', '/reName', 'auth'),
];

export const router = createRouter({ history: createWebHashHistory(), routes });

/** The web app follows the shell's login. The test servers know nothing of it. */
async function isLoggedIn(): Promise<boolean> {
  const { accessToken } = await shellTokens();
  // A missing token fails in every mode. With `envMode` 1 any stored token will do; otherwise it
  // must equal the shell's.
  const token = getLocalItem('token');
  return token !== null && (useStore().envMode === 1 || token === accessToken);
}

// The loading screen goes up first so that it also covers the wait for the shell's tokens. Routes
// without `requiredAuth` skip that wait.
router.beforeEach(async (to) => {
  if (to.meta.requiredLoading) useStore().toggleLoadShowFullScreen(true);
  if (!to.meta.requiredAuth || (await isLoggedIn())) return true;
  // `fullPath` keeps the query, so the login page gets the complete target. The guard runs again
  // for "/login", which needs no login, so this cannot loop.
  return { path: '/login', query: { redirect: to.fullPath } };
});

router.afterEach((to) => {
  useStore().toggleLoadShowFullScreen(false);
  // `appId` outlives a change only when it leads to `interactiveStudy`.
  if (to.name !== 'interactiveStudy') removeSessionItem('appId');
});

// The code of a screen could not be fetched.
router.onError((_, to) => {
  // `afterEach` does not run after an error, so the loading screen has to be taken down here too.
  // Errors thrown in the guard also arrive here.
  const store = useStore();
  store.toggleLoadShowFullScreen(false);
  store.TOGGLE_REFRESH_WRAPPER({
    isShow: true,
    // The failed change may have left the old address in place. Writing the target into the hash
    // first makes the reload open the screen that was asked for.
    refreshFb() {
      location.hash = to.fullPath;
      device.webview.reload();
    },
  });
});
