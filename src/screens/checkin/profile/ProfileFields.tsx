import { useRef } from 'react';
import {
  Image,
  InputAccessoryView,
  Keyboard,
  StyleSheet,
  Text,
  type TextInputProps,
  TouchableOpacity,
  View,
} from 'react-native';
import { HAS_ACCESSORY_BAR } from '../../../../platform/keyboard';
import { spoken } from '../../../../platform/spoken';
import { AppConstants } from '../../../app/constants/AppConstants';
import { images } from '../../../assets/images';
import { CheckinStyles } from '../../../styles/CheckinStyles';
import { Colors } from '../../../styles/Colors';
import { isInternational } from '../../../utils/phoneMask';
import { AddressSuggestionList } from '../../../widgets/AddressSuggestionList';
import { FormPickerField, FormTextField, type TextFieldHandle } from '../../../widgets/FormField';
import { hasTooLongNumber, isStateShown, shownNumber, type TextField } from './profileForm';
import type { ProfileFormControl } from './useProfileForm';

const { CHECK_IN_PROFILE, CHECK_IN_EDIT_PROFILE, MY_ACCOUNT_INLINE_ERROR: ERRORS } = AppConstants;

const { PHONENUMBER_VALIDATION_INVALID_MSG: INVALID_NUMBER } = AppConstants.SIGNUP_SCREEN;

const PHONE_ACCESSORY = 'phoneNextKeyboard';

