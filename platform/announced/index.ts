import { useEffect } from 'react';
import { AccessibilityInfo } from 'react-native';
import { textOf } from '../spoken/words';
import { isIOS } from '../system';
import type { UseAnnounced } from './types';

/** iOS has no live regions, so there the words are announced. Android reads the region itself. */
export const useAnnounced: UseAnnounced = (words) => {
  const text = textOf(words).trim();
  useEffect(() => {
    // Queued, or it would be cut short by the control that was pressed, and one error of a form by the next.
    if (text && isIOS()) AccessibilityInfo.announceForAccessibilityWithOptions(text, { queue: true });
  }, [text]);
  return { accessibilityLiveRegion: 'polite' };
};
