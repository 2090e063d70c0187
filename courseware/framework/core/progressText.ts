/**
 * Swaps the canvases for one centred line of text while a game loads, and back again. The
 * paragraph is found by its id, so repeated calls change the same element, and `endProgress` also
 * works when there is none.
 */
const ID = 'progressText';

/** Shows in place of the game how far its loading has come. */
export function showProgress(text: string) {
  for (const canvas of document.querySelectorAll('canvas')) canvas.style.opacity = '0';
  let element = document.getElementById(ID);
  if (!element) {
    element = document.body.appendChild(document.createElement('p'));
    element.id = ID;
    // The scale is fixed when the element is made: a window 900 high gives 1.5.
    Object.assign(element.style, {
      position: 'fixed',
      top: '50%',
      left: '50%',
      transform: `translate(-50%,-50%) scale(${window.innerHeight / 600})`,
      zIndex: '10',
      color: '#888888',
      margin: '0',
      font: '50px "Century Gothic", sans-serif',
      pointerEvents: 'none',
    });
  }
  element.textContent = text;
}

/** Shows the game. */
export function endProgress() {
  document.getElementById(ID)?.remove();
  for (const canvas of document.querySelectorAll('canvas')) canvas.style.opacity = '1';
}
