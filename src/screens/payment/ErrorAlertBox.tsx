import { Image, type ImageSourcePropType, StyleSheet, Text, View } from 'react-native';
import { CheckinStyles } from '../../styles/CheckinStyles';

type Props = {
  imageSrc: ImageSourcePropType;
  termsAcceptanceText?: string;
  ctaName?: string;
  scrollToCheckBoxSection: () => void;
};

export const ErrorAlertBox = ({ imageSrc, termsAcceptanceText, ctaName, scrollToCheckBoxSection }: Props) => (
  <View accessibilityRole="alert" style={[CheckinStyles.errorMessageBoxContainer, styles.box]}>
    <Image source={imageSrc} style={[CheckinStyles.iconViewImage, CheckinStyles.iconView]} />
    <Text style={styles.text}>
      {termsAcceptanceText}{' '}
      <Text accessibilityRole="link" style={CheckinStyles.jumpToTermsLink} onPress={scrollToCheckBoxSection}>
        {ctaName}
      </Text>
      .
    </Text>
  </View>
);

const styles = StyleSheet.create({
  box: { marginTop: 12, alignItems: 'center' },
  text: { flex: 1, fontSize: 14, lineHeight: 24 },
});
