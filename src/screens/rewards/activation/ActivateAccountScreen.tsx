/*
 * Lets the member of an activation link set a password, and hands it to the function that
 * useActivation returns for the route's props. Typing updates the two passwords, while leaving a
 * field updates the messages, so a message can lag behind the text. The button depends on both: no
 * message may stand, the passwords must be equal and not empty, and the box must be ticked.
 * Because of that lag, pressing it validates the password once more before anything is submitted.
 */
import { useEffect, useRef, useState } from 'react';
import { Keyboard, StyleSheet, Text } from 'react-native';
import { ANALYTICS_EVENT_NAME } from '../../../app/analytics/names';
import { AppConstants } from '../../../app/constants/AppConstants';
import type { ScreenProps } from '../../../app/routes/RouteParams';
import { AuthAccountStyles } from '../../../styles/AuthAccountStyles';
import { Colors } from '../../../styles/Colors';
import { setAnalyticsState } from '../../../utils/analytics';
import { useBackHeader } from '../../../utils/useBackHeader';
import { removeEmoji } from '../../../utils/validation';
import { type FieldLook, FormPasswordField, type TextFieldHandle } from '../../../widgets/FormField';
import { RewardsSummaryStyles as shared } from '../RewardsSummaryStyles';
import { ActivationPage, LABEL_RISE, SubmitButton } from './ActivationPage';
import { Consent, Member } from './ActivationTexts';
import { validateConfirmPassword, validatePassword } from './rules';
import { useActivation } from './useActivation';

const { AUTH_SCREEN, HEADER_TITLE, PASSWORD_HINT_TEXT } = AppConstants;
const look: FieldLook = {
  frame: AuthAccountStyles.containerPassAcc,
  label: AuthAccountStyles.textHiddenUsernamePasswordHint,
  text: AuthAccountStyles.textInputPassword,
  placeholderColor: Colors.MONOCHROME_14,
  error: AuthAccountStyles.inlineSignUpErrorMessage,
  control: AuthAccountStyles.containerShowText,
  icon: AuthAccountStyles.chkBox,
};
/**
 * Spread first into both fields, so the two passwords share the limit of 25 characters. `as const`
 * keeps 'new-password' a literal type instead of widening it to string.
 */
const entry = { look, labelRise: LABEL_RISE, maxLength: 25, autoComplete: 'new-password' } as const;

/** A member who has followed the activation link chooses a password and accepts the terms. */
export function ActivateAccountScreen(props: ScreenProps<'activate_account'>) {
  const doSubmit = useActivation(props);
  const confirmField = useRef<TextFieldHandle>(null);
  const [password, setPassword] = useState('');
  const [confirmPassword, setConfirmPassword] = useState('');
  // An empty message means no known error, which is also the state before the field has been left.
  const [passwordInlineMessage, setPasswordInlineMessage] = useState('');
  const [confirmPasswordInlineMessage, setConfirmPasswordInlineMessage] = useState('');
  const [isCheckPrivacy, setCheckPrivacy] = useState(false);

  useBackHeader(props, HEADER_TITLE.ACTIVATE_ACCOUNT);
  // `void` gives the effect no return value; React would take a returned one for its clean-up.
  useEffect(() => void setAnalyticsState(ANALYTICS_EVENT_NAME.CORAL_CARD_ACTIVATE_ACCOUNT_STATE), []);

  // Reads both passwords as of this render, so either field's blur can call it.
  const checkConfirmation = () =>
    setConfirmPasswordInlineMessage(validateConfirmPassword(confirmPassword, password));
  const hasPassed = !passwordInlineMessage && !confirmPasswordInlineMessage;
  // With 'abc' typed in both fields, the box ticked and the password field not left yet, this is
  // already true; `submit` then stops the weak password.
  const isReady = hasPassed && password !== '' && password === confirmPassword && isCheckPrivacy;
  // For an invalid password, dismissing the keyboard blurs the field, which shows its error.
  const submit = () => (validatePassword(password) ? Keyboard.dismiss() : doSubmit(password));

  return (
    <ActivationPage testID="activate_account_container">
      <Member {...props.route.params} />
      <Text testID="activate_account_information_title" accessibilityRole="header" style={shared.subtitle}>
        Account Information
      </Text>
      <Text
        testID="activate_account_information_description"
        style={[AuthAccountStyles.textActivateAcc, styles.instruction]}
      >
        Please create a password below to complete your online account activation
      </Text>
      <FormPasswordField
        {...entry}
        label={AUTH_SCREEN.PASSWORD_PLACEHOLDER_TXT}
        testIDs={{
          container: 'activate_account_password_container',
          label: 'activate_account_passwordhint_label',
          input: 'activate_account_password_input',
          error: 'activate_account_password_error',
        }}
        toggleTestID="activate_account_password_toggle"
        returnKeyType="next"
        value={password}
        error={passwordInlineMessage}
        onChangeText={setPassword}
        onSubmitEditing={() => confirmField.current?.focus()}
        onBlur={() => {
          // This message also takes the place of the hint below, which is shown just while there
          // is none.
          setPasswordInlineMessage(validatePassword(password));
          // A changed password can make an earlier confirmation right or wrong: after 'abcdefg1'
          // and 'abcdefg2', changing the password to 'abcdefg2' must clear the mismatch, or the
          // button stays disabled. An empty confirmation is skipped, so no error shows for a field
          // not yet filled in.
          if (confirmPassword) checkConfirmation();
        }}
      >
        {!passwordInlineMessage && (
          <Text testID="activate_account_password_hint" style={AuthAccountStyles.passwordSignUpHint}>
            {PASSWORD_HINT_TEXT}
          </Text>
        )}
      </FormPasswordField>
      <FormPasswordField
        {...entry}
        ref={confirmField}
        label={AUTH_SCREEN.CONFIRM_PASSWORD_PLACEHOLDER_TXT}
        testIDs={{
          label: 'activate_account_password_placeholder',
          input: 'activate_account_confirmpassword_input',
        }}
        toggleTestID="activate_account_confirmpassword_toggle"
        value={confirmPassword}
        error={confirmPasswordInlineMessage}
        onChangeText={(text) => setConfirmPassword(removeEmoji(text))}
        onBlur={checkConfirmation}
      />
      <Consent isChecked={isCheckPrivacy} onToggle={() => setCheckPrivacy(!isCheckPrivacy)} />
      <SubmitButton
        title={AUTH_SCREEN.ACTIVE_ACCOUNT_BUTTON_TXT}
        testID="activate_account_activate_btn"
        disabled={!isReady}
        onPress={submit}
      />
    </ActivationPage>
  );
}

const styles = StyleSheet.create({ instruction: { marginBottom: 16 } });
