/*
 * Holds the state of the dining form and carries a booking from the first choice to its
 * confirmation. Choices and typed text live in local state, while free times and the booking's
 * outcome arrive through the store. The sender calls awaitBooking first; the answer that follows
 * then either confirms the table or logs the failure. A confirmed table goes to the confirmation
 * screen, or back to the itinerary if the guest came from there, and is remembered so that later
 * submissions count as changes.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useEffectEvent, useRef, useState } from 'react';
import { updateDiningBooking } from '../../../actions/book';
import { AppConstants } from '../../../app/constants/AppConstants';
import type { DiningBookingAnswer } from '../../../app/records/book';
import type { PropertySettings } from '../../../app/records/settings';
import { useAppDispatch, useAppSelector } from '../../../app/store/hooks';
import { navigateToPage, useScreenNavigation } from '../../../utils/navigation';
import type { CountryEntry } from '../../../widgets/CountriesDropdown';
import { setAnalyticAction } from '../details/events';
import type { ProductPage } from '../details/product';
import { confirmationRecordOf, itineraryRecordOf, type Table } from './confirmationRecord';
import { errorOf, type FieldName } from './fieldRules';
import { dayOf, partySizesOf } from './timeSlots';
import { useTimeSlots } from './useTimeSlots';

function countryChoiceOf(
  phoneCountryCode: string,
  selectedCountryCode: string,
  settings: PropertySettings | null,
) {
  const host = settings?.endPoints?.siteCore?.host;
  // The property's flag path applies only together with its host; without a host the fixed base
  // address is used. "AL" ends in "AL.png".
  const flags = host ? host + (settings.countryFlagUrl ?? '') : AppConstants.COUNTRY_FLAG_BASE_URL;
  return { phoneCountryCode, selectedCountryCode, countryFlagUrl: `${flags}${phoneCountryCode}.png` };
}

/**
 * The booking of a table on a restaurant's page. The app has no booking service yet: the form takes free times
 * from `book.diningAvails` and, after `awaitBooking`, the outcome from `book.bookDiningBooking`.
 */
