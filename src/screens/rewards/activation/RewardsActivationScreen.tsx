/*
 * Checks an e-mail address and a rewards card number, asks for the activation e-mail and shows
 * what came of it. Leaving a field sets its message and clears the last outcome; the button opens
 * up once both messages are empty strings. A press validates again, checks the connection,
 * dispatches the request and reads the result from the auth state. Success is shown under the
 * button, and a refusal there or in a dialog, depending on its code.
 */
import { useEffect, useRef, useState } from 'react';
import { Keyboard, StyleSheet, Text, View } from 'react-native';
import { useAnnounced } from '../../../../platform/announced';
import { AlertText } from '../../../../platform/announced/AlertText';
import { requestActivationEmail } from '../../../actions/activation';
import { checkConnection } from '../../../actions/common';
import { ANALYTICS_EVENT_NAME, ANALYTICS_PAGE_NAME } from '../../../app/analytics/names';
import { AppConstants } from '../../../app/constants/AppConstants';
import type { ScreenProps } from '../../../app/routes/RouteParams';
import { useAppDispatch, useAppSelector } from '../../../app/store/hooks';
import type { AppThunk } from '../../../app/store/store';
import { AuthAccountStyles } from '../../../styles/AuthAccountStyles';
import { Colors } from '../../../styles/Colors';
import { setAnalyticsAction, setAnalyticsState } from '../../../utils/analytics';
import { getGeneralErrorMessage, onErrorModal, showPhoneCallDialog } from '../../../utils/dialogs';
import { useBackHeader } from '../../../utils/useBackHeader';
import { useIsOpen } from '../../../utils/useIsOpen';
import { useTask } from '../../../utils/useTask';
import { removeEmoji } from '../../../utils/validation';
import { type FieldLook, FormTextField, type TextFieldHandle } from '../../../widgets/FormField';
import { RewardsSummaryStyles as shared } from '../RewardsSummaryStyles';
import { ActivationPage, InlineLink, LABEL_RISE, SubmitButton } from './ActivationPage';
import { emailErrorOf, getIntro, getRefusalText, propertyOf, validateRewardsCard } from './rules';

const { AUTH_SCREEN } = AppConstants;
/**
 * Shared by the analytics of the press and of a refusal, so both carry the same event name.
 */
const EVENT = 'Send Solmere Rewards Activation Email';
const page = ANALYTICS_PAGE_NAME.REWARDS_ACTIVATION;

const FIELD: FieldLook = {
  label: AuthAccountStyles.textHiddenUsernamePasswordHint,
  text: AuthAccountStyles.textInputUsername,
  placeholderColor: Colors.MONOCHROME_14,
  error: AuthAccountStyles.inlineErrorMessage,
};

const SENT = 'Email Sent!';

/**
 * At most one of the two is set, as each update replaces the whole object; `{}` shows nothing.
 */
type Outcome = { sendEmail?: string; errorMessage?: string };

/** Null if the e-mail was sent, otherwise the error code, which is empty if there was no response. */
const askForEmail =
  (email: string, rewardsCardId: string): AppThunk<Promise<string | null>> =>
  async (dispatch, getState) => {
    // The count tells a new answer from an old one. With 3 before: 4 and no error gives null, 4
    // and a code gives the code, and still 3 gives ''. Comparing the error alone could take a
    // former result for this one.
    const before = getState().auth.rewardsActivationError.count;
    await dispatch(requestActivationEmail({ email, rewardsCardId }));
    const { count, error } = getState().auth.rewardsActivationError;
    return count > before ? error || null : '';
  };

/**
 * Logs the expired link at once and delays the dialog; the returned function is the effect's
 * clean-up.
 */
function showExpiredActivationLink() {
  setAnalyticsAction(
    { name: 'Activate Account', type: 'Deep Link', linkName: 'Activate Link Expired', page },
    ANALYTICS_EVENT_NAME.CORAL_CARD_ACTIVATE_ACCOUNT_ERROR,
  );
  const timer = setTimeout(
    () => onErrorModal('Error', 'Your activation link has expired, please try again.'),
    300,
  );
  // If the screen unmounts within the 300 ms, the dialog is dropped instead of opening over
  // another screen.
  return () => clearTimeout(timer);
}

