/*
 * Shows the account as a list of entries, of which one at a time can be open. The profile comes
 * from the store and the preferences from `useAccountData`, which also supplies the function for
 * loading both again. Each render tells a loaded profile from a failed or pending one and builds
 * the contents of the entries from that. Edit buttons open other screens or start the change of
 * e-mail address; that change and the sign-out receive a callback that removes this screen.
 */
import { type ReactNode, useEffect, useState } from 'react';
import { Image, ScrollView, StatusBar, StyleSheet, Text, TouchableOpacity, View } from 'react-native';
import { isErrorAnswer } from '../../../actions/requestAction';
import { ANALYTICS_EVENT_NAME } from '../../../app/analytics/names';
import { AppConstants } from '../../../app/constants/AppConstants';
import type { ScreenProps } from '../../../app/routes/RouteParams';
import { useAppDispatch, useAppSelector } from '../../../app/store/hooks';
import { images } from '../../../assets/images';
import { isLoggedIn } from '../../../services/session';
import { AuthAccountStyles } from '../../../styles/AuthAccountStyles';
import { setAnalyticsState } from '../../../utils/analytics';
import { navigateToPage, removeScreen } from '../../../utils/navigation';
import { useBackHeader } from '../../../utils/useBackHeader';
import { useIsOpen } from '../../../utils/useIsOpen';
import { ListNotice } from '../../../widgets/ListNotice';
import { CommunicationPreferencesSection } from './CommunicationPreferencesSection';
import { EditButton, ProfileView, SettingsView, ValueView } from './entryViews';
import { reportButton, reportOpenEntry } from './events';
import { changeEmail, logoutHandler } from './signOut';
import { useAccountData } from './useAccountData';

const TITLES = AppConstants.MY_ACCOUNT_BUTTON.FOOTER.BUTTON;

