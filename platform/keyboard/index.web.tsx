import type { PropsWithChildren } from 'react';
import { ScrollView, View } from 'react-native';

/** A browser brings the focused field into view itself. */
export const KeyboardAwareScrollView = ScrollView;

export const KeyboardStickyView = View;

export { KeyboardAvoidingView } from 'react-native';

export const KeyboardProvider = ({ children }: PropsWithChildren) => children;

/** A browser blurs the field on mouse down, before the press fires. */
export const keepsFocus = { onMouseDown: (event: Event) => event.preventDefault() };

export const HAS_ACCESSORY_BAR = false;

export const useWebPageKeyboardInset = () => 0;
