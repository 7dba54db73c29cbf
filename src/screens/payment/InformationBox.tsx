import { Image, type StyleProp, Text, View, type ViewStyle } from 'react-native';
import { images } from '../../assets/images';
import { SharedStyles } from '../../styles/SharedStyles';

type Props = { text?: string; screenName: string; style?: StyleProp<ViewStyle> };

export function InformationBox({ text, screenName, style }: Props) {
  if (!text) return null;
  return (
    <View
      testID={`${screenName}_information_box_container`}
      style={[SharedStyles.informationBoxContainer, style]}
    >
      <Image source={images.info_blue} style={SharedStyles.informationBoxIcon} />
      <Text testID={`${screenName}_information_box_text`} style={SharedStyles.informationBoxText}>
        {text}
      </Text>
    </View>
  );
}
