import type { ViewProps } from 'react-native';

/** Keyboard focus in the browser. On phones these do nothing: the system keeps the focus on what is in front. */
export type Focus = {
  /** Props for a view that stays mounted while something else is shown in its place. */
  outOfReach: (isHidden: boolean) => ViewProps;
  /** Props for each part of an open menu. A menu of one part gives its name, and is then announced as a dialog. */
  holdsFocus: (isOpen: boolean, dialogName?: string) => ViewProps;
  /** Traps the focus in those parts and restores it when the menu closes. A modal over the menu takes priority. */
  useFocusHold: (isOpen: boolean, onEscape?: () => void) => void;
};
