import { closeDialog, closeToast, showConfirmDialog, showDialog, showLoadingToast, showToast } from 'vant';
import { effectScope, watch } from 'vue';
import { pages } from '#shell/page';

/** The loading indicator on the screen. Toast and indicator take each other's place. */
let indicator: symbol | undefined;

/** A short message over the page. */
export function toast(text: string, ms = 2000): void {
  indicator = undefined;
  showToast({ message: text, duration: ms });
}

/** Covers the page until the work is done. Returns what takes the cover away. */
export function loading(text = '加载中...'): () => void {
  const mine = Symbol(text);
  indicator = mine;
  showLoadingToast({ message: text, duration: 0, forbidClick: true });
  return () => {
    if (indicator === mine) hideLoading();
  };
}

/** Takes away the loading indicator on the screen, whoever has shown it. */
export function hideLoading(): void {
  if (!indicator) return;
  indicator = undefined;
  closeToast();
}

interface Modal {
  title?: string;
  content?: string;
  /** Label of the button that confirms. */
  confirm?: string;
  confirmColour?: string;
  /** Label of the button that declines; without one there is none. */
  cancel?: string;
}

/** Takes away the dialog on the screen: it counts as declined. */
let decline = () => {};

/**
 * Resolves with true when the user confirms. The dialog belongs to the page over which it opens: the back key
 * declines it, and so does another page that comes in its place. So does another dialog, as there is one alone.
 */
export async function modal({
  title,
  content,
  confirm = '确定',
  confirmColour,
  cancel,
}: Modal): Promise<boolean> {
  decline();
  const declined = new Promise<false>((resolve) => {
    decline = () => {
      closeDialog();
      resolve(false);
    };
  });
  const mine = decline;
  const page = pages.stack.at(-1);
  const closeLayer = page?.openLayer(mine);
  const life = effectScope(true);
  if (page) life.run(() => watch(() => pages.stack.at(-1), mine));

  const show = cancel === undefined ? showDialog : showConfirmDialog;
  const confirmed = show({
    title,
    message: content,
    confirmButtonText: confirm,
    confirmButtonColor: confirmColour,
    cancelButtonText: cancel,
    closeOnPopstate: false, // it would close without an answer
  }).then(
    () => true,
    () => false,
  );
  const answer = await Promise.race([confirmed, declined]);
  life.stop();
  closeLayer?.();
  if (decline === mine) decline = () => {};
  return answer;
}
