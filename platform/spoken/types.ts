import type { ReactNode, Ref } from 'react';
import type { AccessibilityProps } from 'react-native';

/**
 * Props for an element whose label is a name for automation. A label hides what the element says from a screen
 * reader, so `words` are spoken after it. Without a label the words are the label.
 *
 * In the browser the props include a `ref`: an element that has one of its own hands it in.
 */
export type Spoken = <Handle>(
  label: string | undefined,
  words: ReactNode,
  ref?: Ref<Handle>,
) => AccessibilityProps;

/** Props for a toggle button, such as a calendar day or a favourite. */
export type Chosen = (isChosen: boolean) => AccessibilityProps;