export function MyAccountScreen({ navigation, route }: ScreenProps<'my_account'>) {
  const dispatch = useAppDispatch();
  const held = useAppSelector((state) => state.auth.userProfile);
  const infoText = useAppSelector((state) => state.common.selectedSettingsAction?.preferencesInfoText);
  // The title of the open entry, or null when the list is fully closed.
  const [openView, setOpenView] = useState<string | null>(null);
  const { marketingPreferences, load, updateMarketingPrefs } = useAccountData(useIsOpen(navigation, route));

  useBackHeader({ navigation, route }, AppConstants.HEADER_TITLE.MY_ACCOUNT);
  useEffect(() => void setAnalyticsState(ANALYTICS_EVENT_NAME.MY_ACCOUNT_LANDING_STATE), []);
  // Has no dependency list, so an open entry is reported after each render of the screen, not just
  // when it is opened.
  useEffect(() => {
    if (openView) reportOpenEntry(openView);
  });

  // Without a loaded profile, a failed request stores its error instead. The account may then be a credit account.
  const hasFailed = Boolean(held?.message) || isErrorAnswer(held);
  // Null both for a pending and for a failed profile; `hasFailed` tells the two apart and decides
  // whether a retry is offered.
  const userProfile = hasFailed ? null : held;
  // Anything but a credit of 'N' locks, so a value of 'Y' and a missing one do too. A pending
  // profile does not lock: the button can be pressed then, and `editProfile` has to check for
  // itself.
  const isLocked = held !== null && held.credit !== 'N';

  // Passed to `changeEmail` and `logoutHandler`, so the screen is removed at a moment they choose
  // and not on the press itself.
  const leave = () => removeScreen(navigation, route);

  function editProfile() {
    // The form would start empty, and its update would overwrite what the account holds.
    if (!userProfile) return;
    // Reported after the check above, so a press that opens no form is not counted.
    reportButton(ANALYTICS_EVENT_NAME.MY_ACCOUNT_PROFILE_ACTION, 'Profile', 'Edit Profile');
    // `load` goes along as `onGoBack`, which gives the form a way to have the account read again
    // after an update.
    navigateToPage(
      navigation,
      'my_account_edit',
      { playerId: isLoggedIn(), userProfile, onGoBack: load },
      false,
      1,
    );
  }

  function editPassword() {
    reportButton(ANALYTICS_EVENT_NAME.MY_ACCOUNT_CHANGE_PASSWORD_ACTION, 'Edit Password', 'Edit');
    navigateToPage(navigation, 'change_password_edit', undefined, false, 1);
  }

  // The common end of the profile, e-mail and password entries. After a failed request the notice
  // with the retry stands above the button, in whichever of the three is open.
  const edit = (onPress: () => void) => (
    <>
      {hasFailed && <ListNotice status="failed" onRetry={load} testID="my_account_landing_profile" />}
      <EditButton disabled={isLocked} onPress={onPress} />
    </>
  );

  // An entry without content is hidden, but keeps its index.
  const entries: [title: string, content: ReactNode][] = Object.entries({
    [TITLES.PROFILE]: <ProfileView profile={userProfile}>{edit(editProfile)}</ProfileView>,
    [TITLES.CHANGE_EMAIl]: (
      <ValueView
        value={userProfile?.primaryEmail || '__'}
        testID="my_account_landing_profile_dummy_email_container"
        valueTestID="my_account_landing_profile_dummy_email"
      >
        {edit(() => dispatch(changeEmail(leave)))}
      </ValueView>
    ),
    [TITLES.CHANGE_PASSWORD]: (
      <ValueView
        value="*********"
        testID="my_account_landing_profile_dummy_changepassword_containe"
        valueTestID="my_account_landing_profile_dummy_changepassword"
      >
        {edit(editPassword)}
      </ValueView>
    ),
    [TITLES.INTERESTS]: null,
    [TITLES.COMMUNICATION]: marketingPreferences && (
      <CommunicationPreferencesSection
        data={marketingPreferences.Preferences ?? []}
        headerText={infoText}
        updateButtonHandler={updateMarketingPrefs}
      />
    ),
    [TITLES.SETTINGS]: (
      <SettingsView
        onSignOut={() => dispatch(logoutHandler(leave))}
        onDelete={() => navigateToPage(navigation, 'delete_account', undefined, true, 1)}
      />
    ),
  });

  return (
    <View testID="my_account_landing_container" style={AuthAccountStyles.container}>
      <StatusBar barStyle="dark-content" />
      <ScrollView style={AuthAccountStyles.myAccScrollView}>
        {entries.map(([title, content], position) => {
          // Interests are null at index 3, so the preferences keep 4 and the settings 5 in their
          // test ids. The preferences are skipped in the same way until they have been loaded.
          if (!content) return null;
          // Content is mounted only while its entry is open. Closing the communication preferences
          // therefore drops choices that were not saved, and opening them starts from the saved
          // ones.
          const isOpen = title === openView;
          // Counted over hidden entries as well. This works because the settings come last and
          // always have content, so the bottom margin lands on an entry that is shown.
          const isLast = position === entries.length - 1;
          return (
            <View
              key={title}
              testID="my_account_landing_menu_container"
              style={[
                isOpen && AuthAccountStyles.activeScreen,
                isLast && styles.last,
                isLast && !isOpen && AuthAccountStyles.horizontalRule,
              ]}
            >
              <TouchableOpacity
                testID={`my_account_landing_menu_btn_${position}`}
                accessibilityRole="button"
                aria-expanded={isOpen}
                style={AuthAccountStyles.containerMyAccFooterButton}
                onPress={() => setOpenView(isOpen ? null : title)}
              >
                <Text
                  testID={`my_account_landing_menu_btn_name_${position}`}
                  style={AuthAccountStyles.textMyAccFooterButtonName}
                >
                  {title}
                </Text>
                <Image
                  source={images.circle_cheveron_down}
                  style={isOpen ? AuthAccountStyles.imageChevronUp : AuthAccountStyles.imageChevronDown}
                />
              </TouchableOpacity>
              {isOpen && content}
            </View>
          );
        })}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({ last: { marginBottom: 40 } });
