/*
 * Builds a modal question out of plain DOM elements and turns the answer into a promise. The
 * confirm button resolves it with the field's text, and any other way of closing gives undefined.
 * The dialog carries its own style sheet, so both leave the page together once it closes.
 */
import type { Question } from './ask.ts';

/**
 * The colour rule for `button[value]` reaches just the confirm button, since no other button here
 * is given a value.
 */
const style = `
  dialog.device-ask { width: min(280px, 80vw); padding: 0; border: 0; border-radius: 12px; text-align: center;
    font: 16px/1.5 sans-serif; color: #323233; overflow: hidden; }
  dialog.device-ask::backdrop { background: rgb(0 0 0 / 60%); }
  dialog.device-ask p { margin: 24px 20px; overflow-wrap: anywhere; }
  dialog.device-ask input { box-sizing: border-box; width: calc(100% - 40px); margin: 0 20px 24px; padding: 8px;
    border: 1px solid #ddd; border-radius: 6px; font: inherit; }
  dialog.device-ask div { display: flex; border-top: 1px solid #ebedf0; }
  dialog.device-ask button { flex: 1; height: 48px; border: 0; background: none; font: inherit; }
  dialog.device-ask button[value] { color: #f6483b; }
`;

export function openDialog({ text, cancel, input }: Question): Promise<string | undefined> {
  const dialog = document.createElement('dialog');
  dialog.className = 'device-ask';
  const line = document.createElement('p');
  line.textContent = text;
  const field = document.createElement('input');
  const buttons = document.createElement('div');
  const button = (label: string, run: () => void) => {
    const made = document.createElement('button');
    made.textContent = label;
    made.addEventListener('click', run);
    buttons.append(made);
    return made;
  };
  return new Promise((resolve) => {
    if (cancel) button(cancel, () => dialog.close());
    // Resolving must come before closing: the close listener resolves with undefined, and only the
    // first call counts. Without an input the unused field still yields '', so callers have to
    // compare the answer with undefined.
    button('确定', () => {
      resolve(field.value);
      dialog.close();
    }).value = 'yes';
    dialog.addEventListener('close', () => {
      dialog.remove();
      resolve(undefined);
    });
    const sheet = document.createElement('style');
    sheet.textContent = style;
    dialog.append(sheet, line, ...(input ? [field] : []), buttons);
    document.body.append(dialog);
    dialog.showModal();
  });
}
