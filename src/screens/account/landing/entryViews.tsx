/*
 * Draws the contents of the account screen's entries purely from props, without reading the store
 * or keeping state. Profile values pass through the text helpers and become labelled rows, while
 * the other views show a single value or a short list of actions. The retry notice and the edit
 * button come in as children, so the caller decides what stands below the values, and presses go
 * back to it through callbacks.
 */
import { Fragment, type PropsWithChildren } from 'react';
import { StyleSheet, Text, TouchableOpacity, View } from 'react-native';
import { AppConstants } from '../../../app/constants/AppConstants';
import type { UserProfile } from '../../../app/records/account';
import { AuthAccountStyles } from '../../../styles/AuthAccountStyles';
import { formatBirthDate, getFullAddress, tidyName } from '../profileTexts';
import { SectionButton } from '../SectionButton';

const { MY_ACCOUNT_BUTTON, MY_ACCOUNT_FIELD, MY_ACCOUNT_STATIC_TEXT } = AppConstants;

/**
 * A null profile is allowed and still draws the six labelled rows, so the entry can be opened
 * before the profile has arrived or after it failed.
 */
export function ProfileView({ profile, children }: PropsWithChildren<{ profile: UserProfile | null }>) {
  // The order fixes the numbers in the test ids, from 0 for the first name to 5 for the date of
  // birth. Labels also serve as React keys, so no two may be the same.
  const rows = [
    [MY_ACCOUNT_FIELD.FIRST_NAME, tidyName(profile?.firstName)],
    [MY_ACCOUNT_FIELD.LAST_NAME, tidyName(profile?.lastName)],
    [MY_ACCOUNT_FIELD.EMAIL, profile?.primaryEmail],
    [MY_ACCOUNT_FIELD.ADDRESS, getFullAddress(profile?.addresses)],
    [MY_ACCOUNT_FIELD.PHONE_NUMBER, profile?.phoneCell],
    [MY_ACCOUNT_FIELD.DOB, formatBirthDate(profile?.dateOfBirth)],
  ];
  // The notice needs a loaded profile, so it does not appear while one is pending or has failed.
  // Beyond that it follows the same rule as the lock on the edit button: a credit other than 'N'.
  return (
    <View testID="my_account_landing_profile_container">
      {profile && profile.credit !== 'N' && (
        <Text
          testID="my_account_landing_static_text"
          style={[AuthAccountStyles.textMyAccStatic, AuthAccountStyles.containerStaticText]}
        >
          {MY_ACCOUNT_STATIC_TEXT}
        </Text>
      )}
      {rows.map(([label, value], position) => (
        <View
          key={label}
          testID={`my_account_landing_profile_menu_${position}`}
          style={AuthAccountStyles.containerMyAccField}
        >
          <Text
            testID={`my_account_landing_profile_menu_type_${position}`}
            style={AuthAccountStyles.textMyAccFieldTitle}
          >
            {label}
          </Text>
          <Text
            testID={`my_account_landing_profile_menu_value_${position}`}
            style={AuthAccountStyles.textMyAccFieldValue}
          >
            {value}
          </Text>
          {position < rows.length - 1 && <View style={AuthAccountStyles.myAccSeparator} />}
        </View>
      ))}
      {children}
    </View>
  );
}

/**
 * Three required strings, with the children added.
 */
type ValueProps = PropsWithChildren<Record<'value' | 'testID' | 'valueTestID', string>>;

/**
 * Shows the value as it is given. Placeholders are up to the caller, which passes '__' when there
 * is no e-mail address and a fixed row of asterisks for the password.
 */
export const ValueView = ({ value, testID, valueTestID, children }: ValueProps) => (
  <View testID={testID}>
    <Text testID={valueTestID} style={[AuthAccountStyles.textMyAccFieldValue, styles.inset]}>
      {value}
    </Text>
    {children}
  </View>
);

/**
 * The props are spread first, so the title, the ids and `isDimmed` set here win over anything
 * passed in. Several entries use the same test id, which stays unique on the screen because only
 * one entry is open at a time.
 */
export const EditButton = (props: { disabled: boolean; onPress: () => void }) => (
  <View style={styles.inset}>
    <SectionButton
      {...props}
      title={MY_ACCOUNT_BUTTON.EDIT}
      isDimmed={false}
      testID="my_account_landing_edit_btn"
      titleTestID="my_account_landing_edit_text"
    />
  </View>
);

/**
 * `id` serves as the key and as part of the test ids: 'signout' gives
 * my_account_landing_signout_btn. The order of the array is the order on the screen, with a line
 * above each action.
 */
export const SettingsView = ({ onSignOut, onDelete }: Record<'onSignOut' | 'onDelete', () => void>) => (
  <View testID="my_account_landing_settings_container" style={AuthAccountStyles.settingsContainer}>
    {[
      { title: 'Sign out', id: 'signout', onPress: onSignOut },
      { title: 'Delete account', id: 'deleteacc', onPress: onDelete },
    ].map(({ title, id, onPress }) => (
      <Fragment key={id}>
        <View style={AuthAccountStyles.horizontalLine} />
        <TouchableOpacity
          testID={`my_account_landing_${id}_btn`}
          accessibilityRole="button"
          style={AuthAccountStyles.settingsSubContainer}
          onPress={onPress}
        >
          <Text testID={`my_account_landing_${id}_text`} style={AuthAccountStyles.settingsText}>
            {title}
          </Text>
        </TouchableOpacity>
      </Fragment>
    ))}
  </View>
);

/**
 * Shared by the single value and the edit button, so that their edges line up.
 */
const styles = StyleSheet.create({ inset: { paddingHorizontal: 20 } });
