import { useEffect, useRef, useState } from 'react';
import { Image, Keyboard, StyleSheet, Text, TouchableOpacity } from 'react-native';
import { KeyboardAwareScrollView, keepsFocus } from '../../../../platform/keyboard';
import { ANALYTICS_EVENT_NAME } from '../../../app/analytics/names';
import { AppConstants } from '../../../app/constants/AppConstants';
import type { ScreenProps } from '../../../app/routes/RouteParams';
import { useAppDispatch } from '../../../app/store/hooks';
import { images } from '../../../assets/images';
import { AuthAccountStyles } from '../../../styles/AuthAccountStyles';
import { Colors } from '../../../styles/Colors';
import { setAnalyticsState } from '../../../utils/analytics';
import { pop } from '../../../utils/navigation';
import { useBackHeader } from '../../../utils/useBackHeader';
import { validatePasswordCriteria } from '../../../utils/validation';
import { FormTextField } from '../../../widgets/FormField';
import { AccountButton } from '../AccountButton';
import { doUpdatePasswordRequest } from './changePassword';

const { CHANGE_PASSWORD_FIELD: FIELD, HEADER_TITLE, MY_ACCOUNT_BUTTON, PASSWORD_HINT_TEXT } = AppConstants;

export function MyAccountChangePasswordWidget({ navigation, route }: ScreenProps<'change_password_edit'>) {
  const dispatch = useAppDispatch();
  const [newPassword, setNewPassword] = useState('');
  const [confirmPassword, setConfirmPassword] = useState('');
  const [isTouched, setIsTouched] = useState(false);
  const isDoRequest = useRef(false);

  useBackHeader({ navigation, route }, HEADER_TITLE.CHANGE_PASSWORD);
  useEffect(() => void setAnalyticsState(ANALYTICS_EVENT_NAME.MY_ACCOUNT_EDIT_PASSWORD_STATE), []);

  const isNewValid = validatePasswordCriteria(newPassword);
  const isConfirmValid = newPassword === confirmPassword;

  const change = (setText: (text: string) => void) => (text: string) => {
    setText(text);
    setIsTouched(true);
  };

  async function submit() {
    Keyboard.dismiss();
    setIsTouched(true);
    if (!isNewValid || !isConfirmValid || isDoRequest.current) return;
    isDoRequest.current = true;
    const isSignedInAnew = await dispatch(doUpdatePasswordRequest(newPassword));
    isDoRequest.current = false;
    if (isSignedInAnew && navigation.isFocused()) pop(2, navigation);
  }

  return (
    <KeyboardAwareScrollView
      testID="my_accchangepassword_container"
      style={AuthAccountStyles.scrollViewStyle}
      contentContainerStyle={styles.content}
      bottomOffset={60}
      bounces={false}
      keyboardShouldPersistTaps="handled"
    >
      <PasswordField
        label={FIELD.NEW_PASSWORD}
        value={newPassword}
        onChangeText={change(setNewPassword)}
        error={isTouched && !isNewValid && FIELD.RULES_ERROR}
        eyeLabel="eyeNewPassword"
        id="my_accchangepassword_newpassword"
      />
      <Text testID="my_accchangepassword_passwordhint_text" style={styles.hint}>
        {PASSWORD_HINT_TEXT}
      </Text>
      <PasswordField
        label={FIELD.CONFIRM_PASSWORD}
        value={confirmPassword}
        onChangeText={change(setConfirmPassword)}
        error={!isConfirmValid && FIELD.MATCH_ERROR}
        eyeLabel="eyeConfirmNewPassword"
        id="my_accchangepassword_confirmpassword"
      />
      <AccountButton
        title={MY_ACCOUNT_BUTTON.UPDATE}
        disabled={!isConfirmValid}
        onPress={submit}
        testID="my_accchangepassword_submit_btn"
        titleTestID="my_accchangepassword_update_text"
      />
    </KeyboardAwareScrollView>
  );
}

type FieldProps = Record<'label' | 'value' | 'eyeLabel' | 'id', string> & {
  error: string | false;
  onChangeText: (text: string) => void;
};

function PasswordField({ eyeLabel, id, ...field }: FieldProps) {
  const [isShown, setIsShown] = useState(false);
  return (
    <FormTextField
      {...field}
      maxLength={25}
      secureTextEntry={!isShown}
      autoCapitalize="none"
      autoComplete="new-password"
      labelRise={30}
      testIDs={{
        container: `${id}_container`,
        label: `${id}_text`,
        input: `${id}_input`,
        error: 'my_accchangepassword_error_message',
      }}
      trailing={
        <TouchableOpacity
          {...keepsFocus}
          testID={`${id}_toggle`}
          accessibilityRole="button"
          accessibilityLabel={eyeLabel}
          style={styles.eye}
          onPress={() => setIsShown(!isShown)}
        >
          <Image
            source={isShown ? images.passhide : images.passshow}
            style={styles.eyeImage}
            resizeMode="contain"
          />
        </TouchableOpacity>
      }
    />
  );
}

const styles = StyleSheet.create({
  content: { padding: 20 },
  hint: { marginBottom: 20, fontSize: 12, lineHeight: 18, color: Colors.MONOCHROME_3 },
  eye: { padding: 12, marginRight: -12 },
  eyeImage: { width: 24, height: 24 },
});
