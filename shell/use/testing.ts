import { createPinia } from 'pinia';
import { onTestFinished } from 'vitest';
import { type Component, createApp, defineComponent } from 'vue';
import { connect } from '#shell/lib/api/client';
import { startPages } from '#shell/page';
import PageStack from '../page/PageStack.vue';
import { useStore } from '#shell/store';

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
