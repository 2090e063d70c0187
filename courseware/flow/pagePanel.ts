import { parseMarkup } from '../framework/richtext/markup';
import type { Step } from './step';

/** A part of the page over the canvas that scrolls, in pixels of the stage. It goes with the step. */
export function pagePanel(
  step: Step,
  { x, y, width, height }: { x: number; y: number; width: number; height: number },
): HTMLElement {
  const panel = document.createElement('div');
  Object.assign(panel.style, {
    position: 'absolute',
    left: `${x}px`,
    top: `${y}px`,
    width: `${width}px`,
    height: `${height}px`,
    boxSizing: 'border-box',
    overflow: 'hidden auto',
    overscrollBehavior: 'contain',
    touchAction: 'pan-y',
    pointerEvents: 'auto',
    font: '20px/1.4 "Century Gothic", sans-serif',
  });
  step.game.mainBox.append(panel);
  step.atEnd(() => panel.remove());
  return panel;
}

/** Adds a lesson's text with its sizes, colours and weights. Nothing else of the mark-up gets onto the page. */
export function writeMarkup(into: HTMLElement, markup: string): void {
  const rules = { sizeOf: (pixels: number) => `${pixels}px`, defaultSize: '', isBold: false };
  for (const { text, style } of parseMarkup(markup, rules)) {
    const piece = document.createElement('span');
    piece.textContent = text;
    Object.assign(piece.style, {
      whiteSpace: 'pre-wrap',
      color: style.color ?? '',
      fontSize: style.fontSize ?? '',
      fontWeight: style.bold ? 'bold' : '',
      fontStyle: style.italic ? 'italic' : '',
      textDecoration: style.isUnderLine ? 'underline' : '',
    });
    into.append(piece);
  }
}

/** Opens buttons of the page for one press and tells which one it was. */
export const pageButtons = <B extends HTMLButtonElement>(step: Step, buttons: readonly B[]): Promise<B> =>
  step.run(
    (open) =>
      new Promise<B>((resolve) => {
        for (const button of buttons) {
          button.disabled = false;
          button.addEventListener('click', () => step.game.paused || resolve(button), {
            signal: open.signal,
          });
          open.atEnd(() => (button.disabled = true));
        }
      }),
  );
