import type { PropsWithChildren } from 'react';
import { ScrollView } from 'react-native';

/** A browser brings the focused field into view itself. */
export const KeyboardAwareScrollView = ScrollView;

export const KeyboardProvider = ({ children }: PropsWithChildren) => children;
