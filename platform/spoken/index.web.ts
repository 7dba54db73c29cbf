import type { AccessibilityProps } from 'react-native';
import type { Chosen, Spoken } from './types';
import { labelAndWords } from './words';

// react-native-web drops hints, values and "aria-description" alike, so the attribute is set on the element itself.
export const spoken: Spoken = (label, content, ownRef) => {
  const { accessibilityLabel, words } = labelAndWords(label, content);
  if (!words) return { accessibilityLabel };
  let described: Element | null = null;
  const ref = (element: Element | null) => {
    described?.removeAttribute('aria-description');
    described = element;
    described?.setAttribute('aria-description', words);
    if (typeof ownRef === 'function') ownRef(element as never);
    else if (ownRef) ownRef.current = element as never;
  };
  return { accessibilityLabel, ref };
};

export const useSpokenText = spoken;
export const spokenField = spoken;

// A browser ignores "aria-selected" on a button.
export const chosen: Chosen = (isChosen) => ({ 'aria-pressed': isChosen }) as AccessibilityProps;
