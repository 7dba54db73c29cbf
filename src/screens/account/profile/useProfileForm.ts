/*
 * Keeps the form, the open picker and the address focus, and connects the pure functions of
 * profileForm.ts with the address lookup. Changes reach `setForm` as functions of the current
 * form, so a late lookup answer builds on what was typed meanwhile.
 */
import { useState } from 'react';
import { Keyboard } from 'react-native';
import { type AddressSuggestionItem, useAddressSuggestions } from '../../../actions/useAddressSuggestions';
import { ANALYTICS_EVENT_NAME } from '../../../app/analytics/names';
import type { UserProfile } from '../../../app/records/account';
import { setAnalyticsAction } from '../../../utils/analytics';
import type { CountryEntry } from '../../../widgets/CountriesDropdown';
import {
  applyDetails,
  changeText,
  formOf,
  hasErrors,
  type ProfileForm,
  pickBirthDate,
  pickCountry,
  pickSuggestion,
  type TextField,
  validateUserInput,
  withErrors,
} from './profileForm';
import { eventOf } from './updateProfile';

type Picker = 'country' | 'dateOfBirth';

export type ProfileFormControl = ReturnType<typeof useProfileForm>;

/** The form's state and its handlers. */
export function useProfileForm(profile: UserProfile) {
  // Runs on the first render only; a later change of `profile` does not reset what the guest has
  // typed.
  const [form, setForm] = useState(() => formOf(profile));
  const [picker, setPicker] = useState<Picker | null>(null);
  const [isAddressFocused, setAddressFocused] = useState(false);
  const addresses = useAddressSuggestions({ heedsStatus: false });

  const closePickerWith = (change: (form: ProfileForm) => ProfileForm) => {
    setPicker(null);
    setForm(change);
  };

  return {
    form,
    picker,
    suggestions: isAddressFocused ? addresses.suggestions : [],
    setAddressFocused,

    /** Marks the missing fields and returns whether the form is complete. */
    validate() {
      setForm(validateUserInput);
      // Computed again from `form`, since the state set above is visible only in the next render.
      return !hasErrors(validateUserInput(form));
    },
    change(field: TextField, text: string) {
      setForm((now) => changeText(now, field, text));
      if (field !== 'address1') return;
      // Looks up the text as the field will keep it, after stripping. "Mai" clears the
      // suggestions, "Main" with its four characters starts a lookup.
      const { address1 } = changeText(form, field, text);
      if (address1.length > 3) addresses.lookUp(address1, form.alpha2Code);
      else addresses.clear();
    },
    chooseSuggestion(suggestion: AddressSuggestionItem) {
      setForm((now) => pickSuggestion(now, suggestion));
      // The form as it stands right after the choice, with an empty zip. `applyDetails` compares
      // against it, so a zip or country changed before the details arrive is kept.
      const asked = pickSuggestion(form, suggestion);
      addresses.choose(suggestion.placeId, (parts) => setForm((now) => applyDetails(now, asked, parts)));
      setAnalyticsAction(
        eventOf('Google Address Suggestion', 'List', suggestion.name),
        ANALYTICS_EVENT_NAME.MY_ACCOUNT_GOOGLE_SUGGESTION_ACTION,
      );
    },

    openPicker(which: Picker) {
      Keyboard.dismiss();
      setPicker(which);
      if (which === 'country') setForm((now) => withErrors(now, { country: false }));
    },
    // Closing the date picker without a day marks the birth date as missing; other closings leave
    // the form alone.
    closePicker: () =>
      closePickerWith((now) =>
        picker === 'dateOfBirth' && !now.dateOfBirth ? withErrors(now, { dateOfBirth: true }) : now,
      ),
    chooseCountry(country: CountryEntry) {
      // The suggestions on hand were looked up for the previous country.
      addresses.clear();
      closePickerWith((now) => pickCountry(now, country));
    },
    chooseBirthDate: (day: string) => closePickerWith((now) => pickBirthDate(now, day)),
  };
}
