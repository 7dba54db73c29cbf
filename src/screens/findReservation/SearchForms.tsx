/*
 * Holds the pieces of the search page: the tabs that switch between the two ways to search, and a
 * form for each way. The tabs and forms are controlled by their parent, which owns the mode, the
 * number and the dates and hears of changes through callbacks. Kept here is just what decides when
 * the empty number field shows its error: whether the field was left, and whether the keyboard is
 * up. The guest's name is displayed in both forms but cannot be edited in either.
 */
import { useEffect, useState } from 'react';
import { Image, Keyboard, StyleSheet, Text, TouchableOpacity, View } from 'react-native';
import { isIOS } from '../../../platform/system';
import { AppConstants } from '../../app/constants/AppConstants';
import type { BookDates } from '../../app/reducers/book';
import { images } from '../../assets/images';
import { CheckinStyles } from '../../styles/CheckinStyles';
import { Colors } from '../../styles/Colors';
import { moment } from '../../utils/moment';
import { validateConfirmationId } from '../../utils/validation';
import { FormTextField } from '../../widgets/FormField';

const { FIND_RESERVATION, ITINERARY } = AppConstants;

export type SearchMode = 'conf' | 'dates';

/**
 * The order here is the order on the screen. "as const" keeps each mode a literal, which lets it
 * be passed to onChoose as a SearchMode; with plain strings that would not compile.
 */
const TABS = [
  { mode: 'dates', title: 'dates of stay', testID: 'findreservation_datestab_btn' },
  { mode: 'conf', title: 'confirmation #', testID: 'findreservation_confirmationtab_btn' },
] as const;

export const ModeTabs = ({
  active,
  onChoose,
}: {
  active: SearchMode;
  onChoose: (mode: SearchMode) => void;
}) => (
  <View accessibilityRole="tablist" style={styles.tabs}>
    {TABS.map(({ mode, title, testID }) => (
      <TouchableOpacity
        key={mode}
        testID={testID}
        accessibilityRole="tab"
        aria-selected={mode === active}
        style={[styles.tab, mode === active && styles.activeTab]}
        onPress={() => onChoose(mode)}
      >
        <Text style={[styles.tabTitle, mode === active && styles.activeTitle]}>{title}</Text>
      </TouchableOpacity>
    ))}
  </View>
);

const FullName = ({ name }: { name: string }) => (
  <View style={styles.name}>
    <Text style={CheckinStyles.textTitleValue}>{ITINERARY.FULL_NAME}</Text>
    <Text style={CheckinStyles.textValueStatic}>{name}</Text>
  </View>
);

/**
 * Follows the keyboard through its events, starting from hidden. A keyboard that is already up at
 * mount is therefore not noticed until its next event. Android does not reliably send the "will"
 * events, so the "did" ones are used there, while iOS reports the change before the animation
 * starts.
 */
function useIsKeyboardVisible() {
  const [isVisible, setVisible] = useState(false);
  useEffect(() => {
    const listeners = [
      Keyboard.addListener(isIOS() ? 'keyboardWillShow' : 'keyboardDidShow', () => setVisible(true)),
      Keyboard.addListener(isIOS() ? 'keyboardWillHide' : 'keyboardDidHide', () => setVisible(false)),
    ];
    // Without the removal the listeners would go on setting the state of a form that is gone, and
    // each new mount would add two more.
    return () => {
      for (const listener of listeners) listener.remove();
    };
  }, []);
  return isVisible;
}

type NumberProps = {
  name: string;
  number: string;
  onChange: (number: string) => void;
  /** Absent where the days of a stay cannot be searched by. */
  onDatesLink?: () => void;
};

/**
 * Shows the number field, with a link to the other way of searching when onDatesLink is given. The
 * error needs three things at once: the field was left, it is empty, and the keyboard is hidden. A
 * guest who leaves it empty while the keyboard is still up sees no error until the keyboard goes
 * down, and focusing the field again removes it.
 */
