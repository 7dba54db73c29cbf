/*
 * Renders the two passages of text around the password fields: the member's details with the
 * numbers to call, and the consent checkbox with its links. The selected property in the store
 * decides the programme name, the numbers and the contact hours, while the details come in as
 * props. The consent holds no state; the parent owns the tick and changes it through `onToggle`.
 */
import { Image, Text, TouchableOpacity, View } from 'react-native';
import { AppConstants } from '../../../app/constants/AppConstants';
import { useAppSelector } from '../../../app/store/hooks';
import { images } from '../../../assets/images';
import { AuthAccountStyles } from '../../../styles/AuthAccountStyles';
import { showPhoneCallDialog } from '../../../utils/dialogs';
import { formatPhoneNumber } from '../../../utils/format';
import { navigateToNamed, useScreenNavigation } from '../../../utils/navigation';
import { RewardsSummaryStyles as shared } from '../RewardsSummaryStyles';
import { InlineLink } from './ActivationPage';

const { MENU_SCREEN, PROPERTY, TEXT_TOUCHABLECITY } = AppConstants;

/**
 * Nested in a Text, so the number flows with the sentence and can still be pressed by itself.
 */
function PhoneLink({ number, testID }: { number: string; testID: string }) {
  // Formatted once, and the same text is both shown and passed to the call dialog.
  const shown = formatPhoneNumber(number);
  return (
    <InlineLink testID={testID} onPress={() => showPhoneCallDialog(shown)}>
      {shown}
    </InlineLink>
  );
}

/** Whose account it is, and whom to call if that is wrong. */
export function Member({
  firstName,
  lastName,
  email,
}: {
  /**
   * A missing detail leaves its label standing with nothing after it, since React renders
   * undefined as nothing.
   */
  firstName?: string;
  lastName?: string;
  email?: string;
}) {
  // May be null while no property is chosen, hence the optional chaining here and for the contact
  // hours.
  const settings = useAppSelector((state) => state.common.selectedSettingsAction);
  // A site other than MCR, or a missing one, falls to SVR, so a name and a number are at hand even
  // before a property is chosen.
  const isSecond = settings?.siteId === PROPERTY.MCR.ID;
  // Both values come from the same property, so name and number cannot get mixed. SVR adds its
  // alternate number below.
  const { REWARDS_TITLE, REWARDS_PHONE } = isSecond ? PROPERTY.MCR : PROPERTY.SVR;
  return (
    <>
      <Text testID="activate_account_firstname_label" style={shared.paragraph}>
        First Name: {firstName}
      </Text>
      <Text testID="activate_account_lastname_label" style={shared.paragraph}>
        Last Name: {lastName}
      </Text>
      <Text testID="activate_account_email_label" style={shared.paragraph}>
        Email: {email}
      </Text>
      <Text
        testID="activate_account_rewardsphone_title"
        style={[AuthAccountStyles.textActivateAcc, AuthAccountStyles.textActivateAccProfile]}
      >
        {`If you would like to edit any of the information above or if this is not you, please contact ${REWARDS_TITLE} member services at `}
        <PhoneLink testID="activate_account_rewardsphone_label" number={REWARDS_PHONE} />
        {!isSecond && (
          <Text testID="activate_account_alternatephone_title">
            {' or '}
            <PhoneLink
              testID="activate_account_alternatephone_label"
              number={PROPERTY.SVR.ALTERNATE_REWARDS_PHONE}
            />
          </Text>
        )}
        <Text testID="activate_account_rewardstime">, {settings?.rewardsMemberContactHours}</Text>
      </Text>
    </>
  );
}

/** The first-run stack has neither of the two linked screens, so the links do nothing there. */
export function Consent({ isChecked, onToggle }: { isChecked: boolean; onToggle: () => void }) {
  // The checkbox is a separate touchable from the text, so pressing a link does not change the
  // tick.
  const navigation = useScreenNavigation();
  return (
    <View style={AuthAccountStyles.containerSignUpConsentCheckBox}>
      <TouchableOpacity
        testID="activate_account_activate_checkbox"
        accessibilityRole="checkbox"
        accessibilityLabel="I agree"
        aria-checked={isChecked}
        hitSlop={12}
        onPress={onToggle}
      >
        <Image
          source={isChecked ? images.check : images.uncheck}
          style={AuthAccountStyles.chkBoxActivateAcc}
        />
      </TouchableOpacity>
      <Text testID="activate_account_consent_text" style={AuthAccountStyles.textEnableTouchIdActivateAcc}>
        {TEXT_TOUCHABLECITY}
        <Text testID="activate_account_terms_container">
          <InlineLink
            testID="activate_account_terms_goto"
            onPress={() => navigateToNamed(navigation, MENU_SCREEN.TERM_OF_USE, { isFromDrawerScreen: true })}
          >
            {' SOLMERE REWARDS TERMS AND CONDITIONS'}
          </InlineLink>
          <Text testID="activate_account_terms_text"> and </Text>
          <InlineLink
            testID="activate_account_privacy_goto"
            onPress={() => navigateToNamed(navigation, MENU_SCREEN.PRIVACY_POLICY)}
          >
            PRIVACY NOTICE.
          </InlineLink>
        </Text>
      </Text>
    </View>
  );
}
