import type { ReactNode } from 'react';
import type { AccessibilityProps } from 'react-native';

/** Props for what appears or changes by itself, so that a screen reader says it at once. `words` is what it shows. */
export type UseAnnounced = (words: ReactNode) => AccessibilityProps;
