import { isModalOpen } from '../focus/index.web';
import { passPress } from './passPress';
import type { HardwareBack } from './types';

const handlers: (() => boolean)[] = [];
let blocks = 0;

export const onHardwareBack: HardwareBack['onHardwareBack'] = (handler) => {
  handlers.push(handler);
  return () => {
    const position = handlers.indexOf(handler);
    if (position >= 0) handlers.splice(position, 1);
  };
};

export const blockHardwareBack: HardwareBack['blockHardwareBack'] = () => {
  blocks++;
  return () => {
    blocks--;
  };
};

/** On a phone an open alert or modal consumes the back key. Here it gets Escape instead. True if one was open. */
function isForModal() {
  const alert = document.querySelector<HTMLDialogElement>('dialog[open]');
  if (alert) {
    if (alert.dispatchEvent(new Event('cancel', { cancelable: true }))) alert.close();
    return true;
  }
  if (!isModalOpen()) return false;
  document.dispatchEvent(new KeyboardEvent('keyup', { key: 'Escape' }));
  return true;
}

/** The browser's back button acts as the phone's back key: an extra history entry intercepts it. */
export const startHardwareBack: HardwareBack['startHardwareBack'] = (goBack) => {
  const listen = () => {
    history.pushState(null, '');
    if (isForModal() || blocks > 0) return;
    if (![...handlers].reverse().some(passPress)) goBack();
  };
  history.pushState(null, '');
  window.addEventListener('popstate', listen);
  return () => window.removeEventListener('popstate', listen);
};
