/*
 * Shows the stay that is about to end, lets the guest set the address for the receipt, and asks
 * for confirmation before moving on. CHECK OUT first runs the check of the address, then opens a
 * slide-up sheet through the store; the sheet's confirm action navigates to the confirmation page
 * with the stay and the e-mail address. The card and the navigation take the stay from the route
 * parameters, while the analytics read it from the store at the moment they are sent.
 */
import { useEffect, useState } from 'react';
import { Image, Keyboard, StyleSheet, Text, TouchableOpacity, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { KeyboardAwareScrollView } from '../../../platform/keyboard';
import { spoken } from '../../../platform/spoken';
import { SpokenText } from '../../../platform/spoken/SpokenText';
import { ANALYTICS_PAGE_NAME, ANALYTICS_EVENT_NAME as EVENT } from '../../app/analytics/names';
import { AppConstants } from '../../app/constants/AppConstants';
import type { ScreenProps } from '../../app/routes/RouteParams';
import { setSlideUpState } from '../../app/store/commonActions';
import { useAppDispatch, useAppSelector } from '../../app/store/hooks';
import { getStore } from '../../app/store/StoreHolder';
import { images } from '../../assets/images';
import { ButtonStyles } from '../../styles/ButtonStyles';
import { Colors } from '../../styles/Colors';
import { setAnalyticsState, triggerAnalytics } from '../../utils/analytics';
import { navigateToPage } from '../../utils/navigation';
import { confirmationNumberOf } from '../../utils/reservations';
import { useBackHeader } from '../../utils/useBackHeader';
import { Button } from '../../widgets/Button';
import { CheckoutReservation } from './CheckoutReservation';
import { CheckoutStyles } from './CheckoutStyles';
import { ReceiptAddress, useReceiptAddress } from './ReceiptAddress';

const { CHECKOUT_SUMMARY, HEADER_TITLE } = AppConstants;

/** The last look at a stay before it ends, and where its receipt is to go. */
export function CheckoutSummaryScreen({ route, navigation }: ScreenProps<'checkout_summary_screen'>) {
  // The hooks below run in every render, also those whose result is kept only once, so none of
  // them may be put behind a condition.
  const dispatch = useAppDispatch();
  const insets = useSafeAreaInsets();
  const { data } = route.params.extra;
  const profile = useAppSelector((state) => state.auth.userProfile);
  // The selector runs on each render, but useState keeps only its first result. The sheet's texts
  // therefore stay the same while the page is open, even if the settings in the store change.
  const [texts] = useState(
    useAppSelector((state) => state.common.selectedSettingsAction?.checkOut?.confirmationModal),
  );
  // Also fixed at the first render, so the greeting does not change under the guest when the
  // profile is updated. A missing or empty first name gives the plain 'See you again'.
  const [farewell] = useState(profile?.firstName ? `See you again, ${profile.firstName}` : 'See you again');
  // The address in the profile is only the starting value; the hook owns what the guest types from
  // then on, and nothing here writes it back to the profile.
  const address = useReceiptAddress(profile?.onlineEmail ?? '');

  useBackHeader({ route, navigation }, HEADER_TITLE.CHECKOUT_SUMMARY);
  // The empty dependency list makes this report the opening of the page, not its renders.
  // reportPage stands outside the component and reads the store itself, so it has no dependencies
  // to list.
  useEffect(reportPage, []);

  // The one shape of the stay that both the bill and the confirmation page receive. A missing
  // player ID becomes an empty string here, so neither has to handle undefined.
  const stay = {
    reservationId: data.reservation_id,
    playerId: data.PlayerId ?? '',
    confirmationId: confirmationNumberOf(data),
  };
  const openBill = () => {
    // Only the reservation ID is renamed for the analytics event; playerId and confirmationId go
    // in under their own names. The page itself gets the stay with its keys unchanged.
    const { reservationId, ...ids } = stay;
    triggerAnalytics(EVENT.CHECKOUT_SUMMARY_GO_BILLING_DETAIL, { reservation_id: reservationId, ...ids });
    navigateToPage(navigation, 'billing_detail', { data: stay }, false, 2);
  };
  const onConfirmCheckout = () => {
    // The sheet's button can be pressed again, or late, when another page is already on top.
    // Without this test such a press would report and navigate a second time.
    if (!navigation.isFocused()) return;
    triggerAnalytics(EVENT.CHECKOUT_POPUP_PROCEED);
    navigateToPage(
      navigation,
      'checkout_confirmation',
      { data: { ...stay, email: address.email } },
      false,
      2,
    );
  };
  const onDeclineCheckout = () => triggerAnalytics(EVENT.CHECKOUT_POPUP_CANCELED, reservationDetails());
  // The order matters: an address that fails stops everything and is marked in the field, so the
  // sheet opens only over a form that passed. The sheet keeps the handlers of this render, and
  // with them the address as it was when CHECK OUT was pressed.
  const askToCheckOut = () => {
    if (!address.check()) return;
    Keyboard.dismiss();
    // A profile without an address has undefined here, so whatever address the guest typed counts
    // as changed. An untouched address that equals the profile's sends no such event.
    if (address.email !== profile?.onlineEmail)
      triggerAnalytics(EVENT.CHECKOUT_SUMMARY_EMAIL_CHANGED, reservationDetails());
    triggerAnalytics(EVENT.CHECKOUT_SUMMARY_CHECKOUT_CLICKED);
    // The texts are optional all the way down: if the settings lack them, the sheet is still
    // opened, with undefined in their place.
    dispatch(
      setSlideUpState({
        isShow: true,
        textHeader: texts?.title,
        textBody: texts?.description,
        buttonDone: texts?.confirmButtonText,
        buttonCancel: texts?.denyCheckoutLinkText,
        buttonDoneAction: onConfirmCheckout,
        buttonCancelAction: onDeclineCheckout,
        analyticTracking: {
          isTracked: true,
          when: 'onShow',
          event: ANALYTICS_PAGE_NAME.CHECKOUT_CONFIRMATION_POPUP,
        },
      }),
    );
  };

  return (
    <KeyboardAwareScrollView
      testID="checkout_summary_container"
      style={CheckoutStyles.page}
      // So CHECK OUT lies where the sheet has its way back, not its confirmation.
      contentContainerStyle={[CheckoutStyles.content, { paddingBottom: insets.bottom + 16 }]}
      keyboardShouldPersistTaps="handled"
      bottomOffset={80}
    >
      <Text testID="checkout_summary_farewell" accessibilityRole="header" style={styles.farewell}>
        {farewell}
      </Text>
      <CheckoutReservation record={data} />
      <View style={CheckoutStyles.card}>
        <Text accessibilityRole="header" style={CheckoutStyles.heading}>
          Email Receipt
        </Text>
        <TouchableOpacity
          testID="checkout_summary_viewbilling_btn"
          accessibilityRole="button"
          {...spoken('checkOutViewBillingDetails', 'View Billing Details')}
          hitSlop={12}
          style={styles.billLink}
          onPress={openBill}
        >
          <Text style={styles.billText}>View Billing Details</Text>
          <Image source={images.chevron_right_green_3x} style={styles.chevron} resizeMode="contain" />
        </TouchableOpacity>
        <Text style={CheckoutStyles.text}>We will email your receipt to the address below.</Text>
        <ReceiptAddress address={address} />
      </View>
      <Text style={CheckoutStyles.label}>
        {`${CHECKOUT_SUMMARY.PLEASE_READ}\u00A0`}
        <SpokenText
          testID="checkout_summary_privacy_policy_goto"
          accessibilityRole="link"
          accessibilityLabel="checkOutPrivacyPolicyLink"
          style={styles.link}
          onPress={() => navigateToPage(navigation, 'privacy_policy', 0, false, 2)}
        >
          {CHECKOUT_SUMMARY.PRIVACY_POLICY}
        </SpokenText>
        {`\u00A0${CHECKOUT_SUMMARY.DETAILS_PRIVACY_POLICY}`}
      </Text>
      <Button
        testID="checkout_summary_checkout_btn"
        accessibilityLabel="checkOutButton"
        title="CHECK OUT"
        look={{ frame: ButtonStyles.filled, title: styles.buttonTitle }}
        onPress={askToCheckOut}
      />
    </KeyboardAwareScrollView>
  );
}

function reportPage() {
  const { userName, reservation_id, room_number, room_code } =
    getStore().getState().checkinCheckout.reservationData;
  const page = ANALYTICS_PAGE_NAME.CHECKOUT_SUMMARY;
  setAnalyticsState('solmere_state_checkout');
  triggerAnalytics(page, {
    page,
    reservation_details: {
      Name: userName,
      reservation_id,
      'Room number': room_number,
      'Room type': room_code,
    },
  });
}

/**
 * Gathers the details for the events that carry them, read afresh from the store at each call.
 * Unlike reportPage it builds the name from the profile, not from the reservation.
 */
function reservationDetails() {
  const { auth, checkinCheckout } = getStore().getState();
  const { firstName, middleName, lastName } = auth.userProfile ?? {};
  const { reservation_id, room_number, room_code, number_of_adults, number_of_children } =
    checkinCheckout.reservationData;
  // Dropping the empty parts before joining keeps single spaces: a first and a last name without a
  // middle one are joined by one space. Without a profile the name is an empty string.
  return {
    reservation_details: {
      'Room number': room_number,
      'Room type': room_code,
      Name: [firstName, middleName, lastName].filter(Boolean).join(' '),
      reservation_id,
      'Number of Guest': { number_of_adults, number_of_children },
    },
  };
}

const styles = StyleSheet.create({
  farewell: { fontSize: 26, lineHeight: 32, color: Colors.BROWN },
  buttonTitle: { ...ButtonStyles.lightTitle, fontSize: 16 },
  billLink: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start', gap: 8 },
  billText: { fontSize: 16, fontWeight: '600', color: Colors.POLYCHROME_1 },
  chevron: { width: 14, height: 14 },
  link: { textDecorationLine: 'underline' },
});
