import { Image, StyleSheet, Text, type TextStyle, TouchableOpacity, View } from 'react-native';
import { spoken } from '../../platform/spoken';
import { isRoomNumberShow } from '../app/store/commonActions';
import { useAppDispatch, useAppSelector } from '../app/store/hooks';
import { images } from '../assets/images';
import { SharedStyles } from '../styles/SharedStyles';

/** Removes the first number from the string and appends one bullet for each of its digits. */
function masked(text: string) {
  const digits = /\d+/.exec(text)?.[0] ?? '';
  return text.replace(digits, '') + ' •'.repeat(digits.length);
}

/** A room number behind bullets until the guest asks for it. One tap shows or hides all of them. */
export function RoomMasking({ RoomNumber, style }: { RoomNumber: string; style?: TextStyle }) {
  const dispatch = useAppDispatch();
  const isShown = useAppSelector((state) => state.common.isRoomNumberShow);

  return (
    <View testID="room_masking_container" style={SharedStyles.roomMaskingContainer}>
      <View style={SharedStyles.textRoomNumberContainer}>
        <Text testID="room_masking_text" style={style ?? SharedStyles.textRoomNumber}>
          {isShown ? RoomNumber : masked(RoomNumber)}
        </Text>
      </View>
      <TouchableOpacity
        testID="room_masking_btn"
        accessibilityRole="button"
        {...spoken('ShowRoomNumber', `${isShown ? 'Hide' : 'Show'} the room number`)}
        hitSlop={13}
        onPress={() => dispatch(isRoomNumberShow(!isShown))}
      >
        <Image
          source={isShown ? images.room_number_hide : images.room_number_show}
          tintColor={style?.color}
          style={styles.eye}
        />
      </TouchableOpacity>
    </View>
  );
}

const styles = StyleSheet.create({ eye: { width: 23, height: 18 } });
