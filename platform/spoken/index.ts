import { useEffect, useState } from 'react';
import { AccessibilityInfo, type AccessibilityProps } from 'react-native';
import { isAndroid } from '../system';
import type { Chosen, Spoken } from './types';
import { labelAndWords } from './words';

// On Android a hint becomes the tooltip, which TalkBack always reads; a value would be appended to the label.
const speaking =
  (onIOS: (words: string) => AccessibilityProps): Spoken =>
  (label, content) => {
    const { accessibilityLabel, words } = labelAndWords(label, content);
    if (!words) return { accessibilityLabel };
    return { accessibilityLabel, ...(isAndroid() ? { accessibilityHint: words } : onIOS(words)) };
  };

/** For a control. VoiceOver's hints can be switched off; a value is always read. */
export const spoken = speaking((text) => ({ accessibilityValue: { text } }));

/**
 * Of a `Text`, React Native hands VoiceOver nothing but the label. So the words join it, but only while VoiceOver is
 * running: automation finds the label as it is.
 */
export const useSpokenText: Spoken = (label, content) => {
  const [isHeard, setHeard] = useState(false);
  useEffect(() => {
    AccessibilityInfo.isScreenReaderEnabled().then(setHeard, () => {});
    const subscription = AccessibilityInfo.addEventListener('screenReaderChanged', setHeard);
    return () => subscription.remove();
  }, []);
  return speaking((words) => (isHeard ? { accessibilityLabel: `${label}, ${words}` } : {}))(label, content);
};

/** For a `TextInput`, whose value is what has been typed. */
export const spokenField = speaking((accessibilityHint) => ({ accessibilityHint }));

export const chosen: Chosen = (isChosen) => ({ 'aria-selected': isChosen });
