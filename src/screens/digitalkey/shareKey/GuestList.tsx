import { Image, StyleSheet, Text, TouchableOpacity, View } from 'react-native';
import { isErrorAnswer } from '../../../actions/requestAction';
import { AppConstants } from '../../../app/constants/AppConstants';
import type { ReservationRecord } from '../../../app/records/reservation';
import type { SharedGuest } from '../../../app/records/shareWith';
import { useAppSelector } from '../../../app/store/hooks';
import { images } from '../../../assets/images';
import { DigitalKeyStyles } from '../../../styles/DigitalKeyStyles';
import { SharedStyles } from '../../../styles/SharedStyles';
import { getRoomReservationStatus } from '../../../utils/reservationStatus';
import { Button } from '../../../widgets/Button';
import { GuestName } from './GuestName';
import {
  canAddGuest,
  getReplaceStatusSharewith,
  getTextHeaderSharewith,
  isPastCheckInDay,
  isRowDisabled,
  MOST_GUESTS,
} from './guestRules';
import { ShareKeyStyles } from './styles';

type Props = {
  reservation: ReservationRecord;
  onSelect: (guest: SharedGuest) => void;
  onAdd: () => void;
  onReload: () => void;
  onClose: () => void;
};

const AGREE_BUTTON = { frame: DigitalKeyStyles.buttonGreen, title: DigitalKeyStyles.textButtonAgree };

/** With whom the stay is shared, and the way to invite one more. */
export function GuestList({ reservation, onSelect, onAdd, onReload, onClose }: Props) {
  const list = useAppSelector((state) => state.shareWith.dataUserListShareWith);
  const featureFlags = useAppSelector((state) => state.common.featureFlags);
  const guests = list?.guests ?? [];
  const hasFailed = !list?.guests || isErrorAnswer(list);
  const isPast = isPastCheckInDay(reservation);
  const isCheckout =
    getRoomReservationStatus(reservation, featureFlags) === AppConstants.RESERVATION.CHECKOUT;

  if (guests.length === 0 && (hasFailed || isPast))
    return (
      <View style={ShareKeyStyles.view}>
        <Description hasFailed={hasFailed} />
        <Button
          look={AGREE_BUTTON}
          title={hasFailed ? 'TRY AGAIN' : 'DONE'}
          onPress={hasFailed ? onReload : onClose}
          testID="sharewith_slideup_modal_tryagain_done_btn"
        />
      </View>
    );

  const hasTexts = guests.length > 0 || !isCheckout;
  return (
    <View style={ShareKeyStyles.view}>
      {isPast && <Description hasFailed={hasFailed} />}
      {hasTexts && <Header task={getTextHeaderSharewith(guests, isCheckout)} />}
      {guests.slice(0, MOST_GUESTS).map((guest, index) => {
        const isDisabled = isRowDisabled(guest, guests, isPast);
        return (
          <TouchableOpacity
            // biome-ignore lint/suspicious/noArrayIndexKey: a guest has no number of their own, and a row no state.
            key={index}
            testID={`sharewith_slideup_modal_guest_${index}`}
            accessibilityRole="button"
            disabled={isDisabled}
            style={[ShareKeyStyles.row, styles.guest]}
            onPress={() => onSelect(guest)}
          >
            <GuestName guest={guest} badge={getReplaceStatusSharewith(guest)} index={index} />
            {!isDisabled && (
              <View style={DigitalKeyStyles.wrapperImageRightChevron}>
                <Image
                  source={images.chevron}
                  resizeMode="contain"
                  style={DigitalKeyStyles.imageRightChevron}
                />
              </View>
            )}
          </TouchableOpacity>
        );
      })}
      {canAddGuest(guests) && !isPast && !isCheckout && (
        <TouchableOpacity
          testID="sharewith_slideup_modal_add_guest_btn"
          accessibilityRole="button"
          style={DigitalKeyStyles.addGuestForShareKey}
          onPress={onAdd}
        >
          <Image source={images.add_guest} style={DigitalKeyStyles.imageAddGuest} />
          <Text style={DigitalKeyStyles.textAddGuest}>ADD GUEST</Text>
        </TouchableOpacity>
      )}
      {hasTexts && (
        <Text style={DigitalKeyStyles.textFooterShareDigitalKey}>
          To disable this shared Digital Key, please visit the Front Desk.
        </Text>
      )}
    </View>
  );
}

const Header = ({ task }: { task: string | null }) =>
  task ? (
    <Text style={SharedStyles.bodyTextModal}>
      Please {task} <Text style={ShareKeyStyles.bold}>one guest</Text> you want to share the Digital Key with.
    </Text>
  ) : (
    <Text style={SharedStyles.bodyTextModal}>
      Please select the guest you wish to proceed to share the Digital Key.
    </Text>
  );

const Description = ({ hasFailed }: { hasFailed: boolean }) => (
  <View style={styles.notice}>
    <View style={DigitalKeyStyles.shareWithDayReloadContainerLeft} />
    <View style={DigitalKeyStyles.shareWithDayReloadContainerBody}>
      <Image
        source={hasFailed ? images.warning : images.info_blue}
        style={DigitalKeyStyles.iconInfoRoundedBlack}
      />
      <Text style={DigitalKeyStyles.textInfoShareWith}>
        {hasFailed
          ? 'We are unable to access the Share Digital Key feature, please try again. We apologize for any inconvenience.'
          : 'Adding a guest in the mobile app is disabled after day of Check In. Please visit the front desk for support.'}
      </Text>
    </View>
  </View>
);

const styles = StyleSheet.create({
  guest: { paddingRight: 30 },
  notice: { flexDirection: 'row' },
});
