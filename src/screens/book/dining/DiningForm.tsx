/*
 * Lays out the dining form in one scroll view: party size, times, then the guest's details. The
 * three parts share the one form object that the page gets from useDiningForm, so a choice made in
 * one shows in the others. The country list is drawn over them while it is open, and closes on a
 * choice or on a press beside it.
 */
import { View } from 'react-native';
import { outOfReach } from '../../../../platform/focus';
import { KeyboardAwareScrollView } from '../../../../platform/keyboard';
import { useAppSelector } from '../../../app/store/hooks';
import { BookStyles } from '../../../styles/BookStyles';
import { CountriesDropdown } from '../../../widgets/CountriesDropdown';
import { GuestFields } from './GuestFields';
import { PartySizeList, TimeTable } from './TableChoice';
import type { DiningFormState } from './useDiningForm';

/** What a guest fills in to book a table. No page shows it while the app has no booking service. */
export function DiningForm({ form }: { form: DiningFormState }) {
  const displayDiningForm = useAppSelector((state) => state.common.featureFlags.mobileDiningBooking);
  // The check follows the hook call, as hooks must run in the same order on each render.
  if (!displayDiningForm) return null;
  return (
    <View style={BookStyles.container}>
      <KeyboardAwareScrollView
        {...outOfReach(form.isCountryCodeActive)}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={BookStyles.containerBookDetailsContent}
      >
        <PartySizeList form={form} />
        <TimeTable form={form} />
        <GuestFields form={form} />
      </KeyboardAwareScrollView>
      {form.isCountryCodeActive && (
        <CountriesDropdown
          isShowPhoneCode
          context={null}
          onPressAction={form.onPressCountryCode}
          onPressBlankSpace={() => form.setCountryCodeActive(false)}
        />
      )}
    </View>
  );
}
