import { Image, StyleSheet, TouchableOpacity } from 'react-native';
import { images } from '../../assets/images';

export const HeaderCloseButton = ({ onPress, testID }: { onPress: () => void; testID: string }) => (
  <TouchableOpacity
    testID={testID}
    accessibilityRole="button"
    accessibilityLabel="Close"
    hitSlop={10}
    style={styles.button}
    onPress={onPress}
  >
    <Image source={images.close_button_brown} style={styles.image} accessibilityLabel="closeButtonHeader" />
  </TouchableOpacity>
);

const styles = StyleSheet.create({ button: { paddingRight: 25 }, image: { width: 25, height: 25 } });
