import { useEffect, useState } from 'react';
import { AppConstants } from '../app/constants/AppConstants';
import { getStore } from '../app/store/StoreHolder';
import {
  getAddressAutoComplete,
  getAddressDetails,
  type PlaceDetails,
  type PlaceSuggestions,
} from '../services/places';
import { createLatest } from '../utils/latest';

export type AddressSuggestionItem = Record<
  'placeId' | 'name' | 'streetAddress' | 'city' | 'state' | 'country',
  string
>;
export type AddressComponents = NonNullable<NonNullable<PlaceDetails['result']>['address_components']>;

/**
 * A prediction of fewer than three terms is a town or a country, not an address. Where the city stands is certain in the
 * United States only. Elsewhere it comes with the address's details.
 */
const suggestionsOf = ({ predictions }: PlaceSuggestions, countryCode: string): AddressSuggestionItem[] =>
  (predictions ?? []).flatMap(({ place_id, description, structured_formatting, terms }) => {
    if (!terms || terms.length < 3) return [];
    const [city, state, country] = terms.slice(-3).map(({ value }) => value ?? '');
    const streetAddress = structured_formatting?.main_text ?? '';
    return {
      placeId: place_id ?? '',
      name: description ?? '',
      streetAddress,
      city: countryCode === 'US' ? city : '',
      state,
      country,
    };
  });

/** Which part is the city depends on the country: it is the first of these that the address has. */
const CITY_TYPES = ['postal_town', 'locality', 'administrative_area_level_2', 'administrative_area_level_1'];

export const cityOf = (components: AddressComponents | null) =>
  CITY_TYPES.map((type) => components?.find(({ types }) => types?.[0] === type)).find(Boolean)?.long_name ??
  '';

const placeApiKey = () => getStore().getState().common.selectedSettingsAction?.settings?.placeApiKey ?? '';

function createLookUp(show: (suggestions: AddressSuggestionItem[]) => void, heedsStatus: boolean) {
  const startSearch = createLatest();
  const startChoice = createLatest();
  let timer: ReturnType<typeof setTimeout> | undefined;

  function endSearch() {
    clearTimeout(timer);
    return startSearch();
  }

  /** Debounced lookup. `onSent` is called for every request. */
  function lookUp(text: string, countryCode: string, onSent?: () => void) {
    const isLatest = endSearch();
    const ask = async () => {
      const asked = getAddressAutoComplete(countryCode, text, placeApiKey()).catch(() => null);
      onSent?.();
      const answer = await asked;
      if (!isLatest()) return;
      if (!answer) show([]);
      else if (!heedsStatus || answer.status === 'OK' || answer.status === 'ZERO_RESULTS')
        show(suggestionsOf(answer, countryCode));
      else if (answer.status === 'OVER_QUERY_LIMIT')
        timer = setTimeout(ask, AppConstants.OVER_QUERY_LIMIT_DELAY);
    };
    timer = setTimeout(ask, AppConstants.MY_ACCOUNT_PLACE_API_CALL_DELAY);
  }

  function clear() {
    endSearch();
    show([]);
  }

  /** Closes the list and reads the parts of the chosen address: null when they cannot be read. */
  async function choose(placeId: string, onDetails: (components: AddressComponents | null) => void) {
    clear();
    const isLatest = startChoice();
    const answer = await getAddressDetails(placeId, placeApiKey()).catch(() => null);
    if (isLatest()) onDetails(answer?.result?.address_components ?? null);
  }

  /** Cancels the pending timer and ignores responses in flight. */
  function cancel() {
    endSearch();
    startChoice();
  }

  return { lookUp, clear, choose, cancel };
}

/**
 * Address suggestions for what a guest types. Only the response to the latest request counts. With `heedsStatus`, an
 * error status leaves the list as it is, and "OVER_QUERY_LIMIT" is retried.
 */
export function useAddressSuggestions({ heedsStatus = true } = {}) {
  const [suggestions, setSuggestions] = useState<AddressSuggestionItem[]>([]);
  const [search] = useState(() => createLookUp(setSuggestions, heedsStatus));
  useEffect(() => search.cancel, [search]);
  return { suggestions, ...search };
}
