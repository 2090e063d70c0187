/*
 * Checks that a lesson's mark-up reaches the page as plain styled spans, and that a set of buttons
 * yields a single press, which a paused game ignores.
 */
import { expect, test, vi } from 'vitest';
import { startQuietly } from '../framework/testing';
import { pageButtons, pagePanel, writeMarkup } from './pagePanel';
import { Step } from './step';

test('text keeps its looks and nothing else; buttons take one press', async () => {
  const { game } = await startQuietly();
  const alarm = vi.fn<() => void>();
  // Inline handlers look up `alarm` as a global, so one that survived could be noticed.
  Object.assign(window, { alarm });
  const step = new Step(game);
  const panel = pagePanel(step, { x: 50, y: 60, width: 300, height: 100 });
  writeMarkup(panel, '<p>A <b onclick="alarm()">cat</b></p><img src="/none" onerror="alarm()"><p>sat</p>');
  expect(panel.textContent).toBe('A cat\nsat');
  expect([...panel.children].map((piece) => piece.getAttributeNames())).toEqual(Array(4).fill(['style']));
  expect(panel.querySelector<HTMLElement>('span:nth-child(2)')?.style.fontWeight).toBe('bold');

  const buttons = ['yes', 'no'].map((text) =>
    Object.assign(document.createElement('button'), { textContent: text }),
  );
  panel.append(...buttons);
  const pressed = pageButtons(step, buttons);
  game.paused = true;
  // This click is dropped, not kept for later: the listener looks at `paused` when it fires, so
  // the second button wins.
  buttons[0].click();
  game.paused = false;
  buttons[1].click();
  expect(await pressed).toBe(buttons[1]);
  expect(buttons.every(({ disabled }) => disabled)).toBe(true);

  step.end();
  expect(panel.isConnected).toBe(false);
  expect(alarm).not.toHaveBeenCalled();
});
