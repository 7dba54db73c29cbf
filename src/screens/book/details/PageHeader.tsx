/*
 * Draws a header with a back button on the left, the title in the middle and room for the caller's
 * buttons on the right. Its height is worked out from the window size and the top inset, so it
 * follows rotation. HeaderButton is the matching text button to pass as a child; what a press does
 * is left to the caller.
 */
import { getDefaultHeaderHeight } from '@react-navigation/elements';
import { useIsFocused } from '@react-navigation/native';
import type { PropsWithChildren } from 'react';
import { Image, Text, TouchableOpacity, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { isAndroid } from '../../../../platform/system';
import { images } from '../../../assets/images';
import { BookStyles } from '../../../styles/BookStyles';

type Props = PropsWithChildren<{
  title: string;
  onBack: () => void;
  testIDs: { row: string; back: string; title: string };
}>;

/** The header for a screen that renders its own, as high as the stack's. Children go on the right. */
export function PageHeader({ title, onBack, testIDs, children }: Props) {
  // Android gets at least 24: an inset of 0 becomes 24, while 30 stays 30. Elsewhere the inset is
  // used as it is.
  const inset = Math.max(useSafeAreaInsets().top, isAndroid() ? 24 : 0);
  // The result already includes the inset. The same inset as top padding therefore moves the
  // content below the status bar without making the header taller. `false` means the screen is not
  // presented as a modal.
  const height = getDefaultHeaderHeight(useWindowDimensions(), false, inset);
  // Disables the back button once the screen loses focus, so a second press during the transition
  // does not go back twice. The children are not covered by this and must check for themselves.
  const isFocused = useIsFocused();
  return (
    <View testID={testIDs.row} style={[BookStyles.containerHeader, { height, paddingTop: inset }]}>
      <View style={BookStyles.containerHeaderSide}>
        <TouchableOpacity
          testID={testIDs.back}
          accessibilityLabel="Back"
          accessibilityRole="button"
          style={BookStyles.containerHeaderBackButton}
          disabled={!isFocused}
          onPress={onBack}
        >
          <Image
            source={images.header_back_button}
            style={BookStyles.imageHeaderBack}
            accessibilityLabel={`${title} backButton`}
          />
        </TouchableOpacity>
      </View>
      <Text
        testID={testIDs.title}
        accessibilityRole="header"
        numberOfLines={1}
        adjustsFontSizeToFit
        minimumFontScale={0.8}
        style={BookStyles.textHeaderTitle}
      >
        {title}
      </Text>
      <View style={BookStyles.containerHeaderSide}>
        <View style={BookStyles.containerHeaderRightButtons}>{children}</View>
      </View>
    </View>
  );
}

type ButtonProps = { label: string; onPress: () => void; testID: string; textTestID: string };

/**
 * Has no accessibility label of its own, so screen readers announce the visible text. Long labels
 * shrink to stay on one line.
 */
export const HeaderButton = ({ label, onPress, testID, textTestID }: ButtonProps) => (
  <TouchableOpacity
    testID={testID}
    accessibilityRole="button"
    style={BookStyles.containerHeaderRightButton}
    onPress={onPress}
  >
    <Text
      testID={textTestID}
      numberOfLines={1}
      adjustsFontSizeToFit
      style={BookStyles.textBookDetailsRightHeader}
    >
      {label}
    </Text>
  </TouchableOpacity>
);
