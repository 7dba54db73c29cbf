/*
 * Shows an error message beside a warning icon, with the message run through the shared
 * dollar-text formatter and the test ids prefixed by the screen's name.
 */
import { Image, type StyleProp, Text, View, type ViewStyle } from 'react-native';
import { images } from '../../../assets/images';
import { SharedStyles } from '../../../styles/SharedStyles';
import { italicizeDollarText } from '../../../utils/emphasis';

type Props = { errorMessage?: string; screenName: string; style?: StyleProp<ViewStyle> };

export function CompDollarErrorBox({ errorMessage, screenName, style }: Props) {
  // A missing or empty message renders nothing at all, so a parent can keep this mounted and just
  // pass the current error.
  if (!errorMessage) return null;
  return (
    <View testID={`${screenName}_alert_box_view`} style={[SharedStyles.errorAlertContainer, style]}>
      <Image
        testID={`${screenName}_alert_warningicon_image`}
        source={images.warning}
        style={SharedStyles.errorAlertImg}
      />
      <Text
        testID={`${screenName}_alert_message_text`}
        style={[SharedStyles.errorAlertMsgStyle, SharedStyles.errorAlertMsgTxt]}
      >
        {italicizeDollarText(
          errorMessage,
          screenName,
          null,
          null,
          SharedStyles.errorAlertMsgItalicTxt,
          0,
          true,
        )}
      </Text>
    </View>
  );
}
