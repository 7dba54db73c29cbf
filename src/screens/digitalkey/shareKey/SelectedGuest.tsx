import { setStringAsync } from 'expo-clipboard';
import { useState } from 'react';
import { Image, StyleSheet, Text, TouchableOpacity, View } from 'react-native';
import { useAnnounced } from '../../../../platform/announced';
import { AppConstants } from '../../../app/constants/AppConstants';
import type { SharedGuest } from '../../../app/records/shareWith';
import { images } from '../../../assets/images';
import { Colors } from '../../../styles/Colors';
import { SharedStyles } from '../../../styles/SharedStyles';
import { showPhoneNumber } from '../../../utils/phoneMask';
import { Button } from '../../../widgets/Button';
import { GuestName } from './GuestName';
import { SHEET_BUTTON, ShareKeyStyles } from './styles';

const { COPY_DESC_TEXT, COPY_TEXT, MODAL_SHARE_WITH: TEXTS } = AppConstants.DIGITAL_KEY_CONTENT;

export type ResendStatus = 'open' | 'sending' | 'sent';

type PendingProps = {
  guest: SharedGuest;
  resendStatus: ResendStatus;
  onResend: () => void;
  onCancel: () => void;
};

/** An invited guest. The invitation can be sent again or withdrawn until they have accepted it. */
export function PendingGuest({ guest, resendStatus, onResend, onCancel }: PendingProps) {
  const announced = useAnnounced(resendStatus === 'sent' && TEXTS.RESENT);
  const hasAccepted = Boolean(guest.playerId && guest.confirmationId);
  return (
    <View style={ShareKeyStyles.view}>
      <Text style={SharedStyles.bodyTextModal}>{TEXTS.THIRD_STEP_CONTENT}</Text>
      <GuestName guest={guest} badge={guest.keyStatus} />
      {!hasAccepted && (
        <>
          <View style={[ShareKeyStyles.row, styles.line]}>
            <Image source={images.mobile_phone} resizeMode="contain" style={styles.phone} />
            <Text style={SharedStyles.bodyTextModal}>{showPhoneNumber(guest.phoneNumber ?? '', '+1')}</Text>
          </View>
          <View style={[ShareKeyStyles.row, styles.line, styles.resend]}>
            {resendStatus === 'sent' ? (
              <Text {...announced} style={styles.action}>
                {TEXTS.RESENT}
              </Text>
            ) : (
              <>
                <Text style={SharedStyles.bodyTextModal}>{TEXTS.DID_NOT_RECEIVED_IT}</Text>
                <TouchableOpacity
                  testID="sharewith_slideup_modal_selectedguest_resend_btn"
                  accessibilityRole="button"
                  disabled={resendStatus === 'sending'}
                  hitSlop={12}
                  onPress={onResend}
                >
                  <Text style={[styles.action, resendStatus === 'sending' && styles.locked]}>
                    {TEXTS.RESEND}
                  </Text>
                </TouchableOpacity>
              </>
            )}
          </View>
          <Text style={SharedStyles.bodyTextModal}>{TEXTS.TEXT_DESCRIPTION_RESENT_LINK}</Text>
          <Button
            look={SHEET_BUTTON}
            title={TEXTS.CANCEL_INVITE}
            testID="sharewith_slideup_modal_selectedguest_cancel_invite_btn"
            onPress={onCancel}
          />
        </>
      )}
    </View>
  );
}

/** A guest who is already on the reservation, and finds it by their own confirmation number. */
export function ListedGuest({ guest }: { guest: SharedGuest }) {
  const [isCopiedToClipboard, setCopied] = useState(false);
  const copy = () => setStringAsync(guest.confirmationId ?? '').then(setCopied, () => {});
  return (
    <View style={ShareKeyStyles.view}>
      <Text style={SharedStyles.bodyTextModal}>{TEXTS.CONFIRM_SELECTED_GUEST_MODAL_TO_COPY}</Text>
      <GuestName guest={guest} />
      <View style={styles.line}>
        <Text style={[SharedStyles.bodyTextModal, ShareKeyStyles.bold]}>Confirmation Number</Text>
        <View style={[ShareKeyStyles.field, styles.number, isCopiedToClipboard && styles.copied]}>
          <Text
            selectable
            {...useAnnounced(isCopiedToClipboard && COPY_DESC_TEXT)}
            style={ShareKeyStyles.value}
          >
            {isCopiedToClipboard ? COPY_DESC_TEXT : guest.confirmationId}
          </Text>
        </View>
      </View>
      <Button
        look={SHEET_BUTTON}
        title={COPY_TEXT}
        testID="sharewith_slideup_modal_copy_to_clipboard_btn"
        onPress={copy}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  line: { gap: 8 },
  phone: { width: 24, height: 24 },
  resend: { paddingBottom: 16, borderBottomWidth: 1, borderBottomColor: Colors.MONOCHROME_22 },
  action: { fontSize: 16, lineHeight: 24, fontWeight: '700', color: Colors.POLYCHROME_1 },
  locked: { opacity: 0.4 },
  number: { alignItems: 'center', justifyContent: 'center' },
  copied: { backgroundColor: Colors.MONOCHROME_27, borderColor: Colors.POLYCHROME_1 },
});
