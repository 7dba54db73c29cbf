/*
 * Lets the guest edit phone number and address, and a date of birth if the profile has none.
 * useProfileForm holds the form and the open picker, while this screen runs the update: validate,
 * have the address checked, then either send it directly or let the guest choose on the suggestion
 * screen. In the second case the update continues through a callback after that screen has closed.
 */
import { useEffect, useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { DatePicker } from '../../../../platform/DatePicker';
import { outOfReach } from '../../../../platform/focus';
import { KeyboardAwareScrollView } from '../../../../platform/keyboard';
import { isIOS } from '../../../../platform/system';
import { useBackKey } from '../../../../platform/useBackKey';
import { ANALYTICS_EVENT_NAME } from '../../../app/analytics/names';
import { AppConstants } from '../../../app/constants/AppConstants';
import type { AddressSuggestion } from '../../../app/records/account';
import type { ScreenProps } from '../../../app/routes/RouteParams';
import { updateAddressSuggestionAction } from '../../../app/store/featureActions';
import { useAppDispatch, useAppSelector } from '../../../app/store/hooks';
import { selectGroup } from '../../../config/selectors';
import { AuthAccountStyles } from '../../../styles/AuthAccountStyles';
import { Colors } from '../../../styles/Colors';
import { setAnalyticsAction, setAnalyticsState } from '../../../utils/analytics';
import { navigateToPage } from '../../../utils/navigation';
import { useBackHeader } from '../../../utils/useBackHeader';
import { useIsOpen } from '../../../utils/useIsOpen';
import { useTask } from '../../../utils/useTask';
import { SUGGESTION_HEIGHT } from '../../../widgets/AddressSuggestionList';
import { CountriesDropdown } from '../../../widgets/CountriesDropdown';
import { SectionButton } from '../SectionButton';
import { ProfileFields } from './ProfileFields';
import {
  addressOf,
  cleanseRequestOf,
  formOf,
  hasErrors,
  latestBirthDate,
  needsChoice,
  originalOf,
} from './profileForm';
import { cleanseAddress, doUpdateProfile, eventOf } from './updateProfile';
import { useProfileForm } from './useProfileForm';

const { HEADER_TITLE, MY_ACCOUNT_BUTTON, MY_ACCOUNT_FIELD } = AppConstants;

export function MyAccountEditProfileScreen({ navigation, route }: ScreenProps<'my_account_edit'>) {
  // Comes from the route and not from the store, so it is the profile as it was on opening. The
  // edited form is compared with it below.
  const { playerId, userProfile } = route.params.extra;
  const dispatch = useAppDispatch();
  const desc = useAppSelector((state) => selectGroup(state, 'settings').addressSuggestionDesc);
  const control = useProfileForm(userProfile);
  const { form, picker } = control;
  // Passing the function itself computes the day once, so the picker's limit stays put between
  // renders.
  const [latestDay] = useState(latestBirthDate);
  const [isTapped, setIsTapped] = useState(false);
  const { run } = useTask();
  const isOpen = useIsOpen(navigation, route);
  const { bottom } = useSafeAreaInsets();

  useBackHeader({ navigation, route }, HEADER_TITLE.PROFILE);
  // Takes over the back key only while the country list is open; otherwise the key leaves the
  // screen as usual.
  useBackKey(control.closePicker, picker === 'country');
  // The cleanup on leaving clears the suggestion, so none is left in the store for the next visit.
  useEffect(() => {
    setAnalyticsState(ANALYTICS_EVENT_NAME.MY_ACCOUNT_EDIT_PROFILE_STATE);
    return () => void dispatch(updateAddressSuggestionAction(null));
  }, [dispatch]);

  async function updateWith(choice: AddressSuggestion) {
    // The form is the one from the render in which Update was pressed, also when this runs later
    // from the suggestion screen. Spreading false adds nothing, so dateOfBirth is sent only for a
    // profile without one.
    const request = {
      phoneCell: form.phone,
      address: addressOf(choice, form),
      ...(!userProfile.dateOfBirth && { dateOfBirth: form.dateOfBirth }),
    };
    const isUpdated = await dispatch(doUpdateProfile(playerId, request));
    // After a failure the screen stays open with its texts. The isOpen check keeps a late success
    // from moving a guest who has already gone elsewhere.
    if (isUpdated && isOpen()) navigateToPage(navigation, 'my_account');
  }

  async function onUpdateButtonTapped() {
    Keyboard.dismiss();
    // Dims the button's title for the whole run, including the requests awaited below; blocking
    // the button is left to hasErrors.
    setIsTapped(true);
    await checkAndUpdate();
    setIsTapped(false);
  }

  async function checkAndUpdate() {
    if (!control.validate()) return;
    setAnalyticsAction(
      eventOf('Update Profile', 'Main Button', 'Update'),
      ANALYTICS_EVENT_NAME.MY_ACCOUNT_EDIT_PROFILE_ACTION,
    );
    // isOpen goes along because the guest can leave while the address is being checked. No
    // suggestion means that the update ends here.
    const suggestion = await dispatch(cleanseAddress(cleanseRequestOf(form), isOpen));
    if (!suggestion) return;
    const original = originalOf(form);
    // Where no choice is needed, as when just the phone number was changed, the typed address goes
    // out straight away. Returning the promise keeps the title dimmed until the update is done.
    if (!needsChoice(form, formOf(userProfile), suggestion)) return updateWith(original);
    // Wrapped in run again, because the run that opened the suggestion screen is over by the time
    // the guest chooses.
    const onSuggestionSelected = (choice: AddressSuggestion) => run(() => updateWith(choice));
    navigateToPage(
      navigation,
      'my_account_addr_suggestion',
      { desc, suggestion, original, onSuggestionSelected },
      false,
      2,
    );
  }

  // While the country list is open, form and footer are put out of reach behind it. The keyboard
  // offset leaves room for at most three address rows: with five suggestions on iOS it is 60 plus
  // three row heights, and with none elsewhere it is 5. The footer's padding is the bottom inset
  // less 16 but never negative, so 34 gives 18 and 0 gives 0.
  return (
    <View testID="my_acceditprofilescreen_container" style={AuthAccountStyles.container}>
      <KeyboardAwareScrollView
        {...outOfReach(picker === 'country')}
        bottomOffset={(isIOS() ? 60 : 5) + Math.min(control.suggestions.length, 3) * SUGGESTION_HEIGHT}
        keyboardShouldPersistTaps="handled"
        style={AuthAccountStyles.myAccScrollView}
        contentContainerStyle={AuthAccountStyles.containerMyAccEditProfile}
      >
        <ProfileFields profile={userProfile} control={control} />
      </KeyboardAwareScrollView>
      <View
        {...outOfReach(picker === 'country')}
        style={[styles.footer, { paddingBottom: Math.max(bottom - 16, 0) }]}
      >
        <SectionButton
          title={MY_ACCOUNT_BUTTON.UPDATE}
          disabled={hasErrors(form)}
          titleStyle={isTapped && AuthAccountStyles.textMyAccEditButtonDisable}
          onPress={() => run(onUpdateButtonTapped)}
          testID="my_acceditprofilescreen_update_btn"
          titleTestID="my_acceditprofilescreen_update_text"
        />
      </View>
      {picker === 'country' && (
        <CountriesDropdown
          isShowPhoneCode={false}
          context={null}
          onPressAction={control.chooseCountry}
          onPressBlankSpace={control.closePicker}
        />
      )}
      {picker === 'dateOfBirth' && (
        <DatePicker
          title={MY_ACCOUNT_FIELD.DOB}
          initial={latestDay}
          latest={latestDay}
          onConfirm={control.chooseBirthDate}
          onCancel={control.closePicker}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  footer: { width: '100%', paddingHorizontal: 20, borderTopWidth: 1, borderColor: Colors.MONOCHROME_12 },
});
