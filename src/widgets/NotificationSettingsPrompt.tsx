/*
 * Shows a card that asks for notification permission, with a close button and a link to the
 * settings. useNotificationPrompt decides whether the card is visible and supplies both press
 * handlers, while this component reads the property's settings and draws. The cool-down minutes
 * travel from those settings into the hook. Each text comes from the settings first and from the
 * props second.
 */
import {
  Image,
  type StyleProp,
  StyleSheet,
  Text,
  TouchableOpacity,
  View,
  type ViewStyle,
} from 'react-native';
import { AppConstants } from '../app/constants/AppConstants';
import { useAppSelector } from '../app/store/hooks';
import { images } from '../assets/images';
import { SharedStyles } from '../styles/SharedStyles';
import { CloseButton } from './CloseButton';
import { useNotificationPrompt } from './useNotificationPrompt';

const { HOME_SCREEN } = AppConstants;

type Props = {
  /** The prefix of every test id. */
  screenName: string;
  /** The page name for analytics. When set, the card also rechecks on every focus whether to show. */
  pageName?: string;
  /** The property's settings win over these three. */
  title?: string;
  /**
   * These texts also step in when the property's setting is an empty string, because the card
   * picks them with || and not with ??.
   */
  description?: string;
  settingsRequestLabel?: string;
  /**
   * Merged after the shared card style, so what a screen passes here wins over it.
   */
  containerStyle?: StyleProp<ViewStyle>;
};

/** Asks the guest to allow notifications. Each time it is closed, it stays away for longer. */
export function NotificationSettingsPrompt({
  screenName,
  pageName,
  title = HOME_SCREEN.STAY_UPDATE_NOTIFICATION_TITLE,
  description = HOME_SCREEN.STAY_UPDATE_NOTIFICATION_DESC,
  settingsRequestLabel = HOME_SCREEN.STAY_UPDATE_NOTIFICATION_BUTTON,
  containerStyle,
}: Props) {
  // Undefined while no settings are selected; the card then works from its props and hands the
  // hook no cool-down.
  const settings = useAppSelector((state) => state.common.selectedSettingsAction?.pushNotificationPrompt);
  const { visible, close, onOpenSetting } = useNotificationPrompt(pageName, settings?.coolDownMinutes);

  // This return has to stay below the hooks, since React needs the same hooks to run in the same
  // order on every render.
  if (!visible) return null;
  return (
    <View
      testID={`${screenName}_pnalert_box_view`}
      style={[SharedStyles.stayUpdateInfoCardContainer, containerStyle]}
    >
      <View style={SharedStyles.stayUpdateInfoCardTitleContainer}>
        <Image testID={`${screenName}_pnalert_bellicon_image`} source={images.bell} style={styles.bell} />
        <Text testID={`${screenName}_pnalert_title_text`} style={SharedStyles.stayUpdateInfoCardTitle}>
          {settings?.notificationTitle || title}
        </Text>
        <CloseButton
          image={{ testID: `${screenName}_pnalert_close_image`, style: styles.close }}
          onPress={close}
        />
      </View>
      <Text testID={`${screenName}_pnalert_message_text`} style={SharedStyles.stayUpdateInfoCardDesc}>
        {settings?.notificationMessage || description}
      </Text>
      <TouchableOpacity
        testID={`${screenName}_pnalert_settings_link`}
        accessibilityRole="button"
        hitSlop={14}
        style={styles.link}
        onPress={onOpenSetting}
      >
        <Text style={SharedStyles.openSettingText}>
          {settings?.notificationSettings || settingsRequestLabel}
        </Text>
        <Image source={images.chevron_right_green_3x} style={SharedStyles.openSettingIcon} />
      </TouchableOpacity>
    </View>
  );
}

/**
 * The link's alignSelf keeps it as wide as its label instead of stretching across the card;
 * hitSlop then widens the touch area evenly.
 */
const styles = StyleSheet.create({
  bell: { width: 18, height: 18 },
  close: { width: 15, height: 15 },
  link: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start', gap: 4, paddingVertical: 2 },
});
