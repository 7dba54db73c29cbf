/*
 * Shows two password fields with an update button and checks them while the guest types. A valid,
 * matching password goes to doUpdatePasswordRequest, which changes it and has the guest sign in
 * again. Only if both succeed does the screen close itself together with the account screen
 * beneath it; otherwise it stays, with the typed texts still in its state.
 */
import { useEffect, useState } from 'react';
import { Keyboard, StyleSheet, Text } from 'react-native';
import { KeyboardAwareScrollView } from '../../../../platform/keyboard';
import { ANALYTICS_EVENT_NAME } from '../../../app/analytics/names';
import { AppConstants } from '../../../app/constants/AppConstants';
import type { ScreenProps } from '../../../app/routes/RouteParams';
import { useAppDispatch } from '../../../app/store/hooks';
import { AuthAccountStyles } from '../../../styles/AuthAccountStyles';
import { Colors } from '../../../styles/Colors';
import { setAnalyticsState } from '../../../utils/analytics';
import { pop } from '../../../utils/navigation';
import { useBackHeader } from '../../../utils/useBackHeader';
import { useTask } from '../../../utils/useTask';
import { validatePasswordCriteria } from '../../../utils/validation';
import { type FieldLook, FormPasswordField } from '../../../widgets/FormField';
import { SectionButton } from '../SectionButton';
import { doUpdatePasswordRequest } from './changePassword';

const { CHANGE_PASSWORD_FIELD: FIELD, HEADER_TITLE, MY_ACCOUNT_BUTTON, PASSWORD_HINT_TEXT } = AppConstants;

export function MyAccountChangePasswordWidget({ navigation, route }: ScreenProps<'change_password_edit'>) {
  const dispatch = useAppDispatch();
  const [newPassword, setNewPassword] = useState('');
  const [confirmPassword, setConfirmPassword] = useState('');
  // Holds back the rules error until the first edit or submission, so an untouched form opens
  // without a complaint.
  const [isTouched, setIsTouched] = useState(false);
  const { run } = useTask();

  useBackHeader({ navigation, route }, HEADER_TITLE.CHANGE_PASSWORD);
  // The empty dependency list reports the page once per mount, not on each keystroke.
  useEffect(() => void setAnalyticsState(ANALYTICS_EVENT_NAME.MY_ACCOUNT_EDIT_PASSWORD_STATE), []);

  // Both flags are derived during rendering and not stored, so they cannot lag behind the texts.
  const isNewValid = validatePasswordCriteria(newPassword);
  // Two empty fields count as matching. The button is therefore enabled at first, and pressing it
  // brings up the rules error. After typing "Sunny123" in the first field alone, the second shows
  // the mismatch at once.
  const isConfirmValid = newPassword === confirmPassword;

  // Takes a state setter and returns the handler for that field, so that an edit in either one
  // marks the form as touched.
  const change = (setText: (text: string) => void) => (text: string) => {
    setText(text);
    setIsTouched(true);
  };

  async function submit() {
    Keyboard.dismiss();
    // Needed for a press on the untouched form: without it the next line would return with no
    // error shown.
    setIsTouched(true);
    if (!isNewValid || !isConfirmValid) return;
    const isSignedInAnew = await dispatch(doUpdatePasswordRequest(newPassword));
    // The sign-in takes a while and may move the navigation. Popping only while this screen is
    // focused avoids closing two unrelated screens. From shops, my_account and
    // change_password_edit, the pop of two leaves shops.
    if (isSignedInAnew && navigation.isFocused()) pop(2, navigation);
  }

  return (
    <KeyboardAwareScrollView
      testID="my_accchangepassword_container"
      style={AuthAccountStyles.scrollViewChangePass}
      contentContainerStyle={AuthAccountStyles.containerMyAccField}
      bottomOffset={60}
      bounces={false}
      keyboardShouldPersistTaps="handled"
    >
      <PasswordField
        label={FIELD.NEW_PASSWORD}
        value={newPassword}
        onChangeText={change(setNewPassword)}
        error={isTouched && !isNewValid && FIELD.RULES_ERROR}
        toggleLabel="eyeNewPassword"
        id="my_accchangepassword_newpassword"
      />
      <Text
        testID="my_accchangepassword_passwordhint_text"
        style={[AuthAccountStyles.passwordSignUpHint, styles.hint]}
      >
        {PASSWORD_HINT_TEXT}
      </Text>
      <PasswordField
        label={FIELD.CONFIRM_PASSWORD}
        value={confirmPassword}
        onChangeText={change(setConfirmPassword)}
        error={!isConfirmValid && FIELD.MATCH_ERROR}
        toggleLabel="eyeConfirmNewPassword"
        id="my_accchangepassword_confirmpassword"
      />
      <SectionButton
        title={MY_ACCOUNT_BUTTON.UPDATE}
        disabled={!isConfirmValid}
        onPress={() => run(submit)}
        testID="my_accchangepassword_submit_btn"
        titleTestID="my_accchangepassword_update_text"
      />
    </KeyboardAwareScrollView>
  );
}

/**
 * An error of false means that no message is due, which lets the caller write a condition followed
 * by && and the text.
 */
type FieldProps = Record<'label' | 'value' | 'toggleLabel' | 'id', string> & {
  error: string | false;
  onChangeText: (text: string) => void;
};

/**
 * Shared by both fields and built once, outside rendering.
 */
const LOOK: FieldLook = {
  frame: AuthAccountStyles.containerMyAccEditField,
  row: AuthAccountStyles.containerTextWithRightButton,
  label: AuthAccountStyles.textMyAccFieldTitle,
  text: [AuthAccountStyles.textMyAccFieldValue, AuthAccountStyles.containerMyAccText],
  placeholderColor: Colors.MONOCHROME_2,
  error: AuthAccountStyles.textInlineError,
  control: AuthAccountStyles.eyeImage,
  icon: AuthAccountStyles.chkBox,
};

/**
 * Test IDs grow from the id: my_accchangepassword_newpassword gives
 * my_accchangepassword_newpassword_toggle and so on. The error's ID is the exception, being the
 * same for both fields.
 */
const PasswordField = ({ id, ...field }: FieldProps) => (
  <FormPasswordField
    {...field}
    look={LOOK}
    maxLength={25}
    autoComplete="new-password"
    labelRise={30}
    toggleTestID={`${id}_toggle`}
    testIDs={{
      container: `${id}_container`,
      label: `${id}_text`,
      input: `${id}_input`,
      error: 'my_accchangepassword_error_message',
    }}
  />
);

const styles = StyleSheet.create({ hint: { marginBottom: 12 } });
