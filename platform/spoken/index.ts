import type { AccessibilityProps } from 'react-native';
import { isAndroid } from '../system';
import type { Chosen, Spoken } from './types';
import { labelAndWords } from './words';

// On Android a hint becomes the tooltip, which TalkBack always reads; a value would be appended to the label.
const speaking =
  (onIOS: (words: string, label?: string) => AccessibilityProps): Spoken =>
  (label, content) => {
    const { accessibilityLabel, words } = labelAndWords(label, content);
    if (!words) return { accessibilityLabel };
    return { accessibilityLabel, ...(isAndroid() ? { accessibilityHint: words } : onIOS(words, label)) };
  };

/** For a control. VoiceOver's hints can be switched off; a value is always read. */
export const spoken = speaking((text) => ({ accessibilityValue: { text } }));

/** For a `Text`, of which React Native hands VoiceOver nothing but the label. */
export const spokenText = speaking((words, label) => ({ accessibilityLabel: `${label}, ${words}` }));

/** For a `TextInput`, whose value is what has been typed. */
export const spokenField = speaking((accessibilityHint) => ({ accessibilityHint }));

export const chosen: Chosen = (isChosen) => ({ 'aria-selected': isChosen });
