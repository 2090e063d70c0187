/** The button that asks for another code, as its screen shows it. */
interface CodeButton {
  btnDisable: boolean;
  btnText: string;
  /** The checks of the form may enable it. */
  allowChangeStatus: boolean;
}

/** Keeps the button shut for some seconds, and counts them on it. Returns what stops the count. */
export function startCountdownButton(button: CodeButton, seconds = 60): () => void {
  let left = seconds || 60;
  Object.assign(button, { btnDisable: true, allowChangeStatus: false });
  const timer = setInterval(() => {
    left--;
    button.btnText = left > 0 ? `(${left}s)重新获取` : '重新获取';
    if (left > 0) return;
    clearInterval(timer);
    Object.assign(button, { btnDisable: false, allowChangeStatus: true });
  }, 1000);
  return () => clearInterval(timer);
}