/** A member with a rewards card but no online account asks for the e-mail that activates one. */
export function RewardsActivationScreen({ route, navigation }: ScreenProps<'rewards_activation'>) {
  // The screen can be opened without params, and then neither value is set.
  const { isExpiredCode, propertyId } = route.params ?? {};
  const dispatch = useAppDispatch();
  const settings = useAppSelector((state) => state.common.selectedSettingsAction);
  const isOpen = useIsOpen(navigation, route);
  const { run } = useTask();
  const idField = useRef<TextFieldHandle>(null);
  const [email, setEmail] = useState('');
  const [rewardsCardId, setRewardsCardId] = useState('');
  // Undefined until the field has been blurred once.
  const [emailInlineMessage, setEmailInlineMessage] = useState<string>();
  // Undefined and '' differ here: the button needs '' in both messages, so each field must have
  // been left once with valid content.
  const [rewardsInlineMessage, setRewardsInlineMessage] = useState<string>();
  const [outcome, setOutcome] = useState<Outcome>({});
  // Names the selected property's programme in the label and the messages; the header below goes
  // by the route's `propertyId`, which can differ.
  const programme = propertyOf(settings?.siteId).REWARDS_TITLE;
  const intro = getIntro(settings);

  useBackHeader({ route, navigation }, propertyOf(propertyId).REWARDS_TITLE.toUpperCase());
  useEffect(() => void setAnalyticsState('solmere_state_coralcardsendemail'), []);
  // Depends on the flag alone, so typing, which renders the screen again, does not repeat the
  // dialog.
  useEffect(() => (isExpiredCode ? showExpiredActivationLink() : undefined), [isExpiredCode]);

  function showRefusal(code: string) {
    // Some codes have no text of their own; those end in a dialog.
    const errorMessage = getRefusalText(code, programme);
    setOutcome({ errorMessage });
    setAnalyticsAction(
      { name: EVENT, type: 'Server Alert', linkName: 'Credentials Not Recognized' },
      ANALYTICS_EVENT_NAME.CORAL_CARD_SEND_EMAIL_ERROR,
    );
    // Tested before the general case, as this code has no inline text either and would otherwise
    // bring up the general error.
    if (code === 'PENDING_EXISTS_FOR_CORALCARD_EMAIL') {
      onErrorModal(
        'Email Already Sent',
        'An email has already been sent to the address on file. Please check your email to activate your account.',
      );
    } else if (!errorMessage) {
      const { title, message } = getGeneralErrorMessage(settings);
      onErrorModal(title, message);
    }
  }

  // The order matters: invalid input or a missing connection ends it before the analytics and the
  // request.
  async function postActivateRewardsRequest() {
    // Blurring the field that is being edited shows its error.
    if (emailErrorOf(email) || validateRewardsCard(rewardsCardId, programme)) return Keyboard.dismiss();
    if (!(await dispatch(checkConnection()))) return;
    // Done before the request, because the blur clears the outcome and would wipe a result that
    // had already arrived.
    Keyboard.dismiss();
    setAnalyticsAction(
      { name: EVENT, type: 'Button', linkName: 'Send Email', page },
      ANALYTICS_EVENT_NAME.CORAL_CARD_SEND_EMAIL_ACTION,
    );
    const code = await dispatch(askForEmail(email, rewardsCardId));
    // The screen may have been left during the request; then no outcome is set and no dialog
    // opens.
    if (!isOpen()) return;
    if (code === null) setOutcome({ sendEmail: email });
    else showRefusal(code);
  }

  return (
    <ActivationPage testID="rewards_activation_container">
      <Text
        testID="rewards_activation_reward_message"
        style={[AuthAccountStyles.textActivateAcc, styles.intro]}
      >
        {intro.text}
        <InlineLink
          testID="rewards_activation_reward_phonenumber"
          onPress={() => showPhoneCallDialog(intro.number)}
        >
          {intro.shownNumber}.
        </InlineLink>
      </Text>
      <FormTextField
        label={AUTH_SCREEN.FORGOTPASS_PLACEHOLDER_TXT}
        look={FIELD}
        labelRise={LABEL_RISE}
        testIDs={{
          label: 'rewards_activation_placeholder_text',
          input: 'rewards_activation_email_input',
          error: 'rewards_activation_error_message',
        }}
        keyboardType="ascii-capable"
        autoCapitalize="none"
        returnKeyType="next"
        maxLength={100}
        value={email}
        error={emailInlineMessage}
        onChangeText={(text) => setEmail(removeEmoji(text).trim())}
        onSubmitEditing={() => idField.current?.focus()}
        onBlur={() => {
          setEmailInlineMessage(emailErrorOf(email));
          // An outcome belongs to the values that were sent, so leaving a field takes it away.
          setOutcome({});
        }}
      />
      <FormTextField
        ref={idField}
        label={`${programme} ID`}
        look={FIELD}
        labelRise={LABEL_RISE}
        testIDs={{
          label: 'rewards_activation_rewards_title',
          input: 'rewards_activation_rewardscard_input',
          error: 'rewards_activation_error_message',
        }}
        keyboardType="numeric"
        returnKeyType="done"
        maxLength={20}
        value={rewardsCardId}
        error={rewardsInlineMessage}
        onChangeText={(text) => setRewardsCardId(removeEmoji(text))}
        onBlur={() => {
          setRewardsInlineMessage(validateRewardsCard(rewardsCardId, programme));
          setOutcome({});
        }}
      />
      <SubmitButton
        title={AUTH_SCREEN.SEND_EMAIL_BUTTON_TXT}
        testID="rewards_activation_submit_btn"
        disabled={emailInlineMessage !== '' || rewardsInlineMessage !== ''}
        onPress={() => run(postActivateRewardsRequest)}
      />
      <OutcomeText {...outcome} />
    </ActivationPage>
  );
}

function OutcomeText({ sendEmail, errorMessage }: Outcome) {
  // Called before the branches, as hooks must run in the same order on each render; without a sent
  // e-mail it gets no text to announce.
  const announced = useAnnounced(sendEmail && SENT);
  if (sendEmail)
    return (
      <View testID="rewards_activation_mailsent_container" {...announced} style={styles.outcome}>
        <Text testID="rewards_activation_mailsent_title" style={shared.subtitle}>
          {SENT}
        </Text>
        <Text testID="rewards_activation_mailsent_mailaddress" style={AuthAccountStyles.textActivateAcc}>
          We have sent an email to <Text style={styles.address}>{sendEmail}</Text> with instructions to
          activate your account.
        </Text>
      </View>
    );
  // An empty message renders nothing, which is the case when a dialog told of the refusal.
  return errorMessage ? (
    <AlertText
      testID="rewards_activation_mailsent_error_message"
      style={[AuthAccountStyles.inlineErrorMessageCoralCard, styles.outcome]}
    >
      {errorMessage}
    </AlertText>
  ) : null;
}

const styles = StyleSheet.create({
  intro: { marginBottom: 24 },
  outcome: { marginTop: 24 },
  address: { fontWeight: 'bold' },
});
