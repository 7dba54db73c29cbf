/*
 * Shows a centred card with a close button in an `AnimatedModal` that zooms by default. It holds
 * no state: the owner hides it through `isVisible`, and must handle `onClose` for the button apart
 * from `onBackdropPress` for the backdrop and the back key.
 */
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { scale, type Theme } from '../theme/Theme';
import { useTheme } from '../theme/useTheme';
import { AnimatedModal, type AnimatedModalProps } from './AnimatedModal';
import { VIconButton } from './VIconButton';

export const styles = ({ palette, shapes, spacing }: Theme) =>
  ({
    modal: { alignItems: 'center', justifyContent: 'center' },
    card: {
      backgroundColor: palette.background,
      minWidth: scale.scale(200),
      minHeight: scale.verticalScale(100),
      borderRadius: shapes.borderRadius,
      padding: spacing(2),
      paddingTop: spacing(3),
    },
    close: { position: 'absolute', top: spacing(1), right: spacing(1), zIndex: 1 },
  }) as const;

type Props = AnimatedModalProps & { containerStyle?: StyleProp<ViewStyle>; onClose?: () => void };

export function VModal({ containerStyle, onClose, children, ...modalProps }: Props) {
  const { modal, card, close } = styles(useTheme().theme);
  const size = scale.moderateScale(20);
  // `modalProps` come after the defaults, so a caller's `style` replaces the centring as a whole;
  // the card itself is styled through `containerStyle`.
  return (
    <AnimatedModal style={modal} animationIn="zoomIn" animationOut="zoomOut" {...modalProps}>
      <View style={[card, containerStyle]}>
        <VIconButton
          name="CloseIcon"
          accessibilityLabel="Close"
          iconProps={{ width: size, height: size }}
          style={close}
          onPress={onClose}
        />
        {children}
      </View>
    </AnimatedModal>
  );
}

export default VModal;
