/*
 * Draws a labelled counter whose value belongs to the parent. `ROOMS` and `GUESTS` supply the
 * fixed texts, icons and test ids to be spread into `CountRow`, and the parent adds `count` and
 * `onChange`. Both buttons come from one helper, which works out the next value and disables the
 * button when that value is out of range.
 */
import { Image, type ImageSourcePropType, Text, TouchableOpacity, View } from 'react-native';
import { spoken } from '../../../../platform/spoken';
import { images } from '../../../assets/images';
import { BookStyles } from '../../../styles/BookStyles';

/**
 * Both ends are allowed, and the same limits hold for rooms and for guests per room.
 */
const [LEAST, MOST] = [1, 4];

type Button = { id: string; testID: string; accessibilityLabel: string };

export type Counted = {
  title: string;
  icon: ImageSourcePropType;
  testID: string;
  countTestID: string;
  minus: Button;
  plus: Button;
};

export const ROOMS: Counted = {
  title: 'Number of Rooms',
  icon: images.number_of_rooms,
  testID: 'bookroom_rooms_number',
  countTestID: 'bookroom_number_of_rooms',
  minus: {
    id: 'numberOfRoomsMinButton',
    testID: 'bookroom_decreaseroom_btn',
    accessibilityLabel: 'numberOfRoomsDecrease',
  },
  plus: {
    id: 'numberOfRoomsPlusButton',
    testID: 'bookroom_increaseroom_btn',
    accessibilityLabel: 'numberOfRoomsIncrease',
  },
};

export const GUESTS: Counted = {
  title: 'Guests Per Room',
  icon: images.adults_per_room,
  testID: 'bookroom_guests_number',
  countTestID: 'bookroom_number_of_adult',
  minus: {
    id: 'adultMinButton',
    testID: 'bookroom_decreaseadults_btn',
    accessibilityLabel: 'adultsPerRoomsDecrease',
  },
  plus: {
    id: 'adultPlusButton',
    testID: 'bookroom_increaseadult_btn',
    accessibilityLabel: 'adultsPerRoomsIncrease',
  },
};

/**
 * `onChange` receives the new total, not the difference, so a state setter can be passed as it is.
 */
type Props = Counted & { count: number; onChange: (count: number) => void };

/** A number between a minus and a plus. */
export function CountRow({ title, icon, testID, countTestID, minus, plus, count, onChange }: Props) {
  // `spoken` is spread after `button`, so its props win where both set the same one. For the plus
  // of `ROOMS` it is given the text "Number of Rooms: one more".
  const step = (button: Button, next: number, image: 'increase' | 'decrease') => {
    // Judged by the value that a press would give: at 1 the minus leads to 0 and is disabled, at 4
    // the plus leads to 5 and is disabled. A count that starts from 1 to 4 therefore stays there.
    const disabled = next < LEAST || next > MOST;
    return (
      <TouchableOpacity
        {...button}
        {...spoken(button.accessibilityLabel, `${title}: one ${image === 'increase' ? 'more' : 'less'}`)}
        accessibilityRole="button"
        hitSlop={12}
        disabled={disabled}
        onPress={() => onChange(next)}
      >
        <Image
          source={images[disabled ? (`disabled_${image}` as const) : image]}
          style={BookStyles.plusMinusImage}
        />
      </TouchableOpacity>
    );
  };

  return (
    <View testID={`${testID}_container`} style={BookStyles.itemContainer}>
      <Image source={icon} style={BookStyles.leftImage} resizeMode="contain" />
      <Text testID={`${testID}_title`} style={BookStyles.roomTextCategory}>
        {title}
      </Text>
      {step(minus, count - 1, 'decrease')}
      <Text testID={countTestID} style={BookStyles.textNumberRoom}>
        {count}
      </Text>
      {step(plus, count + 1, 'increase')}
    </View>
  );
}
