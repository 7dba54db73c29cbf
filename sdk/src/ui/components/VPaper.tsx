/*
 * Draws a white, padded sheet with the theme's rounded corners and shadow. The caller's `style`
 * comes last, so it can override any of these.
 */
import { View, type ViewProps } from 'react-native';
import type { Theme } from '../theme/Theme';
import { useTheme } from '../theme/useTheme';

export const styles = ({ spacing, shapes, shadows }: Theme) =>
  ({
    paper: {
      width: '100%',
      padding: spacing(2),
      backgroundColor: '#fff',
      borderRadius: shapes.borderRadius,
      ...shadows[2],
    },
  }) as const;

export function VPaper({ style, ...viewProps }: ViewProps) {
  return <View {...viewProps} style={[styles(useTheme().theme).paper, style]} />;
}
