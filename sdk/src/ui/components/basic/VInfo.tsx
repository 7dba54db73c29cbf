/*
 * Puts an information button after its children and explains them in a dialog. The open state
 * lives in this component: the button sets it, and the dialog's close control and backdrop both
 * clear it through `close`.
 */
import { useState } from 'react';
import { View, type ViewProps } from 'react-native';
import { scale, type Theme } from '../../theme/Theme';
import { useTheme } from '../../theme/useTheme';
import { VIconButton } from '../VIconButton';
import { VModal } from '../VModal';
import type { TypographyText } from './typographyText';
import { VTypography } from './VTypography';

export const styles = ({ spacing }: Theme) =>
  ({
    row: { flexDirection: 'row', alignItems: 'center' },
    button: { marginLeft: spacing(1), marginTop: spacing(0.5) },
  }) as const;

/**
 * With `iconHide` the button is left out, and nothing else here opens the dialog.
 */
type Props = ViewProps & { text?: TypographyText; iconHide?: boolean };

/**
 * `style` is taken out of the other view props so that it can be laid over the row style instead
 * of replacing it.
 */
export function VInfo({ text, iconHide, style, children, ...viewProps }: Props) {
  const { theme } = useTheme();
  const { row, button } = styles(theme);
  const [isOpen, setIsOpen] = useState(false);
  const close = () => setIsOpen(false);
  return (
    <View {...viewProps} style={[row, style]}>
      {children}
      {!iconHide && (
        <VIconButton
          name="InfoIcon"
          accessibilityLabel="More information"
          color={theme.palette.gray.dark}
          iconProps={{ height: scale.moderateScale(35) }}
          style={button}
          onPress={() => setIsOpen(true)}
        />
      )}
      <VModal isVisible={isOpen} onClose={close} onBackdropPress={close}>
        <VTypography text={text} />
      </VModal>
    </View>
  );
}
