/**
 * Puts a plain text notice in the middle of the window and removes it after two seconds; taps pass
 * through it to the activity.
 */
const SHOWN = 2000;

/** Shows a short notice over the activity. */
export function toast(text: string): void {
  const notice = document.createElement('div');
  notice.setAttribute('role', 'status');
  notice.textContent = text;
  Object.assign(notice.style, {
    position: 'fixed',
    inset: 'auto auto 50% 50%',
    transform: 'translate(-50%, 50%)',
    zIndex: '3000',
    maxWidth: '70%',
    padding: '12px 20px',
    borderRadius: '12px',
    background: 'rgb(0 0 0 / 75%)',
    color: '#fff',
    font: '16px sans-serif',
    pointerEvents: 'none',
  });
  document.body.append(notice);
  // Each notice has its own timer, so notices in quick succession overlap.
  setTimeout(() => notice.remove(), SHOWN);
}
