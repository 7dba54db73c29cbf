import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useLayoutEffect, useRef, useState } from 'react';
import { Keyboard, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { outOfReach } from '../../../../platform/focus';
import { KeyboardAwareScrollView } from '../../../../platform/keyboard';
import { isIOS } from '../../../../platform/system';
import { useBackKey } from '../../../../platform/useBackKey';
import { updateUserProfile } from '../../../actions/account';
import { temporaryDataProfileCheckin } from '../../../actions/checkin';
import { checkConnection } from '../../../actions/common';
import { completeCheckin } from '../../../actions/completeCheckin';
import { ANALYTICS_EVENT_NAME, ANALYTICS_PAGE_NAME } from '../../../app/analytics/names';
import { AppConstants } from '../../../app/constants/AppConstants';
import type { CheckinProfile } from '../../../app/reducers/checkin';
import type { ScreenProps } from '../../../app/routes/RouteParams';
import { holdOverlay } from '../../../app/store/commonActions';
import { useAppDispatch, useAppSelector } from '../../../app/store/hooks';
import type { AppThunk, RootState } from '../../../app/store/store';
import { CheckinStyles } from '../../../styles/CheckinStyles';
import { triggerAnalytics } from '../../../utils/analytics';
import {
  askToEndCheckin,
  checkinDetails,
  isItineraryBelow,
  nextStepKey,
  showCheckinEnding,
} from '../../../utils/checkinFlow';
import { capitalizeFirstLetter } from '../../../utils/format';
import { getBackNavigationHeaderWithNumber } from '../../../utils/headers';
import { moment } from '../../../utils/moment';
import { navigateToPage, pop } from '../../../utils/navigation';
import { showPhoneNumber } from '../../../utils/phoneMask';
import { getSiteCode } from '../../../utils/site';
import { useIsOpen } from '../../../utils/useIsOpen';
import { SUGGESTION_HEIGHT } from '../../../widgets/AddressSuggestionList';
import { Button } from '../../../widgets/Button';
import { CountriesDropdown } from '../../../widgets/CountriesDropdown';
import { StateDropdown } from '../../../widgets/StateDropdown';
import { accountProfileOf } from '../identity/rules';
import { ProfileFields } from './ProfileFields';
import { checkIfAllValid, isUsablePhoneNumber, profileOf } from './profileForm';
import { useProfileForm } from './useProfileForm';

const { CHECK_IN_PROFILE, CHECK_IN_EDIT_PROFILE, PROPERTY } = AppConstants;

/** A phone number from the identity check is read-only, unless it would keep the form from being valid. */
const selectIsPhoneFixed = ({ auth, checkin: { idmeProfile, profileCheckin } }: RootState) =>
  Boolean(profileCheckin.isFromIDme && (idmeProfile?.body?.phone || auth.userProfile?.phoneCell)) &&
  isUsablePhoneNumber(profileCheckin.mobileNumber);

/** The first step of a check-in: the guest confirms or enters how to be reached. */
export function ReservationProfileReviewScreen({ navigation, route }: ScreenProps<'profile_check_in'>) {
  const { data: stay, origin } = route.params.extra;
  const dispatch = useAppDispatch();
  const isPreRegistered = stay.preCheckinComplete === true;
  const reviewed = useAppSelector((state) => state.checkin.profileCheckin);
  const account = useAppSelector((state) => state.auth.userProfile);
  const profile = reviewed.name ? reviewed : accountProfileOf(account);
  // A number that is typed here can still be corrected after a look at the next step.
  const [isPhoneFixed] = useState(useAppSelector(selectIsPhoneFixed));
  const control = useProfileForm(profile);
  const { form, list } = control;
  const isOpen = useIsOpen(navigation, route);
  const { bottom } = useSafeAreaInsets();

  useEffect(() => {
    triggerAnalytics(ANALYTICS_EVENT_NAME.RESERVATION_PROFILE_SHOW, {
      reservation_details: checkinDetails(stay),
    });
  }, [stay]);
  useFocusEffect(useCallback(() => void triggerAnalytics(ANALYTICS_PAGE_NAME.CHECKIN_EDIT_PROFILE), []));

  const askToEnd = useCallback(() => {
    Keyboard.dismiss();
    askToEndCheckin(stay, ANALYTICS_PAGE_NAME.CHECKIN_PROFILE, () => {
      if (!isOpen()) return;
      if (origin === 'id_verification_screen') pop(2, navigation);
      else if (origin === 'itinerary' || isItineraryBelow(navigation))
        navigateToPage(navigation, 'itinerary');
      else navigation.popToTop();
    });
  }, [isOpen, navigation, origin, stay]);

  useLayoutEffect(() => {
    navigation.setOptions({
      ...getBackNavigationHeaderWithNumber(route, navigation, 1, 0, true, askToEnd),
      ...(isPreRegistered && { headerTitle: '' }),
      headerLeft: () => null,
    });
  }, [askToEnd, isPreRegistered, navigation, route]);

  const isCheckingIn = useRef(false);
  useBackKey(() => {
    if (list) control.closeList();
    else if (!isCheckingIn.current) askToEnd();
  });

  const doCheckinReservation = async () => {
    isCheckingIn.current = true;
    if (await dispatch(checkConnection())) {
      const lowerOverlay = holdOverlay();
      const ending = await dispatch(completeCheckin(stay)).finally(lowerOverlay);
      if (isOpen()) showCheckinEnding(navigation, stay, ending);
    }
    isCheckingIn.current = false;
  };

  const onClickUpdateButton = () => {
    dispatch(updateDataProfile(profileOf(form, profile)));
    navigateToPage(navigation, 'payment_summary_screen', { data: stay, origin }, false, nextStepKey(route));
    reportUpdate('Updated');
  };

  const submit = () => {
    if (isCheckingIn.current || !navigation.isFocused()) return;
    Keyboard.dismiss();
    // The focused field may have become invalid since the last validation.
    if (!form.allIsValid || !checkIfAllValid(form).allIsValid) {
      reportUpdate('Not Updated\u200B');
      control.markErrors();
    } else if (isPreRegistered) doCheckinReservation();
    else onClickUpdateButton();
  };

  const liveTitle = isPreRegistered
    ? CHECK_IN_PROFILE.PRE_REG_COMPLETE_CHECKIN
    : CHECK_IN_PROFILE.CONTINUE_TO_PAYMENT_SUMMARY_UPDATED;

  return (
    <View testID="reservation_profilereview_container" style={CheckinStyles.container}>
      <KeyboardAwareScrollView
        {...outOfReach(list !== null)}
        bottomOffset={(isIOS() ? 60 : 10) + Math.min(control.suggestions.length, 3) * SUGGESTION_HEIGHT}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={[CheckinStyles.checkInContainer, { paddingBottom: bottom + 24 }]}
      >
        <KnownDetails profile={profile} hasPhone={isPhoneFixed} />
        <ProfileFields control={control} hasPhoneInput={!isPhoneFixed} />
        <Button
          title={form.allIsValid ? liveTitle : CHECK_IN_PROFILE.CONTINUE_TO_PAYMENT_SUMMARY}
          look={{
            frame: [CheckinStyles.buttonAgree, !form.allIsValid && CheckinStyles.disabledButton],
            title: CheckinStyles.textButtonAgree,
          }}
          onPress={submit}
          testID={`reservation_profilereview_${form.allIsValid ? 'update' : 'checkstate'}_btn`}
        />
      </KeyboardAwareScrollView>
      {list === 'state' && (
        <StateDropdown
          selectedCountry={form.countryCode}
          onPressAction={control.chooseState}
          onPressBlankSpace={control.closeList}
        />
      )}
      {(list === 'country' || list === 'callingCode') && (
        <CountriesDropdown
          isShowPhoneCode={list === 'callingCode'}
          context={null}
          onPressAction={list === 'country' ? control.chooseCountry : control.chooseCallingCode}
          onPressBlankSpace={control.closeList}
        />
      )}
    </View>
  );
}

const reportUpdate = (status: string) =>
  triggerAnalytics(ANALYTICS_EVENT_NAME.RESERVATION_PROFILE_UPDATED, { 'Update status': status });

/** The check-in goes on whatever the account service says. */
const updateDataProfile =
  (profile: CheckinProfile): AppThunk =>
  (dispatch, getState) => {
    const { playerId = '', access_token } = getState().auth.login;
    const address = {
      address1: profile.address,
      address2: profile.secondAddress ?? '',
      city: profile.city,
      stateProvince: profile.state,
      postalCode: profile.zip,
      countryCode: profile.countryCode,
    };
    dispatch(temporaryDataProfileCheckin(profile));
    dispatch(
      updateUserProfile(playerId, `Bearer ${access_token}`, { phoneCell: profile.mobileNumber, address }),
    );
  };

function KnownDetails({ profile, hasPhone }: { profile: CheckinProfile; hasPhone: boolean }) {
  const birth = moment.parseZone(profile.dateOfBirth, [moment.ISO_8601, 'MM/DD/YYYY'], true);
  return (
    <>
      <Text
        testID="reservation_profilereview_checkin_profile"
        accessibilityRole="header"
        style={CheckinStyles.titleRegistration}
      >
        {CHECK_IN_PROFILE.PROFILE}
      </Text>
      <Text
        testID="reservation_profilereview_checkin_profile_content"
        style={CheckinStyles.textContentProfile}
      >
        {getSiteCode() === PROPERTY.MCR.SiteCode
          ? CHECK_IN_EDIT_PROFILE.CONTENT_MCR
          : CHECK_IN_EDIT_PROFILE.CONTENT}
      </Text>
      <Detail
        label={CHECK_IN_PROFILE.NAME}
        value={capitalizeFirstLetter(profile.name)}
        labelTestID="reservation_profilereview_checkin_profile_name"
        testID="reservation_profilereview_checkin_username"
      />
      <Detail
        label={CHECK_IN_PROFILE.DOB}
        value={birth.isValid() ? birth.format('MMMM D, YYYY') : ''}
        labelTestID="reservation_profilereview_checkin_dob_text"
        testID="reservation_profilereview_checkin_dob"
      />
      {hasPhone && (
        <Detail
          label={CHECK_IN_PROFILE.MOBILE_NUMBER}
          value={showPhoneNumber(profile.mobileNumber, profile.countryCodeNumber)}
          labelTestID="reservation_profilereview_checkmobile_mobile_number"
          testID="reservation_profilereview_checkmobile_countrycode_number"
        />
      )}
    </>
  );
}

const Detail = ({
  label,
  value,
  labelTestID,
  testID,
}: Record<'label' | 'value' | 'labelTestID' | 'testID', string>) => (
  <>
    <Text testID={labelTestID} style={CheckinStyles.textTitleValue}>
      {label}
    </Text>
    <Text testID={testID} style={CheckinStyles.textValueStatic}>
      {value || CHECK_IN_PROFILE.CLICK_EDIT_TO_ADD_INFORMATION}
    </Text>
  </>
);
