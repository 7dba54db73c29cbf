/*
 * Names the locker or room and tells the guest what is going on, with the error card above when an
 * attempt has failed. The texts depend on the lock status, and the card's wording on whether the
 * front desk is being offered.
 */
import { View } from 'react-native';
import { VInfo, VTypography } from '../../../../ui/components';
import { scale } from '../../../../ui/theme/Theme';
import { useAccessModuleConfig } from '../../providers/config';
import { useAccessModuleCopies } from '../../providers/copies';
import { useReservationData } from '../../providers/reservationData';
import { KeyErrorCard } from './KeyErrorCard';
import { useEntryScreen } from './useEntryScreen';

export function ResourceInfo() {
  const { lockerStatus, showError, showFrontDeskButton } = useEntryScreen();
  const { hideInfoIcon } = useAccessModuleConfig();
  const { copy } = useAccessModuleCopies();
  const { resource } = useReservationData();

  // ERROR has no second entry, so its message is undefined, and the message line is left out for
  // that status below. The title falls back step by step: while UNLOCKING without a title of its
  // own it shows copy.resourceTitle, and without that the resource's name.
  const [title, message] = {
    LOCKED: [copy.resourceTitle, copy.resourceMessage],
    UNLOCKING: [copy.resourceTitleOnUnlocking, copy.resourceMessageOnUnlocking],
    UNLOCKED: [copy.resourceTitleOnUnlocked, copy.resourceMessageOnUnlocked],
    ERROR: [copy.resourceTitle],
  }[lockerStatus];

  return (
    <View style={{ minHeight: scale.verticalScale(160), paddingTop: scale.verticalScale(17) }}>
      <KeyErrorCard
        visible={showError}
        title={showFrontDeskButton ? copy.frontDeskStateErrorTitle : copy.errorMessageTitle}
        description={showFrontDeskButton ? copy.frontDeskStateErrorDescription : copy.errorMessageDescription}
      >
        <View style={{ alignItems: 'center', paddingBottom: scale.moderateScale(12) }}>
          <VInfo text={copy.informationContent} iconHide={hideInfoIcon}>
            <VTypography
              variant="heading"
              gutterBottom
              text={title ?? copy.resourceTitle ?? resource?.name ?? ''}
            />
          </VInfo>
          {lockerStatus !== 'ERROR' && (
            <VTypography variant="body2" align="center" gutterTop text={message} />
          )}
        </View>
      </KeyErrorCard>
    </View>
  );
}
