import { SANS_FONT } from '../fonts';
import type { ShowAlert } from './types';

const looks = `
  dialog.alert { width: 270px; padding: 0; border: 0; border-radius: 14px; background: #fff; color: #1c1c1e;
    font: 13px/1.4 ${SANS_FONT}; text-align: center; box-shadow: 0 12px 40px rgb(0 0 0 / 25%); }
  dialog.alert::backdrop { background: rgb(0 0 0 / 40%); }
  dialog.alert h2 { margin: 20px 16px 4px; font-size: 17px; font-weight: 600; line-height: 1.3; }
  dialog.alert p { margin: 0 16px; white-space: pre-line; }
  dialog.alert div { display: flex; flex-wrap: wrap; gap: 1px; margin-top: 20px; padding-top: 1px; background: #d8d8dc; }
  dialog.alert button { flex: 1 1 auto; min-width: calc(50% - 1px); min-height: 44px; padding: 10px 8px; border: 0;
    background: #fff; color: #0a6cc9; font: inherit; font-size: 17px; cursor: pointer; }
  dialog.alert button:focus-visible { outline: 2px solid; outline-offset: -6px; border-radius: 12px; }
`;

/** A dialog in the browser's top layer: it stands above the app's own modals and needs no host component. */
export const showAlert: ShowAlert = (title, message = '', buttons = [], options = {}) => {
  const { cancelable = false, onDismiss } = options;
  const dialog = document.createElement('dialog');
  dialog.className = 'alert';
  dialog.setAttribute('role', 'alertdialog');
  dialog.setAttribute('aria-label', title || message);
  if (title && message) dialog.setAttribute('aria-description', message);
  dialog.setAttribute('closedby', cancelable ? 'any' : 'none');
  const add = (parent: Element, tag: string, text = '') =>
    parent.appendChild(Object.assign(document.createElement(tag), { textContent: text }));
  add(dialog, 'style', looks);
  add(dialog, 'h2', title);
  if (message) add(dialog, 'p', message);
  const row = add(dialog, 'div');
  for (const { text, onPress } of buttons.length ? buttons : [{ text: 'OK', onPress: undefined }])
    add(row, 'button', text).addEventListener('click', () => {
      dialog.close('pressed');
      onPress?.();
    });
  // Escape reaches the dialog as "cancel", also where "closedby" is not known yet.
  dialog.addEventListener('cancel', (event) => {
    if (!cancelable) event.preventDefault();
  });
  dialog.addEventListener('close', () => {
    dialog.remove();
    if (!dialog.returnValue) onDismiss?.();
  });
  document.body.appendChild(dialog);
  dialog.showModal();
};
