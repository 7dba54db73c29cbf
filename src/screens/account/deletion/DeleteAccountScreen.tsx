/*
 * Explains what deleting an account means, sends the request and decides whether the account is
 * gone. The thunk reduces the answer in the store, the sign-in state and a memory of lost requests
 * to one outcome, and submit turns that into navigation, an alert or nothing. The hard case is a
 * request that got no answer: it may have worked, so a later refusal is looked into before it
 * counts as a failure. The sign-out itself is left to the confirmation screen.
 */
import { useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { showAlert } from '../../../../platform/alert';
import { isAccountGone, requestDeleteAccount } from '../../../actions/accountSettings';
import { checkConnection } from '../../../actions/common';
import { isErrorAnswer } from '../../../actions/requestAction';
import { AppConstants } from '../../../app/constants/AppConstants';
import type { ScreenProps } from '../../../app/routes/RouteParams';
import { useAppDispatch, useAppSelector } from '../../../app/store/hooks';
import type { AppThunk } from '../../../app/store/store';
import { isLoggedIn } from '../../../services/session';
import { AuthAccountStyles } from '../../../styles/AuthAccountStyles';
import { setAnalyticsState } from '../../../utils/analytics';
import { italicizeCreditText } from '../../../utils/emphasis';
import { navigateToPage } from '../../../utils/navigation';
import { useBackHeader } from '../../../utils/useBackHeader';
import { useIsOpen } from '../../../utils/useIsOpen';
import { useTask } from '../../../utils/useTask';
import { Button } from '../../../widgets/Button';
import { authToken } from '../requests';
import { deleteAccountDetailsOf, withEmail } from './texts';

/** Resolves with undefined when there is no outcome to show. */
const deleteAccount =
  (lostRequest: { current: boolean }): AppThunk<Promise<'deleted' | 'failed' | undefined>> =>
  async (dispatch, getState) => {
    // Offline, this ends with undefined before anything is sent or an old answer is read, so
    // submit neither navigates nor shows an alert.
    if (!(await dispatch(checkConnection()))) return;
    if (!isLoggedIn()) return 'failed';
    // The mark is set but not cleared here, so it also holds for later attempts from the same
    // screen: a first try that was lost explains why a second one is refused.
    const onLost = () => {
      lostRequest.current = true;
    };
    // The id is read before the request, since a sign-out during the request would leave none for
    // the check further down.
    const playerId = isLoggedIn();
    await dispatch(requestDeleteAccount(playerId, authToken(), onLost));
    const answer = getState().auth.deleteAccountData;
    // String() copes with a missing answer or status, which becomes 'undefined' and does not
    // match; lower case lets 'SUCCESS' match as well.
    if (String(answer?.status).toLowerCase() === 'success') return 'deleted';
    // With no request lost, the refusal speaks for itself, even if it has signed the guest out.
    if (!lostRequest.current) return 'failed';
    // A rejected token signs the guest out, and then the response is not stored.
    if (!isLoggedIn()) return 'deleted';
    // A lost request may have deleted the account, and then its repetition is refused.
    const isGone = isErrorAnswer(answer) && (await dispatch(isAccountGone(playerId, authToken())));
    // The sign-in state is read again because the check above can itself end in a sign-out. After
    // a lost request that counts as deleted too; a guest who is still signed in, with an account
    // not found gone, gets 'failed'.
    return isGone || !isLoggedIn() ? 'deleted' : 'failed';
  };

export function DeleteAccountScreen({ navigation, route }: ScreenProps<'delete_account'>) {
  const dispatch = useAppDispatch();
  const details = deleteAccountDetailsOf(useAppSelector((state) => state.common.selectedSettingsAction));
  const email = useAppSelector((state) => state.auth.userProfile?.primaryEmail);
  // This keeps the address of the first render, so the confirmation can still name it if the
  // profile changes while the request runs.
  const [userEmail] = useState(email ?? '');
  const isOpen = useIsOpen(navigation, route);
  // A ref, since the running thunk has to see the mark at once and nothing on the screen is drawn
  // from it.
  const lostRequest = useRef(false);
  const { run } = useTask();

  useBackHeader({ navigation, route }, AppConstants.HEADER_TITLE.DELETE_ACCOUNT);
  useEffect(() => void setAnalyticsState('delete_account'), []);

  // The button and the alert's 'Try again' both start here, so a repeated attempt takes the same
  // path through run as the first.
  const onClickContinueButton = () => run(submit);

  // A failure stays silent if the guest has left the screen and is still signed in. A guest who is
  // signed out gets the alert with 'Close' alone, since there is no session left to try again
  // with.
  async function submit() {
    const outcome = await dispatch(deleteAccount(lostRequest));
    // Even if the guest has left this screen: nobody may stay signed in to a deleted account.
    if (outcome === 'deleted')
      navigateToPage(navigation, 'delete_account_confirmation', { userEmail }, false, 2);
    // A sign-out closes this screen, which without an alert would look like a successful deletion.
    else if (outcome === 'failed' && (isOpen() || !isLoggedIn()))
      showAlert('An error occured', 'We are unable to proceed with your account deletion request.', [
        { text: 'Close' },
        ...(isLoggedIn() ? [{ text: 'Try again', onPress: onClickContinueButton }] : []),
      ]);
  }

  // The text of each point also serves as its React key, so the points of a property need distinct
  // texts.
  return (
    <ScrollView
      testID="activate_account_container"
      style={AuthAccountStyles.scrollViewStyle}
      contentContainerStyle={styles.content}
    >
      <View style={[AuthAccountStyles.deleteContainer, AuthAccountStyles.deleteAccountInfoContainer]}>
        <View>
          <Text
            testID="activate_account_title"
            accessibilityRole="header"
            style={AuthAccountStyles.deleteTitle}
          >
            {details.title}
          </Text>
          <Text testID="activate_account_usermail" style={AuthAccountStyles.deleteText}>
            {withEmail(details.description, email)}
          </Text>
          <Text testID="activate_account_about_title" style={AuthAccountStyles.aboutDeleteAccountTitle}>
            {details.AboutDeleteAccount?.title}
          </Text>
          <View testID="activate_account_about_container" style={AuthAccountStyles.detailView}>
            {details.AboutDeleteAccount?.aboutDetails?.map(({ key }, position) => (
              <View key={key} testID={`activate_account_about_${position}`} style={styles.point}>
                <Text
                  testID={`activate_account_about_bullet_${position}`}
                  style={AuthAccountStyles.detailsText}
                >
                  •
                </Text>
                <Text
                  testID={`activate_account_about_key_${position}`}
                  style={[AuthAccountStyles.detailsText, styles.pointText]}
                >
                  {italicizeCreditText(key, 'about', null, null, AuthAccountStyles.detailsText)}
                </Text>
              </View>
            ))}
          </View>
          <Text testID="activate_account_footer_label" style={AuthAccountStyles.deleteText}>
            {details.footer}
          </Text>
        </View>
        <Button
          testID="activate_account_continue_btn"
          title={details.deleteButtonText}
          look={{ frame: AuthAccountStyles.deleteAccountButton, title: AuthAccountStyles.textDeleteButton }}
          onPress={onClickContinueButton}
        />
      </View>
    </ScrollView>
  );
}

/**
 * flexGrow lets short content fill the screen while long content still scrolls; the flex on
 * pointText makes long lines wrap beside the bullet.
 */
const styles = StyleSheet.create({
  content: { flexGrow: 1, paddingBottom: 20 },
  point: { flexDirection: 'row', gap: 10 },
  pointText: { flex: 1 },
});
