/*
 * Shows a bottom sheet with the front desk's number and a cancel button. Visibility and both
 * actions come from the entry screen's context, so whoever calls openFrontDesk there brings it up.
 */
import { VButton } from '../../../../ui/components';
import { AnimatedModal } from '../../../../ui/components/AnimatedModal';
import { useTheme } from '../../../../ui/theme/useTheme';
import { useAccessModuleConfig } from '../../providers/config';
import { useEntryScreen } from './useEntryScreen';

/** A sheet that offers the call. The entry screen's own button dials without asking. */
export function FrontDeskModal() {
  // Dialling does not close the sheet: only closeFrontDesk does, from Cancel or a press on the
  // backdrop.
  const { isFrontDeskModalVisible, closeFrontDesk, handleFrontDesk } = useEntryScreen();
  // The default serves the label alone. handleFrontDesk reads the number from the config itself
  // and does nothing without one.
  const { frontDeskNumber = '' } = useAccessModuleConfig();
  const { palette, spacing } = useTheme().theme;
  return (
    <AnimatedModal
      isVisible={isFrontDeskModalVisible}
      onBackdropPress={closeFrontDesk}
      backdropOpacity={0.4}
      style={{
        justifyContent: 'flex-end',
        alignItems: 'center',
        padding: spacing(1),
        paddingBottom: spacing(4),
      }}
    >
      <VButton
        gutterBottom
        title={frontDeskNumber}
        customColor={palette.gray.scale800}
        customTextColor={palette.primary.main}
        onPress={handleFrontDesk}
      />
      <VButton
        title="Cancel"
        customColor={palette.gray.scale900}
        customTextColor={palette.primary.main}
        onPress={closeFrontDesk}
      />
    </AnimatedModal>
  );
}