/** What a guest can change of the profile. */
export function ProfileFields({
  control,
  hasPhoneInput,
}: {
  control: ProfileFormControl;
  hasPhoneInput: boolean;
}) {
  const { form, focused, openList } = control;
  const { errors } = form;
  const number = shownNumber(form);
  const inputs = useRef<Partial<Record<TextField, TextFieldHandle | null>>>({});
  const focusOn = (field: TextField) => () => inputs.current[field]?.focus();

  const bind = (field: TextField, goOn?: () => void) => ({
    ref: (input: TextFieldHandle | null) => {
      inputs.current[field] = input;
    },
    value: form[field],
    onChangeText: (text: string) => control.change(field, text),
    onFocus: () => control.focus(field),
    onBlur: () => control.blur(field),
    ...(goOn ? { ...NEXT, onSubmitEditing: goOn } : DONE),
  });
  const padKey = focused === 'phoneNumber' ? 'Next' : 'Done';

  return (
    <>
      {hasPhoneInput && (
        <FormTextField
          {...bind('phoneNumber', focusOn('emailAddress'))}
          value={number}
          label={CHECK_IN_PROFILE.MOBILE_NUMBER}
          error={errors.phoneNumber && (hasTooLongNumber(form) ? INVALID_NUMBER : ERRORS.INPUT_PHONE_NUMBER)}
          keyboardType="phone-pad"
          inputAccessoryViewID={PHONE_ACCESSORY}
          leading={
            <FlagButton
              flag={form.countryFlag}
              isHidden={isInternational(number)}
              onPress={() => openList('callingCode')}
            />
          }
          prefix={
            !isInternational(number) && (
              <Text
                testID="reservation_profilereview_checkmobile_phone_number"
                style={CheckinStyles.textForCountryCodeNumber}
              >
                {form.countryCodeNumber}
              </Text>
            )
          }
          accessibilityLabel="phoneInputReservationProfile"
          testIDs={{
            label: 'reservation_profilereview_checkmobile_mobile_number',
            error: 'reservation_profilereview_checkmobile_phonenumber_error_message',
          }}
        />
      )}
      {hasPhoneInput && HAS_ACCESSORY_BAR && (
        <InputAccessoryView nativeID={PHONE_ACCESSORY}>
          <TouchableOpacity
            testID="reservation_profilereview_next_btn"
            accessibilityRole="button"
            {...spoken('phoneTypePadNext', padKey)}
            style={CheckinStyles.elemetButtonNext}
            onPress={focused === 'phoneNumber' ? focusOn('emailAddress') : Keyboard.dismiss}
          >
            <Text style={styles.next}>{padKey}</Text>
          </TouchableOpacity>
        </InputAccessoryView>
      )}
      <FormTextField
        {...bind('emailAddress', focusOn('address'))}
        label={CHECK_IN_PROFILE.EMAIL}
        error={errors.emailAddress && ERRORS.INVALID_EMAIL_LOWER_CASE}
        maxLength={100}
        keyboardType="email-address"
        autoCapitalize="none"
        accessibilityLabel="emailInputReservationProfile"
        testIDs={{
          input: 'reservation_profilereview_email_input',
          error: 'reservation_profilereview_emailerror',
        }}
      />
      <FormTextField
        {...bind('address', focusOn('secondAddress'))}
        style={CheckinStyles.autocompleteContainer}
        label={CHECK_IN_PROFILE.MAIN_ADDRESS}
        error={errors.address && ERRORS.VALID_ADDRESS}
        maxLength={35}
        accessibilityLabel="addressInputReservationProfile"
        testIDs={{
          container: 'reservation_profilereview_address_container',
          error: 'reservation_addresserror',
        }}
      >
        <AddressSuggestionList
          suggestions={control.suggestions}
          look={{ row: CheckinStyles.containerAddressSuggestion, pin: CheckinStyles.imageLocation }}
          typed={form.address}
          onChoose={control.chooseSuggestion}
          testIDsOf={() => ({
            row: 'reservation_profilereview_address_btn',
            name: 'reservation_profilereview_address_name',
          })}
        />
      </FormTextField>
      <FormTextField
        {...bind('secondAddress', focusOn('city'))}
        label={CHECK_IN_PROFILE.SECOND_ADDRESS}
        maxLength={35}
        accessibilityLabel="secondAddressInputReservationProfile"
        testIDs={{
          container: 'reservation_second_address_container',
          label: 'reservation_second_address_text',
          input: 'reservation_profilereview_secondAddress_input',
        }}
      />
      <FormTextField
        {...bind('city', isStateShown(form) ? () => openList('state') : focusOn('zip'))}
        label={CHECK_IN_EDIT_PROFILE.CITY}
        error={errors.city && ERRORS.YOUR_CITY}
        maxLength={30}
        accessibilityLabel="cityInputReservationProfile"
        testIDs={{
          label: 'reservation_city_text',
          input: 'reservation_profilereview_city_input',
          error: 'reservation_profilereview_cityerror',
        }}
      />
      {isStateShown(form) && (
        <FormPickerField
          label={CHECK_IN_EDIT_PROFILE.STATE_OR_PROVINCE}
          value={form.state}
          error={errors.state && CHECK_IN_EDIT_PROFILE.ERROR.STATE}
          onPress={() => openList('state')}
          accessibilityLabel="stateButtonReservationProfile"
          testIDs={{
            button: 'reservation_profilereview_state_dropdown_btn',
            value: 'reservation_profilereview_state_selected_text',
            error: 'reservation_profilereview_state_dropdown_error_message',
          }}
        />
      )}
      <FormTextField
        {...bind('zip')}
        label={CHECK_IN_EDIT_PROFILE.ZIP}
        error={errors.zip && ERRORS.ENTER_ZIP}
        maxLength={16}
        accessibilityLabel="zipInputReservationProfile"
        testIDs={{
          label: 'reservation_zip_code_text',
          input: 'reservation_profilereview_zip_input',
          error: 'reservation_profilereview_ziperror',
        }}
      />
      <FormPickerField
        label={CHECK_IN_EDIT_PROFILE.COUNTRY}
        value={form.country || 'United States'}
        onPress={() => openList('country')}
        accessibilityLabel="countryButtonReservationProfile"
        testIDs={{
          button: 'reservation_profilereview_country_dropdown_btn',
          value: 'reservation_profilereview_country_selected_text',
        }}
      />
    </>
  );
}

/** The keyboard stays while the focus moves on. */
const NEXT = { returnKeyType: 'next', submitBehavior: 'submit' } satisfies TextInputProps;
const DONE = { returnKeyType: 'done' } satisfies TextInputProps;

type FlagProps = { flag: string; isHidden: boolean; onPress: () => void };

const FlagButton = ({ flag, isHidden, onPress }: FlagProps) => (
  <TouchableOpacity
    testID="reservation_profilereview_checkmobile_showdropdowncountrycode_toggle"
    accessibilityRole="button"
    accessibilityLabel="Calling code"
    style={CheckinStyles.outerIconDropdownCountryImage}
    onPress={onPress}
  >
    <View style={styles.flag}>
      <Image
        source={flag ? { uri: flag } : images.default_flag}
        style={[CheckinStyles.imageSelectCountryCode, isHidden && styles.hidden]}
      />
      <Image
        source={images.dropdown}
        tintColor={Colors.MONOCHROME_14}
        resizeMode="contain"
        style={CheckinStyles.imageSelectCountryCodeChevron}
      />
    </View>
  </TouchableOpacity>
);

const styles = StyleSheet.create({
  flag: { flex: 1 },
  hidden: { opacity: 0 },
  next: { fontSize: 16, fontWeight: '600', color: Colors.POLYCHROME_1 },
});