export function useDiningForm(page: ProductPage) {
  const { data } = page;
  const dispatch = useAppDispatch();
  const navigation = useScreenNavigation();
  const isSignedIn = useAppSelector((state) => Boolean(state.auth.login.access_token));
  const profile = useAppSelector((state) => state.auth.userProfile);
  const bookingAnswer = useAppSelector((state) => state.book.bookDiningBooking);
  // Empty for a guest who is not signed in, which also switches off the exemption for a phone
  // number on file.
  const ownPhone = (isSignedIn && profile?.phoneCell) || '';

  // Only a reservation from the itinerary brings its own party size; otherwise the form starts at
  // 2.
  const [partySize, setPartySize] = useState((data.isFromItinerary && data.party_size) || 2);
  const [values, setValues] = useState({
    firstName: '',
    lastName: '',
    email: '',
    phoneNumber: ownPhone,
    request: (data.isFromItinerary && data.client_notes) || '',
  });
  const [errors, setErrors] = useState<Partial<Record<FieldName, string>>>({});
  const [country, setCountry] = useState<CountryEntry | null>(null);
  const [isCountryCodeActive, setCountryCodeActive] = useState(false);
  const [isDoRequestBooking, setIsDoRequestBooking] = useState(false);
  /** The booking confirmed on this page; later submissions modify it. */
  const [confirmed, setConfirmed] = useState<(Table & { bookingId?: string }) | null>(null);

  // Fills in the account's number only where the field is still empty, so typed text is not
  // overwritten.
  const slots = useTimeSlots(page, () =>
    setValues((typed) => ({ ...typed, phoneNumber: typed.phoneNumber || ownPhone })),
  );
  const { selectedAvail, chosenDay } = slots;
  // A day picked on the date screen wins over the slot's own date. With neither, the date stays
  // undefined and the form is not valid.
  const date = chosenDay.date || (selectedAvail ? dayOf(selectedAvail.date) : undefined);

  function choosePartySize(size: number) {
    setPartySize(size);
    const event = 'Solmere_action_dining_numberofguests';
    setAnalyticAction(page, { name: 'Number of Guests', type: 'Picker', linkName: 'Party Size', event });
    // Free times depend on the party size, so they are asked for again.
    slots.doRequestAvails(false);
  }

  // Work put off until the guest returns from the date screen. The focus effect also runs when the
  // page first opens, when there is nothing to do yet.
  const afterDateScreen = useRef<(() => void) | null>(null);
  useFocusEffect(
    useCallback(() => {
      afterDateScreen.current?.();
      // Cleared after one run, so a later return from another screen does not drop the selected
      // time.
      afterDateScreen.current = null;
    }, []),
  );
  function chooseDay() {
    afterDateScreen.current = () =>
      dispatch((_dispatch, getState) => {
        // The state is read at the time of return, not when the date screen opens. Without a
        // chosen day or a reservation date, the current time is kept.
        if (!getState().book.bookDateDiningValues.label && !data.reservDate) return;
        slots.setSelectedAvail(null);
        slots.doRequestAvails(false);
      });
    navigateToPage(navigation, 'select_dates', {
      isFromDining: true,
      selectedSettingsAction: page.pageSettings,
    });
  }

  /** What the account has on file is good. */
  const errorIn = (field: FieldName) =>
    field === 'phoneNumber' && ownPhone && values.phoneNumber === ownPhone
      ? ''
      : errorOf(field, values[field]);

  function isValidBookDining() {
    // One name is enough from a profile, but a guest without one has to type both.
    const hasName = profile ? profile.firstName || profile.lastName : values.firstName && values.lastName;
    // Errors are worked out afresh here, because the stored ones exist only for fields that have
    // lost focus.
    const isReachable = (profile?.primaryEmail || !errorIn('email')) && !errorIn('phoneNumber');
    return Boolean(hasName && isReachable && selectedAvail && date);
  }

  /** `isBack`: the guest leaves the table as it was confirmed. */
  function confirmBookDining(isBack: boolean) {
    const { firstName = '', lastName = '' } = (isSignedIn && profile) || values;
    const picked = {
      partySz: partySize,
      reservDate: date ?? data.reservDate,
      reservTime: selectedAvail?.key ?? data.reservTime,
    };
    // A failed answer counts as no reservation, so the record is then built from the page's data.
    const reservInfo = bookingAnswer?.error ? null : bookingAnswer?.reservInfo;
    const record = confirmationRecordOf(
      page,
      reservInfo,
      (isBack && confirmed) || picked,
      `${firstName} ${lastName}`,
    );
    const { partySz, reservDate, reservTime, reservId } = record;
    // Stores the merged record, not the guest's picks, since the service's values take precedence:
    // a reservation for 4 is kept as 4 even if 6 was picked.
    setConfirmed({ partySz, reservDate, reservTime, bookingId: reservId });

    if (!data.isFromItinerary) return navigateToPage(navigation, 'book_dining_confirmation', record);
    // The itinerary gets its record before the page closes.
    data.onUpdateData?.(itineraryRecordOf(page, record, values.request, isBack));
    navigation.goBack();
  }

  // An effect event sees the current choices and text without making the effect run again on each
  // change of them.
  const takeBooking = useEffectEvent(({ reservInfo, error }: DiningBookingAnswer) => {
    setIsDoRequestBooking(false);
    // Success without a reservation still confirms if the page's data has a reservation date;
    // otherwise the wait just ends.
    if (!error) return (reservInfo || data.reservDate) && confirmBookDining(false);
    // The failed answer is removed so that it is not taken for the outcome of the next attempt.
    dispatch(updateDiningBooking(null));
    setAnalyticAction(page, {
      name: AppConstants.DINING_ANALYTICS.MAKE_RESERVATION,
      type: AppConstants.DINING_ANALYTICS.SERVER_ALERT,
      linkName: AppConstants.DINING_ANALYTICS.SERVER_ERROR,
      linkId: `${error.code} ${error.message}`,
      event: `solmere_error_dining_details_${confirmed ? 'modify' : 'makereserve'}`,
    });
  });
  useEffect(() => {
    // Needs both the wait and an answer, so one that is left in the store when the page opens is
    // ignored. Taking the answer ends the wait, which keeps it from being handled twice.
    if (isDoRequestBooking && bookingAnswer) takeBooking(bookingAnswer);
  }, [isDoRequestBooking, bookingAnswer]);

  return {
    ...slots,
    isSignedIn,
    partySize,
    partySizeObj: partySizesOf(page.details?.party_size),
    choosePartySize,
    chooseDay,

    values,
    errors,
    // Builds on the latest values, so two changes in a row do not undo each other.
    setValue: (field: keyof typeof values, text: string) =>
      setValues((typed) => ({ ...typed, [field]: text })),
    validate: (field: FieldName) => setErrors((shown) => ({ ...shown, [field]: errorIn(field) })),

    selectedCountryCode: country
      ? countryChoiceOf(country.alpha2Code, country.callingCodes[0], page.settings)
      : countryChoiceOf('US', '1', page.pageSettings),
    isCountryCodeActive,
    setCountryCodeActive,
    onPressCountryCode(chosen: CountryEntry) {
      setCountry(chosen);
      setCountryCodeActive(false);
    },

    isValidBookDining,
    isUpdateBooking: confirmed !== null,
    bookingId: confirmed?.bookingId,
    /** To be called when a booking is sent. */
    awaitBooking() {
      // The old answer must go before the wait starts, or the effect would take it as the reply to
      // this booking.
      dispatch(updateDiningBooking(null));
      setIsDoRequestBooking(true);
    },
    confirmBookDining,
  };
}

export type DiningFormState = ReturnType<typeof useDiningForm>;
