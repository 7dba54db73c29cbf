/*
 * Shows the two choices that make up a table: the party size as a list of radio rows, and the time
 * as a horizontal strip of toggle buttons. Both keep no state of their own. They draw what the
 * form holds and report a press back to it, and the form's next render moves the mark.
 */
import { Image, ScrollView, Text, TouchableOpacity, View } from 'react-native';
import { images } from '../../../assets/images';
import { BookStyles } from '../../../styles/BookStyles';
import { DiningToggleButton } from '../DiningToggleButton';
import { withPeriods } from './timeSlots';
import type { DiningFormState } from './useDiningForm';

type Props = { form: DiningFormState };

/**
 * Sizes are compared by value, while test IDs count from zero: the row for 4 guests has index 3.
 */
export const PartySizeList = ({ form }: Props) => (
  <View testID="book_details_partysize_container">
    {form.partySizeObj.map(({ value, label }, index) => (
      <TouchableOpacity
        key={value}
        testID={`book_details_partysize_btn_${index}`}
        accessibilityRole="radio"
        aria-checked={value === form.partySize}
        style={BookStyles.partySizeRow}
        onPress={() => form.choosePartySize(value)}
      >
        <Text testID={`book_details_partysize_label_${index}`} style={BookStyles.textDiningForm}>
          {label}
        </Text>
        {value === form.partySize && (
          <Image source={images.check} style={BookStyles.imageCheck} resizeMode="contain" />
        )}
      </TouchableOpacity>
    ))}
  </View>
);

export function TimeTable({ form: { timeAvails, selectedAvail, setSelectedAvail } }: Props) {
  // An empty list covers both times that have not arrived and a day without free ones.
  if (timeAvails.length === 0) {
    return (
      <View style={BookStyles.noTimeCont}>
        <Image source={images.card_clock} style={BookStyles.imgNoTime} accessibilityLabel="flagImageSignUp" />
        <Text style={BookStyles.textDiningForm}>No time slots available</Text>
      </View>
    );
  }
  // The slot's time "7:30 pm" is shown as "7:30 p.m.", and the button is marked by comparing the
  // "HHmm" key.
  return (
    <ScrollView
      // The key remounts the list when the times change, which scrolls it back to the start.
      key={timeAvails.map(({ date, key }) => date + key).join()}
      horizontal
      showsHorizontalScrollIndicator={false}
      contentContainerStyle={BookStyles.timeTable}
    >
      {timeAvails.map((slot, index) => (
        <DiningToggleButton
          // biome-ignore lint/suspicious/noArrayIndexKey: a time may be offered twice
          key={index}
          testID={`book_details_selectavail_${index}`}
          label={withPeriods(slot.time)}
          selected={slot.key === selectedAvail?.key}
          onPress={() => setSelectedAvail(slot)}
        />
      ))}
    </ScrollView>
  );
}
