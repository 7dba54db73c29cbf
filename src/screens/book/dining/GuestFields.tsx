/*
 * Renders the guest's inputs and links them into a chain, so that the keyboard's Next key moves
 * from one to the following one. Text goes straight to the form's values, and a checked field is
 * validated when it loses focus. A signed-in guest sees just the phone number and the request, so
 * the chain is shorter. The phone pad gets its Next button from a separate bar where the platform
 * has one.
 */
import { useRef } from 'react';
import { Image, InputAccessoryView, Keyboard, Text, TouchableOpacity, View } from 'react-native';
import { HAS_ACCESSORY_BAR } from '../../../../platform/keyboard';
import { spoken } from '../../../../platform/spoken';
import { AppConstants } from '../../../app/constants/AppConstants';
import { images } from '../../../assets/images';
import { BookStyles } from '../../../styles/BookStyles';
import { encodeAddress } from '../../../utils/url';
import { removeEmoji } from '../../../utils/validation';
import { FormTextField, type TextFieldHandle } from '../../../widgets/FormField';
import type { FieldName } from './fieldRules';
import type { DiningFormState } from './useDiningForm';

const texts = AppConstants.SIGNUP_SCREEN;
/**
 * Ties the phone field to the bar with the Next button; both must use the same ID or the bar does
 * not appear.
 */
const phoneNextAccessoryViewID = 'phoneNextKeyboardView1';

type Props = { form: DiningFormState };

/** Who the table is for. Name and e-mail of a guest who is signed in are known. */
export function GuestFields({ form }: Props) {
  // Handles of the mounted inputs by name. They sit in a ref because moving the focus needs no
  // render.
  const inputs = useRef<Partial<Record<FieldName | 'request', TextFieldHandle | null>>>({});
  // The e-mail field is not mounted for a signed-in guest, so the phone number then leads directly
  // to the request.
  const afterPhone = form.isSignedIn ? 'request' : 'email';

  // The part that all inputs share. The request uses it alone, since it has no validation rule.
  const field = (name: FieldName | 'request') => ({
    ref: (input: TextFieldHandle | null) => {
      // React passes null when an input unmounts, so a stale handle is not kept.
      inputs.current[name] = input;
    },
    value: form.values[name],
    onChangeText: (text: string) => form.setValue(name, removeEmoji(text)),
  });
  // Props set after this spread win, which is how the names get the default keyboard and the phone
  // number its pad.
  const checkedField = (name: FieldName, next: FieldName | 'request') =>
    ({
      ...field(name),
      error: form.errors[name],
      testIDs: {
        input: `book_details_${name.toLowerCase()}_input`,
        error: `book_details_${name.toLowerCase()}_error_message`,
      },
      keyboardType: 'ascii-capable',
      returnKeyType: 'next',
      submitBehavior: 'submit',
      onBlur: () => form.validate(name),
      // The handle is looked up at the time of the press, because the next input may mount after
      // this one. A missing input is skipped.
      onSubmitEditing: () => inputs.current[next]?.focus(),
    }) as const;

  return (
    <>
      {!form.isSignedIn && (
        <>
          <FormTextField
            {...checkedField('firstName', 'lastName')}
            keyboardType="default"
            label={texts.FIRST_NAME_PLACEHOLDER_TXT}
            maxLength={20}
          />
          <FormTextField
            {...checkedField('lastName', 'phoneNumber')}
            keyboardType="default"
            label={texts.LAST_NAME_PLACEHOLDER_TXT}
            maxLength={20}
          />
        </>
      )}
      <FormTextField
        {...checkedField('phoneNumber', afterPhone)}
        label="Phone Number"
        keyboardType="phone-pad"
        inputAccessoryViewID={phoneNextAccessoryViewID}
        leading={<FlagButton form={form} />}
      />
      {!form.isSignedIn && (
        <FormTextField
          {...checkedField('email', 'request')}
          label={texts.EMAIL_PLACEHOLDER_TXT}
          accessibilityLabel="emailIdDining"
          autoCapitalize="none"
          maxLength={100}
        />
      )}
      <FormTextField {...field('request')} label="Special Request" />
      {HAS_ACCESSORY_BAR && <NextAccessory onPress={() => inputs.current[afterPhone]?.focus()} />}
    </>
  );
}

function FlagButton({ form: { selectedCountryCode, isUpdateBooking, setCountryCodeActive } }: Props) {
  const onPressFlag = () => {
    // The keyboard goes first so that it does not cover the country list.
    Keyboard.dismiss();
    setCountryCodeActive(true);
  };
  return (
    <TouchableOpacity
      testID="book_details_flag_btn"
      accessibilityRole="button"
      {...spoken('flagImagedining', 'Calling code')}
      disabled={isUpdateBooking}
      style={BookStyles.buttonFlag}
      onPress={onPressFlag}
    >
      <Image
        source={{ uri: encodeAddress(selectedCountryCode.countryFlagUrl) }}
        defaultSource={images.default_flag}
        style={BookStyles.imageFlag}
      />
      {!isUpdateBooking && (
        <Image source={images.dropdown} style={BookStyles.imageArrow} accessibilityLabel="flagImageDining" />
      )}
    </TouchableOpacity>
  );
}

/** The iOS number pad has no "Next" key. */
const NextAccessory = ({ onPress }: { onPress: () => void }) => (
  <InputAccessoryView nativeID={phoneNextAccessoryViewID}>
    <View testID="book_details_nextbtn_container" style={BookStyles.inputAccessoryContainer}>
      <TouchableOpacity
        testID="book_details_next_btn"
        accessibilityRole="button"
        {...spoken('phonePadNext', 'Next')}
        onPress={onPress}
      >
        <Text style={BookStyles.nextInputAccessoryView}>Next</Text>
      </TouchableOpacity>
    </View>
  </InputAccessoryView>
);
