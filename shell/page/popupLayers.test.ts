/*
 * Checks, with Vant popups, a layer from useLayer and modal dialogs, that the back key cancels one
 * open thing per press, from the top down, and leaves the page only when nothing lies over it. The
 * tests call pressBack directly and read the refs, the answers of the dialogs and the length of
 * the page stack.
 */
import { Popup, ShareSheet } from 'vant';
import { afterEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { defineComponent, h, nextTick, ref } from 'vue';
import { modal } from '#shell/lib/messages';
import { openAsPage } from '#shell/use/testing';
import { pages, useLayer } from './index.ts';
import { pressBack } from './stack.ts';

afterEach(() => pages.settled());

/** Presses the key over a page that stands above others, and tells what is left open. */
async function press() {
  pressBack();
  // Lets Vue draw the changed refs, so that the next press meets the new state.
  await nextTick();
}

test('the back key cancels what lies on top, one thing after the other', async () => {
  const sheet = ref(true);
  const popup = ref(true);
  const own = ref(true);
  const asked = vi.fn<() => void>();
  await openAsPage(
    defineComponent({
      setup() {
        useLayer(
          () => own.value,
          () => (own.value = false),
        );
        return () => [
          h(Popup, {
            show: popup.value,
            closeOnClickOverlay: false,
            // closeOnClickOverlay is off, so this handler is the only way for popup to become
            // false.
            onClickOverlay: () => (popup.value = false),
          }),
          h(ShareSheet, { show: sheet.value, 'onUpdate:show': (show: boolean) => (sheet.value = show) }),
          // One that the page keeps open.
          h(Popup, { show: !own.value, onClose: asked }),
        ];
      },
    }),
  );
  const open = () => [sheet, popup, own].map(({ value }) => value);
  const left = [];
  // Three presses close sheet, popup and own; the last two reach the popup that appears once own
  // is false, which calls asked each time and stays, as its show doesn't change.
  for (let times = 0; times < 5; times++) {
    await press();
    left.push(open());
  }
  expect(left).toEqual([
    [false, true, true],
    [false, false, true],
    [false, false, false],
    [false, false, false],
    [false, false, false],
  ]);
  expect(asked).toHaveBeenCalledTimes(2);
  expect(pages.stack).toHaveLength(1);
});

test('a dialog is declined by the back key, by another page and by another dialog', async () => {
  await openAsPage(defineComponent({ render: () => h('p') }));
  const dialog = page.getByRole('dialog');
  const ask = (content: string) => modal({ content, cancel: '取消' });

  const first = ask('第一个问题');
  const second = ask('第二个问题');
  expect(await first).toBe(false);
  await expect.element(dialog).toHaveTextContent('第二个问题');
  await press();
  expect(await second).toBe(false);
  await expect.element(dialog).not.toBeInTheDocument();

  const third = ask('第三个问题');
  await expect.element(dialog).toBeVisible();
  await pages.push('/pages/order/MyOrder');
  expect(await third).toBe(false);
  await expect.element(dialog).not.toBeInTheDocument();

  const fourth = ask('第四个问题');
  await page.getByRole('button', { name: '确定' }).click();
  expect(await fourth).toBe(true);
  // The answered dialog no longer takes the key: this press leaves the pushed page, so the stack
  // goes from 2 to 1.
  await press();
  await vi.waitFor(() => expect(pages.stack).toHaveLength(1));
});
