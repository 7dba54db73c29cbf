/*
 * Shows an error box with a telephone number that can be tapped and a button that closes it. The
 * box holds no state: `onClose` tells the parent, which has to stop rendering it. One formatted
 * number serves the visible text, the announcement and the call dialog, so the three can't differ.
 */
import { Text, View } from 'react-native';
import { useAnnounced } from '../../../../platform/announced';
import { SpokenText } from '../../../../platform/spoken/SpokenText';
import { AppConstants } from '../../../app/constants/AppConstants';
import { SharedStyles } from '../../../styles/SharedStyles';
import { showPhoneCallDialog } from '../../../utils/dialogs';
import { formatPhoneNumber } from '../../../utils/format';
import { CloseButton } from '../../../widgets/CloseButton';

const { SVR, MCR } = AppConstants.PROPERTY;

/** Says that such a long stay is booked over the telephone. */
export function LongStayError({ siteId, onClose }: { siteId?: string; onClose: () => void }) {
  // Only the id of SVR selects its number. A missing `siteId` falls to MCR like any other id, so a
  // caller that knows the site by another way must pass it in.
  const phoneNumber = formatPhoneNumber((siteId === SVR.ID ? SVR : MCR).ROOM_RESERVATION_PHONE);
  return (
    <View
      testID="select_date_error_message_container"
      role="alert"
      {...useAnnounced([AppConstants.CALENDAR_ERROR_MESSAGE, phoneNumber])}
      style={SharedStyles.containerErrorMessage}
    >
      <View style={SharedStyles.containerMessage}>
        <Text testID="select_date_error_message" style={SharedStyles.textErrorMessage}>
          {AppConstants.CALENDAR_ERROR_MESSAGE}
          <SpokenText
            testID="select_date_phonenumber_btn"
            accessibilityRole="link"
            accessibilityLabel="phoneNumberHyperlinkDate"
            style={SharedStyles.phoneNumberErrorMessage}
            onPress={() => showPhoneCallDialog(phoneNumber)}
          >
            {phoneNumber}
          </SpokenText>
        </Text>
      </View>
      <CloseButton
        testID="select_date_error_message_btn"
        style={SharedStyles.containerCloseButton}
        image={{ style: SharedStyles.imageClose, accessibilityLabel: 'errorMessageCloseButtonDate' }}
        onPress={onClose}
      />
    </View>
  );
}
