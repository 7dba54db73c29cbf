import { useEffect, useEffectEvent, useRef } from 'react';
import { UIManager, type ViewProps } from 'react-native';
import type { Focus } from './types';

const PART = '[data-holds-focus]';

export const outOfReach: Focus['outOfReach'] = (inert) => ({ inert }) as ViewProps;

export const holdsFocus: Focus['holdsFocus'] = (isOpen, dialogName) =>
  (isOpen
    ? {
        dataSet: { holdsFocus: true },
        ...(dialogName && { role: 'dialog', 'aria-modal': true, 'aria-label': dialogName }),
      }
    : {}) as ViewProps;

/** Whether an alert or a `Modal` is open. Each holds the focus and answers Escape itself. */
export const isModalOpen = () =>
  document.querySelector(`dialog[open], [role="dialog"]:not(${PART})`) !== null;

/** Without those that a mask covers. */
const openParts = () =>
  [...document.querySelectorAll<HTMLElement>(PART)].filter((part) => !part.closest('[aria-hidden="true"]'));

const stopsIn = (parts: HTMLElement[]) =>
  parts
    .flatMap((part) => [part, ...part.querySelectorAll<HTMLElement>('*')])
    .filter((stop) => stop.tabIndex >= 0 && !stop.matches(':disabled'))
    .filter((stop) => stop.getClientRects().length > 0 && getComputedStyle(stop).visibility === 'visible');

export const useFocusHold: Focus['useFocusHold'] = (isOpen, onEscape) => {
  const onKey = useEffectEvent((event: KeyboardEvent, parts: HTMLElement[]) => {
    const inReach = openParts();
    if (isModalOpen() || !parts.some((part) => inReach.includes(part))) return;
    if (event.key === 'Escape') onEscape?.();
    if (event.key !== 'Tab') return;
    const stops = stopsIn(inReach);
    if (stops.length === 0) return;
    event.preventDefault();
    if (event.shiftKey) stops.reverse();
    stops[(stops.indexOf(event.target as HTMLElement) + 1) % stops.length].focus();
  });

  useEffect(() => {
    if (!isOpen) return;
    const parts = openParts();
    const before = document.activeElement as HTMLElement | null;
    // The first tab stop is the button that opened the menu, or whatever has replaced it. What has gone altogether gives
    // the focus back.
    const focusFirst = () => {
      if (!isModalOpen()) (stopsIn(parts)[0] ?? before)?.focus({ preventScroll: true });
    };
    const listen = (event: KeyboardEvent) => onKey(event, parts);
    focusFirst();
    document.addEventListener('keydown', listen);
    return () => {
      document.removeEventListener('keydown', listen);
      const { activeElement, body } = document;
      if (activeElement === body || parts.some((part) => part.contains(activeElement))) focusFirst();
    };
  }, [isOpen]);
  return useRef(null);
};

// A modal that closes gives the focus back with this function. It also sets a tabindex of -1 on what has none, such as a
// `<button>`, which the tab key then no longer reaches.
const manager = UIManager as unknown as { focus: (node: HTMLElement) => void };
const { focus } = manager;
manager.focus = (node) => (node.nodeName === 'BUTTON' ? node.focus() : focus(node));

// react-native-web lets the space bar press buttons only.
document.addEventListener('keydown', (event) => {
  const control = event.target as HTMLElement;
  if (
    event.key !== ' ' ||
    !control.matches(':is([role=checkbox], [role=radio], [role=switch], [role=tab]):not(input)')
  )
    return;
  event.preventDefault();
  control.click();
});