export function ConfirmationForm({ name, number, onChange, onDatesLink }: NumberProps) {
  // Starts false, so an untouched empty field shows no error when the form opens.
  const [wasLeft, setLeft] = useState(false);
  const isKeyboardVisible = useIsKeyboardVisible();
  return (
    <>
      <Text style={styles.text}>{FIND_RESERVATION.INFORMATION_HEADER}</Text>
      {onDatesLink && (
        <Text style={styles.text}>
          {FIND_RESERVATION.INFORMATION_SUBHEADER}{' '}
          <Text accessibilityRole="link" style={styles.link} onPress={onDatesLink}>
            Dates of Stay
          </Text>
          .
        </Text>
      )}
      <FullName name={name} />
      <FormTextField
        label={ITINERARY.CONFIRMATION_NUMBER}
        labelRise={25}
        value={number}
        error={wasLeft && !number && !isKeyboardVisible && ITINERARY.INLINE_ERROR_NUMBER_CONFIRMATION}
        autoCapitalize="characters"
        keyboardType="ascii-capable"
        returnKeyType="next"
        maxLength={50}
        // Android keyboards repeat letters when the value is changed while the guest types.
        onChangeText={(text) => onChange(validateConfirmationId(isIOS() ? text.toUpperCase() : text))}
        onFocus={() => setLeft(false)}
        onBlur={() => setLeft(true)}
        accessibilityLabel="confNumberFindReservation"
        testIDs={{
          input: 'findreservation_fmrbyconf_confirmationnumber_input',
          error: 'findreservation_fmrbyconf_confirmationnumber_input_empty_inline_error',
        }}
      />
    </>
  );
}

/**
 * The format puts a dot after the short month, and May, which is not shortened, loses it again:
 * "May. 03" becomes "May 03", while "Jun. 03" stays. An absent day would be written as today,
 * since moment(undefined) is the current time, so call this only when dates have been chosen.
 */
const written = (day?: string) => moment(day).format('MMM. DD, YYYY').replace('May.', 'May');

type DatesProps = { name: string; dates: BookDates; onPick: () => void; onClear: () => void };

/**
 * The label alone decides whether dates count as chosen: it switches the text, its colour and the
 * clear button together. Its wording is not displayed; the range is written from startDate and
 * endDate, which must be set whenever the label is.
 */
export const DatesForm = ({ name, dates, onPick, onClear }: DatesProps) => (
  <>
    <Text style={styles.text}>{FIND_RESERVATION.INFORMATION_HEADER_DOS}</Text>
    <FullName name={name} />
    <View style={styles.dateBox}>
      <TouchableOpacity
        testID="findreservation_fmrbydate_selectdates_btn"
        accessibilityRole="button"
        style={styles.dateRow}
        onPress={onPick}
      >
        <Image source={images.date} style={styles.calendar} resizeMode="contain" />
        <Text style={[styles.dates, !dates.label && styles.noDates]}>
          {dates.label ? `${written(dates.startDate)} - ${written(dates.endDate)}` : ITINERARY.SELECT_DATE}
        </Text>
      </TouchableOpacity>
      {dates.label ? (
        <TouchableOpacity
          testID="findreservation_fmrbydate_cleardate_btn"
          accessibilityRole="button"
          accessibilityLabel="Clear dates"
          style={styles.clear}
          onPress={onClear}
        >
          <Image source={images.icon_x_gray} style={styles.clearImage} />
        </TouchableOpacity>
      ) : null}
    </View>
  </>
);

/**
 * Each tab has a bottom border of the same width and the active one changes just its colour, so
 * switching does not move the layout. Active styles stand later in the style arrays because later
 * entries win.
 */
const styles = StyleSheet.create({
  tabs: { flexDirection: 'row', marginTop: 12 },
  tab: {
    flex: 1,
    minHeight: 48,
    alignItems: 'center',
    justifyContent: 'center',
    borderBottomWidth: 2,
    borderBottomColor: Colors.MONOCHROME_5,
  },
  activeTab: { borderBottomColor: Colors.POLYCHROME_1 },
  tabTitle: { fontSize: 13, fontWeight: '600', textTransform: 'uppercase', color: Colors.MONOCHROME_3 },
  activeTitle: { color: Colors.POLYCHROME_1 },
  text: { marginTop: 16, fontSize: 14, lineHeight: 21, color: Colors.MONOCHROME_2 },
  link: { color: Colors.POLYCHROME_1, textDecorationLine: 'underline' },
  name: { marginTop: 20 },
  dateBox: {
    flexDirection: 'row',
    marginBottom: 16,
    borderWidth: 1,
    borderRadius: 2,
    borderColor: Colors.MONOCHROME_11,
  },
  dateRow: { flex: 1, minHeight: 54, flexDirection: 'row', alignItems: 'center', paddingLeft: 12 },
  calendar: { width: 22, height: 22, marginRight: 10 },
  dates: { flex: 1, marginRight: 4, fontSize: 14, color: Colors.MONOCHROME_1 },
  noDates: { color: Colors.MONOCHROME_14 },
  clear: { width: 44, alignItems: 'center', justifyContent: 'center' },
  clearImage: { width: 18, height: 18 },
});
