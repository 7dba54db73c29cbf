import type { ViewProps } from 'react-native';

/** Where the tab key may lead. On a phone the system keeps to what is in front, and there is nothing to do. */
export type Focus = {
  /** Props for a view that stays mounted while something else is shown in its place. */
  outOfReach: (isHidden: boolean) => ViewProps;
  /** Props for each part of an open menu. A menu of one part gives its name, and is then announced as a dialog. */
  holdsFocus: (isOpen: boolean, dialogName?: string) => ViewProps;
  /** Keeps the focus in those parts, and gives it back when the menu closes. A modal over the menu comes first. */
  useFocusHold: (isOpen: boolean, onEscape?: () => void) => void;
};
