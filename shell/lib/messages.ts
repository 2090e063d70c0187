import { closeToast, showConfirmDialog, showDialog, showLoadingToast, showToast } from 'vant';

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

/** Resolves with true when the user confirms. */
export async function modal({
  title,
  content,
  confirm = '确定',
  confirmColour,
  cancel,
}: Modal): Promise<boolean> {
  const show = cancel === undefined ? showDialog : showConfirmDialog;
  try {
    await show({
      title,
      message: content,
      confirmButtonText: confirm,
      confirmButtonColor: confirmColour,
      cancelButtonText: cancel,
    });
    return true;
  } catch {
    return false;
  }
}
