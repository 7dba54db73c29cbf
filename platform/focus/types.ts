import type { ComponentRef, RefObject } from 'react';
import type { View, ViewProps } from 'react-native';

/** Which of several layers has the focus: the keyboard's in the browser, the screen reader's on phones. */
export type Focus = {
  /** Props for a view that stays mounted while something else is shown over it or in its place. */
  outOfReach: (isHidden: boolean) => ViewProps;
  /** Props for each part of an open menu. A menu of one part gives its name, and is then announced as a dialog. */
  holdsFocus: (isOpen: boolean, dialogName?: string) => ViewProps;
  /**
   * Takes the focus, keeps the keyboard's in those parts, and gives it back when the menu closes. A modal over the menu
   * takes priority. The first control gets the returned ref: there a screen reader begins.
   */
  useFocusHold: (isOpen: boolean, onEscape?: () => void) => RefObject<ComponentRef<typeof View> | null>;
};
