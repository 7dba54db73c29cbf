/*
 * Builds the header options of a modal screen: a centred title and a close icon on the right.
 * Pressing the icon runs `onClose`, or `goBack` where none is given, and only while the screen has
 * focus.
 */
import type { StackNavigationOptions } from '@react-navigation/stack';
import { VIconButton, VTypography } from '../../../ui/components';
import type { TypographyText } from '../../../ui/components/basic/typographyText';

type Header = {
  navigation: { goBack: () => void; isFocused: () => boolean };
  title: TypographyText;
  closeHeaderIconSize?: number;
  /** Called instead of `goBack`. */
  onClose?: () => void;
};

/**
 * The size of 24 applies only to undefined; a null from the host has already been dropped by the
 * config provider.
 */
export function modalHeaderLayout({
  navigation,
  title,
  closeHeaderIconSize = 24,
  onClose,
}: Header): StackNavigationOptions {
  // A second press during the closing transition must not close the screen underneath too.
  const close = () => navigation.isFocused() && (onClose ?? navigation.goBack)();
  return {
    headerStyle: { backgroundColor: '#fff', height: 56 },
    headerStatusBarHeight: 0,
    headerShadowVisible: false,
    headerTitleAlign: 'center',
    headerTitle: () => <VTypography variant="body2" text={title} />,
    // Replaces the back button that the stack would otherwise draw.
    headerLeft: () => null,
    headerRight: () => (
      <VIconButton
        name="CloseIcon"
        accessibilityLabel="Close"
        iconProps={{ width: closeHeaderIconSize, height: closeHeaderIconSize }}
        style={{ marginRight: 20 }}
        onPress={close}
      />
    ),
  };
}
