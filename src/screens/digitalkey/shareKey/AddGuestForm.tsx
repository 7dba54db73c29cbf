import { useRef, useState } from 'react';
import { Image, StyleSheet, Text, TextInput, TouchableOpacity, View } from 'react-native';
import { AlertText } from '../../../../platform/announced/AlertText';
import { AppConstants } from '../../../app/constants/AppConstants';
import type { SharedGuest } from '../../../app/records/shareWith';
import { images } from '../../../assets/images';
import { Colors } from '../../../styles/Colors';
import { SharedStyles } from '../../../styles/SharedStyles';
import { cleanPhoneNumber } from '../../../utils/format';
import {
  DASHED,
  isInternational,
  isTooLong,
  maskPhoneNumber,
  setPhoneNumberFormat,
} from '../../../utils/phoneMask';
import { removeEmoji } from '../../../utils/validation';
import { Button } from '../../../widgets/Button';
import type { TextFieldHandle } from '../../../widgets/FormField';
import { SHEET_BUTTON, ShareKeyStyles } from './styles';

export type Country = { countryCode: string; countryFlag: string };

type Props = Country & { onClickCountryCode: () => void; onSend: (guest: SharedGuest) => void };

const DISABLED_BUTTON = { ...SHEET_BUTTON, frame: SharedStyles.buttonDoneDisabled };

const {
  FIRSTNAME_VALIDATION_INVALID_MSG,
  LASTNAME_VALIDATION_INVALID_MSG,
  PHONENUMBER_VALIDATION_INVALID_MSG,
} = AppConstants.SIGNUP_SCREEN;

const isName = (text: string) => AppConstants.NAME_REGEX.test(text);

/** Whom to invite, and where to send the link. */
export function AddGuestForm({ countryCode, countryFlag, onClickCountryCode, onSend }: Props) {
  const [firstName, setFirstName] = useState('');
  const [lastName, setLastName] = useState('');
  const [typedNumber, setNumber] = useState('');
  const lastNameInput = useRef<TextFieldHandle>(null);
  const phoneInput = useRef<TextFieldHandle>(null);

  const number = maskPhoneNumber(typedNumber, countryCode, DASHED);
  const error =
    (!isName(firstName) && FIRSTNAME_VALIDATION_INVALID_MSG) ||
    (!isName(lastName) && LASTNAME_VALIDATION_INVALID_MSG) ||
    (isTooLong(number, countryCode) && PHONENUMBER_VALIDATION_INVALID_MSG);
  const isComplete =
    !error && firstName.trim() !== '' && lastName.trim() !== '' && cleanPhoneNumber(number).length >= 7;

  const input = (label: string) => ({
    placeholder: label,
    accessibilityLabel: label,
    placeholderTextColor: Colors.MONOCHROME_14,
    autoCorrect: false,
    style: [ShareKeyStyles.field, ShareKeyStyles.value],
  });
  const name = {
    maxLength: 40,
    autoCapitalize: 'words',
    returnKeyType: 'next',
    submitBehavior: 'submit',
  } as const;
  return (
    <View style={ShareKeyStyles.view}>
      <Text style={SharedStyles.bodyTextModal}>
        {AppConstants.DIGITAL_KEY_CONTENT.MODAL_SHARE_WITH.ADD_GUEST}
      </Text>
      <TextInput
        {...input('First Name')}
        {...name}
        testID="sharewith_slideup_modal_guest_firstname_input"
        value={firstName}
        onChangeText={(text) => setFirstName(removeEmoji(text))}
        onSubmitEditing={() => lastNameInput.current?.focus()}
      />
      <TextInput
        {...input('Last Name')}
        {...name}
        ref={lastNameInput}
        testID="sharewith_slideup_modal_guest_lastname_input"
        value={lastName}
        onChangeText={(text) => setLastName(removeEmoji(text))}
        onSubmitEditing={() => phoneInput.current?.focus()}
      />
      <View style={[ShareKeyStyles.row, styles.spaced]}>
        <TouchableOpacity
          testID="sharewith_slideup_modal_close_countrymodal_btn"
          accessibilityRole="button"
          accessibilityLabel={isInternational(number) ? 'Calling code' : undefined}
          style={[ShareKeyStyles.field, ShareKeyStyles.row, styles.spaced]}
          onPress={onClickCountryCode}
        >
          {!isInternational(number) && (
            <>
              <Image
                source={countryFlag ? { uri: countryFlag } : images.default_flag}
                style={SharedStyles.imageFlagTextField}
              />
              <Text style={ShareKeyStyles.value}>{countryCode}</Text>
            </>
          )}
          <Image source={images.dropdown} tintColor={Colors.MONOCHROME_14} style={styles.chevron} />
        </TouchableOpacity>
        <TextInput
          {...input('Mobile Number')}
          ref={phoneInput}
          testID="sharewith_slideup_modal_phone_input"
          keyboardType="phone-pad"
          style={[ShareKeyStyles.field, ShareKeyStyles.value, styles.number]}
          value={number}
          onChangeText={setNumber}
        />
      </View>
      {error && <AlertText style={styles.error}>{error}</AlertText>}
      <Button
        title="SEND"
        testID="sharewith_slideup_modal_sendlink_btn"
        look={isComplete ? SHEET_BUTTON : DISABLED_BUTTON}
        disabled={!isComplete}
        isDimmed={false}
        onPress={() =>
          onSend({ firstName, lastName, phoneNumber: setPhoneNumberFormat(number, countryCode) })
        }
      />
    </View>
  );
}

const styles = StyleSheet.create({
  spaced: { gap: 8 },
  chevron: { width: 12, height: 7 },
  number: { flex: 1, minWidth: 0 },
  error: { fontSize: 14, lineHeight: 20, color: Colors.POLYCHROME_13 },
});
