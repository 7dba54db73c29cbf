/*
 * Shows a toast of up to two lines of text on paper with a danger-coloured left edge; a press
 * anywhere on it calls `onPress`.
 */
import { memo } from 'react';
import { Pressable } from 'react-native';
import type { Theme } from '../theme/Theme';
import { useTheme } from '../theme/useTheme';
import { VTypography } from './basic/VTypography';
import { VPaper } from './VPaper';

export const styles = ({ palette }: Theme) => ({
  toast: { borderLeftWidth: 5, borderLeftColor: palette.danger },
});

type Props = { text1?: string; text2?: string; onPress?: () => void };

export const ErrorToast = memo(function ErrorToast({ text1, text2, onPress }: Props) {
  const { toast } = styles(useTheme().theme);
  // An absent or empty text gets no line of its own, so either can be left out.
  return (
    <Pressable accessibilityRole="alert" onPress={onPress}>
      <VPaper style={toast}>
        {text1 ? <VTypography variant="body2" text={text1} /> : null}
        {text2 ? <VTypography variant="caption" text={text2} /> : null}
      </VPaper>
    </Pressable>
  );
});
