/*
 * Tells the guest, visibly and as an alert for assistive technology, that the terms still need
 * accepting, with a link that jumps to them.
 */
import { Image, type ImageSourcePropType, Text, View } from 'react-native';
import { useAnnounced } from '../../../../platform/announced';
import { CheckinStyles } from '../../../styles/CheckinStyles';

type Props = {
  imageSrc: ImageSourcePropType;
  termsAcceptanceText?: string;
  ctaName?: string;
  scrollToCheckBoxSection: () => void;
};

/**
 * `useAnnounced` is a hook although it is called inside the JSX, so it must run on each render and
 * not behind a condition.
 */
export const TermsErrorBox = ({ imageSrc, termsAcceptanceText, ctaName, scrollToCheckBoxSection }: Props) => (
  <View
    accessibilityRole="alert"
    {...useAnnounced(termsAcceptanceText)}
    style={[CheckinStyles.iconTextContainer, CheckinStyles.errorMessageBoxContainer]}
  >
    <Image source={imageSrc} style={[CheckinStyles.iconViewImage, CheckinStyles.iconView]} />
    <Text style={CheckinStyles.messageView}>
      {termsAcceptanceText}{' '}
      <Text accessibilityRole="link" style={CheckinStyles.jumpToTermsLink} onPress={scrollToCheckBoxSection}>
        {ctaName}
      </Text>
      .
    </Text>
  </View>
);
