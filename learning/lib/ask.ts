import { watch } from 'vue';
import { router } from '../router.ts';
import { type ConfirmBoxState, useStore } from '../store/index.ts';

interface Options {
  /** Without it the box only tells something. */
  cancel?: boolean;
  /** "ok" and "default" read 确定, "done" reads 知道了. */
  btnType?: ConfirmBoxState['btnType'];
}

/**
 * Asks the child something in the app's one box, or tells it. Each line feed begins a new line. True: confirmed.
 * False: cancelled, or the child has left the screen, or another question has taken the place of this one.
 */
export function ask(text: string, { cancel = true, btnType = cancel ? 'ok' : 'done' }: Options = {}) {
  const store = useStore();
  return new Promise<boolean>((resolve) => {
    const fallback = () => resolve(true);
    store.TOGGLE_CONFIRM_BOX({
      isShow: true,
      haveCancel: cancel,
      btnType,
      content: text,
      fallback,
      fullCover: false,
    });
    const isOpen = () => store.confrimBox.isShow && store.confrimBox.fallback === fallback;
    const { path } = router.currentRoute.value;
    const stop = watch(
      () => isOpen() && (!cancel || router.currentRoute.value.path === path),
      () => {
        stop();
        if (isOpen()) store.TOGGLE_CONFIRM_BOX({ isShow: false });
        resolve(false); // after a confirmation it changes nothing
      },
    );
  });
}
