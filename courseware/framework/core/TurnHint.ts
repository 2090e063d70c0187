/** Wider than any phone that is held upright. */
const PHONE = 600;

/**
 * Shows how to turn a phone that is held upright and that the page could not turn itself: across, a lesson is twice
 * as large. It lies under the lesson, which can be played all the same.
 */
export class TurnHint {
  #element: HTMLElement | undefined;

  /** To be called whenever the window has another size. */
  update(): void {
    const isUpright = window.innerWidth < PHONE && window.innerWidth < window.innerHeight;
    if (isUpright) this.#element ??= document.body.appendChild(createHint());
    else this.destroy();
  }

  destroy(): void {
    this.#element?.remove();
    this.#element = undefined;
  }
}

function createHint(): HTMLElement {
  const hint = document.createElement('div');
  hint.setAttribute('role', 'status');
  Object.assign(hint.style, {
    position: 'fixed',
    top: 'calc(50% + 37.5vw)', // the lower edge of the lesson
    left: '50%',
    transform: 'translate(-50%, 24px)',
    display: 'grid',
    justifyItems: 'center',
    gap: '12px',
    padding: '16px 24px',
    borderRadius: '20px',
    background: '#fff',
    color: '#26395a',
    font: '16px sans-serif',
    whiteSpace: 'nowrap',
    pointerEvents: 'none',
  });
  const phone = document.createElement('div');
  Object.assign(phone.style, {
    width: '32px',
    height: '56px',
    boxSizing: 'border-box',
    border: '4px solid',
    borderBottomWidth: '10px',
    borderRadius: '8px',
  });
  const turns = ['rotate(0)', 'rotate(0)', 'rotate(-90deg)', 'rotate(-90deg)'];
  phone.animate(
    turns.map((transform) => ({ transform })),
    { duration: 2500, iterations: Infinity, easing: 'ease-in-out' },
  );
  hint.append(phone, '把手机横过来，画面更大');
  return hint;
}
