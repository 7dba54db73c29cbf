/*
 * Sends the check-out once when the screen opens and then shows a success or failure page. The
 * answer of finishCheckout becomes outcome, and result is derived from it together with the store,
 * so a failure can still turn into "already checked out". The back key, the swipe gesture, the
 * texts and the icon all follow result. Until there is one, the page holds only the DONE button.
 * If the guest leaves before the answer, the ending goes to tellFailure instead.
 */
import { useEffect, useRef, useState } from 'react';
import { Image, ScrollView, StatusBar, StyleSheet, Text, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { isIOS } from '../../../platform/system';
import { useBackKey } from '../../../platform/useBackKey';
import { updateFromConfirmation } from '../../actions/home';
import type { ScreenProps } from '../../app/routes/RouteParams';
import { useAppDispatch, useAppSelector } from '../../app/store/hooks';
import { getStore } from '../../app/store/StoreHolder';
import { images } from '../../assets/images';
import { setAnalyticsState } from '../../utils/analytics';
import { isFromItinerary, returnToStart } from '../../utils/checkinFlow';
import { useIsOpen } from '../../utils/useIsOpen';
import { Button } from '../../widgets/Button';
import { CheckoutStyles } from './CheckoutStyles';
import {
  type CheckoutResult,
  finishCheckout,
  isCheckedOut,
  isOver,
  tellFailure,
  textsOf,
} from './checkoutResult';
import { ItineraryLandingStyles as shared } from './ItineraryLandingStyles';

/** Sends the check-out and shows what came of it. */
export function CheckoutConfirmationScreen({ route, navigation }: ScreenProps<'checkout_confirmation'>) {
  const dispatch = useAppDispatch();
  const settings = useAppSelector((state) => state.common.selectedSettingsAction);
  const isOpen = useIsOpen(navigation, route);
  const [outcome, setOutcome] = useState<CheckoutResult | null>(null);
  const { data } = route.params.extra;
  // After a failure the stays are read again: the desk may have been faster than the guest.
  const wasOver = useAppSelector((state) => isOver(state, data.reservationId)) && outcome === 'error';
  // Derived on each render and not stored. If outcome is "error" and the store then shows the stay
  // as over, the page changes without another request.
  const result = wasOver ? 'alreadyCheckout' : outcome;

  // The reservation is read when the guest leaves, not when the screen was drawn.
  const leave = () =>
    returnToStart(navigation, isFromItinerary(getStore().getState().checkin.reservationData));

  // The summary is below. Going back, the guest would never see the result, or could check out a second time.
  const canGoBack = result !== null && !isCheckedOut(result);
  // While the request runs the handler does nothing. After a check-out it takes the same way out
  // as DONE.
  useBackKey(() => result && leave(), !canGoBack);
  useEffect(() => navigation.setOptions({ gestureEnabled: canGoBack && isIOS() }), [navigation, canGoBack]);

  // The effect runs again if data or isOpen changes, and React's strict mode runs it twice in
  // development. Without this ref each extra run would send another check-out.
  const hasBegun = useRef(false);
  useEffect(() => {
    if (hasBegun.current) return;
    hasBegun.current = true;
    setAnalyticsState('checkout_confirmation');
    dispatch(finishCheckout(data)).then((ending) => {
      setOutcome(ending);
      // DONE works while the request is still under way, so the answer may come after the screen
      // has closed. isOpen is therefore asked now and not when sending. The playerId test also
      // narrows the type of data, as not every kind carries one.
      if ('playerId' in data && !isOpen()) dispatch(tellFailure(ending, data.playerId));
    });
  }, [dispatch, data, isOpen]);

  // Watches result and not outcome, so it looks again when a failure turns out to be a finished
  // stay.
  useEffect(() => {
    if (result && isCheckedOut(result)) dispatch(updateFromConfirmation(true));
  }, [dispatch, result]);

  const texts = result && textsOf(result, settings);
  return (
    <SafeAreaView testID="checkout_confirmation_container" style={shared.page}>
      <StatusBar barStyle="dark-content" />
      <ScrollView testID="checkout_confirmation_info_container" contentContainerStyle={shared.centre}>
        {texts && (
          <>
            <Image
              source={isCheckedOut(result) ? images.checkout_success : images.room_not_available}
              style={styles.icon}
              resizeMode="contain"
            />
            <Text
              testID="checkout_confirmation_info_title"
              accessibilityRole="header"
              style={[shared.title, CheckoutStyles.bold]}
            >
              {texts.title}
            </Text>
            <Text testID="checkout_confirmation_info_body_text" style={shared.text}>
              {texts.description}
            </Text>
          </>
        )}
      </ScrollView>
      <View style={shared.buttons}>
        <Button
          testID="checkout_confirmation_done_btn"
          titleTestID="checkout_confirmation_done_text"
          title="DONE"
          onPress={leave}
        />
      </View>
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  icon: { width: 123, height: 122, alignSelf: 'center' },
});
