/*
 * Holds the address for the receipt and draws the field in which it is edited. The hook owns the
 * text and its validity and is called by the page, which passes the result to the component; that
 * way the page can run the same check at CHECK OUT that the field runs on blur. The component
 * itself only keeps whether the field has focus.
 */
import { useState } from 'react';
import { Image, StyleSheet, Text, TextInput, TouchableOpacity, View } from 'react-native';
import { AlertText } from '../../../platform/announced/AlertText';
import { spoken, spokenField } from '../../../platform/spoken';
import { AppConstants } from '../../app/constants/AppConstants';
import { images } from '../../assets/images';
import { Colors } from '../../styles/Colors';
import { removeEmoji, validateEmail } from '../../utils/validation';
import { CheckoutStyles } from './CheckoutStyles';

const LABEL = 'Email Address';

/** An e-mail address is marked invalid only after editing ends, but valid again as soon as it is. */
export function useReceiptAddress(offered: string) {
  // The offered address is used at the first render only, so a later change of the profile does
  // not overwrite what the guest has typed.
  const [email, setEmail] = useState(() => removeEmoji(offered));
  const [isValid, setIsValid] = useState(true);
  return {
    email,
    isValid,
    change(text: string) {
      // Trimming with each change also removes the space that keyboards like to add after a
      // suggestion.
      const value = removeEmoji(text).trim();
      setEmail(value);
      if (validateEmail(value)) setIsValid(true);
    },
    clear() {
      setEmail('');
      // An emptied field is not an error yet; it is judged at the next check.
      setIsValid(true);
    },
    // Both stores the verdict for the field and returns it, because the new state is not visible
    // to the caller until the next render. An empty address cannot pass by equalling an empty
    // offer.
    check() {
      // What the account has on file is good.
      const passes = validateEmail(email) || (email !== '' && email === offered);
      setIsValid(passes);
      return passes;
    },
  };
}

export function ReceiptAddress({ address }: { address: ReturnType<typeof useReceiptAddress> }) {
  const { email, isValid } = address;
  const [isFocused, setIsFocused] = useState(false);
  const color = isValid ? Colors.MONOCHROME_2 : Colors.POLYCHROME_13;
  return (
    <View>
      <Text style={[CheckoutStyles.label, styles.label, { color }]}>{email && LABEL}</Text>
      <View style={[styles.field, { borderColor: isValid ? Colors.MONOCHROME_11 : color }]}>
        <TextInput
          testID="checkout_summary_email_input"
          {...spokenField('emailAddressTextField', LABEL)}
          placeholder={LABEL}
          placeholderTextColor={color}
          keyboardType="email-address"
          autoCapitalize="none"
          autoCorrect={false}
          maxLength={100}
          value={email}
          style={styles.input}
          onChangeText={address.change}
          onFocus={() => setIsFocused(true)}
          onBlur={() => {
            setIsFocused(false);
            // Leaving the field is one of two moments that can mark it invalid. The other is CHECK
            // OUT, which also covers an address that was never touched.
            address.check();
          }}
        />
        {isFocused && email !== '' && (
          // In the browser the field would blur, and this button disappear, before the press completes.
          <View onPointerDown={(event) => event.preventDefault()}>
            <TouchableOpacity
              testID="checkout_summary_deleteemail_btn"
              accessibilityRole="button"
              {...spoken('checkOutDeleteEmail', 'Clear the email address')}
              style={styles.clear}
              onPress={address.clear}
            >
              <Image source={images.icon_x_gray} style={styles.cross} />
            </TouchableOpacity>
          </View>
        )}
      </View>
      {!isValid && (
        <AlertText
          testID="checkout_summary_emailvalidation_message"
          style={[CheckoutStyles.label, { color }]}
        >
          {AppConstants.SIGNUP_SCREEN.EMAIL_VALIDATION_INVALID_MSG}
        </AlertText>
      )}
    </View>
  );
}

/**
 * The label has a minimum height equal to its line height of 18, so the field does not jump when
 * the first character makes the label appear.
 */
const styles = StyleSheet.create({
  label: { minHeight: 18 },
  field: { flexDirection: 'row', alignItems: 'center', marginBottom: 4, borderBottomWidth: 1 },
  input: {
    flex: 1,
    minWidth: 0,
    minHeight: 40,
    padding: 0,
    fontSize: 16,
    color: Colors.MONOCHROME_1,
    outlineWidth: 0,
    outlineStyle: 'solid',
  },
  clear: { padding: 14 },
  cross: { width: 12, height: 12 },
});
