import { createPinia } from 'pinia';
import { onTestFinished, vi } from 'vitest';
import { type Component, createApp, defineComponent } from 'vue';
import { usePhoneDouble } from '#device/testing';
import { connect } from '#shell/lib/api/client';
import { startPages } from '#shell/page';
import PageStack from '../page/PageStack.vue';
import '../style.css';
import { resetGlobalData, useStore } from '#shell/store';
import { answer, calm, startAfresh, world } from '../../demo/api/index.ts';

/** Opens a component as a page of the app, in the place of every page, until the test ends. */
export async function openAsPage(component: Component): Promise<void> {
  const root = document.body.appendChild(document.createElement('div'));
  const app = createApp(PageStack).use(createPinia());
  connect(useStore);
  const rules = { code: async () => component, unlocked: () => true, guard: () => true, lost() {} };
  const opened = startPages(rules, '/pages/not-found/not-found');
  app.mount(root);
  onTestFinished(() => {
    app.unmount();
    root.remove();
  });
  await opened;
}

/** Runs composables in a page and hands over what they give. */
export async function inPage<Result>(setup: () => Result): Promise<Result> {
  let result: { value: Result } | undefined;
  await openAsPage(
    defineComponent({
      setup() {
        result = { value: setup() };
        return () => null;
      },
    }),
  );
  if (!result) throw new Error('The page was not opened.');
  return result.value;
}

/**
 * Puts the demo server in the place of all servers until the test ends, with a phone on which somebody is
 * logged in or not. Gives the calls that are sent, such as "GET user/info?id=1".
 */
export function useDemoServer({ loggedIn = false } = {}): string[] {
  const sent: string[] = [];
  startAfresh();
  resetGlobalData();
  const [child] = world.children;
  const stored = {
    launchGuide: true,
    ...(loggedIn && { tokenInfo: world.tokensFor(child), userInfo: child.info }),
  };
  const texts = Object.entries(stored).map(([key, data]) => [key, JSON.stringify({ data })]);
  usePhoneDouble({ storage: Object.fromEntries(texts) });
  vi.spyOn(console, 'info').mockImplementation(() => {});
  vi.stubGlobal('fetch', (url: string, init?: RequestInit) => {
    const request = new Request(url, init);
    sent.push(`${request.method} ${decodeURIComponent(request.url).replace(/.*\/api\/\w+\//, '')}`);
    return answer(request);
  });
  onTestFinished(() => {
    calm();
    vi.unstubAllGlobals();
    vi.restoreAllMocks();
  });
  return sent;
}
