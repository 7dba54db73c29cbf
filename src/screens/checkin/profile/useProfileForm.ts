/*
 * Keeps the edited check-in profile in React state and turns events from the screen into the pure
 * transitions of `profileForm`. Changes are given to `setForm` as functions, because address
 * lookups answer later and must build on the newest form, not on the one they started from. Focus
 * and the open list are kept beside the form.
 */
import { useState } from 'react';
import { Keyboard } from 'react-native';
import { type AddressSuggestionItem, useAddressSuggestions } from '../../../actions/useAddressSuggestions';
import type { CheckinProfile } from '../../../app/reducers/checkin';
import { useAppSelector } from '../../../app/store/hooks';
import { getImage } from '../../../utils/url';
import type { CountryEntry } from '../../../widgets/CountriesDropdown';
import {
  checkIfAllValid,
  checkStateValidByButton,
  formOf,
  onBlurInput,
  onChangeTextInput,
  onPickCountry,
  onSelectCountryCode,
  onSelectState,
  onSelectSuggestion,
  type ProfileForm,
  searchedCountry,
  setAddressDetail,
  type TextField,
  withoutAddressDetail,
} from './profileForm';

type List = 'state' | 'country' | 'callingCode';

export type ProfileFormControl = ReturnType<typeof useProfileForm>;

/** The form's state and its handlers. */
export function useProfileForm(profile: CheckinProfile) {
  const settings = useAppSelector((state) => state.common.selectedSettingsAction);
  // The profile is read on the first render only; later changes to it do not reach the form.
  const [form, setForm] = useState(() => formOf(profile));
  const [focused, setFocused] = useState<TextField | null>(null);
  const [list, setList] = useState<List | null>(null);
  const addresses = useAddressSuggestions();

  const closeListWith = (change: (form: ProfileForm) => ProfileForm) => {
    setList(null);
    setForm(change);
  };

  return {
    form,
    focused,
    list,
    suggestions: focused === 'address' ? addresses.suggestions : [],
    markErrors: () => setForm(checkStateValidByButton),

    focus: setFocused,
    change(field: TextField, text: string) {
      setForm((now) => onChangeTextInput(now, field, text));
      if (field !== 'address') return;
      // The queued form cannot be read yet, so the text is filtered once more to get the address
      // to look up. An empty result clears the suggestions.
      const { address } = onChangeTextInput(form, field, text);
      if (address) addresses.lookUp(address, searchedCountry(form), () => setForm(checkIfAllValid));
      else addresses.clear();
    },
    blur(field: TextField) {
      // Clears the focus only if it is still this field's, since the next field may already have
      // taken it.
      setFocused((now) => (now === field ? null : now));
      setForm((now) => onBlurInput(now, field));
    },
    chooseSuggestion(suggestion: AddressSuggestionItem) {
      // Taken before the suggestion overwrites the form's country, as the fallback when no details
      // arrive.
      const searched = { name: form.country, alpha2Code: searchedCountry(form) };
      setForm((now) => onSelectSuggestion(now, suggestion));
      addresses.choose(suggestion.placeId, (parts) =>
        setForm((now) => (parts ? setAddressDetail(now, parts) : withoutAddressDetail(now, searched))),
      );
    },

    openList(which: List) {
      Keyboard.dismiss();
      setList(which);
    },
    // Choosing the current state again makes a state list closed without a choice show its error.
    closeList: () => closeListWith((now) => (list === 'state' ? onSelectState(now, now.state) : now)),
    chooseState: ({ name }: { name: string }) => closeListWith((now) => onSelectState(now, name)),
    chooseCountry(country: CountryEntry) {
      // The suggestions belong to the previous country.
      addresses.cancel();
      addresses.clear();
      closeListWith((now) => onPickCountry(now, country));
    },
    chooseCallingCode({ alpha2Code, callingCodes }: CountryEntry) {
      const flag = getImage(`${settings?.countryFlagUrl ?? ''}${alpha2Code}.png`, settings);
      closeListWith((now) => onSelectCountryCode(now, `+${callingCodes[0]}`, flag));
    },
  };
}
