/*
 * Fills its parent with the theme's background and side padding, and sets light status bar content
 * while it is mounted. A caller's `style` wins over the container's own.
 */
import { StatusBar, View, type ViewProps } from 'react-native';
import type { Theme } from '../theme/Theme';
import { useTheme } from '../theme/useTheme';

export const styles = ({ spacing, palette }: Theme) =>
  ({
    container: {
      width: '100%',
      height: '100%',
      paddingHorizontal: spacing(2),
      backgroundColor: palette.background,
    },
  }) as const;

export function VContainer({ style, children, ...viewProps }: ViewProps) {
  return (
    <View {...viewProps} style={[styles(useTheme().theme).container, style]}>
      <StatusBar barStyle="light-content" />
      {children}
    </View>
  );
}
