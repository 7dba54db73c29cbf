import type { HardwareBack } from './hardwareBack.types';

const handlers: (() => boolean)[] = [];

export const onHardwareBack: HardwareBack['onHardwareBack'] = (handler) => {
  handlers.push(handler);
  return () => {
    const position = handlers.indexOf(handler);
    if (position >= 0) handlers.splice(position, 1);
  };
};

/** The browser's back button plays the phone's back key: one spare history entry catches it. */
export const startHardwareBack: HardwareBack['startHardwareBack'] = (goBack) => {
  const listen = () => {
    history.pushState(null, '');
    if (![...handlers].reverse().some((handler) => handler())) goBack();
  };
  history.pushState(null, '');
  window.addEventListener('popstate', listen);
  return () => window.removeEventListener('popstate', listen);
};
